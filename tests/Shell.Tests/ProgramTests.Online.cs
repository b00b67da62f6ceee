/*
 * Plays the program against a real room service process, on which friends open and join tables
 * over connections of their own. A test that needs the service makes OnlineFriends before Start,
 * so that OnlineSettings already points at that process when the program looks for it. The test
 * then clicks through the menu, and the friends' connections show whether the player really
 * arrived. Enter types a room code, Expect reads and closes a message, and WaitForMembers steps
 * the shared loop until a table's count is right.
 */
using Multiplay;
using PlatformEvent;
using Ui;
using Ui.Text;
using Ui.Window;
using UiModel;
using VelkMultiplay;
using VelkUi;

namespace Ludaro.Shell.Tests;

// The player's friends sit at the real room service.
public sealed partial class ProgramTests
{
    /// <summary>
    /// Otto and Lea take both of the two seats, so Otto's code is first known but refused, and it
    /// works once Lea has gone.
    /// </summary>
    [Fact]
    public void ACodeLeadsToTheTableOfFriendsOnceItHasASeat()
    {
        using var friends = new OnlineFriends(program);
        Start();
        Click("Online");
        Click("With friends");
        var otto = friends.Open("Otto", RoomType.WithFriendsAllGames, seats: 2);
        var lea = friends.Join("Lea", otto.RoomId);
        Enter("QQQ111");
        Expect("There is no such table.");
        Enter(otto.RoomId.Value);
        Expect("This table is full.");
        program.Await(lea.Disconnect);
        // Otto must have heard that Lea left before the player tries again, or the table could
        // still count as full.
        WaitForMembers(otto, 1);
        // The code is still in the field from the last try, so pressing the button is enough.
        Click("Enter Button");
        WaitFor("Leave table");
        WaitForMembers(otto, 2);
        Click("Leave table");
        Click("Yes");
        WaitFor("Code InputField");
    }

    [Fact]
    public void WhoPlaysWithAnyoneIsTakenToATableThatWaitsAndAskedAboutOneThatPlays()
    {
        using var friends = new OnlineFriends(program);
        Start();
        Click("Online");
        Click("With anyone");
        var otto = friends.Open("Otto", RoomType.WithAnyone, seats: 4);
        Click("Let's play!");
        Click("OK");
        WaitFor("Leave table");
        WaitForMembers(otto, 2);
        Click("Leave table");
        Click("Yes");

        // Not back to where the player has just been.
        var lea = friends.Open("Lea", RoomType.WithAnyone, seats: 4, isInGame: true);
        Click("Let's play!");
        WaitFor("Dialog/OK Button");
        Assert.True(Reads("A table is playing Morvane"));
        Click("Dialog/Cancel Button");
        Click("Leave table");
        Click("Yes");
        // Lea is still alone: the player was asked about her game without being seated in it.
        Assert.Single(lea.Members.CurrentValue);
        // With Otto's table gone, Lea's running game is the one left to offer, and this time the
        // player accepts.
        program.Await(otto.Disconnect);
        Click("Let's play!");
        Click("Dialog/OK Button");
        WaitFor("Leave table");
        WaitForMembers(lea, 2);
    }

    [Fact]
    public void AHostWhoAnswersNobodyKeepsNobodyWaiting()
    {
        using var friends = new OnlineFriends(program);
        Start();
        Click("Online");
        Click("With anyone");
        var members = friends.OpenSilent("Otto");
        Click("Let's play!");
        Click("OK");
        WaitFor("Leave table");
        // The count rises for the silent host and for the player. Without this check the test
        // would also pass if the player had never tried that table.
        Assert.Equal(2, members());
    }

    [Fact]
    public void ADamagedTableKeepsNobodyFromPlaying()
    {
        using var friends = new OnlineFriends(program);
        Start();
        Click("Online");
        Click("With anyone");
        friends.OpenDamaged("Otto");
        Click("Let's play!");
        Click("OK");
        WaitFor("Leave table");
    }

    [Fact]
    public void ACodeThatLeadsNowhereSaysWhatToDo()
    {
        VelkMultiplay.Ble.NetworkCards.OnlyThisComputer = true;
        using var friends = new OnlineFriends(program);
        Start();
        Click("Nearby");
        Enter("");
        Expect("There is no such table.");
        Click("Back");
        Click("Online");
        Click("With friends");
        // The service dies before the empty code is entered. That code still gets the plain
        // answer, so it needs no connection, while ABC123 has to be asked about and reports the
        // lost one.
        friends.Service.Kill();
        Enter("");
        Expect("There is no such table.");
        Enter("ABC123");
        Expect("You couldn't join this table.\nCheck your connection");
    }

    [Fact]
    public void WhoHasReadThatThereIsNoTableCanGoBackAtOnce()
    {
        // The constructor turned animations off. Here they have to run, because the test is about
        // the moment just after a window was told to close.
        ZaboCore.Debug.DebugSkipAnimation = false;
        Start();
        Click("Online");
        Click("With friends");
        Enter("");
        Click("Close");
        program.Pass(0.1);
        program.Keyboard.Set(Key.Escape, true);
        program.Frames();
        program.Keyboard.Set(Key.Escape, false);
        WaitFor("With anyone");
    }

    [Fact]
    public void AnInvitationThatComesWhileAWindowOpensIsAskedAboutAndFollowed()
    {
        using var friends = new OnlineFriends(program);
        Start(new DebugEntrance(DebugEnterMode.OfflineLobby));
        WaitFor("House rules");
        var otto = friends.Open("Otto", RoomType.WithFriendsAllGames, seats: 4);
        var invitation = new Invitation(new("Otto"), null, otto.RoomId, ZaboCore.Version.MatchingVersion());
        foreach (var answer in new[] { "No", "Yes" })
        {
            // Opening the window, checking that it is still opening and sending the invitation
            // share one call, so no frame can pass in between and finish the opening.
            program.Do(() =>
            {
                MessageDialogWindow.Open(new ModelRoot(), DialogType.CloseOnly, MessageDialogText.MessageCodeCopy).Detach();
                Assert.True(WindowManager.Instance.WindowOpening);
                InviteSubscriber.SetDebug(invitation);
            });
            Click(answer);
            // After a refusal the message window is still there and has to go before the next
            // round opens another. After a "Yes" the player is taken to Otto's table instead.
            if (answer == "No")
                Click("Close");
        }
        WaitForMembers(otto, 2);
        WaitFor("Leave table");
    }

    /// <summary>
    /// Sets the text directly, without key strokes, so the code field must already be on the screen
    /// or come by itself.
    /// </summary>
    private void Enter(string code)
    {
        var field = WaitFor("Code InputField").Get<VelkInputField>()!;
        program.Do(() => field.Text = code);
        Click("Enter Button");
    }

    /// <summary>The others hear of it a moment later.</summary>
    private void WaitForMembers(Connection table, int count) =>
        program.Await(() => Frame.Until(() => table.Members.CurrentValue.Length == count));

    /// <summary>
    /// Waits for the button first, since Reads looks only once. The message needs to match only
    /// from its beginning, and closing it clears the way for the next click.
    /// </summary>
    private void Expect(string message)
    {
        WaitFor("Close");
        Assert.True(Reads(message));
        Click("Close");
    }

    /// <summary>Whether a text that begins so can be seen.</summary>
    private bool Reads(string text) => Below(program.Scene.Root)
        .Any(item => item.ActiveInTree && item.Get<Label>()?.Text.StartsWith(text, StringComparison.Ordinal) == true);
}

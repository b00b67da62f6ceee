/*
 * Checks how guests at one device get their names, seats and looks, and how the menus for choosing
 * and editing them are gone through. The first two tests work on GuestProfiles directly and look
 * at what a new instance or the stored history holds afterwards. The other two open a window and
 * drive it, one by gamepad through Push, one by pressing named buttons. Instead of a controller
 * window, a fixed answer stands in ControllerConnectFlow.
 */
using Master;
using R3;
using Ui.Window.TitleMenu;

namespace Ludaro.Menus.Tests;

public sealed class GuestTests : OptionsHand
{
    private static readonly UserProfile Mira =
        new(new("mira"), new("Mira"), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[2].Id);

    public GuestTests()
    {
        Keep(Command.Save(Mira), Command.Save(new UnlockedItems([], [], null)));
        // The answer has no ids and says "back" for two players only. So the menu goes on with
        // five players and stays where it is with two.
        InputManager.ControllerConnectFlow = options => Task.FromResult<(ControllerId[], bool)>(([], options.PlayerNum == 2));
    }

    /// <summary>
    /// The flow is static, so it is cleared before the program it was used with is disposed of.
    /// </summary>
    public override void Dispose()
    {
        InputManager.ControllerConnectFlow = null;
        base.Dispose();
    }

    [Fact]
    public void GuestsKeepTheirSeatsUntilTheProgramEnds()
    {
        var seven = new GuestProfiles(7);
        Assert.Equal(7, seven.Guests.DistinctBy(guest => guest.Value.Name).Count());
        Assert.Equal(7, seven.Guests.DistinctBy(guest => guest.Value.Icon).Count());
        // The seven guests' colours differ from each other and from the user's own, which makes
        // eight.
        Assert.Equal(8, seven.Guests.Select(guest => guest.Value.Color).Append(UserColor.Get(Mira.Color)).Distinct().Count());

        seven.Guests[1].Value = seven.Guests[1].Value with { Name = new("Otto") };
        seven.SaveStoredGuestDefaultName();
        // A new instance starts with the names saved before, so its second guest is already Otto
        // and only the first is renamed.
        var two = new GuestProfiles(2);
        two.Guests[0].Value = two.Guests[0].Value with { Name = new("Pip") };
        var players = two.SaveStoredGuestDefaultName();
        // A guest's local index is the place in the list plus one: Pip at 0 gets 1 and Otto at 1
        // gets 2.
        Assert.Equal([("Pip", 1), ("Otto", 2)], players.Select(player => (player.Name.Value, player.LocalIndex)));
        Assert.All(players, player => Assert.Equal(Mira.UserId, player.Id));
        // Saving two guests replaces the first two names and leaves the other five as they were.
        Assert.Equal(
            ["Pip", "Otto", .. seven.Guests.Skip(2).Select(guest => guest.Value.Name.Value)],
            new GuestProfiles(7).Guests.Select(guest => guest.Value.Name.Value));
    }

    [Fact]
    public void TheHistoryHoldsTheLatestNamesOnce()
    {
        // The history starts with 16 names, "0" to "15". "5" is used again and moves to the end,
        // Otto and Pip are new, which would make 18; the oldest two, "0" and "1", drop out and 16
        // remain.
        Keep(Command.Save(new GuestHistoryHolder([.. Enumerable.Range(0, 16).Select(i => new GuestHistory(new($"{i}"), default, default))])));
        var profiles = new GuestProfiles(4);
        foreach (var (guest, name) in profiles.Guests.Zip(["Otto", "5", "Otto", "Pip"]))
            guest.Value = guest.Value with { Name = new(name) };
        Program.Await(profiles.SaveGuestHistory);
        var stored = Stored(Tag<GuestHistoryHolder>.Type, "Save")!.History;
        Assert.Equal("2 3 4 6 7 8 9 10 11 12 13 14 15 5 Otto Pip", string.Join(' ', stored.Select(guest => guest.Name)));
        // Of the two guests named Otto the later one is kept, so the icon is that of Guests[2].
        Assert.Equal(profiles.Guests[2].Value.Icon, stored[^2].Icon);
    }

    [Fact]
    public void AGamepadAloneLeadsToTheTableAndBack()
    {
        var menu = new PlayerSelectWindow(Model, new PlayerSelectState(PlayMode.Offline, 5));
        Open(menu);
        // Asked for before the first key, so that the operation is not missed when it comes.
        var answer = menu.Operation.FirstAsync();
        Push(UiControlInput.Submit);
        Assert.StartsWith("With five or more players", Page.Find<VelkText>("Content/Text").Text);
        Push(UiControlInput.Submit);
        Assert.Equal("Who's playing with you?", Title);
        Push(UiControlInput.Cancel);
        Assert.Equal("How many players?", Title);
        Push(UiControlInput.Submit);
        Push(UiControlInput.Submit);
        Push(UiControlInput.Submit);
        // Five players are the user and four guests.
        Assert.Equal(4, Assert.IsType<CreateOfflineRoomOperation>(Program.Await(() => answer)).Guests.Length);
        Assert.Equal("Who's playing with you?", Title);

        // There was no room: the menu listens again.
        answer = menu.Operation.FirstAsync();
        Program.Frames();
        Assert.Equal("How many players?", Title);
        // Three steps up lead from five players to two, the number for which the flow answers
        // "back". The title must therefore stay the same after Submit.
        for (var i = 0; i < 3; i++)
            Push(UiControlInput.Up);
        Push(UiControlInput.Submit);
        Assert.Equal("How many players?", Title);
        Push(UiControlInput.Cancel);
        Assert.IsType<PopOperation>(Program.Await(() => answer));
        // The inputs that were locked on the way have all been released again.
        Assert.Equal(0, Model.DisableInputsCount.Value);
    }

    [Fact]
    public void AGuestIsWrittenOrTakenFromEarlierDays()
    {
        // The name contains a tag, so comparing it with the text on the page shows that it is
        // handled in the same form throughout.
        var earlier = new GuestHistory(new("<b>Pip"), MainMaster.UserIconAll[7].Id, default);
        Keep(Command.Save(new GuestHistoryHolder([earlier])));
        var edit = new PlayerEditWindow(Model, 3);
        Open(edit);
        var before = GuestNames();
        Press("Player 2");
        // An empty name isn't taken; the guest keeps the one from before.
        Write("");
        Press("Back");
        Assert.Equal(before, GuestNames());
        Press("Player 2");
        Write("Otto");
        // Player 4 is opened a second time and left without a change, which must not undo the
        // choice from the history.
        Press("Back", "Player 4", earlier.Name.ToString(), "Player 4", "Back");
        Assert.Equal(["Otto", earlier.Name.ToString(), before[2]], GuestNames());
        Press("OK");
        // The result goes by player and not by column: index 0 is player 2, so index 2 is player
        // 4.
        var guest = Program.Await(() => edit.Result)![2];
        Assert.Equal((earlier.Name, earlier.Icon), (guest.Name, guest.Icon));
        // Name and icon come from the history, but the colour stored there isn't taken over.
        Assert.NotEqual(earlier.Color, guest.Color);

        // The left column first: players 2, 4 and 3.
        static string[] GuestNames() =>
            [.. Page.FindAll("Player Name/Text").Where(text => text.ActiveInTree).Select(text => text.Get<VelkText>()!.Text)];

        // The field is selected before the text is set, and taking the focus away afterwards ends
        // the writing.
        void Write(string name)
        {
            var field = Page.GetBelow<VelkInputField>()!;
            Program.Do(field.Select);
            field.Text = name;
            Program.Do(() => Program.Host.Ui.SetFocus(null));
        }
    }

    /// <summary>
    /// Waits until the model accepts input again and then half a second more. Without this the next
    /// push could come while a page is still changing and inputs are locked.
    /// </summary>
    private void Push(UiControlInput input)
    {
        Program.Press(input);
        Program.Await(() => Frame.Until(() => Model.IsOperable().CurrentValue));
        Program.Pass(0.5);
    }
}

/*
 * Tests whose presses count when several input devices share one screen. Each test opens a game
 * with one person and three computers, waits for a question, lets a second pass and then presses
 * keys, in some tests with a device that has no seat. Where a mouse click comes first, the key
 * after it is the first since the mouse was used. What happened is read from the match's history,
 * the texts on the screen or the window manager.
 */
using GameScene;
using GameScene.Krandel;

namespace Ludaro.Games.Tests;

/// <summary>Three friends have joined with a gamepad, the keyboard and another gamepad, and the first of them plays against computers.</summary>
public sealed class PressTests : EveryGame
{
    [Theory]
    [MemberData(nameof(Titles))]
    public void WhoeverIsNotAskedAnswersNothingAndIsToldWhoIs(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        // The null joins the keyboard, and index 2 is the second gamepad. With one person in the
        // game, only the first device has a seat.
        var friend = (Gamepad)game.Join(GamepadFamily.Xbox, null, GamepadFamily.PlayStation)[2];
        var match = game.Flow.Match;
        var me = match.MyPlayerIds[0];
        game.PassUntil(() => AskedPlayers.Current!.Players.CurrentValue.Count > 0, "a question");
        game.Program.Pass(1);
        // Submit, Right, Submit, Right: neither confirming nor moving the choice may count for the
        // player who is asked.
        for (var press = 0; press < 4; press++)
        {
            game.Program.Press(press % 2 == 0 ? UiControlInput.Submit : UiControlInput.Right, friend);
            game.Program.Pass(0.1);
        }
        // The computers' moves may be in the history, so only events of the own seat must be
        // missing.
        Assert.DoesNotContain(match.History, said => said is ISeatEvent { Player: var player } && player == me);
        Assert.Contains($"Only {match.Seats[me].Name} can press now!", game.Texts);
        // Whoever is asked holds a gamepad here, so the mouse isn't asked either.
        Assert.False(InputManager.IsAsked(PointerKind.Mouse));
    }

    /// <summary>Whatever window lies before its button.</summary>
    [Theory]
    [MemberData(nameof(Titles))]
    public void AfterAClickTheFirstKeyOpensTheMenu(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        game.PassUntil(() => AskedPlayers.Current!.Players.CurrentValue.Count > 0, "a question");
        game.Program.Pass(1);
        game.Program.Mouse.Move(new(1, 1));
        game.Program.Click();
        game.Program.Pass(1);
        // Pressed just once: a key that did nothing but end the use of the mouse would leave the
        // menu closed.
        game.Program.Press(UiControlInput.Start);
        game.Program.Frames(3);
        Assert.True(WindowManager.Instance.CoversTable());
    }

    [Fact]
    public void AfterAClickTheFirstDirectionChoosesBetweenTwoAnswers()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 1, computers: 3);
        // Waits for this very answer and not for just any question, so that the check at the end
        // can name the event it leads to.
        game.PassUntil(() => game.CanPress("New Krandel card"), "a question");
        game.Program.Pass(1);
        game.Program.Mouse.Move(new(1, 1));
        game.Program.Click();
        game.Program.Pass(1);
        // This one press must already choose an answer. If it only woke the keys after the mouse,
        // Submit would not give the expected one.
        game.Program.Press(UiControlInput.Right);
        game.Program.Pass(0.4);
        game.Program.Press(UiControlInput.Submit);
        game.Program.Frames(3);
        // Found by its value, as the event is built anew here.
        Assert.Contains(new InputActionUpdateKrandel(game.Flow.Match.MyPlayerIds[0]), game.Flow.Match.History);
    }

    [Theory]
    [InlineData(GameTitle.Halvex)]
    [InlineData(GameTitle.Tessaly)]
    public void AFriendOpensTheHelpWhileOthersAreAsked(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        var friend = (Gamepad)game.Join(null, GamepadFamily.Xbox)[1];
        game.PassUntil(() => AskedPlayers.Current!.Players.CurrentValue.Count > 0, "a question");
        game.Program.Pass(1);
        // The friend has no seat, but opening the help answers no question, so the press counts.
        game.Program.Press(UiControlInput.Square, friend);
        game.Program.Pass(0.5);
        Assert.True(WindowManager.Instance.CoversTable());
    }

    /// <summary>Also with the first key after the mouse of whoever is asked, who goes on with that.</summary>
    [Theory]
    [MemberData(nameof(Titles))]
    public void AFriendsFirstKeyAfterTheMouseIsToldToo(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        var friend = (Gamepad)game.Join(null, GamepadFamily.Xbox)[1];
        game.PassUntil(() => AskedPlayers.Current!.Players.CurrentValue.Count > 0, "a question");
        game.Program.Pass(1);
        game.Program.Mouse.Move(new(1, 1));
        game.Program.Click();
        game.Program.Pass(1);
        game.Program.Press(UiControlInput.Submit, friend);
        game.Program.Frames(2);
        // The asked player used the mouse last, and the friend's press must not switch the mode
        // away from that.
        Assert.Equal(InputMode.Touch, InputManager.Mode.CurrentValue);
        Assert.Contains($"Only {game.Flow.Match.Seats[game.Flow.Match.MyPlayerIds[0]].Name} can press now!", game.Texts);
    }
}

/*
 * Plays games through the screen with simulated gamepads, mouse and keyboard, and checks what a
 * player sees, hears and can do. GameOnScreen runs the program; PassUntil waits for a state, Pass
 * lets seconds go by and Step or Frames go on in small steps. Many tests begin with LiftSomebody,
 * which ends with a plank in the hand of this device's player. Tests wait about a second before
 * pressing a key, because a press that comes too soon after the last step is ignored.
 */
using System.Numerics;
using Game;
using Game.Tumbrix;
using GameScene.Tumbrix;
using GameScene.Tumbrix.Window;
using Ludaro.Stage.Samples.Windows;
using R3;
using VelkCore.Random;

namespace Ludaro.Tumbrix.Tests;

/// <summary>Turns of this device's player.</summary>
public sealed class TableTests
{
    /// <summary>
    /// Looked up anew on each call. It throws unless exactly one game window is open.
    /// </summary>
    private static InGameWindow Window =>
        WindowManager.Instance.Windows.CurrentValue.Select(open => open.Window).OfType<Window<InGameWindow>>().Single().View;

    /// <summary>The plank is put, taken back and put again, and lies where it lay.</summary>
    [Fact]
    public void ATurnIsPlayedWithAGamepad()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1);
        var match = (Match)game.Flow.Match;
        var me = match.MyPlayerIds[0];
        Press(UiControlInput.Submit, Phase.RemoveHuman);
        Press(UiControlInput.Submit, Phase.PutObjects);
        game.PassUntil(() => match.Placements.Count == 1, "the plank");
        var first = match.Placements[PutObjectState.PutLumber];
        Press(UiControlInput.Cancel, Phase.PutObjects);
        Press(UiControlInput.Submit, Phase.PutObjects);
        // The second plank is another record, so it differs from the first even in the same place.
        game.PassUntil(() => match.Placements[PutObjectState.PutLumber] != first, "the plank again");
        // Were the plank taken back still in the way, the new one would lie on top of it and be
        // higher.
        Assert.Equal(first.Position.Y, match.Placements[PutObjectState.PutLumber].Position.Y, 0.01f);
        Press(UiControlInput.Submit, Phase.PutObjects);
        Press(UiControlInput.Submit, Phase.PutObjects);
        game.PassUntil(() => match.Board.Players[me].OwnedChests.Any(chest => !chest.IsInHand), "the chest");

        // Waits until the phase is reached and this player alone is awaited, since the computer
        // goes through the same phases. The pause after it is long enough for the press to count.
        void Press(UiControlInput key, Phase phase)
        {
            game.PassUntil(() => match.Board.Phase == phase && match.Awaited.CurrentValue is { Seats: [var seat] } && seat == me, $"{phase}");
            game.Program.Pass(1.5);
            game.Program.Press(key);
        }
    }

    /// <summary>It stays with the mouse meanwhile.</summary>
    [Fact]
    public void AKeyTurnsAPieceThatIsDragged()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1);
        var match = LiftSomebody(game);
        game.Program.Pass(1.5);
        var before = Put();
        // Takes the plank back into the hand, so that it can be dragged from where it was.
        game.Program.Press(UiControlInput.Cancel);
        game.Program.Pass(1);

        var mouse = game.Program.Mouse;
        mouse.Move(game.Program.Host.Screen.Size * new Vector2(0.5f, 0.45f));
        mouse.Set(PointerButton.Main, true);
        game.Program.Frames(2);
        // The key is pressed and let go while the mouse button stays down. After that the mouse
        // moves on, to show that the drag goes on as well.
        game.Program.Do(() => game.Program.Keyboard.Set(Key.W, true));
        game.Program.Frames(2);
        game.Program.Do(() => game.Program.Keyboard.Set(Key.W, false));
        mouse.Move(mouse.Position + new Vector2(8, 4));
        game.Program.Frames(30);
        mouse.Set(PointerButton.Main, false);
        game.Program.Frames(2);
        var after = Put();
        // The key has to turn the plank and the mouse has to move it. If either had ended the
        // other, one of the two would be unchanged.
        Assert.NotEqual(before.Posture.Rotation, after.Posture.Rotation);
        Assert.NotEqual(before.Position, after.Position);

        IPlacement Put()
        {
            game.Program.Press(UiControlInput.Submit);
            game.Program.Pass(1);
            return match.Placements[PutObjectState.PutLumber];
        }
    }

    /// <summary>Computers decide at once.</summary>
    [Fact]
    public void ItCanBeReadThatSomebodyElseLifts()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 0, computers: 2);
        // Animations have to run, as the test measures how long the words stay on the screen.
        Debug.DebugSkipAnimation = false;
        game.PassUntil(IsSaid, "the first lift");
        var steps = 0;
        for (; IsSaid(); steps++)
            game.Step();
        // At least 7 steps, so that there is time to read them even though the computer needs
        // none, and at most 20, so that nobody is kept waiting.
        Assert.InRange(steps, 7, 20);

        bool IsSaid() => game.Texts.Any(text => text.Contains("lifts someone", StringComparison.Ordinal));
    }

    /// <summary>Each piece is looked at before it is put.</summary>
    [Fact]
    public void ADoublePressPutsOnePiece()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1);
        var match = LiftSomebody(game);
        // Plank and person. The first press comes after 1.5 seconds and counts; the second follows
        // after 0.2 and must not put the next piece.
        for (var piece = 1; piece <= 2; piece++)
        {
            game.Program.Pass(1.5);
            game.Program.Press(UiControlInput.Submit);
            game.Program.Pass(0.2);
            game.Program.Press(UiControlInput.Submit);
            game.Program.Pass(0.5);
            Assert.Equal(piece, match.Placements.Count);
        }
    }

    [Fact]
    public void AGameThatIsLeftInAFallIsSilent()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 0, computers: 2);
        Debug.DebugSkipAnimation = false;
        // The phase is checked too, so that the game is left while a lift or its outcome is under
        // way.
        game.PassUntil(() => game.Flow.Match is Match { Board.Phase: not Phase.PutObjects } && IsDrumRolling(), "a fall");
        game.Leave();
        game.Program.Pass(1);
        Assert.False(IsDrumRolling());

        // The rolling sound is an item in the scene for as long as it plays, so looking for it by
        // name is enough.
        bool IsDrumRolling() => MenusProgram.Below(game.Program.Scene.Root).Any(item => item.Name == "SeLoop");
    }

    /// <summary>
    /// Friends look at the pile from all sides, too, and nobody tells them that they can't. Below the hand of whoever places they turn nothing, nor do
    /// they take the mouse out of it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFriendTurnsTheView(bool hasMouse)
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1);
        // Null stands for the mouse. The first device belongs to the player, the second to a
        // friend without a seat in this game.
        var devices = game.Join(hasMouse ? null : GamepadFamily.Xbox, GamepadFamily.PlayStation);
        var friend = (Gamepad)devices[1];
        var match = (Match)game.Flow.Match;
        Await(Phase.RemoveHuman);
        // A click makes the mouse the device in use. Not everybody can be seen from everywhere, so
        // B is taken where A isn't shown.
        if (hasMouse)
            game.Program.Click(game.Find("A") ?? game.Find("B")!);
        game.Program.Pass(1);
        Assert.True(Turn() > 0.1f);
        Assert.DoesNotContain(game.Texts, text => text.StartsWith("Only "));

        if (hasMouse)
            game.Press("OK");
        else
            game.Program.Press(UiControlInput.Submit, (Gamepad)devices[0]);
        Await(Phase.PutObjects);
        // With a piece in the hand the view belongs to whoever places, and the friend's stick and
        // button do nothing.
        Assert.Equal(0, Turn());
        // Nor may the friend's gamepad change the mode, or the player's mouse would lose the
        // piece.
        Assert.Equal(hasMouse ? InputMode.Touch : InputMode.Gamepad, InputManager.Mode.CurrentValue);

        void Await(Phase phase)
        {
            game.PassUntil(() => match.Board.Phase == phase && match.Awaited.CurrentValue is { Seats: [var seat] } && match.IsHere(seat));
            game.Program.Pass(1.5);
        }

        // Tilts the friend's right stick for half a second, lets go and presses R1, and returns
        // how far the camera has moved from where it was.
        float Turn()
        {
            var before = game.Program.Scene.MainCamera!.Transform.Position;
            friend.Tilt(right: true, Vector2.UnitX);
            game.Program.Pass(0.5);
            friend.Tilt(right: true, default);
            game.Program.Press(UiControlInput.R1, friend);
            return Vector3.Distance(before, game.Program.Scene.MainCamera.Transform.Position);
        }
    }

    /// <summary>And the picture stays, so that the next press meets somebody too.</summary>
    [Fact]
    public void ALetterChoosesWhomItStandsOver()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 0);
        game.Press("C");
        game.Program.Pass(1);
        // The first choice may move the camera, so its place is noted only after that. The
        // transform stays live, while the position is a copy to compare with.
        var (camera, place) = (game.Program.Scene.MainCamera!.Transform, game.Program.Scene.MainCamera.Transform.Position);
        foreach (var (letter, human) in new[] { ("D", 3), ("A", 0), ("E", 4) })
        {
            game.Press(letter);
            game.Program.Pass(1);
            Assert.Equal((new HumanId(human), place), (Window.Selecting.Value, camera.Position));
        }
    }

    /// <summary>Whoever has the mouse points at people on the pile only in their own turn.</summary>
    [Fact]
    public void AFriendsMouseChoosesNobody()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 2, computers: 0);
        var match = (Match)game.Flow.Match;
        game.PassUntil(() => match.Board.Phase == Phase.RemoveHuman && Window.Selecting.Value != null, "the choice");
        // The mouse goes to the person who is not on turn, whichever of the two begins.
        game.Join(match.Awaited.CurrentValue!.Seats[0] == match.MyPlayerIds[0] ? [GamepadFamily.Other, null] : [null, GamepadFamily.Other]);
        game.Program.Pass(1);
        var chosen = Window.Selecting.Value;
        var people = MenusProgram.Below(game.Program.Scene.Root).Select(item => item.Get<PeoplePointer>()).OfType<PeoplePointer>().Single();
        // Clicks on everybody who could be lifted. In the player's own turn this would change the
        // choice.
        foreach (var human in match.Board.LiftableHumans)
        {
            game.Program.Mouse.Move(people.Camera.WorldToScreen(people.People()[human].Transform.Position));
            game.Program.Click();
            Assert.Equal(chosen, Window.Selecting.Value);
        }
    }

    /// <summary>Also where better ones come after it.</summary>
    [Fact]
    public void AmongTheBestGamesAloneTheFanfareBelongsToThisOne()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 0);
        var (match, room) = ((Match)game.Flow.Match, new SampleRoom(people: 1, computers: 0));
        game.PassUntil(() => match.Board.Phase == Phase.RemoveHuman && Window.Selecting.Value != null, "the choice");
        Static.Repository.SetStorage(game.Program.Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        // Two better games, 9 and 5, are stored first. The current one has hardly begun, so it
        // comes third.
        game.Program.Await(() => Static.Repository.Commit(Command.Save(new TumbrixPlayRecord
        {
            HighScore = [.. new[] { 9, 5 }.Select(score => new TumbrixPlayRecordHighScore(new("Mira"), default, default, score, score, 0))],
        })));
        // The result window is opened by hand in the middle of a match, which saves playing to the
        // end.
        var result = new ResultWindow(
            room, match, new GameRecord(PlayDate: 1, PlayTime: 1, 0, 0), new Dictionary<PlayerId, Color>(), SampleGame.Closing, _ => Task.CompletedTask);
        var window = game.Program.Await(() => WindowManager.Instance.OpenAsync(room, result, WindowLayer.Game));
        var rows = MenusProgram.Below(window.Root).Where(item => item.Name == "Rank" && item.ActiveInTree).Select(rank => rank.Parent!).ToArray();
        // Without the music, whatever is heard later is the fanfare. What is still waiting in the
        // sound output is read away before the window starts.
        game.Program.Do(() => VelkSound.Sounds.Preferences.EnableBgm.Value = false);
        game.Program.Pass(1);
        game.Program.Host.Sound.Read(new float[3_000_000]);
        var showing = game.Program.Do(() => result.Show(default, default));
        game.PassUntil(IsAnythingHeard, "the fanfare");
        game.Step();
        // The rows appear from the last place upwards. The fanfare sounds when only the third is
        // visible, before the better ones have come.
        Assert.Equal([false, false, true], rows.Select(row => row.Transform.LocalScale.X > 0));
        // Starts as true, so the test fails if the show is over before the loop could hear the
        // fanfare end.
        var isHeard = true;
        while (!showing.IsCompleted)
        {
            game.Step();
            isHeard = IsAnythingHeard();
        }
        Assert.False(isHeard);

        // The sounds of all games are hardly louder than nothing here.
        bool IsAnythingHeard()
        {
            // Reading takes the sound out of the output, so each call hears only what came since
            // the last.
            var samples = new float[9600];
            game.Program.Host.Sound.Read(samples);
            return samples.Max() > 0.01f;
        }
    }

    /// <summary>A fall takes its time.</summary>
    [Fact]
    public void WhoeverWatchesTheLastFallAgainCanGoOnInTheMiddleOfIt()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 0);
        // The simulated player is disposed as soon as the last fall begins, so that the presses
        // below are the test's own.
        using (game.Flow.Match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0))
            game.PassUntil(() => ((Match)game.Flow.Match).Board.Phase == Phase.GameResult, "the last fall");
        game.Press("Watch again");
        game.Program.Pass(1);
        // One second in, the fall is still running, and OK has to be there already.
        Assert.True(game.CanPress("OK"));
        game.Press("OK");
        game.PassUntil(() => game.IsOver, "the end");
    }

    /// <summary>And the drum rolls only where a lift can shift something.</summary>
    [Fact]
    public void WhoseTimeIsOverLiftsAndPlacesAllTheSame()
    {
        // Nobody presses anything in this test: the very short time limit makes all moves of this
        // player.
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1, rule => rule with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Tumbrix] = GameTimeLimit.VeryShort },
        });
        var match = (Match)game.Flow.Match;
        var own = match.Board.Players[match.MyPlayerIds[0]];
        var lifts = new List<(bool Told, Task<bool> Expected)>();
        match.Taken.Subscribe(record =>
        {
            // The pile is asked in the moment the lift is taken, as it looks different later. The
            // answer is a task and may come much later than the record.
            if (record is InputRemoveHuman lift && lift.Player == own.Id)
                lifts.Add((lift.NeedsDrumRoll, match.Pile.NeedsDrumRoll(lift.HumanId, default)));
        });
        game.PassUntil(() => lifts.Count == 4, "four turns");
        game.PassUntil(() => lifts.All(lift => lift.Expected.IsCompleted), "the answers");
        // The tasks are finished by now, so reading their results doesn't block.
        Assert.All(lifts, lift => Assert.Equal(lift.Expected.Result, lift.Told));
        // The player has also placed chests, not only lifted people.
        Assert.NotEqual(own.OwnedChests.Count, own.UnplacedOwnedChests);
    }

    /// <summary>The game tells them once that it did that.</summary>
    [Fact]
    public void AChestInTheHandIsPlacedWhenTheTimeIsOver()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1, rule => rule with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Tumbrix] = GameTimeLimit.VeryShort },
        });
        var match = LiftSomebody(game);
        var told = 0;
        match.TimeRanOut.Subscribe(_ => told++);
        // Puts plank and person by hand and then nothing more, so the chest is what the time runs
        // out on.
        for (var placed = 1; placed <= 2; placed++)
        {
            game.Program.Pass(1);
            game.Program.Press(UiControlInput.Submit);
            game.PassUntil(() => match.Placements.Count == placed);
        }
        game.PassUntil(() => match.Board.Phase != Phase.PutObjects);
        // Only the chest was placed for the player, and that is said once.
        Assert.Equal(1, told);
    }

    /// <summary>Nobody knows yet what that lift shifts.</summary>
    [Fact]
    public void TheDrumRollsForAChoiceOfTheLastMoment()
    {
        using var game = new GameOnScreen(GameTitle.Tumbrix, people: 1, computers: 1);
        var match = (Match)game.Flow.Match;
        var window = Window;
        var timeOver = new ReactiveProperty<bool>(false);
        // A runner of the test's own, so that the test decides through timeOver when the time is
        // up.
        using var runner = game.Program.Do(() => new ControllerRunner(match, null!, window, Observable.Empty<HumanId>(), timeOver));
        // Plays on until everybody has been moved at least once. With somebody unmoved the answer
        // could be no without any calculation. The simulated player ends here, so that it doesn't
        // lift anyone itself.
        using (match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 1))
        {
            game.PassUntil(
                () => match.Board.Phase == Phase.RemoveHuman && match.Awaited.CurrentValue is { Seats: [var seat] } && match.IsHere(seat)
                    && match.Pile.UnmovedHumans.Count == 0, "a turn in which anybody may carry something");
        }
        InputRemoveHuman? lift = null;
        // Keeps the first lift and ignores later ones.
        match.Taken.Subscribe(record => lift ??= record as InputRemoveHuman);
        game.Program.Do(() =>
        {
            // Another person is chosen and the time ends in the same call, which leaves no frame
            // in which the effect of this lift could be worked out. Without an answer the drum has
            // to roll.
            window.Selecting.Value = match.Board.LiftableHumans.First(human => human != window.Selecting.Value);
            timeOver.Value = true;
        });
        game.PassUntil(() => lift != null, "the lift");
        Assert.True(lift!.NeedsDrumRoll);
    }

    /// <summary>Then the player of this device has a plank to put.</summary>
    private static Match LiftSomebody(GameOnScreen game)
    {
        var match = (Match)game.Flow.Match;
        // The computer may be first, so this waits until someone of this device is awaited. Submit
        // then lifts whoever the window has already chosen.
        game.PassUntil(() => match.Board.Phase == Phase.RemoveHuman && match.Awaited.CurrentValue is { Seats: [var seat] } && match.IsHere(seat));
        game.Program.Pass(1.5);
        game.Program.Press(UiControlInput.Submit);
        game.PassUntil(() => match.Board.Phase == Phase.PutObjects && match.Awaited.CurrentValue is { Seats.Count: 1 });
        return match;
    }
}

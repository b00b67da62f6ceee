/*
 * Plays rounds on a simulated screen with pad, mouse, touch and keyboard, and checks tiles, player
 * states, clock and texts. Begin waits for a running race, Hold is one press and release of a pad
 * button, and Lay strings such presses together until the player's tiles show the pattern. Where
 * tiles are compared, a copy of the set is taken before the first input and changed by hand
 * alongside, because the game changes its own set. Moves of other seats are queued straight into
 * the match's InputEvents.
 */
using System.Numerics;
using Game.Ferrow;
using GameScene.Ferrow;
using GameScene.Ferrow.Window;
using Multiplay;
using R3;
using Ui.UiElements;

namespace Ludaro.Ferrow.Tests;

/// <summary>Tiles in the hands of this device's player.</summary>
public sealed class TableTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGamepadLaysThePattern(bool chain)
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = Begin(game);
        var player = match.Board.Players[match.MyPlayerIds[0]];
        // LeftStick switches the chain on before the first tile is taken. Lay must be told the
        // same value, because its presses differ with a chain.
        if (chain)
            Hold(game, PadButton.LeftStick, 0.05);
        Lay(game, match, chain);
        Assert.True(player.IsInPlay);
        // A hold of 0.3 seconds is too short to finish. The second that follows shows that it
        // doesn't take effect late either, and only the hold of 0.7 ends the race.
        Hold(game, PadButton.East, 0.3);
        Assert.True(player.IsInPlay);
        game.Program.Pass(1);
        Hold(game, PadButton.East, 0.7);
        Assert.Equal(PlayerState.FinishCorrect, player.State);
        Assert.True(player.TileSet.Shows(match.Board.CurrentTheme));
    }

    [Fact]
    public void ButtonsHeldSinceBeforeTheCallFinishNothing()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        // The button goes down before the race begins and stays down for a whole second of it,
        // longer than the 0.7 that finishes below.
        game.Program.Pad.Set(PadButton.East, true);
        var match = Begin(game);
        game.Program.Pass(1);
        Assert.True(match.Board.Players[match.MyPlayerIds[0]].IsInPlay);
        // The release needs frames of its own, so that the next hold counts as a new press. That
        // the same button then ends the race shows that it was only the old press that had no
        // effect.
        game.Program.Pad.Set(PadButton.East, false);
        game.Program.Frames();
        Hold(game, PadButton.East, 0.7);
        Assert.False(match.Board.Players[match.MyPlayerIds[0]].IsInPlay);
    }

    [Fact]
    public void AMouseTurnsTilesOverAndDragsThem()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = Begin(game);
        var player = match.Board.Players[match.MyPlayerIds[0]];
        var expected = player.TileSet.Copy();
        // Tiles are remembered by id and not by place, since the scene names its objects by id and
        // the places change with the drags.
        var (first, last) = (expected[new Position(0)].Id, expected[new Position(8)].Id);
        var (mouse, camera) = (game.Program.Mouse, game.Program.Scene.MainCamera!);
        // A drag that ends where it began is a click and turns the tile over; the next one ends on
        // another tile and exchanges the two.
        Drag(PlaceOf(first), PlaceOf(first));
        Drag(PlaceOf(first), PlaceOf(last));
        expected.Flip(first);
        expected.Swap(first, last);

        // A tap that is over within one frame flips, too.
        mouse.Move(PlaceOf(last));
        // The pointer's new place gets a frame before the press. After the exchange the tile
        // called last lies at place 0, and PlaceOf has found it there.
        game.Program.Frames(1);
        mouse.Set(PointerButton.Main, true);
        mouse.Set(PointerButton.Main, false);
        game.Program.Pass(0.4);
        expected.Flip(last);
        // Holding the button at the side for 0.8 seconds finishes like the pad's long hold. The
        // pattern was never laid, so the result is FinishWrong.
        game.Program.Point(game.Program.Scene.Root.Find("Finish Side Button"));
        mouse.Set(PointerButton.Main, true);
        game.Program.Pass(0.8);
        mouse.Set(PointerButton.Main, false);
        Assert.Equal(PlayerState.FinishWrong, player.State);
        Assert.Equal(expected.GetPatterns(), player.TileSet.GetPatterns());

        // Gives where the tile is drawn at the moment of the call, so it must not be asked while
        // the tile still moves.
        Vector2 PlaceOf(TileId tile) => camera.WorldToScreen(game.Program.Scene.Root.Find($"Tile {tile}").Transform.Position);

        // Press, movement and release each get frames of their own, so that they are seen one
        // after the other. The 0.4 seconds at the end let the tiles come to rest before the next
        // PlaceOf reads them.
        void Drag(Vector2 from, Vector2 to)
        {
            mouse.Move(from);
            game.Program.Frames(2);
            mouse.Set(PointerButton.Main, true);
            game.Program.Frames(2);
            mouse.Move(to);
            game.Program.Frames(3);
            mouse.Set(PointerButton.Main, false);
            game.Program.Pass(0.4);
        }
    }

    /// <summary>Each drag begins in the frame in which the one before ends, while both tiles still move, and ends where the hand lets go.</summary>
    [Fact]
    public void AQuickHandNeedNotWaitForTheTiles()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = Begin(game);
        var player = match.Board.Players[match.MyPlayerIds[0]];
        var (expected, mouse, camera) = (player.TileSet.Copy(), game.Program.Mouse, game.Program.Scene.MainCamera!);
        // The nine places are noted before the first drag, because later the tiles are on their
        // way and their positions would mislead.
        Vector2[] places = [.. Position.All.Select(place =>
            camera.WorldToScreen(game.Program.Scene.Root.Find($"Tile {expected[place].Id}").Transform.Position))];
        mouse.Move(places[0]);
        game.Program.Frames(2);
        // The drags share places on purpose. With tiles named after their first places, 0 ends
        // with tile 4, place 1 with tile 8, place 4 with tile 0 and place 8 with tile 1; a drag
        // that took hold of the wrong moving tile would end differently.
        foreach (var (from, to) in new[] { (0, 8), (0, 4), (4, 8), (8, 1) })
        {
            mouse.Move(places[from]);
            mouse.Set(PointerButton.Main, true);
            game.Program.Frames(2);
            mouse.Move(places[to]);
            mouse.Set(PointerButton.Main, false);
            // The ids are looked up in expected at each step, so a drag moves whatever the earlier
            // ones have brought to that place.
            expected.Swap(expected[new Position(from)].Id, expected[new Position(to)].Id);
        }
        game.Program.Frames(3);
        game.Program.Point(game.Program.Scene.Root.Find("Finish Side Button"));
        mouse.Set(PointerButton.Main, true);
        game.Program.Pass(0.8);
        Assert.Equal(expected.GetPatterns(), player.TileSet.GetPatterns());
    }

    /// <summary>A quick thumb is on the next key before it has left the last one.</summary>
    [Fact]
    public void TwoKeysAtOnceAreTwoSteps()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = Begin(game);
        var player = match.Board.Players[match.MyPlayerIds[0]];
        var expected = player.TileSet.Copy();
        // Right stays down while Down is pressed and let go, so the second step must not depend on
        // the first key's release.
        game.Program.Pad.Set(PadButton.Right, true);
        game.Program.Frames(2);
        Hold(game, PadButton.Down, 0.05);
        game.Program.Pad.Set(PadButton.Right, false);
        game.Program.Frames(2);
        Hold(game, PadButton.West, 0.05);
        Hold(game, PadButton.East, 0.7);
        // The cursor begins in the middle at (1, 1). Right leads to (2, 1) and Down to (2, 2),
        // where West turns the tile over; a lost step would turn another one.
        expected.Flip(expected[new Position(2, 2)].Id);
        Assert.Equal(expected.GetPatterns(), player.TileSet.GetPatterns());
    }

    [Fact]
    public void WhoComesBackInARoundGoesOnWithTheTilesThatTheHostSawLast()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = (Match)game.Flow.Match;
        game.PassUntil(() => match.Awaited.CurrentValue is { Users.Count: > 0 }, "a round");
        // As soon as the awaited decision is over, Synced goes to false once. The race then starts
        // while this device is out of step.
        game.Program.Do(() => match.Awaited.Where(decision => decision == null).Take(1).Subscribe(_ => match.Synced.Value = false));
        game.PassUntil(() => match.Clock.IsStarted, "the race");
        game.Program.Pass(1);
        // The clock has started, yet the match's time stays at 0 as long as the device isn't
        // synced.
        Assert.Equal(0, match.Time);

        // The tiles that the host is said to have seen are the finished pattern. The player never
        // laid it here, so FinishCorrect below can only come from the tiles in the SyncClock.
        var (own, seen) = (match.MyPlayerIds[0], new TileSet(match.Board.CurrentTheme.SyncData));
        game.Program.Do(() =>
        {
            match.Synced.Value = true;
            match.Pass(new SyncClock(match.Board.Rounds, 5000, [new(own, seen.GetSyncData())]));
        });
        game.Program.Pass(0.5);
        Hold(game, PadButton.East, 0.7);
        Assert.Equal(PlayerState.FinishCorrect, match.Board.Players[own].State);
        // The time goes on from the host's 5000 and not from 0. Half a second of waiting and the
        // hold of 0.7 add about 1200, well within the upper bound.
        Assert.InRange(match.Board.Players[own].Timestamp, 5000, 7000);
    }

    [Fact]
    public void NothingIsCountedDownWithoutAnEnd()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1, rule => rule with { FerrowAdditionalTime = 1000 });
        Begin(game);
        // East is not released again in this test. At 0.3 seconds the finish timer is visible and
        // the hold not yet complete.
        game.Program.Pad.Set(PadButton.East, true);
        game.Program.Pass(0.3);
        Assert.True(IsShown("Own Area/Finish Timer"));

        // With a tile in the hand nobody finishes.
        Hold(game, PadButton.South, 0.05);
        game.Program.Pass(3);
        Assert.False(IsShown("Own Area/Finish Timer"));
        Assert.False(IsShown("Remaining Time"));

        // Active is read from the item itself, so Find has to return it while it is hidden as
        // well.
        bool IsShown(string item) => game.Program.Scene.Root.Find(item).Active;
    }

    /// <summary>It is a cancel key, and that one finishes; the press that closes the menu must not open it again.</summary>
    [Fact]
    public void EscapeOpensAndClosesTheMenuAndDoesNotFinish()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = Begin(game);
        // Two full turns of opening and closing show that no press is left over from the turn
        // before. Escape is down for a whole second each time, longer than a hold that finishes.
        foreach (var isOpen in new[] { true, false, true, false })
        {
            game.Program.Keyboard.Set(Key.Escape, true);
            game.Program.Pass(1);
            game.Program.Keyboard.Set(Key.Escape, false);
            game.Program.Pass(1);
            // Objects in the game may be touched only while no window is open, so the negated
            // answer stands for the open menu.
            Assert.Equal(isOpen, !WindowManager.Instance.AllowTouchObjectInGame());
        }
        Assert.True(match.Board.Players[match.MyPlayerIds[0]].IsInPlay);
    }

    /// <summary>Otherwise the pattern could be studied without any time passing, or time would pass without the players.</summary>
    [Fact]
    public void UnderTheMenuTheRaceRestsAndThePatternIsCovered()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 0);
        var match = Begin(game);
        var pattern = game.Program.Scene.Root.Find("Pattern Area/Header").Transform;
        game.Program.Press(UiControlInput.Start);
        game.Program.Frames(1);
        var time = match.Time;
        // The scale is checked in each of the 60 frames, so that the pattern can't flash up even
        // once while the menu is open.
        for (var i = 0; i < 60; i++)
        {
            Assert.Equal(0, pattern.LocalScale.X);
            game.Program.Frames(1);
        }
        Assert.Equal(time, match.Time);
        game.Program.Press(UiControlInput.Cancel);
        game.Program.Pass(1);
        Assert.Equal(1, pattern.LocalScale.X);
        // A second passes after closing. The upper bound would be broken if the time under the
        // menu were made up for, and the lower one lets the race take up to half a second to go
        // on.
        Assert.InRange(match.Time - time, 500, 1200);
    }

    [Fact]
    public void ComputersHurryWhenNoPersonPlaysAnyMore()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 2, computers: 1);
        var match = Begin(game);
        foreach (var person in match.MyPlayerIds)
        {
            // The pace is still 1 when the second person is about to finish, so one person in the
            // race is enough to keep it normal.
            Assert.Equal(1, match.Clock.Pace);
            game.Program.Do(() => match.InputEvents.Queue(
                new InputFinish(person, match.Time, match.Board.Players[person].TileSet.GetSyncData(), FinishType.Wrong)));
            game.Program.Frames(3);
        }
        var before = match.Time;
        game.Program.Pass(0.5);
        // Half a second would add 500 at pace 1. An increase of 2000 to 4000 means that the match
        // runs four to eight times as fast.
        Assert.InRange(match.Time - before, 2000, 4000);
    }

    /// <summary>Whoever has the keyboard holds the mouse, which moves no tile there.</summary>
    [Fact]
    public void SeveralKnowTheirKeysBeforeTheCallAndAClickPointsAtThem()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 2, computers: 0);
        Debug.DebugSkipAnimation = false;
        // One of the two joins without a pad and one with it, so the hint must show the picture of
        // the pad's button and the keyboard's key at once.
        game.Join(null, GamepadFamily.Xbox);
        var hint = game.Program.Canvas.Find("Offline/Flip");
        // The hint is checked at both announcements, in the order in which they appear, and so
        // before the race has begun.
        foreach (var moment in new[] { "First to 15 points wins!", "Ready?" })
        {
            game.PassUntil(() => game.Texts.Contains(moment), moment);
            Assert.Equal((true, true), (hint.Find("Keymap/Image").ActiveInTree, hint.Find("Keymap/Keyboard").ActiveInTree));
        }
        game.Program.Click(game.Program.Canvas);
        game.Program.Pass(0.1);
        // The hint swells for a moment after the click, so its size is read after only a tenth of
        // a second.
        Assert.True(hint.Transform.LocalScale.X > 1);
    }

    /// <summary>Who isn't in the race learns who is, but nobody who has just finished it.</summary>
    [Fact]
    public void WhoIsDoneIsToldNothing()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 2, computers: 0);
        // Three pads join a game for two people, so the last pad belongs to nobody in the race.
        var pads = game.Join(GamepadFamily.Xbox, GamepadFamily.PlayStation, GamepadFamily.Other);
        var match = Begin(game);
        var done = match.MyPlayerIds[0];
        game.Program.Do(() => match.InputEvents.Queue(
            new InputFinish(done, match.Time, match.Board.Players[done].TileSet.GetSyncData(), FinishType.Wrong)));
        game.Program.Pass(1);
        // The pad is found through the LocalIndex of the seat, because the first of MyPlayerIds
        // need not belong to the first pad.
        game.Program.Press(UiControlInput.Submit, (Gamepad)pads[((IUserOrGuestPlayer)match.Seats[done]).LocalIndex]);
        game.Program.Pass(0.1);
        Assert.DoesNotContain(game.Texts, text => text.StartsWith("Only "));
        // The same key on the third pad does bring up the text. Without this counterpart the check
        // above would also pass if the text never came at all.
        game.Program.Press(UiControlInput.Submit, (Gamepad)pads[2]);
        game.Program.Pass(0.1);
        Assert.Contains(game.Texts, text => text.StartsWith("Only "));
    }

    [Fact]
    public void APlayAgainstTheClockIsKeptAndShownAmongTheBest()
    {
        // With 3 points for the end of the game, one right pattern is enough to reach the result.
        // The same number is the key under which the high scores are kept.
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 0, rule => rule with { FerrowPointsForGameEnd = 3 });
        // The storage must be in place before the earlier record is committed and before the game
        // ends and saves its own.
        Static.Repository.SetStorage(game.Program.Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        var match = Begin(game);
        Assert.True(match.IsTimeAttack);
        // An average of 99,999 is far slower than the play below, so this score has to end up
        // behind the new one.
        var earlier = new FerrowPlayRecordHighScore(default, default, default, 99_999, 0, 0, 0, 0);
        game.Program.Await(() => Static.Repository.Commit(Command.Save(new FerrowPlayRecord5 { HighScore = new() { [3] = [earlier] } })));
        Lay(game, match, chain: false);
        Hold(game, PadButton.East, 0.7);
        game.PassUntil(() => game.Program.Scene.Root.FindAll(TimeAttackResultUiElements.Address).Count > 0, "the result");
        var best = Static.Repository.Load(Tag<FerrowPlayRecord5>.Type).HighScore![3];
        // Two entries with the earlier one last prove that the new score was added in order and
        // didn't replace the old one.
        Assert.Equal((2, earlier), (best.Length, best[^1]));
        var score = best[0];
        Assert.Equal((match.Board.PlayerOrder[0].AverageTime, 1, 0), (score.AverageTime, score.Won, score.Wrong));
        game.PassUntil(() => game.Texts.Contains($"{score.AverageTime / 1000}") && game.Texts.Contains("1"), "the row");
    }

    [Fact]
    public void TwoQuickThumbsTurnTilesOverAndARestingOneHindersNobody()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 1);
        var match = Begin(game);
        var tiles = match.Board.Players[match.MyPlayerIds[0]].TileSet;
        var expected = tiles.Copy();
        // Each finger is a pointer with an id of its own, so that one can be pressed while the
        // other is still down.
        Pointer[] thumbs = [new(1000, "Finger 1", PointerKind.Touch), new(1001, "Finger 2", PointerKind.Touch)];
        game.Program.Do(() => Array.ForEach(thumbs, game.Program.Host.Input.Connect));
        // The touches overlap: the second thumb lands before the first is lifted, and the first
        // lands again before the second is lifted. The tiles at 0, 4 and 8 must each turn over
        // once.
        Press(0, PlaceOf(0));
        Press(1, PlaceOf(4));
        Lift(0);
        Press(0, PlaceOf(8));
        Lift(1);
        Lift(0);

        // One thumb rests at the left edge of the screen, off the tiles, while the other taps
        // place 2.
        Press(0, new(5, 360));
        Press(1, PlaceOf(2));
        Lift(1);
        Lift(0);

        // What was pressed under a window stays without effect after it.
        Press(0, new(5, 360));
        PressEscape(opensMenu: true);
        Lift(0);
        // This press falls on the tile at place 6 while the menu is open and is lifted only after
        // it has closed. Place 6 is therefore missing from the list of expected flips.
        Press(0, PlaceOf(6));
        PressEscape(opensMenu: false);
        Press(1, new(5, 360));
        Lift(1);
        Lift(0);
        game.Program.Pass(0.5);
        // The flips are entered only now. That is harmless for PlaceOf, which needs just the id at
        // a place, and no tile has changed its place here.
        foreach (var place in new[] { 0, 4, 8, 2 })
            expected.Flip(expected[new Position(place)].Id);
        game.Program.Point(game.Program.Scene.Root.Find("Finish Side Button"));
        game.Program.Mouse.Set(PointerButton.Main, true);
        game.Program.Pass(0.8);
        game.Program.Mouse.Set(PointerButton.Main, false);
        Assert.Equal(PlayerState.FinishWrong, match.Board.Players[match.MyPlayerIds[0]].State);
        Assert.Equal(expected.GetPatterns(), tiles.GetPatterns());

        Vector2 PlaceOf(int place) => game.Program.Scene.MainCamera!.WorldToScreen(
            game.Program.Scene.Root.Find($"Tile {expected[new Position(place)].Id}").Transform.Position);

        void Press(int thumb, Vector2 place)
        {
            thumbs[thumb].Move(place);
            thumbs[thumb].Set(PointerButton.Main, true);
            game.Program.Pass(0.1);
        }

        // The first key after a touch only takes over.
        void PressEscape(bool opensMenu)
        {
            // At most two presses are made, and the loop stops as soon as the menu is as wanted,
            // because one more would undo it.
            for (var press = 0; press < 2 && IsMenuOpen() != opensMenu; press++)
            {
                game.Program.Keyboard.Set(Key.Escape, true);
                game.Program.Pass(0.1);
                game.Program.Keyboard.Set(Key.Escape, false);
                game.Program.Pass(1);
            }
            Assert.Equal(opensMenu, IsMenuOpen());
        }

        bool IsMenuOpen() => game.Program.Do(() => !WindowManager.Instance.AllowTouchObjectInGame());

        void Lift(int thumb)
        {
            thumbs[thumb].Set(PointerButton.Main, false);
            game.Program.Pass(0.1);
        }
    }

    /// <summary>Somebody who has left is done before all others, with the latest time that there is.</summary>
    [Fact]
    public void WhoeverShortensTheTimeIsNamed()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 3, computers: 0);
        var match = Begin(game);
        var (away, first) = (match.MyPlayerIds[0], match.MyPlayerIds[1]);
        game.Program.Do(() => match.InputEvents.Queue(new InputFinish(away, 99999, match.Board.CurrentTheme.SyncData, FinishType.Correct)));
        // The one who left is dealt with first, at time 99999. A notice that went by the order of
        // arrival would name that seat, and not the one who finished with the running time.
        game.Program.Pass(0.5);
        game.Program.Do(() => match.InputEvents.Queue(new InputFinish(first, match.Time, match.Board.CurrentTheme.SyncData, FinishType.Correct)));
        game.PassUntil(() => game.Texts.Any(text => text.Contains(" is right! ")), "the notice");
        Assert.StartsWith($"{match.Seats[first].Name}", game.Texts.Single(text => text.Contains(" is right! ")));
    }

    /// <summary>The tiles don't count by themselves, and nobody is left to wonder.</summary>
    [Fact]
    public void WhoeverWasRightWithoutSayingSoLearnsWhy()
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 2);
        var match = Begin(game);
        Lay(game, match, chain: false);
        // Animations are skipped while the pattern is laid and switched on only for the end, where
        // the text must stand long enough to be found.
        Debug.DebugSkipAnimation = false;
        var computer = match.Board.PlayerOrder.First(player => player.CpuLevel != null).Id;
        // The computer's right answer ends the race while the person's tiles show the pattern but
        // no button was held. The person's state is therefore TimeUp and not FinishCorrect.
        game.Program.Do(() => match.InputEvents.Queue(
            new InputFinish(computer, match.Time, match.Board.CurrentTheme.SyncData, FinishType.Correct)));
        game.PassUntil(() => game.Texts.Contains("All right! But “Done!” wasn't held in time."), "the reason");
        Assert.Equal(PlayerState.TimeUp, match.Board.Players[match.MyPlayerIds[0]].State);
    }

    /// <summary>Friends who are done write while others still race.</summary>
    [Theory]
    [InlineData("Wait, who has taken my 7 now?!")]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWWWWWWWW")]
    public void WhatIsSaidCoversNeitherThePatternNorTheOwnTiles(string message)
    {
        using var game = new GameOnScreen(GameTitle.Ferrow, people: 1, computers: 3);
        Begin(game);
        var (root, camera) = (game.Program.Scene.Root, game.Program.Scene.MainCamera!);
        var tiles = Enumerable.Range(0, 9).Select(tile => camera.WorldToScreen(root.Find($"Tile {tile}").Transform.Position).X).ToArray();
        Assert.InRange(Say("Players Left").High, 0, EdgesOf(root.Find("Pattern Area/Header").Rect).Low);
        // The outer tiles' centres are two tile steps apart, so a quarter of that is half a step.
        // With centres at 400, 500 and 600 the balloon must begin to the right of 650, past the
        // last tile's edge.
        Assert.True(Say("Players Right").Low > tiles.Max() + (tiles.Max() - tiles.Min()) / 4);

        (float Low, float High) Say(string column)
        {
            // Only a row whose parent is active in the tree counts, because the column also holds
            // rows that aren't shown.
            var balloon = UiMapper.Map<ChatBalloonUiElements>(root.FindAll($"{column}/Player/Chat Message").First(item => item.Parent!.ActiveInTree));
            balloon.Root.Active = true;
            balloon.Set(new DisplayChatMessage(false, new UserProfile(new("1"), new("Mira"), default, default), new TextChatBody(message)));
            return EdgesOf(balloon.TextBase.LayoutRect);
        }

        // Gives the left and right edge of a rectangle. They are compared with results of
        // WorldToScreen, which works because the canvas lies in screen pixels.
        static (float Low, float High) EdgesOf(RectTransform rect) =>
            (rect.ToWorld(new Vector3(rect.Corner, 0)).X, rect.ToWorld(new Vector3(rect.Corner + rect.Size, 0)).X);
    }

    private static Match Begin(GameOnScreen game)
    {
        var match = (Match)game.Flow.Match;
        // The time is 0 until the race runs, so a value above 50 means that the call is over and
        // input counts.
        game.PassUntil(() => match.Time > 50, "a round");
        return match;
    }

    /// <summary>Place by place, as the pattern was made. With a chain the tile that made room is in the hand and goes back.</summary>
    private static void Lay(GameOnScreen game, Match match, bool chain)
    {
        // Lay keeps its own copy of the tiles and its own cursor. It must therefore start with the
        // cursor still in the middle and with no tile in the hand.
        var (tiles, cursor) = (match.Board.Players[match.MyPlayerIds[0]].TileSet.Copy(), new Position(1, 1));
        foreach (var (place, (id, side)) in match.Board.CurrentTheme.SyncData.Tiles.Index())
        {
            // The source is looked up anew for each place, since earlier exchanges may have moved
            // the tile. Places already done stay as they are, because their tiles are not wanted
            // again.
            var (target, source) = (new Position(place), tiles[id].Position);
            if (source != target)
            {
                Go(source);
                Hold(game, PadButton.South, 0.05);
                Go(target);
                Hold(game, PadButton.South, 0.05);
                tiles.Swap(id, tiles[target].Id);
                if (chain)
                {
                    // With a chain the displaced tile is now in the hand. Putting it down at the
                    // source completes the same exchange that happens at once without a chain.
                    Go(source);
                    Hold(game, PadButton.South, 0.05);
                }
            }
            if (tiles[id].Side == side)
                continue;
            // After a chain the cursor stands at the source, so it has to return to the target
            // before the tile is turned over.
            Go(target);
            Hold(game, PadButton.West, 0.05);
            tiles.Flip(id);
        }

        void Go(Position to)
        {
            // Only Right and Down are used, and the cursor wraps round: from column 2 to 0 takes
            // one press, from 1 to 0 two.
            for (; cursor.X != to.X; cursor = new Position((cursor.X + 1) % 3, cursor.Y))
                Hold(game, PadButton.Right, 0.05);
            for (; cursor.Y != to.Y; cursor = new Position(cursor.X, (cursor.Y + 1) % 3))
                Hold(game, PadButton.Down, 0.05);
        }
    }

    private static void Hold(GameOnScreen game, PadButton button, double seconds)
    {
        game.Program.Pad.Set(button, true);
        game.Program.Pass(seconds);
        game.Program.Pad.Set(button, false);
        // The frames after the release let the game see the button up, or two holds in a row would
        // merge into one.
        game.Program.Frames(2);
    }
}

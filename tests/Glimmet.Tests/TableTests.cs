/*
 * Plays the game through its screen, with mouse, finger, keys and pad, and compares what is shown
 * with the board behind it. Most tests use Hide to bring the first player through choosing a
 * picture and drawing three lines, then claim a line with "Found one!" and answer with Point.
 * While a claim is open, match.Answering holds who made it, and it is null again once the answer
 * is in. Time moves only when a test passes it, so the pauses between presses are part of what is
 * tested.
 */
using System.Numerics;
using Game.Glimmet;
using GameScene;
using GameScene.Glimmet;
using GameScene.StageComponent;
using Ludaro.Engine;
using VelkCore.Random;

namespace Ludaro.Glimmet.Tests;

/// <summary>A game as people who share a device play it.</summary>
public sealed class TableTests
{
    /// <summary>
    /// Three people share the device, so two could have seen the line and the game has to ask for a
    /// name. With two people only one can be searching, and the other tests point at once.
    /// </summary>
    [Fact]
    public void WhoeverOfThemSawALineIsAskedAndWaitsAfterAWrongAnswer()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        Hide(game);
        var (hider, finder) = (match.Board.PlayerOrder[0], match.Board.PlayerOrder[1]);
        game.Press("Found one!");
        game.PassUntil(() => game.Texts.Contains("Who saw it? Press your name!"));
        // Whoever hid the lines has no name to press.
        Assert.Null(Plate(game, match, hider));
        game.Program.Click(Plate(game, match, finder)!);
        // A place in the corner, away from the lines, so the answer is wrong and the finder has to
        // wait.
        Point(game, match, finder, new Vector2(0.01f));
        Assert.InRange(match.Board.FrozenUntil(finder.Id), 1, 60000);

        game.Press("Found one!");
        game.Program.Click(Plate(game, match, finder)!);
        // The name can still be pressed, but it only brings up this message: no claim begins, and
        // the third player can take the next one.
        game.PassUntil(() => game.Texts.Any(text => text.EndsWith("still has to wait")));
        Assert.Null(match.Answering);
        game.Press("Found one!");
        game.Program.Click(Plate(game, match, match.Board.PlayerOrder[2])!);
        var line = hider.Differences[1].LineStroke.Points!;
        Point(game, match, match.Board.PlayerOrder[2], line[line.Count / 2].Position);
        Assert.Equal((0, 1), (finder.Score, match.Board.PlayerOrder[2].Score));
        game.PassUntil(() => match.Board.Phase == Phase.SetUpRound || match.Board.MainPlayer == finder);
        // One of three lines was found, so two must be left when the round is over.
        Assert.Equal(2, hider.Differences.Count(difference => difference.Status == FoundStatus.NotFound));
    }

    /// <summary>One is found early, and two in the second half, which earn whoever hid them a point each.</summary>
    [Fact]
    public void TheLastLineEndsTheSearch()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        var match = (Match)game.Flow.Match;
        Hide(game);
        var (hider, finder) = (match.Board.PlayerOrder[0], match.Board.PlayerOrder[1]);
        foreach (var (number, line) in hider.Differences.Index())
        {
            // The limit counts in thousands of the clock's units, so 600 times the limit is 60
            // percent of it. A limit of 60 would give 36000 of 60000, past the half. The first
            // line is found before that and earns the hider nothing.
            if (number == 1)
                game.PassUntil(() => match.Clock.Time > match.Board.TimeLimit * 600);
            game.Press("Found one!");
            Point(game, match, finder, line.LineStroke.Points![line.LineStroke.Points.Count / 2].Position);
        }
        Assert.Equal((2, 3), (hider.Score, finder.Score));
        Assert.NotEqual(Phase.SpotDifferences, match.Board.Phase);
        // The end of the search doesn't hand over the turn at once: the result is shown first, and
        // 600 steps must be enough for it.
        for (var steps = 0; steps < 600 && match.Board.MainPlayer == hider; steps++)
            game.Step();
        Assert.Equal(finder, match.Board.MainPlayer);
    }

    [Fact]
    public void AGameCanBeLeftWhileTheChosenPictureComes()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        game.Press("OK");
        game.Press("This one");
        // Leaves right after the choice, without passing any time for the picture to arrive.
        // Whatever goes wrong in loading it would show up among the failures.
        game.Leave();
        Assert.Empty(game.Program.Failures);
    }

    /// <summary>A finger covers the place: it can be put down again until OK is pressed.</summary>
    [Fact]
    public void WhoPointsWithAFingerConfirmsThePlace()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        var match = (Match)game.Flow.Match;
        Hide(game);
        game.Press("Found one!");
        game.PassUntil(() => match.Answering != null);
        game.Program.Pass(0.5);
        var finger = AddFinger(game);
        var line = match.Board.PlayerOrder[0].Differences[0].LineStroke.Points!;
        // The first tap is at a wrong place and the second on the line. If a tap were already the
        // answer, the claim would be over and the point lost.
        Tap(game, finger, OnScreen(game, match, new(0.01f)));
        Tap(game, finger, OnScreen(game, match, line[line.Count / 2].Position));
        Assert.NotNull(match.Answering);
        // Only this button sends the place, and it sends the last one: the score below is 1.
        var ok = game.Program.Canvas.Find("Cursor/OK Button").Rect;
        Tap(game, finger, CursorSelector.CalcScreenPosition(ok, new(0.5f)));
        game.PassUntil(() => match.Answering == null);
        Assert.Equal(1, match.Board.PlayerOrder[1].Score);
    }

    /// <summary>The same with the place for a line.</summary>
    [Fact]
    public void WhoDrawsWithAFingerConfirmsThePlace()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        game.Press("OK");
        game.Press("This one");
        game.PassUntil(() => game.Texts.Contains("Draw for me"));
        game.Program.Pass(1);
        var finger = AddFinger(game);
        var picture = game.Program.Canvas.Find("Pictures/Edit").Rect;
        // Two taps on the picture only move the place. The offer to draw must still be there, and
        // it goes with the tap on the button further down.
        Tap(game, finger, CursorSelector.CalcScreenPosition(picture, new(0.2f)));
        Tap(game, finger, CursorSelector.CalcScreenPosition(picture, new(0.5f)));
        Assert.Contains("Draw for me", game.Texts);
        var draw = game.Program.Canvas.Find("Selector/Draw Button").Rect;
        Tap(game, finger, CursorSelector.CalcScreenPosition(draw, new(0.5f)));
        Assert.DoesNotContain("Draw for me", game.Texts);
    }

    /// <summary>Otherwise nobody would have to search.</summary>
    [Fact]
    public void OnlyTheSecondPictureHasLinesAndTheyLookLikeItsOwn()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 1, computers: 2, mode: PlayMode.Online);
        var match = (Match)game.Flow.Match;
        // With 8 seconds to think, the computers leave enough time to look at both pictures before
        // one of them claims a line.
        match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 8);
        game.Press("This one");
        DrawLines(game);
        // Waits for a picture that a computer has hidden lines in, because this player has to
        // search there and must not be helped.
        game.PassUntil(() => match.Moment == Moment.Spot && !match.IsHere(match.Board.MainPlayer!.Id) && match.Answering == null);
        game.Program.Pass(1.5);
        Assert.All(match.Board.MainPlayer!.Differences, line => Assert.Equal(FoundStatus.NotFound, line.Status));
        var (plain, changed) = (PixelsOf(game, "Left"), PixelsOf(game, "Right"));
        // Positions of the bytes in which the two pictures differ. The lowest of them on the right
        // must be exactly the low byte of the line's colour. Equal pictures fail as well, since
        // Min throws on an empty sequence.
        var different = Enumerable.Range(0, plain.Length).Where(i => plain[i] != changed[i]).ToArray();
        Assert.Equal(ViewConstant.LineColorFixed.Packed & 0xFF, different.Min(i => changed[i]));
    }

    /// <summary>A key that says "Found one!" doesn't point at anything yet, however long it is held, nor when it is pressed twice in haste.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.1, 0.1)]
    public void WhoClaimsWithAKeyPointsWithTheNextPress(double firstPress, double secondPress)
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        var match = (Match)game.Flow.Match;
        Hide(game);
        game.PassUntil(() => game.Texts.Contains("Found one!"));
        // A direction first, so that the keys have a focus before the menu is opened.
        game.Program.Press(UiControlInput.Right);
        game.Program.Pass(1);

        var time = match.Clock.Time;
        RestBehindTheMenu();
        // More than 21 seconds have passed, nearly all of them behind the menu, but the match's
        // clock may have moved by 3000 at most: it stands still while the menu is open.
        Assert.InRange(match.Clock.Time - time, 1, 3000);
        game.Program.Pad.Set(PadButton.South, true);
        game.PassUntil(() => match.Answering != null);
        // Holds the key on after the claim has been accepted. The case (1, 0) is one long press;
        // in (0.1, 0.1) a second short one follows after 0.1 seconds.
        game.Program.Pass(firstPress);
        game.Program.Pad.Set(PadButton.South, false);
        game.Program.Pass(0.1);
        // With a second press of 0 the button simply stays up.
        game.Program.Pad.Set(PadButton.South, secondPress > 0);
        game.Program.Pass(secondPress);
        game.Program.Pad.Set(PadButton.South, false);
        game.Program.Pass(1);
        RestBehindTheMenu();
        // Neither the held key, the hasty one nor the keys of the menu have answered. The next
        // press does.
        Assert.NotNull(match.Answering);
        game.Program.Press(UiControlInput.Submit);
        game.Program.Pass(2);
        Assert.Null(match.Answering);

        void RestBehindTheMenu()
        {
            game.Program.Press(UiControlInput.Start);
            game.Program.Pass(20);
            game.Program.Press(UiControlInput.Cancel);
            game.Program.Pass(1);
        }
    }

    /// <summary>Its button shows the key all the time.</summary>
    [Fact]
    public void TheFirstKeyAfterAClickClaims()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        var match = (Match)game.Flow.Match;
        Hide(game);
        game.PassUntil(() => game.Texts.Contains("Found one!"));
        game.Program.Pass(1);
        game.Program.Click();
        game.Program.Pass(1);
        // No direction comes before it: after a click the button is still the one that the key
        // presses, and the first press isn't used up by showing a focus.
        game.Program.Press(UiControlInput.Submit);
        game.PassUntil(() => match.Answering != null);
    }

    /// <summary>Whoever races for a line answers no question that somebody else has opened with the mouse.</summary>
    [Fact]
    public void AKeyDoesntEndTheGameBeforeItsFocusIsSeen()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        Hide(game);
        game.PassUntil(() => game.Texts.Contains("Found one!"));
        game.Program.Pass(1);
        game.Program.Click(game.Program.Canvas.FindAll("Pause").First(item => item.ActiveInTree));
        game.Program.Pass(2);
        // The newest window is the first in the list: here the menu, and below the question that
        // its button opens.
        game.Program.Click(WindowManager.Instance.Windows.CurrentValue[0].Window.Root.FindAll("Exit Button").First(item => item.ActiveInTree));
        game.Program.Pass(2);
        var dialog = (Window<MessageDialogWindow>)WindowManager.Instance.Windows.CurrentValue[0].Window;
        var (result, receiver) = (dialog.View.Result, dialog.View.EventReceiver);
        // Opened with the mouse, the question shows no focus. The first key press only brings it
        // up, and the result stays open.
        Assert.Null(receiver.Selecting.CurrentValue);
        game.Program.Press(UiControlInput.Submit);
        Assert.False(result.IsCompleted);
        Assert.NotNull(receiver.Selecting.CurrentValue);
    }

    /// <summary>Two see the same line: the second press doesn't take the name at which the keys begin.</summary>
    [Fact]
    public void AHastyPressDoesntDecideWhoSawTheLine()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        Hide(game);
        game.PassUntil(() => game.Texts.Contains("Found one!"));
        game.Program.Press(UiControlInput.Right);
        game.Program.Pass(1);
        game.Program.Press(UiControlInput.Submit);
        game.Program.Pass(0.6);
        // Comes 0.6 seconds after the claim, when the names have just appeared, and must be
        // ignored. The same key chooses a name once another second has passed.
        game.Program.Press(UiControlInput.Submit);
        game.Program.Pass(1);
        Assert.Null(match.Answering);
        game.Program.Press(UiControlInput.Submit);
        // The keys begin at the first one who may search, which is the second in the order, after
        // the hider.
        game.PassUntil(() => match.Answering?.Player == match.Board.PlayerOrder[1].Id);
    }

    /// <summary>They draw one after the other, too, and learn when all of them may look again.</summary>
    [Fact]
    public void TwoAtOneDeviceOfAnOnlineGameCloseTheirEyesForEachOther()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 1, mode: PlayMode.Online);
        var match = (Match)game.Flow.Match;
        match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 1);
        // Both draw in turn on the one screen. The call to open the eyes may come only after the
        // last of them, so Hide mustn't wait for it here.
        foreach (var seat in match.MyPlayerIds)
        {
            game.PassUntil(() => game.Texts.Contains("Everybody else: close your eyes!"));
            Assert.DoesNotContain("Everybody, open your eyes!", game.Texts);
            Hide(game, closeEyes: false);
            game.PassUntil(() => match.Board.Players[seat].FinishMaking);
        }
        game.PassUntil(() => game.Texts.Contains("Everybody, open your eyes!"));
        game.Press("OK");
        game.PassUntil(() => match.Board.Phase == Phase.SpotDifferences);
    }

    /// <summary>What the first one was doing then doesn't reach into the turn of the second.</summary>
    [Fact]
    public void WhenTheTimeOfOneRunsOutTheNextOneHasPicturesToChooseFrom()
    {
        using var game = new GameOnScreen(
            GameTitle.Glimmet, people: 2, computers: 1, rule => rule with { GlimmetMakeTimeLimit = GameTimeLimit.Short }, mode: PlayMode.Online);
        var match = (Match)game.Flow.Match;
        match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 1);
        game.Press("OK");
        game.Press("This one");
        // The first player has chosen a picture but draws nothing, so only the end of the time can
        // finish this turn, in the middle of drawing.
        game.PassUntil(() => match.Board.Players[match.MyPlayerIds[0]].FinishMaking);
        game.Press("OK");
        game.Program.Pass(2);
        Assert.Contains("This one", game.Texts);
        // An option has one object on the canvas and one in the scene, both with the same name.
        // The one without a RectTransform is the picture itself, and it must be visible for all
        // three.
        Assert.All(Enumerable.Range(1, 3), number => Assert.NotNull(
            game.Program.Scene.Root.FindAll($"Option {number}").Find(item => item.ActiveInTree && item.Transform is not RectTransform)));
        game.PassUntil(() => match.Board.Players[match.MyPlayerIds[1]].FinishMaking);
        // The second player chooses nothing at all, so the picture is picked when the time is up,
        // and it must be one of those on offer.
        Assert.Contains(match.Board.Players[match.MyPlayerIds[1]].IllustId, match.Board.Players[match.MyPlayerIds[1]].IllustOptions);
    }

    [Fact]
    public void APictureThatWasChosenInTheLastSecondsStays()
    {
        using var game = new GameOnScreen(
            GameTitle.Glimmet, people: 2, computers: 0, rule => rule with { GlimmetMakeTimeLimit = GameTimeLimit.Short });
        var player = ((Match)game.Flow.Match).Board.PlayerOrder[0];
        game.Press("OK");
        // Waits for the number 2 on the screen while a picture can still be chosen, so that the
        // choice falls just before the end of the time.
        game.PassUntil(() => game.Texts.Contains("2") && game.CanPress("This one"));
        game.Program.Click(game.Program.Canvas.Find("Option 1/Choose"));
        game.PassUntil(() => player.FinishMaking);
        Assert.Equal(player.IllustOptions[0], player.IllustId);
    }

    /// <summary>Whoever opens it looks at the screen.</summary>
    [Fact]
    public void AMenuTakesThePictureAwayUntilTheOthersCloseTheirEyesAgain()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        game.Press("OK");
        game.Press("This one");
        game.Press("Draw for me");
        game.PassUntil(() => game.Texts.Contains("Do you keep this line?"));
        game.Program.Pass(1);
        game.Program.Press(UiControlInput.Start);
        game.Program.Pass(1);
        // The canvas has an object called Edit, too, so only those with a PictureBoard count as
        // the picture.
        Assert.DoesNotContain(game.Program.Scene.Root.FindAll("Edit"), item => item.ActiveInTree && item.Get<PictureBoard>() != null);
        game.Program.Press(UiControlInput.Cancel);
        game.PassUntil(() => game.Texts.Contains("Everybody else: close your eyes!"));
        game.Program.Pass(1);
        // The question about the line comes back after this press: the menu takes away the view
        // and not the line.
        game.Program.Press(UiControlInput.Submit);
        game.PassUntil(() => game.Texts.Contains("Do you keep this line?"));
        Assert.Contains(game.Program.Scene.Root.FindAll("Edit"), item => item.ActiveInTree && item.Get<PictureBoard>() != null);
    }

    [Fact]
    public void ALineCountsOnceItIsKept()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 2, computers: 0);
        game.Press("OK");
        game.Press("This one");
        game.PassUntil(() => game.Texts.Contains("Draw for me"));
        game.Program.Pass(1);
        var picture = game.Program.Canvas.Find("Pictures/Edit").Rect;
        // Pressing and letting go at a single place draws no line. The second stroke does, and the
        // question whether to keep it follows.
        Draw(new Vector2(0.5f));
        Draw(new(0.2f, 0.5f), new(0.5f, 0.2f), new(0.8f, 0.5f), new(0.5f, 0.8f));
        game.PassUntil(() => game.Texts.Contains("Draw again"));
        Assert.Equal(0, CountDots());
        game.Press("Keep it");
        game.PassUntil(() => CountDots() == 1);

        // Moves to the first place before the button goes down, so the stroke begins there and not
        // where the mouse was. With one place the mouse doesn't move while it is pressed.
        void Draw(params Vector2[] places)
        {
            game.Program.Mouse.Move(CursorSelector.CalcScreenPosition(picture, places[0]));
            game.Program.Pass(0.1);
            game.Program.Mouse.Set(PointerButton.Main, true);
            foreach (var place in places)
            {
                game.Program.Mouse.Move(CursorSelector.CalcScreenPosition(picture, place));
                game.Program.Pass(0.3);
            }
            game.Program.Mouse.Set(PointerButton.Main, false);
            game.Program.Pass(0.3);
        }

        // A dot in the drawing colour stands for a line that is kept; the others are there but
        // have another colour.
        int CountDots() => MenusProgram.Below(game.Program.Canvas.Find("Line/Lines/Dots"))
            .Count(dot => dot.ActiveInTree && dot.Get<VelkImage>()?.Color == ViewConstant.LineColorDrawing);
    }

    /// <summary>Somebody alone draws, looks at the picture, and leaves.</summary>
    [Fact]
    public void OnePersonOnlyDraws()
    {
        using var game = new GameOnScreen(GameTitle.Glimmet, people: 1, computers: 0);
        // Nobody else is there to close their eyes, so the call to open them never comes and isn't
        // waited for.
        Hide(game, closeEyes: false);
        game.PassUntil(() => game.Texts.Contains("Your picture is ready!"));
        Assert.All(["Plain", "Changed"], name => Assert.Contains(
            game.Program.Scene.Root.FindAll(name), item => item.ActiveInTree && item.Get<PictureBoard>() != null));
        game.Press("OK");
        game.PassUntil(() => game.Texts.Contains("Finish"));
        Assert.Contains(game.Texts, text => text.StartsWith("By "));
        Assert.Equal(3, ((Match)game.Flow.Match).Board.PlayerOrder[0].Differences.Count);
        // Square changes how the lines are shown in the changed picture, so its pixels must differ
        // from these. The game goes on until the player leaves it.
        var black = PixelsOf(game, "Changed");
        game.Program.Press(UiControlInput.Square);
        game.Program.Pass(0.2);
        Assert.NotEqual(black, PixelsOf(game, "Changed"));
        Assert.False(game.IsOver);
    }

    /// <summary>
    /// Gives a copy, so that pixels taken before a change can be compared with those after it.
    /// Exactly one board of that name may exist below the scene's root, otherwise Single throws.
    /// </summary>
    private static byte[] PixelsOf(GameOnScreen game, string board) =>
    [
        .. MenusProgram.Below(game.Program.Scene.Root)
            .Single(item => item.Name == board && item.Get<PictureBoard>() != null).Find("Picture").Get<MeshRenderer>()!.Material!.Texture!.Pixels,
    ];

    private static Pointer AddFinger(GameOnScreen game)
    {
        var finger = new Pointer(9, "Finger", PointerKind.Touch);
        game.Program.Host.Input.Connect(finger);
        return finger;
    }

    /// <summary>
    /// Passes time while the finger is down and again after it is up, so that the game sees both
    /// the press and the release.
    /// </summary>
    private static void Tap(GameOnScreen game, Pointer finger, Vector2 place)
    {
        finger.Move(place);
        finger.Set(PointerButton.Main, true);
        game.Program.Pass(0.2);
        finger.Set(PointerButton.Main, false);
        game.Program.Pass(0.5);
    }

    /// <summary>
    /// Plays the turn of whoever draws, from the first OK to the last line. With closeEyes it also
    /// waits for the call to open the eyes and confirms it, after which the search can begin.
    /// </summary>
    private static void Hide(GameOnScreen game, bool closeEyes = true)
    {
        game.Press("OK");
        game.Press("This one");
        DrawLines(game);
        if (!closeEyes)
            return;
        game.PassUntil(() => game.Texts.Contains("Everybody, open your eyes!"));
        game.Press("OK");
    }

    private static void DrawLines(GameOnScreen game)
    {
        for (var line = 0; line < 3; line++)
        {
            game.Press("Draw for me");
            // After the third line the button is called "Done" and ends the drawing.
            game.Press(line < 2 ? "Keep it" : "Done");
        }
    }

    /// <summary>
    /// Gives what to click for a player's name once the question is shown, or null if that name
    /// can't be pressed. The name is looked up by its text, so the seats need different names.
    /// </summary>
    private static SceneObject? Plate(GameOnScreen game, Match match, Player player)
    {
        game.PassUntil(() => game.Texts.Contains("Who saw it? Press your name!"));
        var name = MenusProgram.Below(game.Program.Canvas).Single(item =>
            item.Name == "Name" && item.Parent!.Name == "Player" && item.Get<VelkText>()?.Text == $"{match.Seats[player.Id].Name}");
        return name.Parent!.Find("Focus") is { ActiveInTree: true } button ? button : null;
    }

    /// <summary>
    /// Answers an open claim at a place on the picture, given in parts of its width and height. It
    /// waits until the claim belongs to this finder, and returns when the claim is over, whether
    /// the answer was right or wrong.
    /// </summary>
    private static void Point(GameOnScreen game, Match match, Player finder, Vector2 place)
    {
        game.PassUntil(() => match.Answering?.Player == finder.Id);
        game.Program.Pass(0.5);
        var point = OnScreen(game, match, place);

        // Who slides off the picture hasn't answered.
        Press(point, point with { Y = 1 });
        Assert.NotNull(match.Answering);
        Press(point, point);
        game.PassUntil(() => match.Answering == null);

        // Presses at one place and lets go at another. Only a press that also ends on the picture
        // is an answer, so equal places answer and a release at the edge of the screen doesn't.
        void Press(Vector2 from, Vector2 to)
        {
            game.Program.Mouse.Move(from);
            game.Program.Pass(0.1);
            game.Program.Mouse.Set(PointerButton.Main, true);
            game.Program.Pass(0.1);
            game.Program.Mouse.Move(to);
            game.Program.Pass(0.1);
            game.Program.Mouse.Set(PointerButton.Main, false);
            game.Program.Pass(0.1);
        }
    }

    /// <summary>
    /// Lines are stored relative to the picture, whose shape depends on the illustration. That of
    /// the main player is used, so a round must be running and its picture chosen.
    /// </summary>
    private static Vector2 OnScreen(GameOnScreen game, Match match, Vector2 place) => CursorSelector.CalcScreenPosition(
        game.Program.Canvas.Find("Pictures/Right").Rect,
        ViewConstant.BoardToCanvasPoint(place, Illustration.Get(match.Board.MainPlayer!.IllustId)));
}

/*
 * Drives the making of a face with mouse, gamepad and finger, and checks both what the scene shows
 * and what the match has taken. The constructor brings a fresh game to the point where a face can
 * be made; the tests then send input and let frames or seconds pass before they look, mostly
 * through Put, Press, Drag, Hold and FlipAt. Two tests let the PartsController watch the maker and
 * feed it the events of a hand. A chip whose local position is zero is at home, beside the face.
 */
using System.Numerics;
using Game;
using Game.Pindle;
using GameScene.Pindle;
using R3;

namespace Ludaro.Pindle.Tests;

/// <summary>A face made by hand at this device, and one that is made somewhere else.</summary>
public sealed class HandTests : IDisposable
{
    /// <summary>
    /// With three people and no computers, the face maker and those who guess all sit at this
    /// device.
    /// </summary>
    private readonly GameOnScreen game = new(GameTitle.Pindle, people: 3, computers: 0);
    private readonly Pointer mouse = new(500, "Mouse", PointerKind.Mouse);
    private readonly List<IGameInputEvent> taken = [];
    private readonly Match match;

    /// <summary>
    /// xUnit makes a new instance for each test, so none sees the chips or moves of another.
    /// </summary>
    public HandTests()
    {
        match = (Match)game.Flow.Match;
        match.Taken.Subscribe(taken.Add);
        game.Program.Do(() => game.Program.Host.Input.Connect(mouse));
        game.PassUntil(() => game.Texts.Contains("Hold: skip"), "a face to make");
        game.Program.Pass(1);
    }

    /// <summary>
    /// Asked anew each time, because the face maker changes with the round.
    /// </summary>
    private PlayerId Maker => match.Board.FaceMaker.Id;

    private Camera Camera => game.Program.Scene.MainCamera!;

    [Fact]
    public void WhatLiesOnTheFaceCountsAndWhatFallsBesideItGoesHome()
    {
        Drag(4, new(-0.2f, 0, 0.1f));
        Drag(6, new(-0.2f, 0, 0.15f));
        // Chip 6 lies on the face too, but the chip put down last is not in match.Face yet. It
        // gets there when another is moved or the face ends, which is why other tests drag one
        // more chip before they look.
        Assert.Equal([4], match.Face.Select(chip => chip.Id.Value));

        // The room's echo of what this hand did comes late, and moves nothing.
        var hands = game.Program.Scene.Root.GetBelow<PartsController>()!;
        // The echo gives chip 4 the zero position and lets go of chip 6. Chip 4 must still stay
        // within 0.12 of its drop point, and chip 6 must not go home.
        game.Program.Do(() => hands.MakeFaceParts(new(new(4), default, Quaternion.Identity)));
        game.Program.Do(() => hands.MakeFacePartsRelease(new(6)));
        Assert.InRange(Vector3.Distance(Chip(4).Position with { Y = 0 }, new(-0.2f, 0, 0.1f)), 0, 0.12f);
        Assert.NotEqual(Vector3.Zero, Chip(6).LocalPosition);

        // Of two on the face the upper one is taken, and beside it it is free again.
        Drag(6, new(2, 0, -0.9f), from: ChipAt(6));
        Drag(0, new(0, 0, -0.2f));
        game.Program.Pass(1);
        Assert.Equal(Vector3.Zero, Chip(6).LocalPosition);

        // Whatever is taken up again lies on top, and counts once.
        Drag(4, new(-0.2f, 0, 0.2f));
        // Holding for 0.8 seconds is not enough and leaves the phase as it is; a new hold of 1.2
        // seconds ends the face.
        Hold("Finish Button", 0.8);
        Assert.Equal(Phase.MakeFace, match.Board.Phase);
        Hold("Finish Button", 1.2);
        // Chip 4 was on the face before chip 0 but was taken up again after it, so it moves to the
        // end of the list, which runs from the bottom of the pile to the top.
        Assert.Equal([0, 4], match.Face.Select(chip => chip.Id.Value));
        Assert.Equal(new InputMakeFaceFinish(Maker), taken[^1]);
        Assert.True(Chip(4).Position.Y > Chip(0).Position.Y);
    }

    /// <summary>To the eye it also lands where it was let go, however short the drag was.</summary>
    [Fact]
    public void AChipStaysWhereItIsWhenItIsOnlyTouched()
    {
        var place = Camera.WorldToScreen(new(-0.2f, 0, 0.1f));
        var from = Camera.WorldToScreen(ChipAt(4));
        Put(from);
        game.Program.Do(() => mouse.Set(PointerButton.Main, true));
        game.Program.Do(() => mouse.Move(place));
        game.Program.Do(() => mouse.Set(PointerButton.Main, false));
        game.Program.Pass(0.5);
        // Measured in screen pixels, since a chip lying higher than the target can look right to
        // the camera and still differ in world coordinates.
        Assert.InRange(Vector2.Distance(place, Camera.WorldToScreen(ChipAt(4))), 0, 0.5f);
        var lying = ChipAt(4);
        for (var i = 0; i < 4; i++)
        {
            // The touch is 5 and 3 pixels off the middle. If the chip jumped to the pointer, four
            // rounds would add up to more than the 0.002 allowed.
            Put(Camera.WorldToScreen(ChipAt(4)) + new Vector2(5, 3));
            Press(true);
            game.Program.Pass(0.2);
            Press(false);
            game.Program.Pass(0.5);
            Tap(PadButton.South);
            Tap(PadButton.South);
        }
        Assert.InRange(Vector3.Distance(lying, ChipAt(4)), 0, 0.002f);

        void Tap(PadButton button)
        {
            game.Program.Do(() => game.Program.Pad.Set(button, true));
            game.Program.Pass(0.2);
            game.Program.Do(() => game.Program.Pad.Set(button, false));
            game.Program.Pass(0.3);
        }
    }

    [Fact]
    public void ADoublePressPicksAChipUpAndKeepsIt()
    {
        Put(Camera.WorldToScreen(ChipAt(4)));
        Press(true);
        Press(false);
        game.Program.Pass(0.5);
        // Two taps that start 0.2 seconds apart must not cancel each other out. "Put down" is
        // shown while a chip is held, and it goes away with the later third tap.
        Tap();
        Tap();
        Assert.Contains("Put down", game.Texts);
        game.Program.Pass(0.5);
        Tap();
        Assert.DoesNotContain("Put down", game.Texts);

        void Tap()
        {
            game.Program.Do(() => game.Program.Pad.Set(PadButton.South, true));
            game.Program.Pass(0.1);
            game.Program.Do(() => game.Program.Pad.Set(PadButton.South, false));
            game.Program.Pass(0.1);
        }
    }

    [Fact]
    public void AGamepadThatWasLetGoWhileTheMouseWasUsedPicksUpWithItsNextPress()
    {
        Put(Camera.WorldToScreen(ChipAt(4)));
        Press(true);
        Press(false);
        game.Program.Pass(0.5);
        Tap(() => game.Program.Pass(0.5));
        // The button is let go after the mouse has been used. If that release were missed, the
        // next press would not look like a new one and would pick nothing up.
        Tap(() =>
        {
            Press(true);
            Press(false);
        });
        game.Program.Pass(1);
        Tap(() => game.Program.Pass(0.1));
        Assert.Contains("Put down", game.Texts);

        void Tap(Action meanwhile)
        {
            game.Program.Do(() => game.Program.Pad.Set(PadButton.South, true));
            game.Program.Frames(2);
            meanwhile();
            game.Program.Do(() => game.Program.Pad.Set(PadButton.South, false));
            game.Program.Pass(0.5);
        }
    }

    [Fact]
    public void ASecondFingerDoesNotTakeTheChipOver()
    {
        var resting = new Pointer(1000, "Finger", PointerKind.Touch);
        game.Program.Do(() => game.Program.Host.Input.Connect(resting));
        var place = new Vector3(-0.2f, 0, 0.1f);

        // It also lies there before, while the buttons for fingers come up.
        Rest(true);
        // The finger lifts and comes down again at the screen's edge while the mouse holds the
        // chip. The chip must end up where the mouse let go, not where the finger rests.
        Put(Camera.WorldToScreen(ChipAt(4)));
        Press(true);
        Rest(false);
        Put(Camera.WorldToScreen(place));
        Rest(true);
        Press(false);
        game.Program.Pass(0.5);
        Assert.InRange(Vector3.Distance(ChipAt(4) with { Y = 0 }, place), 0, 0.12f);
        Drag(6, new(0.2f, 0, -0.1f));
        Assert.Equal([4], match.Face.Select(chip => chip.Id.Value));

        void Rest(bool isDown)
        {
            resting.Move(new(5, 360));
            resting.Set(PointerButton.Main, isDown);
            game.Program.Frames(3);
        }
    }

    /// <summary>However short the tap is: a touchpad goes down and up in one frame.</summary>
    [Fact]
    public void AChipCanBeTurnedAndFlippedWhereItLies()
    {
        Drag(4, new(-0.2f, 0, 0.1f));
        var (side, turned) = (ChipPlaces.IsFlipped(Chip(4).LocalRotation), ChipPlaces.DegreesOf(Chip(4).LocalRotation));
        Tap("Flip Button");
        game.Program.Pass(0.5);
        // A tap within one frame and a press of 0.1 seconds must both count; together they turn
        // the chip by 30 degrees.
        Tap("Rotate R Button");
        Hold("Rotate R Button", 0.1);
        Drag(0, new(0, 0, -0.2f));
        var layout = match.Face[0];
        Assert.Equal(!side, ChipPlaces.IsFlipped(layout.Rotate));
        Assert.Equal(turned + 30, ChipPlaces.DegreesOf(layout.Rotate), 0.1f);
        Assert.Equal(ChipPlaces.OnFace, layout.Position.Y, 0.0001f);

        void Tap(string button)
        {
            game.Program.Pass(0.5);
            var place = game.Program.Canvas.Find(button).Rect.Position;
            Put(new(place.X, place.Y));
            // Press and release go into one call, so that no frame runs between them.
            game.Program.Do(() =>
            {
                mouse.Set(PointerButton.Main, true);
                mouse.Set(PointerButton.Main, false);
            });
            game.Program.Frames(3);
        }
    }

    /// <summary>The wheel turns and the other button flips what the mouse points at; what waits beside the face stays as it is.</summary>
    [Fact]
    public void AMouseTurnsAndFlipsWhatItPointsAt()
    {
        Drag(4, new(-0.2f, 0, 0.1f));
        Drag(0, new(0, 0, -0.2f));
        var side = ChipPlaces.IsFlipped(Chip(4).LocalRotation);
        TurnAndFlipAt(ChipAt(4));
        // Chip 6 is at home. If the wheel or the button still acted on chip 4 here, it would be
        // flipped back and turned twice as far, and the last check would fail.
        TurnAndFlipAt(ChipAt(6));
        // Moving chip 0 again brings the changed layout of chip 4 into match.Face.
        Drag(0, new(0, 0, -0.25f), from: ChipAt(0));
        var layout = match.Face.Single(chip => chip.Id.Value == 4);
        Assert.Equal((!side, 30), (ChipPlaces.IsFlipped(layout.Rotate), (int)MathF.Round(ChipPlaces.DegreesOf(layout.Rotate))));

        void TurnAndFlipAt(Vector3 place)
        {
            Put(Camera.WorldToScreen(place));
            game.Program.Do(() => mouse.Turn(new(0, -2)));
            game.Program.Frames();
            FlipAt(place);
        }
    }

    /// <summary>A mouse chooses and flips a chip in one moment.</summary>
    [Fact]
    public void TheOthersSeeTheSideThatAMouseTurnsUp()
    {
        Drag(4, new(-0.2f, 0, 0.1f));
        Drag(0, new(0, 0, -0.2f));
        var before = Chip(4).LocalRotation;
        // Records what the maker's hand sends, to be played back below as if another device were
        // watching.
        List<IHandEvent> sent = [];
        Follow<GrabChip>();
        Follow<MoveChip>();
        Follow<ReleaseChip>();
        Follow<FlipChip>();
        FlipAt(ChipAt(4));
        Assert.NotEqual(ChipPlaces.IsFlipped(before), ChipPlaces.IsFlipped(Chip(4).LocalRotation));

        var hands = game.Program.Scene.Root.GetBelow<PartsController>()!;
        game.Program.Do(() => hands.Watch(Maker));
        // Turned back by hand, so that the flip seen at the end can come from the replayed events
        // alone.
        Chip(4).LocalRotation = before;
        // A copy, because the handlers stay subscribed and an addition to the list during the loop
        // would throw.
        foreach (var seen in sent.ToArray())
            game.Program.Do(() => hands.Receive(seen));
        game.Program.Pass(1);
        Assert.NotEqual(ChipPlaces.IsFlipped(before), ChipPlaces.IsFlipped(Chip(4).LocalRotation));

        // The hand that has let go of it waits in the middle.
        var (ring, middle) = (game.Program.Canvas.Find("Cursor/Normal").Parent!.Transform, game.Program.Host.Screen.Size / 2);
        Assert.NotEqual(middle, new(ring.Position.X, ring.Position.Y));
        game.Program.Do(() => hands.MakeFaceParts(match.Face.Single(chip => chip.Id.Value == 4)));
        game.Program.Frames(2);
        Assert.Equal(middle, new(ring.Position.X, ring.Position.Y));

        void Follow<T>()
            where T : IHandEvent => match.ViewEvents.Subscribe<T>((seen, _) =>
            {
                sent.Add(seen);
                return Task.CompletedTask;
            });
    }

    [Fact]
    public void TheOwnCardCanBeSeenAgainOnceTheOthersLookAway()
    {
        var phrase = game.Program.Canvas.Find("Own Card/Card");

        // The button is there for whoever uses a pointer.
        Press(true);
        Press(false);
        game.Program.Pass(0.5);
        var place = game.Program.Canvas.Find("Peek Button").Rect.Position;
        Put(new(place.X, place.Y));
        // After one second of holding there is only the warning, after two the card shows, and
        // letting go hides it.
        Press(true);
        game.Program.Pass(1);
        Assert.Contains("Everybody else, look away!", game.Texts);
        Assert.False(phrase.ActiveInTree);
        game.Program.Pass(1);
        Assert.True(phrase.ActiveInTree);
        Press(false);
        game.Program.Frames(2);
        Assert.False(phrase.ActiveInTree);
    }

    /// <summary>Whoever keeps the key down with which a menu was closed doesn't give the round up.</summary>
    [Fact]
    public void TheKeyThatClosesTheMenuDoesNotEndTheFace()
    {
        var pad = game.Program.Pad;
        game.Program.Press(UiControlInput.Start);
        game.Program.Pass(1);
        Assert.False(WindowManager.Instance.AllowTouchObjectInGame());
        // This press closes the menu and stays down for three seconds. The round may be given up
        // only after the key has been let go and pressed anew.
        pad.Set(PadButton.East, true);
        game.Program.Pass(3);
        Assert.True(WindowManager.Instance.AllowTouchObjectInGame());
        Assert.Equal(1, match.Board.Round);
        pad.Set(PadButton.East, false);
        game.Program.Pass(0.2);
        pad.Set(PadButton.East, true);
        game.PassUntil(() => match.Board.Round == 2, "a round that was given up");
        pad.Set(PadButton.East, false);
    }

    /// <summary>Whoever wants to end the face but still holds its last chip loses neither the face nor the round.</summary>
    [Fact]
    public void TheButtonThatPutsAChipBackDoesNotEndTheFace()
    {
        var pad = game.Program.Pad;
        Put(Camera.WorldToScreen(ChipAt(4)));
        Press(true);
        Press(false);
        game.Program.Pass(0.5);
        for (var i = 0; i < 2; i++)
        {
            pad.Set(PadButton.South, true);
            game.Program.Pass(0.1);
            pad.Set(PadButton.South, false);
            game.Program.Pass(0.1);
        }
        Assert.Contains("Put down", game.Texts);
        // This one press must put the chip back and stop there, however long it lasts, so phase
        // and round are compared afterwards.
        pad.Set(PadButton.East, true);
        game.Program.Pass(3);
        pad.Set(PadButton.East, false);
        Assert.DoesNotContain("Put down", game.Texts);
        Assert.Equal((Phase.MakeFace, 1), (match.Board.Phase, match.Board.Round));
    }

    [Fact]
    public void WhenTimeIsOverTheHandLetsGoAndTheGuessesAreWrong()
    {
        Put(Camera.WorldToScreen(ChipAt(4)));
        Press(true);
        Put(Camera.WorldToScreen(new(-0.2f, 0, 0.1f)));
        // The mouse button stays down until the phase has changed, so the end of the time puts the
        // chip on the face and not the release.
        game.PassUntil(() => match.Board.Phase == Phase.Guess, "an end of the face");
        Press(false);
        Assert.Equal([4], match.Face.Select(chip => chip.Id.Value));
        game.PassUntil(() => match.Board.Round == 2, "an end of the guesses");
        // Nobody chooses a card, yet the match takes one finish and two guesses, one for each of
        // the other two people.
        Assert.Equal((1, 2), (taken.OfType<InputMakeFaceFinish>().Count(), taken.OfType<InputGuess>().Count()));
        Assert.All(match.Board.Players.Values, player => Assert.Equal(0, player.Point));
    }

    [Fact]
    public void TheHandOfAnotherIsShownOnItsWay()
    {
        var hands = game.Program.Scene.Root.GetBelow<PartsController>()!;
        var (chip, start) = (new ChipId(4), Chip(4).Position);
        game.Program.Do(() => hands.Watch(Maker));
        // Seven points in one second along one unit of X: point i is reached after i/6 seconds,
        // i/6 to the right.
        StrokePoint3[] way =
            [.. Enumerable.Range(0, 7).Select(i => new StrokePoint3(i / 6f, start + new Vector3(i / 6f, 0.2f, 0), new(1, 0, 0)))];
        See(new GrabChip(Maker, chip));
        // Sends points 0 to 3. After 0.45 seconds a hand without delay would be at 0.45; the chip
        // must be on its way but behind that, between 0.15 and 0.35.
        See(new MoveChip(Maker, chip, 0, way[..4], 350));
        game.Program.Pass(0.45);
        Assert.InRange(Chip(4).Position.X - start.X, 0.15f, 0.35f);

        // What is missing is not made up, and what comes from somebody else is not seen.
        See(new MoveChip(Maker, chip, 5, way[5..], 0));
        See(new MoveChip(new((Maker.Value + 1) % 3), chip, 4, way[4..], 0));
        game.Program.Pass(1);
        Assert.Equal(0.5f, Chip(4).Position.X - start.X, 0.01f);
        // Point 4 joins on to what has arrived, so the way goes on and the release can put the
        // chip down.
        See(new MoveChip(Maker, chip, 4, way[4..], 10));
        See(new ReleaseChip(Maker, chip, OnBoard: true));
        game.Program.Pass(1);
        Assert.Equal(ChipPlaces.OnFace, Chip(4).LocalPosition.Y, 0.0001f);

        // Who leaves without having said that it counts, leaves no chip behind.
        game.Program.Do(hands.MakeFaceFinish);
        Assert.Equal(Vector3.Zero, Chip(4).LocalPosition);

        void See(IHandEvent seen) => game.Program.Do(() => hands.Receive(seen));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Names have two digits, so id 4 is found as Chip04.
    /// </summary>
    private Transform Chip(int id) => game.Program.Scene.Root.Find($"Chip{id:00}").Transform;

    private Vector3 ChipAt(int id) => Chip(id).Position;

    /// <summary>To a place of the face, seen from its middle.</summary>
    private void Drag(int chip, Vector3 to, Vector3? from = null)
    {
        Put(Camera.WorldToScreen(from ?? ChipAt(chip)));
        Press(true);
        Put(Camera.WorldToScreen(to));
        // The pointer stays at the target for three frames before it lets go, and the chip then
        // has half a second to come to rest.
        game.Program.Frames(3);
        Press(false);
        game.Program.Pass(0.5);
    }

    private void FlipAt(Vector3 place)
    {
        Put(Camera.WorldToScreen(place));
        game.Program.Do(() => mouse.Set(PointerButton.Right, true));
        game.Program.Frames();
        game.Program.Do(() => mouse.Set(PointerButton.Right, false));
        game.Program.Pass(0.5);
    }

    private void Hold(string button, double seconds)
    {
        game.Program.Pass(0.5);
        var place = game.Program.Canvas.Find(button).Rect.Position;
        Put(new(place.X, place.Y));
        Press(true);
        game.Program.Pass(seconds);
        Press(false);
    }

    private void Put(Vector2 place)
    {
        game.Program.Do(() => mouse.Move(place));
        // Frames have to run here, so that a press that follows meets the pointer at its new
        // place.
        game.Program.Frames();
    }

    private void Press(bool isDown)
    {
        game.Program.Do(() => mouse.Set(PointerButton.Main, isDown));
        game.Program.Frames();
    }
}

/*
 * Plays games on a simulated screen and checks what the players can see and what their hands do to
 * the drawing. A test opens a GameOnScreen, gets to the phase it needs with helpers such as
 * SeeWords and BeginToDraw, sets the state of devices and lets time pass so that the program
 * notices, then reads the texts on screen and the strokes on the match's board.
 * Debug.DebugSkipAnimation is shared state: tests turn it off where the windows in between matter,
 * and some turn it on again to get ahead.
 */
using System.Numerics;
using Game;
using Game.Ruskle;
using GameScene;
using GameScene.Ruskle;
using R3;
using VelkCore.Random;

namespace Ludaro.Ruskle.Tests;

/// <summary>A game as people who share a device play it.</summary>
public sealed class TableTests
{
    /// <summary>
    /// Nothing of role or word can be seen before a player has the device in hand, nothing when the next one takes it, and nothing when others come
    /// to the screen because of a menu.
    /// </summary>
    [Fact]
    public void OnlyWhoHasTheDeviceSeesRoleAndWord()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        Debug.DebugSkipAnimation = false;
        var match = (Match)game.Flow.Match;
        game.Press("Surprise me");
        var words = new TitleMaster(Static.Repository.Load(Tag<ITranslator>.Type));
        foreach (var player in match.Board.PlayerOrder)
        {
            // The whole sentence is one text on the screen. Contains compares whole texts, so the
            // shorter "Everybody else, look away!" awaited further down isn't met by this one.
            var calls = $"{match.Seats[player.Id].Name}, come to the screen! Everybody else, look away!";
            PassUnseen(() => game.Texts.Contains(calls));
            PassUnseen(() => game.Texts.Contains("Show me"));
            game.Press("Show me");
            game.PassUntil(() => game.Texts.Contains("Everybody else, look away!"));
            // Trying the menu once is enough, so only the first player opens it, with role and
            // word uncovered. The game must cover both while it rests, and after "Back" the player
            // has to ask for them again.
            if (player == match.Board.PlayerOrder[0])
            {
                game.Program.Press(UiControlInput.Left);
                game.Program.Press(UiControlInput.Start);
                game.PassUntil(() => GameTime.IsResting);
                // Two frames after the game has come to rest, the cover must already be there;
                // there's no longer grace for it.
                game.Program.Frames(2);
                Assert.DoesNotContain(game.Texts, text => text.StartsWith("Your role") || text == Word());
                game.Program.Pass(1);
                game.Press("Back");
                PassUnseen(() => game.Texts.Contains("Show me"));
                game.Press("Show me");
                game.PassUntil(() => game.Texts.Contains("Everybody else, look away!"));
            }
            // Equal checks both ways: an artist must see the word, and the impostor must not.
            Assert.Equal(player.Role == Role.Artist, game.Texts.Contains(Word()));
            Assert.Contains(player.Role == Role.Artist ? "Your role: Artist" : "Your role: Impostor", game.Texts);
            game.Press("Got it!");
            // The role has to be off the screen before the next round of the loop, whose
            // PassUnseen would otherwise find this player's text.
            game.PassUntil(() => !game.Texts.Contains("Got it!"));
        }
        PassUnseen(() => game.Texts.Contains("Everybody may look!"));
        Assert.DoesNotContain("Look at the secret word!", game.Texts);
        // The check goes on until the match awaits a move, so that neither role nor word flashes
        // up between the last window and the first turn.
        PassUnseen(() => match.Awaited.CurrentValue != null);

        // Looks the word up at each call, from the category and title that the board holds at that
        // moment.
        string Word() => words.GetText(match.Board.Category, match.Board.Title);

        // Puts the check into the condition itself, so it runs each time PassUntil asks, also the
        // last time, and a text that shows only for a moment in between is caught as well.
        void PassUnseen(Func<bool> condition) => game.PassUntil(() =>
        {
            Assert.DoesNotContain(game.Texts, text => text.StartsWith("Your role") || text == Word());
            return condition();
        });
    }

    /// <summary>Among strangers the impostor could watch as well.</summary>
    [Theory]
    [InlineData(RoomType.WithFriendsAllGames, true)]
    [InlineData(RoomType.WithAnyone, false)]
    public void WhoWatchesCanLookAtTheWordAmongFriends(RoomType type, bool canLook)
    {
        // With no people at the table, the screen belongs to somebody who only watches, and the
        // type of room alone differs between the two cases.
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 0, computers: 3, type: type);
        var board = ((Match)game.Flow.Match).Board;
        game.PassUntil(() => board.Phase == Phase.Drawing && game.Flow.Match.Awaited.CurrentValue != null);
        var word = new TitleMaster(Static.Repository.Load(Tag<ITranslator>.Type)).GetText(board.Category, board.Title);
        // Left goes ahead so that Square isn't the first press, which might only take over from a
        // pointer. Square is the one that uncovers the word.
        game.Program.Press(UiControlInput.Left);
        game.Program.Press(UiControlInput.Square);
        Assert.Equal(canLook, game.Texts.Contains(word));
    }

    /// <summary>Who clicks on, because the first click didn't seem to help, doesn't see the next player's word.</summary>
    [Fact]
    public void AnImpatientClickUncoversNothing()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        Debug.DebugSkipAnimation = false;
        game.Press("Surprise me");
        game.Press("Show me");
        game.PassUntil(() => game.Texts.Contains("Everybody else, look away!"));
        game.Program.Pass(1);
        // Taken while the first player's window is open. The mouse stays at this place, so later
        // clicks land on whatever the next window shows there.
        var place = game.Program.Canvas.Find("Ruskle Intro/OK Button").Rect.ToWorld(Vector3.Zero);
        game.Program.Mouse.Move(new Vector2(place.X, place.Y));
        // Six rounds of about a quarter of a second each press with the mouse and with Submit. One
        // press closes the first player's window; the others come while the next player is being
        // called and mustn't count as "Show me".
        for (var click = 0; click < 6; click++)
        {
            game.Program.Mouse.Set(PointerButton.Main, true);
            game.Program.Pass(0.1);
            game.Program.Mouse.Set(PointerButton.Main, false);
            game.Program.Press(UiControlInput.Submit);
            game.Program.Pass(0.15);
        }
        game.Program.Pass(1.5);
        Assert.DoesNotContain(game.Texts, text => text.StartsWith("Your role"));
        // The call for the next player must be there too: a screen that shows no role because the
        // game is stuck or has gone elsewhere wouldn't do.
        Assert.Contains(game.Texts, text => text.EndsWith("come to the screen! Everybody else, look away!"));
    }

    /// <summary>Any of the players, whose controllers lie on the same table, chooses for all; then they vote one after the other.</summary>
    [Fact]
    public void ASharedDeviceChoosesTogetherAndVotesInTurn()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        Gamepad[] pads = [game.Program.Pad, new(101, "Xbox", GamepadFamily.Xbox), new(102, "PlayStation", GamepadFamily.PlayStation)];
        game.Program.Do(() => Array.ForEach(pads[1..], game.Program.Host.Input.Connect));
        game.Program.Frames();
        // Gives pads[n] to the player with id n, which is why the test can later pick a pad by a
        // player's id. The controllers must have been connected for a frame before they can be
        // found here, and those that aren't in pads are left out.
        Static.Repository.Save(new ControllerMap(
            InputManager.Controllers.CurrentValue.Where(pad => pads.Contains(pad.Device))
                .ToDictionary(pad => Array.IndexOf(pads, pad.Device), pad => pad.ControllerId), null));
        var match = (Match)game.Flow.Match;
        game.PassUntil(() => match.Awaited.CurrentValue != null);
        Debug.DebugSkipAnimation = false;
        game.Program.Pass(1);
        // While all choose together it's nobody's turn, so no text may single out a player.
        Assert.DoesNotContain(game.Texts, text => text == "Thinking…" || text.StartsWith("Your turn"));
        // The last player in the order presses, to show that it needn't be the first. Up to three
        // presses are allowed, as the first ones may only take over or select, and the loop stops
        // once the category is chosen.
        for (var press = 0; press < 3 && match.Board.Phase == Phase.ChooseCategory; press++)
            game.Program.Press(UiControlInput.Submit, pads[match.Board.PlayerOrder[^1].Id.Value]);
        Assert.Equal(Phase.Drawing, match.Board.Phase);
        game.PassUntil(() =>
        {
            // Checked each time the condition is asked: at a shared device there are no others to
            // wait for.
            Assert.DoesNotContain("Waiting for the others…", game.Texts);
            return game.Texts.Contains("Show me");
        });
        // The choice was open to all, but the word is shown to one player at a time, so just one
        // may be asked now.
        Assert.Single(InputManager.Asked.CurrentValue);
        Debug.DebugSkipAnimation = true;
        SeeWords(game);
        game.PassUntil(() => match.Awaited.CurrentValue != null);
        while (match.Board.Phase == Phase.Drawing)
        {
            // Kept in a variable because the turn moves on while time passes: the condition below
            // needs the player who drew, not the one who is next. The empty stroke goes straight
            // into the queue, so nobody has to draw by hand.
            var drawn = new InputDraw(match.Board.TurnPlayer.Id, new LineStroke([]));
            game.Program.Do(() => match.InputEvents.Queue(drawn));
            game.PassUntil(() => match.Awaited.CurrentValue != null && match.Board.TurnPlayer.Id != drawn.Player);
        }
        for (var votes = 1; votes <= 3; votes++)
        {
            game.PassUntil(() => game.Texts.Contains("Vote"));
            // Of three cards, one says that its player is thinking and the two others can be voted
            // for.
            Assert.Equal((1, 2), (game.Texts.Count(text => text == "Thinking…"), game.Texts.Count(text => text == "Vote")));
            // The voter follows the order of play and the other one sits next to them: for votes =
            // 1 these are places 0 and 1, for votes = 3 places 2 and 0, since 3 % 3 is 0.
            var (voter, other) = (match.Board.PlayerOrder[votes - 1].Id, match.Board.PlayerOrder[votes % 3].Id);
            Assert.Contains($"Your turn, {match.Seats[voter].Name}!", game.Texts);
            game.Program.Pass(0.7);

            // The first press after a pointer only takes over.
            game.Program.Press(UiControlInput.Submit, pads[other.Value]);
            // This second press counts as one by the wrong player. It has to bring the hint and no
            // vote, which the count below would show.
            game.Program.Press(UiControlInput.Submit, pads[other.Value]);
            Assert.Contains($"Only {match.Seats[voter].Name} can press now!", game.Texts);
            game.Press("Vote");
            // Votes come in one by one, so the count equals the round. Waiting for it keeps the
            // next round from seeing this voter's buttons.
            game.PassUntil(() => match.Board.ArtistVotes.Count == votes);
        }
    }

    [Fact]
    public void AtADeviceOfTheirOwnNobodyHasToConfirm()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 1, computers: 2);
        var match = (Match)game.Flow.Match;
        // The only person at the table has id 0; the computers hold the other seats.
        var own = match.Board.Players[new(0)];
        game.Press("Surprise me");
        Debug.DebugSkipAnimation = false;
        // Nobody presses "Show me" here: with one person at the device, the role has to appear by
        // itself.
        game.PassUntil(() => game.Texts.Any(text => text.StartsWith("Your role")));
        var word = new TitleMaster(Static.Repository.Load(Tag<ITranslator>.Type)).GetText(match.Board.Category, match.Board.Title);
        Assert.Equal(own.Role == Role.Artist, game.Texts.Contains(word));
        Debug.DebugSkipAnimation = true;
        game.PassUntil(() => match.Board.TurnPlayer == own && match.Awaited.CurrentValue != null);
        var middle = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect.ToWorld(Vector3.Zero);
        game.Program.Mouse.Move(new Vector2(middle.X, middle.Y));
        // Having closed no window, the artist still sees the word when their own turn comes, and
        // the impostor still doesn't.
        Assert.Equal(own.Role == Role.Artist, game.Texts.Contains(word));
        // Whoever is quick may draw at once.
        game.Program.Mouse.Set(PointerButton.Main, true);
        // One frame only between touching the paper and moving, so a delay before the pen takes
        // hold would lose the line.
        game.Program.Frames(1);
        game.Program.Mouse.Move(new Vector2(middle.X + 50, middle.Y));
        game.Program.Pass(0.4);
        game.Program.Mouse.Set(PointerButton.Main, false);
        game.PassUntil(() => own.Strokes.Count == 1);
        Assert.NotEmpty(own.Strokes[0].Points!);
        // The same player comes round again, as there's a second stroke to draw. It's given as
        // null, straight into the queue, since the first one has shown that drawing works.
        game.PassUntil(() => match.Board.TurnPlayer == own && match.Awaited.CurrentValue != null);
        game.Program.Do(() => match.InputEvents.Queue(new InputDraw(own.Id, null)));

        // They count once all have come in.
        game.PassUntil(() => game.CanPress("Vote"));
        game.Program.Pass(0.4);
        game.Press("Vote");
        // Phases are compared by their order, so the result or whatever follows the voting will
        // do, even if the phase in between passes quickly.
        game.PassUntil(() => match.Board.Phase > Phase.Voting);
        Assert.DoesNotContain("Vote", game.Texts);
        // A vote that ran out would be null; this one has to be what was pressed.
        Assert.NotNull(match.Board.ArtistVotes[own.Id]);
    }

    [Fact]
    public void WhoeverWatchesSeesTheWordOnlyOnDemand()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 0, computers: 3);
        var board = ((Match)game.Flow.Match).Board;
        game.PassUntil(() => board.Phase == Phase.Drawing);
        Debug.DebugSkipAnimation = false;
        // The label stands there from the start, but only the label: the word itself comes when
        // it's asked for.
        game.PassUntil(() => game.Texts.Contains("Secret word"));
        game.Program.Pass(1);
        var word = new TitleMaster(Static.Repository.Load(Tag<ITranslator>.Type)).GetText(board.Category, board.Title);
        Assert.DoesNotContain(word, game.Texts);
        game.Program.Press(UiControlInput.Left);
        game.Program.Press(UiControlInput.Square);
        Assert.Contains(word, game.Texts);
        // The same button covers the word again, so one press shows it and the next hides it.
        game.Program.Press(UiControlInput.Square);
        Assert.DoesNotContain(word, game.Texts);
    }

    [Fact]
    public void APointerDrawsAndALiftEndsTheStroke()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var strokes = new List<InputDraw>();
        // Taken brings moves of all kinds. OfType on an array of one gives either that stroke or
        // nothing, so the list holds only strokes, in the order in which the match took them.
        match.Taken.Subscribe(record => strokes.AddRange(new[] { record }.OfType<InputDraw>()));
        var mouse = game.Program.Mouse;

        // A click draws nothing, also a slow one with a hand that isn't quite still, and the turn goes on.
        foreach (var seconds in new[] { 0.08, 0.4 })
        {
            // The hand moves by less than 3 units, from (-100, 0) to (-98, 2). That must count as
            // a click however long it's held, so neither 0.08 s nor 0.4 s may end the turn.
            Press(new(-100, 0));
            Move(new(-98, 2));
            game.Program.Pass(seconds);
            Lift();
            game.Program.Pass(0.5);
        }
        Assert.Empty(strokes);
        Assert.Contains("Hold it down while you draw!", game.Texts);

        Press(new(-100, 0));
        // 31 frames take the pen from x = -100 to x = 50, at y = 20.
        for (var way = 0; way <= 30; way++)
        {
            Move(new(-100 + way * 5, 20));
            game.Program.Frames(1);
        }

        // Leaving the paper for a moment only interrupts it.
        Lift();
        game.Program.Pass(0.08);
        // The pen comes back 0.08 s later and 10 units further on. The list is still empty after
        // that, so the gap hasn't closed the stroke and the line goes on to x = 60.
        Press(new(60, 20));
        game.Program.Pass(0.2);
        Assert.Empty(strokes);
        // A mouse that goes on after it has let go leaves no tail.
        Lift();
        for (var way = 0; way < 12; way++)
        {
            // Without the button, the mouse wanders on to (115, 75) while the game may still be
            // waiting for the pen to come back. Ending near x = 60, as checked below, shows that
            // none of this was drawn.
            Move(new(60 + way * 5, 20 + way * 5));
            game.Program.Frames(1);
        }
        game.PassUntil(() => strokes.Count == 1);
        var points = strokes[0].LineStroke!.Points!;
        // Far fewer points than the frames in which the pen moved: the line is thinned out, but
        // keeps enough of them for its shape.
        Assert.InRange(points.Count, 5, 15);
        Assert.True(points.AreDrawable());
        Assert.InRange(points[0].Position.X, -101, -99);
        Assert.InRange(points[^1].Position.X, 59, 61);

        // A hand that is still down draws nothing for the next player.
        Press(new(0, 0));
        // The turn has passed on by now. Three seconds of pressing without moving must give the
        // next player neither a line nor a dot.
        game.Program.Pass(3);
        Lift();
        game.Program.Pass(0.5);
        Assert.Single(strokes);

        void Press(Vector2 place)
        {
            // The place comes first, as the press would otherwise begin where the mouse was
            // before. The frame lets the program see the button go down before the caller moves
            // on.
            Move(place);
            mouse.Set(PointerButton.Main, true);
            game.Program.Frames(1);
        }

        // Lets no time pass, so the caller decides how long the pen stays away.
        void Lift() => mouse.Set(PointerButton.Main, false);

        void Move(Vector2 place)
        {
            var paper = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect;
            // Places are given in the paper's own units, counted from its middle, and turned into
            // those of the mouse. The paper is looked up each time, so it may move between two
            // calls.
            var world = paper.ToWorld(new Vector3(place, 0));
            mouse.Move(new Vector2(world.X, world.Y));
        }
    }

    /// <summary>With a device that others hold, too, it may be the hand of the player before.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void WhoeverHasADeviceOfTheirOwnDrawsAtOnceOrAfterTheyHaveThought(double secondsToThink)
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        game.Press("Surprise me");
        SeeWords(game);
        // The devices come in the order of the players' ids, so pads[id] is the one that belongs
        // to that player.
        var pads = game.Join(GamepadFamily.Xbox, GamepadFamily.Xbox, GamepadFamily.Xbox);
        game.PassUntil(() => match.Board.Phase == Phase.Drawing && match.Awaited.CurrentValue != null);
        var drawer = match.Board.TurnPlayer;
        var pad = (Gamepad)pads[drawer.Id.Value];
        pad.Set(PadButton.South, true);
        // With 0 the stick is pushed as soon as the button is down, with 8 after a long rest.
        // Neither may lose the line: the rest mustn't end the turn, and the quick start mustn't be
        // taken for a leftover press.
        game.Program.Pass(secondsToThink);
        pad.Tilt(right: false, new Vector2(0.5f, 0.2f));
        game.Program.Pass(1);
        pad.Set(PadButton.South, false);
        game.Program.Pass(1);
        var points = Assert.Single(drawer.Strokes).Points!;
        // The distance tells a line from a dot, which would count as a stroke as well.
        Assert.True(Vector2.Distance(points[0].Position, points[^1].Position) > 50);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AControllerThatGoesOutEndsNoTurn(bool isOwn)
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        // The pad has no value until Plug sets it, and Plug sets it again for the second half. The
        // drawer is kept, to show that the turn hasn't moved on.
        var (drawer, pad) = (match.Board.TurnPlayer, default(Gamepad)!);
        Plug();
        Draw();
        // Draw has left the button down, so the controller goes out in the middle of a line. After
        // 7 s the same player must still be on turn, without a stroke.
        game.Program.Do(() => game.Program.Host.Input.Disconnect(pad));
        game.Program.Pass(7);
        Assert.Equal((drawer, 0), (match.Board.TurnPlayer, drawer.Strokes.Count));
        Assert.True(game.Program.Canvas.Find("Peek Button").ActiveInTree);
        // Plugs in a new Gamepad with the same number. The player draws afresh with it, and only
        // letting go of this one ends the turn.
        Plug();
        game.Program.Pass(1);
        Draw();
        pad.Set(PadButton.South, false);
        game.PassUntil(() => drawer.Strokes.Count == 1);
        Assert.NotEmpty(drawer.Strokes[0].Points!);

        void Plug()
        {
            pad = new Gamepad(101, "Other", GamepadFamily.Xbox);
            game.Program.Do(() => game.Program.Host.Input.Connect(pad));
            game.Program.Frames(2);
            // Saved again at each plugging in, as the id is looked up for the new device. The two
            // frames before it let the controller appear in the list. Without an owner the map
            // holds null, and the controller is anybody's.
            Static.Repository.Save(new ControllerMap(!isOwn ? null :
                new Dictionary<int, ControllerId> { [drawer.Id.Value] = InputManager.Controllers.CurrentValue.Single(one => one.Device == pad).ControllerId },
                null));
        }

        // Centres the stick but leaves the button down, so the line stays open until the caller
        // lets go or pulls the plug.
        void Draw()
        {
            pad.Set(PadButton.South, true);
            pad.Tilt(right: false, new Vector2(0.5f, 0.2f));
            game.Program.Pass(1);
            pad.Tilt(right: false, default);
        }
    }

    /// <summary>Where there aren't enough for everybody, all controllers are everybody's.</summary>
    [Fact]
    public void AFriendWhoPressesMeanwhileEndsNobodysLine()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var drawer = match.Board.TurnPlayer;
        var (own, friends) = (game.Program.Pad, game.Program.Connect(1));
        own.Set(PadButton.South, true);
        own.Tilt(right: false, new Vector2(0.5f, 0));
        game.Program.Pass(1);
        // The friend pushes fully to the left, against the drawer's way to the right. If both
        // sticks moved the pen, the line couldn't get as far as x = 80.
        friends.Tilt(right: false, -Vector2.UnitX);
        foreach (var button in new[] { PadButton.South, PadButton.RightStick, PadButton.Up })
        {
            // Tries a button of each sort: the one that draws, one on a stick and one for a
            // direction. None of them may open the card or end the line, which is why there's no
            // stroke until the drawer lets go.
            friends.Set(button, true);
            game.Program.Pass(0.3);
            Assert.False(game.Program.Canvas.Find("Own Card").Active);
            friends.Set(button, false);
        }
        Assert.Empty(drawer.Strokes);
        own.Set(PadButton.South, false);
        game.Program.Pass(1);
        Assert.True(Assert.Single(drawer.Strokes).Points![^1].Position.X > 80);
    }

    /// <summary>They press in each frame, also while the name of whoever is next lies on the paper, who begins just then.</summary>
    [Fact]
    public void FriendsWhoCannotKeepStillTakeNobodysLine()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        // null stands for keyboard and mouse, so the player with id 0 has no gamepad. The
        // onlooker's pad belongs to none of the three.
        var (devices, onlooker) = (game.Join(null, GamepadFamily.Xbox, GamepadFamily.Xbox), game.Program.Connect(1));
        Debug.DebugSkipAnimation = false;
        // Runs in each frame from here to the end of the test, also during the pauses between
        // turns. It asks for the turn anew each time, so whoever is about to draw stops fidgeting
        // as soon as the turn is theirs.
        game.Program.Host.Loop.Add(FramePhase.Draw, () =>
        {
            foreach (var friend in devices.OfType<Gamepad>().Append(onlooker).Where(pad => pad != devices[match.Board.TurnPlayer.Id.Value]))
            {
                // North takes over the state of West before West changes. From the second frame
                // on, one of the two is down and the other up, and they swap each frame, so
                // there's a fresh press in each.
                friend.Set(PadButton.North, friend.Buttons.IsDown(PadButton.West));
                friend.Set(PadButton.West, !friend.Buttons.IsDown(PadButton.West));
            }
        });
        var middle = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect.ToWorld(Vector3.Zero);
        // Three turns let each player draw once, one with the mouse and two with a gamepad.
        for (var turn = 0; turn < 3; turn++)
        {
            var drawer = match.Board.TurnPlayer;
            var (pad, mouse, before) = (devices[drawer.Id.Value] as Gamepad, game.Program.Mouse, drawer.Strokes.Count);
            game.Program.Pass(0.1);
            if (pad == null)
                mouse.Move(new Vector2(middle.X, middle.Y));
            // Pressed 0.1 s into the turn, while animations are on, and held still for 2 s before
            // the first movement.
            Hold(true);
            game.Program.Pass(2);
            pad?.Tilt(right: false, new Vector2(0.5f, 0.2f));
            if (pad == null)
                mouse.Move(new Vector2(middle.X + 50, middle.Y));
            game.Program.Pass(1);
            pad?.Tilt(right: false, default);
            Hold(false);
            game.Program.Pass(0.5);
            // Exactly one more: none would mean that a friend broke the line off, and two that a
            // stray press counted as one.
            Assert.Equal(before + 1, drawer.Strokes.Count);

            // Presses whatever this player has: their gamepad, or the mouse if there is none.
            void Hold(bool isDown)
            {
                pad?.Set(PadButton.South, isDown);
                if (pad == null)
                    mouse.Set(PointerButton.Main, isDown);
            }
        }
    }

    /// <summary>The mouse may still be held anywhere.</summary>
    [Fact]
    public void WhoeverHasKeyboardAndMouseDrawsWithWhatTheyPressedLast()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var drawer = match.Board.TurnPlayer;
        // Whoever is on turn gets keyboard and mouse, the two others a gamepad, so the test
        // doesn't depend on who begins.
        game.Join([.. Enumerable.Range(0, 3).Select(i => i == drawer.Id.Value ? default(GamepadFamily?) : GamepadFamily.Xbox)]);
        var (keyboard, button) = (game.Program.Keyboard, game.Program.Canvas.Find("Peek Button").Rect.ToWorld(Vector3.Zero));
        game.Program.Mouse.Move(new Vector2(button.X, button.Y));
        // The mouse button stays down on the "Peek Button" until the end of the test, so the keys
        // have to win against a pointer that's still pressed.
        game.Program.Mouse.Set(PointerButton.Main, true);
        game.Program.Pass(0.5);
        game.Program.Press(UiControlInput.Up);
        game.Program.Pass(0.5);
        keyboard.Set(Key.Z, true);
        keyboard.Set(Key.Left, true);
        game.Program.Pass(0.5);
        // Z holds the pen down and Left moves it. Letting go of Z ends the line, although Left and
        // the mouse are still held.
        keyboard.Set(Key.Z, false);
        game.Program.Pass(0.5);
        Assert.Single(drawer.Strokes);
    }

    /// <summary>Whoever has just pressed a key of their own has the paper, whatever they draw with.</summary>
    [Fact]
    public void AFingerDrawsAtOnceForWhoeverHasPressedTheirOwnGamepad()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        game.Press("Surprise me");
        SeeWords(game);
        var devices = game.Join(GamepadFamily.Xbox, GamepadFamily.Xbox, GamepadFamily.Xbox);
        // Connected after the gamepads have been handed out, so this finger is on no player's
        // list.
        var finger = new Pointer(1000, "Finger", PointerKind.Touch);
        game.Program.Do(() => game.Program.Host.Input.Connect(finger));
        game.PassUntil(() => match.Board.Phase == Phase.Drawing && match.Awaited.CurrentValue != null);
        var drawer = match.Board.TurnPlayer;
        // This press is what gives the paper to the drawer. The line that follows comes from the
        // finger and has to count for them.
        game.Program.Press(UiControlInput.Up, (Gamepad)devices[drawer.Id.Value]);
        DrawLine(game, finger);
        Assert.Single(drawer.Strokes);
    }

    /// <summary>Their name has lain on the paper, but their thumbs were still busy.</summary>
    [Fact]
    public void WhoeverOnlyFidgetsWhenTheirTurnBeginsKeepsIt()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        game.Press("Surprise me");
        // The pads are handed out before the words are shown, with animations on, so the turn
        // comes up at its real pace and leaves time to press too early.
        var pads = game.Join(GamepadFamily.Xbox, GamepadFamily.Xbox, GamepadFamily.Xbox);
        Debug.DebugSkipAnimation = false;
        SeeWords(game);
        game.PassUntil(() => match.Board.Phase == Phase.Drawing);
        var drawer = match.Board.TurnPlayer;
        var pad = (Gamepad)pads[drawer.Id.Value];
        game.Program.Pass(1);
        pad.Set(PadButton.South, true);
        pad.Tilt(right: false, new Vector2(0.5f, 0.2f));
        // The button went down before the game asked anybody. Once a single player is asked, only
        // 0.2 s pass until it's let go.
        game.PassUntil(() => AskedPlayers.Current!.Players.CurrentValue.Count == 1);
        game.Program.Pass(0.2);
        pad.Set(PadButton.South, false);
        game.Program.Pass(1);
        // A press from before the turn that ends right after its start is no line, even with the
        // stick pushed, so the player may still draw.
        Assert.Empty(drawer.Strokes);
    }

    /// <summary>A stick that is pushed gently doesn't say that a gamepad is used again.</summary>
    [Fact]
    public void AClickTakesNoLineFromWhoeverThinksWithAGamepad()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var (drawer, pad) = (match.Board.TurnPlayer, game.Program.Connect(1));
        pad.Set(PadButton.South, true);
        game.Program.Pass(1);
        // The click comes while the button of the gamepad is down, so the game sees a pointer
        // being used in the middle of the turn.
        game.Program.Click();
        // A little less than the 0.5 used elsewhere. The line must still follow the stick, as the
        // button was never let go.
        pad.Tilt(right: false, new Vector2(-0.45f, 0));
        game.Program.Pass(1);
        pad.Set(PadButton.South, false);
        game.PassUntil(() => drawer.Strokes.Count == 1);
        Assert.True(Vector2.Distance(drawer.Strokes[0].Points![0].Position, drawer.Strokes[0].Points![^1].Position) > 20);
    }

    /// <summary>A worn button lets go for less than a frame.</summary>
    [Fact]
    public void WhoeverHasThoughtAndSlippedWithAGamepadCanTakeTheMouse()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var (drawer, pad) = (match.Board.TurnPlayer, game.Program.Connect(1));
        pad.Set(PadButton.South, true);
        game.Program.Pass(1);
        pad.Set(PadButton.South, false);
        // No frame passes between letting go and pressing again, so the program may only see a
        // button that has been touched anew.
        pad.Set(PadButton.South, true);
        game.Program.Pass(0.3);
        pad.Set(PadButton.South, false);
        game.Program.Pass(0.5);
        // Neither the thinking nor the slip has moved the pen, so there's no stroke and the turn
        // is still open for the mouse.
        Assert.Empty(drawer.Strokes);
        DrawLine(game, game.Program.Mouse);
        Assert.Single(drawer.Strokes);
    }

    /// <summary>The others would wait as long again, and a line that takes too long counts for nothing.</summary>
    [Fact]
    public void ThinkingWithThePenOnThePaperIsNoPartOfTheLine()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var drawer = match.Board.TurnPlayer;
        var middle = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect.ToWorld(Vector3.Zero);
        game.Program.Mouse.Move(new Vector2(middle.X, middle.Y));
        game.Program.Mouse.Set(PointerButton.Main, true);
        // Twelve seconds with the button down and no movement. The time of the last point has to
        // stay below 1.5 s, so the clock of the line starts with the movement and not with the
        // press.
        game.Program.Pass(12);
        game.Program.Mouse.Move(new Vector2(middle.X + 50, middle.Y));
        game.Program.Pass(0.4);
        game.Program.Mouse.Set(PointerButton.Main, false);
        game.PassUntil(() => drawer.Strokes.Count == 1);
        Assert.InRange(drawer.Strokes[0].Points![^1].Time, 0.4, 1.5);
    }

    /// <summary>A dot would be their line.</summary>
    [Fact]
    public void AHandThatLeansOnThePaperSinceBeforeTheTurnLeavesNoDot()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 1, computers: 2);
        var match = (Match)game.Flow.Match;
        var own = match.Board.Players[new(0)];
        // Lets the computers draw after a second of thought. The fixed seed repeats the same
        // choices in each run.
        match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 1);
        game.Press("Surprise me");
        // The hand has to come down in somebody else's turn, so the test waits for one before it
        // connects the pointer.
        game.PassUntil(() => match.Board.Phase == Phase.Drawing && match.Board.TurnPlayer != own);
        var middle = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect.ToWorld(Vector3.Zero);
        var hand = new Pointer(1000, "Hand", PointerKind.Touch);
        game.Program.Do(() => game.Program.Host.Input.Connect(hand));
        hand.Move(new Vector2(middle.X, middle.Y));
        hand.Set(PointerButton.Main, true);
        game.PassUntil(() => match.Board.TurnPlayer == own && match.Awaited.CurrentValue != null);
        // The hand rests for 2 s of the player's own turn and then lifts without having moved. The
        // press is older than the turn, so lifting it mustn't hand in a dot.
        game.Program.Pass(2);
        hand.Set(PointerButton.Main, false);
        game.Program.Pass(1);
        Assert.Empty(own.Strokes);
    }

    [Fact]
    public void TheLineStaysWithTheFingerThatBeganIt()
    {
        using var game = new GameOnScreen(GameTitle.Ruskle, people: 3, computers: 0);
        var match = (Match)game.Flow.Match;
        BeginToDraw(game, match);
        var strokes = new List<InputDraw>();
        match.Taken.Subscribe(record => strokes.AddRange(new[] { record }.OfType<InputDraw>()));
        // Finger 1 draws. Finger 0 rests beside the paper, finger 3 on it, and finger 2 is the
        // palm that comes down later.
        Pointer[] fingers = [.. Enumerable.Range(0, 4).Select(i => new Pointer(1000 + i, $"Finger {i + 1}", PointerKind.Touch))];
        game.Program.Do(() => Array.ForEach(fingers, game.Program.Host.Input.Connect));

        // One thumb rests beside the paper and another one on it, which slips before the next player draws, and a palm comes onto it later.
        game.Program.Pass(0.5);
        Press(0, new(-400, 0));
        Press(3, new(100, 80));
        game.Program.Pass(1);
        for (var turn = 0; turn < 2; turn++)
        {
            Press(1, new(-100, 0));
            for (var way = 0; way <= 30; way++)
            {
                // Goes from x = -100 to x = -10 in steps of 3. The other fingers on the paper stay
                // at x = 60 or more, so a point taken from one of them falls outside the range
                // checked below.
                Put(1, new(-100 + way * 3, 20));
                game.Program.Frames(1);
                // The palm comes down with the line at x = -70, when a third of the way is done.
                if (way == 10)
                    Press(2, new(100, -80));
            }
            fingers[1].Set(PointerButton.Main, false);
            game.PassUntil(() => strokes.Count == turn + 1);
            fingers[2].Set(PointerButton.Main, false);
            // Still down, it slips by 40 units after the stroke has been taken. In the second
            // round this finger has therefore both pressed and moved before finger 1 begins.
            Put(3, new(60, 80));
            Assert.All(strokes[turn].LineStroke!.Points!, point => Assert.InRange(point.Position.X, -101, -9));
            // The end must be where finger 1 lifted, although up to three others were still down
            // at that moment.
            Assert.InRange(strokes[turn].LineStroke!.Points![^1].Position.X, -11, -9);
            game.PassUntil(() => match.Awaited.CurrentValue != null);
            // Gives the next player's turn time to begin properly before finger 1 comes down
            // again.
            game.Program.Pass(2);
        }

        void Press(int finger, Vector2 place)
        {
            Put(finger, place);
            fingers[finger].Set(PointerButton.Main, true);
            game.Program.Frames(1);
        }

        void Put(int finger, Vector2 place)
        {
            var world = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect.ToWorld(new Vector3(place, 0));
            fingers[finger].Move(new Vector2(world.X, world.Y));
        }
    }

    /// <summary>Also where a time that runs out meets a window that is just opening.</summary>
    [Fact]
    public void TheGameEndsWithoutAnybodyAnswering()
    {
        using var game = new GameOnScreen(
            GameTitle.Ruskle, people: 3, computers: 0, rule => rule with
            {
                TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Ruskle] = GameTimeLimit.VeryShort },
            });
        Debug.DebugSkipAnimation = false;
        // Nobody presses "Surprise me" before this, so the category is left to the time limit as
        // well. From here on nobody draws or votes either.
        SeeWords(game);
        game.PassUntil(() => game.Flow.Outcome.IsCompleted);
        game.Press("OK");
        game.PassUntil(() => game.IsOver);
        var board = ((Match)game.Flow.Match).Board;
        // With no vote against them, the impostor's side wins, and the game still gets to its
        // regular result.
        Assert.Equal((Phase.Result, true), (board.Phase, board.WonRuskle));
        Assert.All(board.ArtistVotes.Values, Assert.Null);
    }

    /// <summary>One player after the other.</summary>
    private static void SeeWords(GameOnScreen game)
    {
        // The count is fixed, so this is only for games with three people at one device. It leaves
        // the game after the last "Got it!", not yet at the first turn.
        for (var player = 0; player < 3; player++)
        {
            game.Press("Show me");
            game.Press("Got it!");
        }
    }

    private static void DrawLine(GameOnScreen game, Pointer pointer)
    {
        var middle = game.Program.Canvas.Find("Ruskle Canvas/Paper").Rect.ToWorld(Vector3.Zero);
        pointer.Move(new Vector2(middle.X, middle.Y));
        pointer.Set(PointerButton.Main, true);
        // Half a second on the spot, one jump of 50 to the right and half a second there. The last
        // pause lets the stroke reach the board, so callers can check it straight away.
        game.Program.Pass(0.5);
        pointer.Move(new Vector2(middle.X + 50, middle.Y));
        game.Program.Pass(0.5);
        pointer.Set(PointerButton.Main, false);
        game.Program.Pass(0.5);
    }

    /// <summary>
    /// Takes a game of three people from the choice of the category to the first turn. It waits
    /// until the match awaits a move, not just for the phase, and half a second more, so that a
    /// press made next belongs to this turn.
    /// </summary>
    private static void BeginToDraw(GameOnScreen game, Match match)
    {
        game.Press("Surprise me");
        SeeWords(game);
        game.PassUntil(() => match.Board.Phase == Phase.Drawing && match.Awaited.CurrentValue != null);
        game.Program.Pass(0.5);
    }
}

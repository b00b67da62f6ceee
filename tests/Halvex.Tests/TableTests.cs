/*
 * Plays the game through its screen, with touches, clicks and keys, and compares what lies on the
 * table with the turn and the board of the match. Begin comes first in most tests: it keeps the
 * dealt hand, plays on until the turn is ours and the table fits the test, and returns the list in
 * which our later moves arrive. Press, Touch and Point then act as the user would, leaving time in
 * between for the screen to follow. PieceOf and PointsOf look up cards and scores by the names of
 * their objects in the scene.
 */
using System.Numerics;
using Game;
using Game.Halvex;
using GameScene;
using GameScene.Halvex;
using GameScene.StageComponent;
using R3;

namespace Ludaro.Halvex.Tests;

/// <summary>A game with its table, as this device shows it.</summary>
public sealed class TableTests
{
    /// <summary>
    /// The second click comes 0.1 after the first, at the same spot, and must not take the only
    /// card of the set along with choosing to take one.
    /// </summary>
    [Fact]
    public void ADoubleClickOnTakeTakesNothingYet()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, moves) = Begin(game, board => board.ActiveSet.Count == 1);
        game.PassUntil(() => game.CanPress("Take a card"));
        game.Program.Point(game.Find("Take a card")!);
        game.Program.Click();
        game.Program.Pass(0.1);
        game.Program.Click();
        game.Program.Pass(1);
        Assert.Equal((NaviSelect.Halvex, null), (match.Turn!.Select, match.Turn.Taken));
        Touch(game, match.Board.ActiveSet[0].Id);
        game.Press("Put it here");
        game.PassUntil(() => moves.Count > 0);
    }

    /// <summary>The first end of the set goes into the hand, back, and then the other, turned over.</summary>
    [Fact]
    public void ACardIsTakenByTouch()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, moves) = Begin(game, board => board.ActiveSet.Count > 1);
        game.Press("Take a card");
        // Copied now, because the hand and the set have changed by the time the move is compared.
        var (hand, set) = (match.Board.TurnPlayer.Hand.Select(card => card.Id).ToArray(), match.Board.ActiveSet.ToArray());
        var turned = set[^1].ReversedOrientation;
        Touch(game, set[0].Id);
        game.Press("Back");
        Touch(game, set[^1].Id);
        // Two touches on the same card must still leave the insert place at 2, before that card.
        Touch(game, hand[2]);
        Touch(game, hand[2]);
        game.Press("Turn upside down");
        game.Press("Put it here");
        game.PassUntil(() => moves.Count > 0);
        Assert.Equal(new Move.Halvex(set.Length - 1, turned, 2), moves[0]);
    }

    /// <summary>Also while the card is still on its way back.</summary>
    [Fact]
    public void KeysLeadFromACardThatWasPutBackToTheOtherEnd()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, _) = Begin(game, board => board.ActiveSet.Count > 1);
        // Cards now really travel, so the keys after Cancel arrive while the card is on its way.
        Debug.DebugSkipAnimation = false;
        var set = match.Board.ActiveSet;
        game.Press("Take a card");

        // The first press shows where they are.
        Press(game, UiControlInput.Right, UiControlInput.Right, UiControlInput.Submit);
        Assert.Equal(set[^1].Id, match.Turn!.Taken?.Id);
        Press(game, UiControlInput.Cancel, UiControlInput.Left, UiControlInput.Submit);
        Assert.Equal(set[0].Id, match.Turn.Taken?.Id);
    }

    /// <summary>
    /// Begin isn't used here, since it would confirm the hand as dealt before the keys could turn
    /// it.
    /// </summary>
    [Fact]
    public void AHandIsTurnedOverWithOneKeyAndPlayedWithAnother()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, chosen) = ((Match)game.Flow.Match, new List<bool>());
        // The computers choose too, so only our own choice is kept.
        match.Taken.OfType<IGameInputEvent, InputChangeCardsOrientation>().Where(choice => choice.Player == match.MyPlayerIds[0])
            .Subscribe(choice => chosen.Add(choice.ChangeOrientation));
        game.PassUntil(() => game.Texts.Contains("Turn upside down"));
        game.Program.Pass(1);
        foreach (var key in new[] { UiControlInput.Up, UiControlInput.R1, UiControlInput.Submit })
            game.Program.Press(key);
        game.PassUntil(() => chosen.Count > 0);
        Assert.Equal([true], chosen);
    }

    /// <summary>The focus begins at the first card, and goes down to the button once the marked cards win.</summary>
    [Fact]
    public void CardsAreShownWithAGamepad()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, moves) = Begin(game, board => board.CanShow(board.TurnPlayer.Id));
        // The cast needs a Show as the answer, which is why the test waits for a table where
        // showing is possible.
        var show = (Move.Show)QuickNpc.ThinkAction(match.Board, ThinkActionType.HalvexOrShow);
        Press(game, UiControlInput.Up);
        // When a card can be taken as well, that choice comes first and showing lies one step to
        // the right.
        if (match.Board.CanHalvex(match.MyPlayerIds[0]))
            Press(game, UiControlInput.Right);
        Press(game, UiControlInput.Submit);
        game.Program.Pass(1);
        Press(game, [.. Enumerable.Repeat(UiControlInput.Right, show.Index)]);
        // The focus already stands on the first card; for each further one it has to move right
        // before Submit marks it.
        for (var card = 0; card < show.Length; card++)
            Press(game, card == 0 ? [UiControlInput.Submit] : [UiControlInput.Right, UiControlInput.Submit]);
        Assert.Equal((show.Index, show.Length), match.Turn!.Shown);
        // Down reaches the button, Up returns to the last marked card, and Submit there takes its
        // mark away. The next line marks it again and goes down to press the button.
        Press(game, UiControlInput.Down, UiControlInput.Up, UiControlInput.Submit);
        Assert.Equal(show.Length - 1, match.Turn.Shown.Length);
        Press(game, UiControlInput.Submit, UiControlInput.Down, UiControlInput.Submit);
        game.PassUntil(() => moves.Count > 0);
        Assert.Equal(show, moves[0]);
    }

    [Fact]
    public void CardsAreShownByTouchAndOnlyTheOwnHandShowsItsFaces()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, moves) = Begin(game, board => board.CanShow(board.TurnPlayer.Id));
        var camera = game.Program.Scene.MainCamera!.Transform;
        // One visible face is enough to list a player, so a single open card in another hand
        // breaks the equality.
        Assert.Equal(match.MyPlayerIds, match.Board.Players.Where(player => player.Hand.Any(IsOpen)).Select(player => player.Id));
        var show = (Move.Show)QuickNpc.ThinkAction(match.Board, ThinkActionType.HalvexOrShow);
        foreach (var card in match.Board.TurnPlayer.Hand.Skip(show.Index).Take(show.Length).ToArray())
            Touch(game, card.Id);
        game.Press("Show them!");
        game.PassUntil(() => moves.Count > 0);
        Assert.Equal(show, moves[0]);

        // The card's own up axis stands out of its face, so a positive product means that the face
        // looks towards the camera. A card lying flat 5 below the camera gives 5, and turned over
        // -5.
        bool IsOpen(Card card)
        {
            var piece = PieceOf(game, card.Id).Transform;
            return Vector3.Dot(Vector3.Transform(Vector3.UnitY, piece.Rotation), camera.Position - piece.Position) > 0;
        }
    }

    [Fact]
    public void WhatWasMarkedByTouchCanBeTakenBackAtEitherEnd()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, _) = Begin(game, board => board.CanShow(board.TurnPlayer.Id));
        var hand = match.Board.TurnPlayer.Hand;
        // The first two neighbours that make a set: equal, or one apart. The range ends at Count -
        // 1 so that i + 1 stays inside the hand.
        var first = Enumerable.Range(0, hand.Count - 1).First(i => Math.Abs(hand[i].Value - hand[i + 1].Value) <= 1);

        // Whoever touches a card wants to show it.
        Touch(game, hand[first].Id);
        Touch(game, hand[first + 1].Id);
        // A card that doesn't touch the marked pair. For first = 1 the pair is 1 and 2, and card 0
        // would be beside it, so the last card is used; from first = 2 on, card 0 is far enough
        // away. Its touch is refused and the marks stay.
        Touch(game, hand[first < 2 ? ^1 : 0].Id);
        Assert.Equal((first, 2), match.Turn!.Shown);
        Touch(game, hand[first].Id);
        Assert.Equal((first + 1, 1), match.Turn.Shown);
        Touch(game, hand[first].Id);

        // With one stroke over both.
        Point(game, hand[first].Id);
        // The button goes down on one marked card and up on the other, and the stroke between
        // takes both marks away.
        game.Program.Mouse.Set(PointerButton.Main, true);
        game.Program.Pass(0.3);
        Point(game, hand[first + 1].Id);
        game.Program.Mouse.Set(PointerButton.Main, false);
        game.Program.Pass(0.3);
        Assert.Equal(0, match.Turn.Shown.Length);
    }

    /// <summary>A touch that was refused leads them nowhere.</summary>
    [Fact]
    public void KeysGoOnWhereTheHandWasTouched()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, _) = Begin(game, board => board.CanShow(board.TurnPlayer.Id));
        var hand = match.Board.TurnPlayer.Hand;
        var first = Enumerable.Range(0, hand.Count - 1).First(i => Math.Abs(hand[i].Value - hand[i + 1].Value) <= 1);

        // The first press shows where they are.
        Touch(game, hand[first + 1].Id);
        // Right only shows the focus, on the card just touched, and Submit takes its mark away.
        Press(game, UiControlInput.Right, UiControlInput.Submit);
        Assert.Equal(0, match.Turn!.Shown.Length);
        Press(game, UiControlInput.Submit, UiControlInput.Left, UiControlInput.Submit);
        Assert.Equal((first, 2), match.Turn.Shown);
        Touch(game, hand[first < 2 ? ^1 : 0].Id);
        // The focus is still on the left card of the pair and not on the refused one. Submit
        // unmarks that card and leaves first + 1. Had Right moved the focus, (first, 1) would be
        // left.
        Press(game, UiControlInput.Right, UiControlInput.Submit);
        Assert.Equal((first + 1, 1), match.Turn.Shown);
    }

    /// <summary>
    /// It takes the place of a single card, and looks like it. Beside a set it is dark, and the question says why when it is touched.
    /// </summary>
    [Fact]
    public void ACardThatCannotJoinTheMarkedOnesSaysWhy()
    {
        const string reason = "Mark neighbors: equal numbers, or a run!";
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, _) = Begin(game, board => board.ActiveSet.Count > 0 && board.CanShow(board.TurnPlayer.Id));
        var hand = match.Board.TurnPlayer.Hand;
        var first = Enumerable.Range(0, hand.Count - 1).First(i => Math.Abs(hand[i].Value - hand[i + 1].Value) <= 1);
        var stranger = first < 2 ? hand.Count - 1 : 0;
        // A single marked card gives way to the next one touched, so the length stays 1 though the
        // two aren't neighbours.
        foreach (var card in new[] { stranger, first })
        {
            Touch(game, hand[card].Id);
            Assert.Equal((card, 1), match.Turn!.Shown);
        }
        // Measured while one card is marked. The neighbour that would join it is brightest, the
        // stranger that could only replace it is darker, and beside a set of two the stranger gets
        // darker still.
        var (possible, fitting) = (LightOn(stranger), LightOn(first + 1));
        Touch(game, hand[first + 1].Id);
        Assert.True(LightOn(stranger) < possible && possible < fitting);
        Assert.DoesNotContain(reason, game.Texts);
        Touch(game, hand[stranger].Id);
        Assert.Contains(reason, game.Texts);
        Touch(game, hand[first].Id);
        Assert.DoesNotContain(reason, game.Texts);

        float LightOn(int card) => PieceOf(game, hand[card].Id).Get<MeshRenderer>()!.Color.G;
    }

    /// <summary>However quickly steps and ways back follow each other, everything ends where a fresh table has it.</summary>
    [Fact]
    public void AfterAnyWalkEverythingLiesWhereItBelongs()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 4);
        var (match, _) = Begin(game, board => board.ActiveSet.Count > 1);
        Debug.DebugSkipAnimation = false;
        // The fixed seed makes each run take the same walk.
        var (random, me) = (new Random(5), match.MyPlayerIds[0]);
        var layout = new TableLayout(game.Program.Scene.MainCamera!, match.OrderedPlayers, match.MaySee);
        game.Program.Pass(2);
        var chips = Chips();
        for (var walk = 0; walk < 30; walk++)
        {
            for (var steps = random.Next(1, 12); steps > 0; steps--)
                Try(AnyStep());
            Check();
        }
        // Steps back from the innermost: first the inserted card, then the drawn one, then the
        // choice itself, until nothing is chosen.
        while (match.Turn!.Select != null)
            Try(new RevertHalvexSubmitAction(), new RevertHalvexDrawCardAction(), new RevertSelectAction());
        Check();
        Assert.Equal(chips, Chips());

        // Steps are drawn without asking whether they fit the state of the turn, so match.Try has
        // to cope with those that don't. The copy made by with gets a random orientation and
        // leaves the card on the table as it is.
        ITurnAction AnyStep()
        {
            var (turn, place) = (match.Turn!, random.Next(5));
            var end = turn.Table.ActiveSet[random.Next(2) == 0 ? 0 : ^1];
            var held = (turn.Taken ?? end) with { Orientation = (Orientation)random.Next(2) };
            return random.Next(10) switch
            {
                0 => new RevertSelectAction(),
                1 => new RevertHalvexDrawCardAction(),
                2 => new RevertHalvexSubmitAction(),
                3 => new SelectAction((NaviSelect)random.Next(3)),
                4 or 5 => new HalvexDrawCardAction(end),
                6 => new HalvexThinkingInsertAction(place, held),
                7 => new HalvexSubmitAction(place, held, true),
                8 => new ShowThinkingSelectAction(place, random.Next(3)),
                _ => new HalvexAndShowThinkingSelectAction(place, held, place, random.Next(3)),
            };
        }

        void Try(params ITurnAction[] steps)
        {
            foreach (var step in steps)
                game.Program.Do(() => match.Try(me, step));
            // Less than 0.2 for the whole call, so that the next steps break into movements that
            // are still running.
            game.Program.Pass(0.2 * random.NextDouble());
        }

        void Check()
        {
            // Long enough for the movements to end, so that only lasting errors are found.
            game.Program.Pass(1.2);
            var look = match.Turn!.Look();
            // The pattern needs two cards or more: the ends of an offered set bob and are never
            // quite at rest.
            CardId[] bobbing = look is { IsOffered: true, ActiveSet: [var left, .., var right] } ? [left.Id, right.Id] : [];
            Assert.All(layout.Cards(look), card =>
            {
                var piece = PieceOf(game, card.Card).Transform;
                var away = piece.Position - card.Pose.Position;
                // Forgives a bobbing card up to one BobHeight below its place. Were that 0.1, a
                // card 0.05 too low would give Min(0.05, 0) = 0 and pass, and one 0.3 too low
                // would keep -0.2 and fail.
                if (bobbing.Contains(card.Card))
                    away.Y = Math.Min(away.Y + View.BobHeight, 0);
                Assert.True(away.Length() < 0.001f, $"{card.Card} lies elsewhere.");
                // A quaternion and its negative are the same turn, so the sign of the product is
                // dropped; a size near 1 means equal rotations.
                Assert.True(MathF.Abs(Quaternion.Dot(card.Pose.Rotation, piece.Rotation)) > 0.9999f, $"{card.Card} is turned.");
            });
            Assert.All(match.OrderedPlayers, player => Assert.Equal(look.HandOf(player).Score, PointsOf(game, player)));
        }

        // Positions are rounded to hundredths and sorted, so it doesn't matter which chip lies at
        // which place, only that the same places are filled.
        string[] Chips() =>
            [.. game.Program.Scene.Root.Find("Chips").Children.Select(chip => $"{Vector3.Round(chip.Transform.Position * 100)}").Order()];
    }

    [Fact]
    public void AChipForATakenCardCountsWhenItArrives()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, _) = Begin(game, board => board.ActiveSet.Count > 1);
        Debug.DebugSkipAnimation = false;
        var (owner, card) = (match.Turn!.Table.Owner, match.Turn.Table.ActiveSet[0]);
        var points = PointsOf(game, owner);
        // With HalvexAndShow the show is still to come after the insert, so the turn stays open
        // and the chip belongs to a step, not to a finished move.
        foreach (var step in new ITurnAction[] { new SelectAction(NaviSelect.HalvexAndShow), new HalvexDrawCardAction(card), new HalvexSubmitAction(0, card, true) })
        {
            game.Program.Do(() => match.Try(match.MyPlayerIds[0], step));
            Assert.Equal(points, PointsOf(game, owner));
        }
        game.Program.Pass(1);
        Assert.Equal(points + 1, PointsOf(game, owner));
    }

    /// <summary>While the beaten cards are still being counted.</summary>
    [Fact]
    public void ShownCardsStayWhenTheWindowChanges()
    {
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 3);
        var (match, moves) = Begin(game, board => board.ActiveSet.Count > 0 && board.CanShow(board.TurnPlayer.Id));
        Debug.DebugSkipAnimation = false;
        var show = QuickNpc.ThinkAction(match.Board, ThinkActionType.HalvexOrShow);
        // Queued as a finished move, without touching cards.
        game.Program.Do(() => match.InputEvents.Queue(new InputMove(match.MyPlayerIds[0], show)));
        game.PassUntil(() => moves.Count > 0);
        game.Program.Pass(2.2);
        var card = PieceOf(game, match.Board.ActiveSet[0].Id).Transform;
        // A Vector3 is a value, so this keeps the position from before the window changes.
        var place = card.Position;
        game.Program.Host.Screen.Size = new(1100, 700);
        game.Program.Pass(0.1);
        Assert.True(Vector3.Distance(place, card.Position) < 0.001f);
    }

    [Fact]
    public void TheGameGoesOnWithoutThoseWhoseTimeIsOver()
    {
        // Nobody presses anything here: the game has to reach its end by the time limit alone, and
        // still give our player a record.
        using var game = new GameOnScreen(GameTitle.Halvex, people: 1, computers: 2, rule => rule with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Halvex] = GameTimeLimit.VeryShort },
        });
        game.PassUntil(() => game.IsOver);
        Assert.NotNull(game.Program.Await(() => game.Flow.Outcome).PlayRecord);
    }

    /// <summary>Until it is our turn and the table fits.</summary>
    private static (Match Match, List<Move> Moves) Begin(GameOnScreen game, Func<Board, bool> isReady)
    {
        var (match, moves) = ((Match)game.Flow.Match, new List<Move>());
        var me = match.MyPlayerIds[0];
        game.Press("Play like this");
        game.PassUntil(IsAsked);
        // Until the table fits, our turns are played by QuickNpc. The pause after a queued move
        // lets it be taken, so that IsAsked isn't met by the turn just played.
        while (!isReady(match.Board))
        {
            game.Program.Do(() => match.InputEvents.Queue(new InputMove(me, QuickNpc.ThinkAction(match.Board, ThinkActionType.Halvex))));
            game.Program.Pass(1);
            game.PassUntil(IsAsked);
        }
        // Subscribed only now, so that moves[0] is the first move of the test and none of those
        // made on the way here.
        match.Taken.OfType<IGameInputEvent, InputMove>().Where(input => input.Player == me).Subscribe(input => moves.Add(input.Move!));
        game.Program.Pass(1);
        return (match, moves);

        // The list pattern matches a single awaited seat, so a moment when several are awaited
        // doesn't count as our turn.
        bool IsAsked() => match.Board.Phase == Phase.Play && match.Awaited.CurrentValue is { Seats: [var seat] } && seat == me;
    }

    private static void Press(GameOnScreen game, params UiControlInput[] keys)
    {
        foreach (var key in keys)
        {
            game.Program.Press(key);
            game.Program.Pass(0.3);
        }
    }

    private static void Touch(GameOnScreen game, CardId card)
    {
        Point(game, card);
        game.Program.Click();
        game.Program.Pass(0.3);
    }

    /// <summary>At its left, where no other card of a hand lies over it.</summary>
    private static void Point(GameOnScreen game, CardId card)
    {
        // Cards may still be moving, and the point on the screen is worked out from where the card
        // lies now.
        game.Program.Pass(1);
        var picking = game.Program.Scene.Root.GetBelow<GameObjectSelector>()!;
        var (camera, piece) = (picking.TargetCamera, PieceOf(game, card).Transform);
        // Goes left as the camera sees it, by 0.15 of the card's scale: at scale 2 that is 0.3.
        game.Program.Mouse.Move(camera.WorldToScreen(piece.Position - camera.Transform.Right * (0.15f * piece.LocalScale.X)));
        game.Program.Frames();
    }

    /// <summary>As they stand at the plate.</summary>
    private static int PointsOf(GameOnScreen game, PlayerId player)
    {
        var order = ((Match)game.Flow.Match).OrderedPlayers;
        // The plate is named after the place at the table, found by the player's index in the
        // order that the table uses; a player who isn't in it would give -1 and fail here.
        var plate = game.Program.Canvas.Find($"Player {SeatPlaces.Of(order.Length)[Array.IndexOf(order, player)]}");
        return int.Parse(plate.Find("./Score").Get<VelkText>()!.Text);
    }

    private static SceneObject PieceOf(GameOnScreen game, CardId card) => game.Program.Scene.Root.Find($"Card {card}");
}

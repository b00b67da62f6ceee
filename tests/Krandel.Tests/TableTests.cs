/*
 * Runs Krandel on a GameOnScreen and compares what the canvas and the scene show with the match's
 * board. Moves are made by buttons, touches and gamepad presses where the controls are under test,
 * and are queued straight into InputEvents where only the progress of the game matters. Follow
 * collects the moves taken for the own seat, IsAsked tells when that seat alone has to decide, and
 * Touch clicks a card in the scene. Debug.DebugSkipAnimation is static; tests that look at
 * animations switch it off at the moment they care about.
 */
using System.Numerics;
using Game;
using Game.Krandel;
using GameScene;
using GameScene.StageComponent;
using GameScene.Krandel;
using R3;

namespace Ludaro.Krandel.Tests;

/// <summary>A game with its table, as this device shows it.</summary>
public sealed class TableTests
{
    /// <summary>A touch only marks a card, and the marked one can be changed; a button discards it.</summary>
    [Fact]
    public void ATurnAndABetAreMadeByTouch()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 1, computers: 3);
        var (match, taken) = Follow(game);
        var me = match.Board.Players[match.MyPlayerIds[0]];
        game.Program.Click(game.Program.Canvas);
        game.Press("Take a card");
        // The phase alone is not enough: the hand may be touched only once a decision is awaited.
        game.PassUntil(() => match.Board.Phase == Phase.Discard && match.Awaited.CurrentValue != null);
        // The card drawn is added behind the one already held, so index 1 is the new one.
        var (held, drawn) = (me.Hands[0], me.Hands[1]);
        Touch(game, drawn);
        game.Press("Cancel");
        Touch(game, drawn);
        Touch(game, held);
        // Four touches and presses on, the only move taken is still that of taking the card.
        Assert.Single(taken);
        // The card touched last is the one the button names, although the other was marked before
        // it.
        game.Press($"Discard the {held}");
        game.PassUntil(() => taken.Count == 2);

        game.Press("Bet");
        // Going back sends nothing, which the exact list of three moves at the end confirms.
        game.Press("Back");
        game.Press("Bet");
        game.Press("3 coins");
        game.PassUntil(() => taken.Count == 3);
        Assert.Equal([new InputActionTakeCard(me.Id), new InputDiscardCard(me.Id, held.Id), new InputBetRaise(me.Id, 3)], taken);
    }

    [Fact]
    public void ATurnIsPlayedWithAGamepadAndGoesOnAfterATouch()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 1, computers: 2);
        var (match, taken) = Follow(game);
        var me = match.Board.Players[match.MyPlayerIds[0]];
        game.PassUntil(() => IsAsked(match, me.Id, Phase.Action));
        Press(UiControlInput.Left, UiControlInput.Submit);
        game.PassUntil(() => IsAsked(match, me.Id, Phase.Discard));
        var (held, drawn) = (me.Hands[0], me.Hands[1]);
        // The touch marks the held card, but the gamepad then moves on to the drawn one, and that
        // is what must be discarded.
        Touch(game, held);
        Press(UiControlInput.Right, UiControlInput.Right, UiControlInput.Submit);
        game.PassUntil(() => taken.Count == 2);
        Assert.Equal(new InputDiscardCard(me.Id, drawn.Id), taken[1]);

        void Press(params UiControlInput[] inputs)
        {
            foreach (var input in inputs)
            {
                game.Program.Press(input);
                // The pause lets the menu follow each input before the next one comes.
                game.Program.Pass(0.4);
            }
        }
    }

    /// <summary>Whatever the table shows large.</summary>
    [Fact]
    public void NobodyIsCutOffWhileACardIsTurnedUpOrAllIsBet()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 1, computers: 5);
        var match = (Match)game.Flow.Match;
        var me = match.MyPlayerIds[0];
        Watch(Phase.Action, new InputActionUpdateKrandel(me));
        Watch(Phase.Bet, new InputBetRaise(me, 3));

        void Watch(Phase phase, IGameInputEvent move)
        {
            game.PassUntil(() => IsAsked(match, me, phase));
            // Animations run only while the seats are watched. Before and after they are skipped,
            // so that the next phase is reached quickly.
            Debug.DebugSkipAnimation = false;
            game.Program.Do(() => match.InputEvents.Queue(move));
            for (var step = 0; step < 20; step++)
            {
                game.Step();
                // One person and five computers make seats 1 to 6, and all are checked after each
                // of the 20 steps.
                foreach (var seat in Enumerable.Range(1, 6))
                    Assert.True(IsSeen(game.Program.Canvas.Find($"Seats/Player {seat}")), $"Player {seat} after {step} steps of {move}");
            }
            Debug.DebugSkipAnimation = true;
        }

        bool IsSeen(SceneObject plate)
        {
            var (corners, screen) = (new Vector3[4], game.Program.Host.Screen.Size);
            plate.Rect.GetCorners(corners);
            // All four corners must lie on the screen, its edges included; a plate that is partly
            // outside counts as cut off.
            return corners.All(corner => corner.X >= 0 && corner.Y >= 0 && corner.X <= screen.X && corner.Y <= screen.Y);
        }
    }

    [Fact]
    public void WhoPassesBacksSomebodyElse()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 1, computers: 4);
        var (match, taken) = Follow(game);
        var me = match.Board.Players[match.MyPlayerIds[0]];
        // Nothing has been taken at first, so LastOrDefault gives null and the loop begins. It
        // goes on over further rounds if this one brings no choice of whom to back.
        while (taken.LastOrDefault() is not InputBetOnPlayer)
        {
            game.PassUntil(() => match.Awaited.CurrentValue is { } decision && decision.Seats.Contains(me.Id));
            if (match.Board.Phase == Phase.BetOnPlayer)
            {
                game.Press("Pick");
                game.Press("2 coins");
                game.PassUntil(() => me.BetOnPlayer != null);
                continue;
            }
            // The same decision may still be awaited for some frames after a move is queued.
            // Waiting for the count to grow keeps a second move from being sent for it.
            var count = taken.Count;
            // Passing in the bets is what makes this player a supporter; in other phases any quick
            // move will do.
            game.Program.Do(() => match.InputEvents.Queue(
                match.Board.Phase == Phase.Bet ? new InputBetPass(me.Id) : QuickActionNpc.Action(me.Id, match.Board)));
            game.PassUntil(() => taken.Count > count);
        }
        Assert.Equal(2, me.BetOnPlayer!.Value.Bet);
    }

    /// <summary>But how much.</summary>
    [Fact]
    public void NobodySeesWhomOthersBackBeforeChoosing()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 1, computers: 7);
        var match = (Match)game.Flow.Match;
        var me = match.MyPlayerIds[0];
        // The state looked for has at least two supporters, of whom only this player is still
        // asked. Then the others' choices are made and could be seen.
        while (!(match.Board.Phase == Phase.BetOnPlayer && match.Board.Supporters.Count() > 1 && IsAsked(match, me, Phase.BetOnPlayer)))
        {
            // With several supporters in the phase nothing is queued, as that would make the very
            // choice that has to stay open. A lone supporter bets at once, and the game goes on to
            // another round.
            if (match.Awaited.CurrentValue?.Seats.Contains(me) == true && (match.Board.Phase != Phase.BetOnPlayer || match.Board.Supporters.Count() == 1))
            {
                game.Program.Do(() => match.InputEvents.Queue(match.Board.Phase == Phase.Bet ? new InputBetPass(me) : QuickActionNpc.Action(me, match.Board)));
                game.Program.Pass(1);
            }
            game.Step();
        }
        game.Program.Pass(1);
        // One value for each participant with a bet and one for each supporter, less one, since
        // this player has not chosen. With 3 such participants and 4 supporters that makes 6.
        Assert.Equal(match.Board.Participants.Count(player => player.Bet > 0) + match.Board.Supporters.Count() - 1, Count("Bet Value"));
        Assert.Equal(0, Count("Player Vote"));

        int Count(string name) => MenusProgram.Below(game.Program.Canvas).Count(item => item.Name == name && item.ActiveInTree);
    }

    /// <summary>As long as nobody has to decide, it is nobody's turn.</summary>
    [Fact]
    public void NoTurnIsToldWhileTheBetsBegin()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 0, computers: 3);
        Debug.DebugSkipAnimation = false;
        game.PassUntil(() => game.Texts.Contains("Place your bets!"));
        Assert.DoesNotContain(game.Texts, text => text.EndsWith("'s turn"));
        // The wait for a turn text proves that such texts do appear in this game, so their absence
        // above means something.
        game.PassUntil(() => game.Texts.Any(text => text.EndsWith("'s turn")));
    }

    /// <summary>One press for who has won, one for what that brought, and one for the other cards.</summary>
    [Theory]
    [InlineData(true, 0, 8)]
    [InlineData(false, 10, 40)]
    public void WhoeverHasSeenEnoughOfARoundsEndPresses(bool presses, double shortest, double longest)
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 0, computers: 3);
        // Everything up to the end of the supports is skipped through, and only from this event on
        // do animations take their time.
        using var showing = ((Match)game.Flow.Match).ViewEvents.Subscribe<BetOnPlayerFinish>((_, _) =>
        {
            Debug.DebugSkipAnimation = false;
            return Task.CompletedTask;
        });
        game.PassUntil(() => game.Texts.Contains("Wins!"));
        var began = GameTime.Time;
        while (!game.Texts.Any(text => text.StartsWith("Round 2")))
        {
            // One click a second may not be needed by each screen, but it ends a waiting one
            // within about a second.
            if (presses)
                game.Program.Click(game.Program.Canvas);
            game.Program.Pass(1);
        }
        // Time is counted in game seconds. With presses the next round must come within 8, and
        // without them not before 10, so that there is time to read.
        Assert.InRange(GameTime.Time - began, shortest, longest);
    }

    /// <summary>As many lie at each seat as the player has, and each stack of prizes waits for its round.</summary>
    [Fact]
    public void ThereIsACoinOnTheTableForEachThatSomebodyHas()
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people: 0, computers: 8, rule => rule with { KrandelRound = 3 });
        var board = ((Match)game.Flow.Match).Board;
        foreach (var round in new[] { 2, 3 })
        {
            game.PassUntil(() => board.CurrentRound == round && board.Phase == Phase.Action);
            game.Program.Pass(3);
            // The prizes not yet won are added to the players' medals. In round 2, Range(2, 2)
            // gives 2 and 3, so 5 coins; in round 3 only 3 are left.
            Assert.Equal(board.Players.Values.Sum(player => player.Medals) + Enumerable.Range(round, 4 - round).Sum(), CountMedals());
        }

        // Other objects may be named Medal too, so only active ones with a FlyingChip count.
        int CountMedals() => game.Program.Scene.Root.FindAll("Medal").Count(medal => medal.ActiveInTree && medal.Get<FlyingChip>() != null);
    }

    [Fact]
    public void TheGameGoesOnWithoutThoseWhoseTimeIsOver()
    {
        using var game = new GameOnScreen(
            GameTitle.Krandel, people: 1, computers: 3, rule => rule with
            {
                KrandelRound = 3, TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Krandel] = GameTimeLimit.VeryShort },
            });
        // Nobody moves for the one person here, so the game gets to its end only if the time limit
        // takes care of that seat.
        game.PassUntil(() => game.IsOver);
        Assert.NotNull(game.Program.Await(() => game.Flow.Outcome).PlayRecord);
    }

    /// <summary>Until the showdown every card lies or stands with its back to the camera, but for the own one, which watching friends share.</summary>
    [Theory]
    [InlineData(1, RoomType.WithAnyone, 1)]
    [InlineData(0, RoomType.WithFriendsAllGames, 1)]
    [InlineData(0, RoomType.WithAnyone, 0)]
    public void OnlyTheOwnCardShowsItsFace(int people, RoomType type, int shown)
    {
        using var game = new GameOnScreen(GameTitle.Krandel, people, computers: 4 - people, type: type);
        var board = ((Match)game.Flow.Match).Board;
        var camera = game.Program.Scene.MainCamera!.Transform;
        foreach (var phase in new[] { Phase.Action, Phase.Discard, Phase.Bet })
        {
            while (board.Phase != phase || game.Flow.Match.Awaited.CurrentValue == null)
            {
                // Only a seat of this device is answered, with the first move listed; the
                // computers decide for themselves.
                if (game.Flow.Match is Match { Awaited.CurrentValue.Seats: [var seat] } match && match.MyPlayerIds.Contains(seat))
                    game.Program.Do(() => match.InputEvents.Queue(QuickActionNpc.ListMoves(seat, board).First()));
                game.Step();
            }
            // Cards still turning would give a wrong answer, so they get half a second to come to
            // rest.
            game.Program.Pass(0.5);
            var own = ((Match)game.Flow.Match).OrderedPlayers[0];
            var open = board.Players.Values.Where(player => player.Hands.Any(IsOpen)).Select(player => player.Id);
            // Comparing the whole list also catches a second player whose card is open. One open
            // card in a hand is enough to list its player.
            Assert.Equal(shown == 0 ? [] : [own], open);
            Assert.DoesNotContain(board.Pile, IsOpen);
        }

        bool IsOpen(Card card)
        {
            var piece = game.Program.Scene.Root.Find($"Card {card}").Transform;
            // The card's own up axis is its face. The product with the direction to the camera is
            // positive when both point the same way: with the camera 5 straight above a lying card
            // it is 5 face up and -5 face down.
            return Vector3.Dot(Vector3.Transform(Vector3.UnitY, piece.Rotation), camera.Position - piece.Position) > 0;
        }
    }

    /// <summary>
    /// Call this before the first move, as only moves taken after the subscription are collected.
    /// </summary>
    private static (Match Match, List<IGameInputEvent> Taken) Follow(GameOnScreen game)
    {
        var (match, taken) = ((Match)game.Flow.Match, new List<IGameInputEvent>());
        // Moves of other seats, and events that belong to no seat, are left out, so tests can
        // compare exact lists.
        match.Taken.Where(record => record is ISeatEvent move && match.MyPlayerIds.Contains(move.Player)).Subscribe(taken.Add);
        return (match, taken);
    }

    /// <summary>
    /// The list pattern matches exactly one seat, so this is false while others are asked at the
    /// same time.
    /// </summary>
    private static bool IsAsked(Match match, PlayerId player, Phase phase) =>
        match.Board.Phase == phase && match.Awaited.CurrentValue is { Seats: [var seat] } && seat == player;

    private static void Touch(GameOnScreen game, Card card)
    {
        // A card on its way would be somewhere else by the time of the click, so its place is
        // taken after a second's rest.
        game.Program.Pass(1);
        var picking = game.Program.Scene.Root.GetBelow<GameObjectSelector>()!;
        var piece = game.Program.Scene.Root.Find($"Card {card}").Transform;
        // The point comes from the camera that the selector itself uses, so that the click meets
        // the card there.
        var place = picking.TargetCamera.WorldToScreen(piece.Position);
        game.Program.Mouse.Move(place);
        game.Program.Mouse.Set(PointerButton.Main, true);
        // The press has to last for some frames; let go at once, it might not be noticed.
        game.Program.Frames();
        game.Program.Mouse.Set(PointerButton.Main, false);
        game.Program.Pass(1);
    }
}

/*
 * Checks how a turn is tried out step by step before it reaches the board. The tests deal fixed
 * hands or play seeded games, open a TurnState on the board as it then stands, and feed it actions
 * through Do. What Look, ToMove, StepsTo, StepsLeftTo and Finish give back is compared with
 * written expectations or with the board after the real move. A table set must already be shown
 * when TurnState.Begin is called in the tests with fixed hands, because they take cards from that
 * set.
 */
using Game.Halvex;
using GameScene.Halvex;

namespace Ludaro.Halvex.Tests;

public sealed class TurnStateTests
{
    /// <summary>Every way there and back: what is seen is what the state says, and in the end what there was at first.</summary>
    [Fact]
    public void WhateverIsTriedOutCanBeTakenBack()
    {
        var board = BoardTests.Begin("4/1 5/2 6/3 9/1", "1/8 2/9 7/10 3/7", "2/4 3/8 8/9");
        // Show takes a start index and a count: (0, 3) lays the cards 4, 5 and 6, which the next
        // player then has to beat or take from.
        board.Do(board.TurnPlayer.Id, new Move.Show(0, 3));
        var root = TurnState.Begin(board);
        var (first, last) = (root.Table.ActiveSet[0], root.Table.ActiveSet[2]);
        var drawn = Do(root, new SelectAction(NaviSelect.HalvexAndShow), new HalvexDrawCardAction(last));
        Assert.Equal(("4 5", "6 1 2 7 3", 2), Describe(drawn));

        // The card 6/3 counts as 6 when taken and as 3 when reversed, so at position 2 it
        // completes the run 1 2 3.
        var turned = last with { Orientation = last.Orientation.Reverse() };
        var placed = Do(drawn, new HalvexThinkingInsertAction(4, last), new HalvexThinkingInsertAction(2, turned));
        Assert.Equal(("4 5", "1 2 3 7 3", 2), Describe(placed));
        // After submitting, the same card and position come back in the marking action, with start
        // 0 and count 3. The marked run 1 2 3 beats the 4 5 left on the table.
        var showing = Do(placed, new HalvexSubmitAction(2, turned, true), new HalvexAndShowThinkingSelectAction(2, turned, 0, 3));
        Assert.Equal(("4 5", "1 2 3 7 3", null), Describe(showing));
        Assert.True(showing.IsWinning());
        // The first part names index 2 in the set, the final orientation and position 2 in the
        // hand; the second marks three cards from index 0.
        Assert.Equal(new Move.HalvexAndShow(new(2, Orientation.Up, 2), new(0, 3)), showing.ToMove());
        Assert.Equal(1, showing.Look().HandOf(board.ActiveSetOwner.Id).Chips);

        // Back to where the card was placed, turned as it was taken, then into the set, then to the beginning.
        Assert.Equal(placed with { Taken = last }, showing.Apply(new RevertHalvexSubmitAction()));
        // Reverting goes one stage at a time, so three reverts lead from the marked cards to the
        // root. The comparison is by value, so a leftover choice, card or position would fail it.
        Assert.Equal(root, Do(showing, new RevertHalvexSubmitAction(), new RevertHalvexDrawCardAction(), new RevertSelectAction()));
        Assert.Equal(root, Do(root, new SelectAction(NaviSelect.Show), new ShowThinkingSelectAction(1, 2), new RevertSelectAction()));

        // What doesn't fit, or nobody could mean, changes nothing.
        ITurnAction?[] strange =
        [
            null, new SelectAction((NaviSelect)9), new HalvexDrawCardAction(first), new HalvexThinkingInsertAction(5, last),
            new HalvexThinkingInsertAction(0, first), new HalvexThinkingInsertAction(0, null), new RevertHalvexSubmitAction(),
            new ShowThinkingSelectAction(0, 1),
        ];
        // Same asks for the very instance, not an equal one. At this stage a card is already taken
        // and the hand has four others, so positions 0 to 4 fit and 5 does not.
        Assert.All(strange, action => Assert.Same(drawn, drawn.Apply(action)));
        // With four cards in hand, start 3 and count 2 would run past the end, and -1 lies before
        // the beginning; neither leaves a mark.
        Assert.All([new ShowThinkingSelectAction(3, 2), new ShowThinkingSelectAction(-1, 2)], action =>
            Assert.Equal(default, Do(root, new SelectAction(NaviSelect.Show), action).Shown));
        // Only an end of the set can be taken: index 1 is the middle of three cards, so nothing is
        // held afterwards.
        Assert.Null(Do(root, new SelectAction(NaviSelect.Halvex), new HalvexDrawCardAction(root.Table.ActiveSet[1])).Taken);
    }

    /// <summary>All moves of some games: the steps towards a move end where the rules end, and propose the same move.</summary>
    [Fact]
    public void TheStepsToAMoveLookLikeTheMove()
    {
        for (var seed = 1; seed <= 5; seed++)
        {
            // Seeds 1 to 5 give 4, 5, 3, 4 and 5 players, so each table size from 3 to 5 is
            // played.
            var board = new Board(3 + seed % 3, 1, seed);
            board.SetUpRound();
            foreach (var player in board.Players)
                board.ChangeCardsOrientation(player.Id, QuickNpc.ChangeDirection(player.Id, board));
            for (var turns = 0; board.Phase == Phase.Play; turns++)
            {
                // State and move are both worked out before board.Do, as they describe the turn
                // that this call ends.
                var (turn, move) = (TurnState.Begin(board), QuickNpc.ThinkAction(board, (ThinkActionType)(turns % 3)));
                var last = turn.StepsTo(move).Last().State;
                Assert.Equal((move, move is not Move.Halvex), (last.ToMove(), last.IsShowing));
                board.Do(turn.Player, move);
                var (shown, after) = (last.Look(), Tableau.Of(board));
                if (move is not Move.Halvex)
                    Assert.Equal(after.ActiveSet, shown.HandOf(turn.Player).MarkedCards);
                // The preview still keeps the marked cards in the hand, while the board has moved
                // them to the table. They are filtered out before comparing, except after a plain
                // Halvex, which shows nothing.
                Assert.Equal(
                    after.HandOf(turn.Player).Cards,
                    shown.HandOf(turn.Player).Cards.Where(card => move is Move.Halvex || !after.ActiveSet.Contains(card)));
                Assert.Equal(after.Hands.Select(hand => hand.Chips), shown.Hands.Select(hand => hand.Chips));
            }
        }
    }

    /// <summary>The last try may not have reached those who look on.</summary>
    [Fact]
    public void ACardThatWasTriedElsewhereIsNotTakenAgain()
    {
        var board = BoardTests.Begin("4/1 5/2 9/1", "1/8 6/9 7/10", "2/4 3/8 8/9");
        board.Do(board.TurnPlayer.Id, new Move.Show(0, 2));
        var (root, card) = (TurnState.Begin(board), TurnState.Begin(board).Table.ActiveSet[0]);
        var tried = Do(root, new SelectAction(NaviSelect.Halvex), new HalvexDrawCardAction(card), new HalvexThinkingInsertAction(1, card));
        // The card is already taken and lies at position 1, so choosing and drawing are not
        // repeated. Position 3 needs another insertion before the submit; position 1 needs the
        // submit alone.
        Assert.Equal([typeof(HalvexThinkingInsertAction), typeof(HalvexSubmitAction)], StepsLeft(tried, new Move.Halvex(0, card.Orientation, 3)));
        Assert.Equal([typeof(HalvexSubmitAction)], StepsLeft(tried, new Move.Halvex(0, card.Orientation, 1)));
        // Changing over to a show starts with a new SelectAction; no revert steps come before it.
        Assert.Equal([typeof(SelectAction), typeof(ShowThinkingSelectAction)], StepsLeft(tried, new Move.Show(1, 2)));

        // Compares the kinds of the steps and their order, not the values they carry.
        static IEnumerable<Type> StepsLeft(TurnState turn, Move move) => turn.StepsLeftTo(move).Select(step => step.Action.GetType());
    }

    /// <summary>What somebody who has left, or whose time is over, was about to do.</summary>
    [Fact]
    public void AnUnfinishedTurnIsFinished()
    {
        var board = BoardTests.Begin("4/1 5/2 9/1", "1/8 6/9 7/10", "2/4 3/8 8/9");
        board.Do(board.TurnPlayer.Id, new Move.Show(0, 2));
        var root = TurnState.Begin(board);
        var select = Do(root, new SelectAction(NaviSelect.Halvex));
        // Without any choice the turn ends with a show that wins: index 1, count 2 is 6 7 against
        // 4 5.
        Assert.Equal(new Move.Show(1, 2), root.Finish(board));
        Assert.IsType<Move.Halvex>(select.Finish(board));
        var card = root.Table.ActiveSet[0];
        var taken = Do(select, new HalvexDrawCardAction(card), new HalvexThinkingInsertAction(3, card));
        Assert.Equal(new Move.Halvex(0, card.Orientation, 3), taken.Finish(board));
        // The single 1 that was marked cannot beat 4 5, so the mark is dropped for the winning 6
        // 7.
        Assert.Equal(new Move.Show(1, 2), Do(root, new SelectAction(NaviSelect.Show), new ShowThinkingSelectAction(0, 1)).Finish(board));

        // Of a longer set, marked in part: only who is still there shows just that.
        board = BoardTests.Begin("4/1 5/2 6/3 9/1", "1/8 6/9 7/10 8/2", "2/4 3/8 8/9");
        board.Do(board.TurnPlayer.Id, new Move.Show(3, 1));
        var part = Do(TurnState.Begin(board), new SelectAction(NaviSelect.Show), new ShowThinkingSelectAction(1, 2));
        Assert.Equal(new Move.Show(1, 2), part.Finish(board));
        // The marked 6 7 already beats the single 9 and stands by default. With onlyWhole it grows
        // to the full run 6 7 8, hence count 3.
        Assert.Equal(new Move.Show(1, 3), part.Finish(board, onlyWhole: true));
    }

    /// <summary>
    /// Applies the actions from left to right, each to the result of the one before. The state
    /// passed in stays as it was, so a test can branch from it again.
    /// </summary>
    private static TurnState Do(TurnState turn, params ITurnAction[] actions) => actions.Aggregate(turn, (state, action) => state.Apply(action));

    private static (string Set, string Hand, int? Chip) Describe(TurnState turn)
    {
        var look = turn.Look();
        return (Text(look.ActiveSet), Text(look.HandOf(turn.Player).Cards), look.LaidChip);

        // Writes the value that counts in the card's present orientation, so a reversed 6/3 reads
        // 3.
        static string Text(IEnumerable<CardWithOrientation> cards) => string.Join(' ', cards.Select(card => card.Value));
    }
}

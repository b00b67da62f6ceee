/*
 * Plays one turn as a fixed chain of air, direction, dice and, if the board then asks for it,
 * search; scoring the round is a separate step. The steps that need input wait for it, apply it to
 * the shared board and then publish an event, so listeners see the board already changed. Whatever
 * an event must tell about the earlier state is therefore read before the board is touched.
 */
namespace GameScene.Morvane;

/// <content>A turn and the end of a round.</content>
public sealed partial class InGameFlow
{
    private async Task FlowTurn()
    {
        await Publish(new TurnStart(board));
        await FlowReduceAir();
        await FlowChangeDirection();
        await FlowRollDiceAndMove();
        // The phase is read after the move, because the steps before it change the board; in any
        // other phase the turn ends without waiting for a search input.
        if (board.Phase == Phase.Search)
            await FlowSearch();
        await Publish(new TurnFinish());
    }

    private async Task FlowReduceAir()
    {
        // ReduceAir changes the board, so the old amount is kept for the event.
        var (before, player) = (board.Air, board.TurnPlayer);
        board.ReduceAir(player);
        await Publish(new ReduceAir(player, board, before));
    }

    private async Task FlowChangeDirection()
    {
        var player = board.TurnPlayer;
        var input = await Wait<InputChangeDirection>();
        board.ChangeDirection(input.Player, input.ChangeDirection);
        await Publish(new ChangeDirection(player, board, input));
    }

    private async Task FlowRollDiceAndMove()
    {
        var player = board.TurnPlayer;
        var input = await Wait<InputRollDiceAndMove>();
        // Position and dice value are taken before the move, so the event describes the roll as it
        // stood then.
        var before = board.PlayerOf(input.Player).Position;
        var number = board.CalculateDiceValue(input.Player, input.Dice);
        board.RollDiceAndMove(input.Player, input.Dice);
        await Publish(new RollDiceAndMove(player, board, input, before, board.GenerateRandomValue(), number));
    }

    private async Task FlowSearch()
    {
        var player = board.TurnPlayer;
        var input = await Wait<InputSearch>();
        // An input without an operation counts as doing nothing, so board and event both get a
        // non-null one.
        input = input with { Operation = input.Operation ?? new SearchOperation.NoOperation() };
        board.Search(input.Player, input.Operation);
        await Publish(new Search(player, board, input));
    }

    private async Task FlowPointCalculation()
    {
        // Copies each stack before scoring, so the event keeps what the players carried even if
        // the board's collections change.
        var carried = board.Players.Values.ToDictionary(
            player => player.Id, player => (player.Returned, player.TakenChips.Select(stack => stack.ToArray()).ToArray()));
        board.CalculatePoint();
        foreach (var player in board.Players.Values)
        {
            // A player without an entry starts at (0, 0). From (2, 1), returning gives (3, 1) and
            // not returning gives (2, 2).
            var (returned, drowned) = recordAlive.GetValueOrDefault(player.Id);
            recordAlive[player.Id] = player.Returned ? (returned + 1, drowned) : (returned, drowned + 1);
        }
        await Publish(new PointCalculation(board, carried));
    }
}

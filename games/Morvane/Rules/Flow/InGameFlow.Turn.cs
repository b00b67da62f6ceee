/*
 * Runs one turn in a fixed order: air, direction, roll, search. Each step remembers what it needs
 * from the board, lets the board change, and then publishes an event for the table. The events
 * carry the live board, so an old value such as the previous air has to travel beside it. Once the
 * board waits for it, the point calculation closes the round and adds to the tally of returns.
 */
namespace GameScene.Morvane;

/// <content>A turn and the end of a round.</content>
public sealed partial class InGameFlow
{
    /// <summary>
    /// Every phase but the two named ones is treated as a search. There the candidates come as no
    /// operation, take, then one drop for each carried stack, and the board's own check filters
    /// them. A roll has just one choice, with dice sampled on the spot.
    /// </summary>
    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => board.Phase switch
    {
        Phase.ChangeDirection => new[] { false, true }.Where(back => board.CanChangeDirection(seat, back))
            .Select(back => new InputChangeDirection(seat, back)),
        Phase.RollDiceAndMove => [new InputRollDiceAndMove(seat, board.SampleRollDice())],
        _ => board.Players[seat].TakenChips.Select(stack => new SearchOperation.DropChip(stack))
            .Prepend<SearchOperation>(new SearchOperation.TakeChip()).Prepend(new SearchOperation.NoOperation())
            .Where(operation => board.CanSearch(seat, operation)).Select(operation => new InputSearch(seat, operation)),
    };

    private async Task FlowTurn()
    {
        await Publish(new TurnStart(board));
        await FlowReduceAir();
        await FlowChangeDirection();
        await FlowRollDiceAndMove();
        // The board decides in the roll whether a search follows, so the phase must be read after
        // it.
        if (board.Phase == Phase.Search)
            await FlowSearch();
        await Publish(new TurnFinish());
    }

    private async Task FlowReduceAir()
    {
        // Read before the board changes; afterwards the old air can't be had from it.
        var (before, player) = (board.Air, board.TurnPlayer);
        board.ReduceAir(player);
        await Publish(new ReduceAir(player, board, before));
    }

    private async Task FlowChangeDirection()
    {
        var player = board.TurnPlayer;
        var input = await Wait<InputChangeDirection>(player, move => board.ChangeDirection(move.Player, move.ChangeDirection));
        await Publish(new ChangeDirection(player, board, input));
    }

    private async Task FlowRollDiceAndMove()
    {
        // The number is filled in by the callback below, so it has its value only after the wait.
        var (player, before, number) = (board.TurnPlayer, board.PlayerOf(board.TurnPlayer).Position, 0);
        var input = await Wait<InputRollDiceAndMove>(player, move =>
        {
            number = board.CalculateDiceValue(player, move.Dice ?? []);
            board.RollDiceAndMove(move.Player, move.Dice!);
        });
        await Publish(new RollDiceAndMove(player, board, input, before, board.GenerateRandomValue(), number));
    }

    private async Task FlowSearch()
    {
        var player = board.TurnPlayer;
        // A missing operation counts as doing nothing, here and in the published event, so the
        // table needn't handle null.
        var input = await Wait<InputSearch>(player, move => board.Search(move.Player, move.Operation ?? new SearchOperation.NoOperation()));
        await Publish(new Search(player, board, input with { Operation = input.Operation ?? new SearchOperation.NoOperation() }));
    }

    private async Task FlowPointCalculation()
    {
        // A copy made before the points are calculated, so the event can still tell what was
        // carried whatever happens to the live lists.
        var carried = board.Players.Values.ToDictionary(
            player => player.Id, player => (player.Returned, player.TakenChips.Select(stack => stack.ToArray()).ToArray()));
        board.CalculatePoint();
        foreach (var player in board.Players.Values)
        {
            // A diver without an entry starts at (0, 0); one return in three rounds ends as (1,
            // 2).
            var (returned, drowned) = recordAlive.GetValueOrDefault(player.Id);
            recordAlive[player.Id] = player.Returned ? (returned + 1, drowned) : (returned, drowned + 1);
        }
        await Publish(new PointCalculation(board, carried));
    }
}

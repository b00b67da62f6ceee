/*
 * Asks the players of this device through the in-game window and wraps each answer in an input
 * record for the game. In a turn ChangeDirection comes before RollDiceAndMove, because it notes
 * whether the dice were already thrown along with the choice of way. The player is taken from the
 * board's TurnPlayer each time, except when explorers are placed.
 */
using static GameScene.Morvane.Window.InGameWindow;

namespace GameScene.Morvane;

/// <summary>Turns the answers of this device's players into the records of the game.</summary>
internal sealed class UiController(Window.InGameWindow inGameUi, UserId userId, IReadOnlyList<PlayerId> playerIds)
{
    /// <summary>
    /// Written by ChangeDirection and read by RollDiceAndMove, so that nobody is asked to throw
    /// twice.
    /// </summary>
    private bool hasRolled;

    /// <summary>One record places the explorers of all of the user's seats.</summary>
    public async Task<IGameInputEvent> PutMyExplorer(CancellationToken cancellationToken)
    {
        // One seat after the other: the next player is asked only when the one before has
        // answered.
        foreach (var player in playerIds)
            await inGameUi.OnPutMyExplorer(player, cancellationToken);
        return new InputPutMyExplorer(userId);
    }

    public async Task<IGameInputEvent> ChangeDirection(
        IReadOnlyBoard board, Observer<IGameViewTemporaryEvent> temporaryEventPublisher, CancellationToken cancellationToken)
    {
        var player = board.PlayerOf(board.TurnPlayer);
        var direction = await inGameUi.OnChangeDirection(board, player, temporaryEventPublisher, cancellationToken);
        // Only a player who still looks forward can turn; the answer Back from one already heading
        // home is recorded as no turn.
        var turnsBack = direction == ChangeDirectionResult.Back && player.LookForward;

        // Those who go on have thrown the dice in the same question.
        hasRolled = !turnsBack;
        return new InputChangeDirection(player.Id, turnsBack);
    }

    public async Task<IGameInputEvent> RollDiceAndMove(
        IReadOnlyBoard board, Observer<IGameViewTemporaryEvent> temporaryEventPublisher, CancellationToken cancellationToken)
    {
        var player = board.PlayerOf(board.TurnPlayer);
        if (!hasRolled)
        {
            await inGameUi.OnRollDice(
                board, player, temporaryEventPublisher, enableBack: false, waitAnimation: false, cancellationToken);
        }
        // The numbers are drawn from the board here, whether the throw was asked for now or
        // earlier.
        return new InputRollDiceAndMove(player.Id, board.SampleRollDice());
    }

    public async Task<IGameInputEvent> Search(IReadOnlyBoard board, CancellationToken cancellationToken)
    {
        var player = board.PlayerOf(board.TurnPlayer);
        if (player.Returned)
            return new InputSearch(player.Id, new SearchOperation.NoOperation());
        // The stack matters only for a drop and must be there then.
        var (result, stack) = await inGameUi.OnSearch(board, player, cancellationToken);
        return new InputSearch(player.Id, result switch
        {
            SearchResult.Noop => new SearchOperation.NoOperation(),
            SearchResult.Pickup => new SearchOperation.TakeChip(),
            SearchResult.Drop => new SearchOperation.DropChip(stack!),
            _ => throw new ArgumentOutOfRangeException(nameof(board), result, null),
        });
    }
}

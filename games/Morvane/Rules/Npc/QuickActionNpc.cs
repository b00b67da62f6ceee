/*
 * Gives a move at once, without weighing anything: it leaves the space alone, rolls, or keeps the
 * direction while the board allows that.
 */
namespace GameScene.Morvane;

/// <summary>The move of somebody who doesn't answer.</summary>
public static class QuickActionNpc
{
    public static IGameInputEvent Action(PlayerId player, IReadOnlyBoard board)
    {
        if (!board.InPlay || board.TurnPlayer != player)
            throw new InvalidOperationException("!board.InPlay || board.TurnPlayer != id");
        // The answer is negated: the diver turns back only if going on is not allowed.
        return board.Phase switch
        {
            Phase.Search => new InputSearch(player, new SearchOperation.NoOperation()),
            Phase.RollDiceAndMove => new InputRollDiceAndMove(player, board.SampleRollDice()),
            Phase.ChangeDirection => new InputChangeDirection(player, !board.CanChangeDirection(player, false)),
            _ => throw new ArgumentOutOfRangeException(nameof(board), board.Phase, null),
        };
    }
}

/*
 * Declares a random suspect without weighing anything, but throws if the seat is not at turn or
 * the phase does not ask for a declaration.
 */
using VelkCore.Random;

namespace GameScene.Oskary;

/// <summary>The move of somebody who doesn't answer.</summary>
public static class QuickActionNpc
{
    public static IGameInputEvent Action(PlayerId id, Board board)
    {
        if (board.TurnPlayer.Id != id)
            throw new InvalidOperationException("board.TurnPlayer != id");
        return board.Phase == Phase.DeclareCriminal
            ? new InputDeclareCriminal(id, LinqExtensions.DefaultRandom.NextRange(board.Suspects.Count))
            : throw new ArgumentOutOfRangeException(nameof(Phase), board.Phase, null);
    }
}

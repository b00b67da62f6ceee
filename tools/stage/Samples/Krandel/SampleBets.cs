using Game.Krandel;
using GameScene.Krandel;
using VelkCore.Random;

namespace Ludaro.Stage.Samples;

/// <summary>Games of Krandel in which everybody does anything that is allowed.</summary>
internal static class SampleBets
{
    /// <summary>The next step of a game that isn't over.</summary>
    /// <returns>What a player has done, if it was for one to decide.</returns>
    public static IGameInputEvent? Step(Board board, IRandom random)
    {
        if (board.Phase == Phase.RoundResult)
        {
            board.RoundResult();
            return null;
        }
        if (board.Phase == Phase.SetUpRound)
            board.SetUpRound();
        var player = board.Phase == Phase.BetOnPlayer ? board.Supporters.First(supporter => supporter.BetOnPlayer == null) : board.TurnPlayer;
        var move = QuickActionNpc.ListMoves(player.Id, board).ToArray().Sample(random);
        InGameFlow.Take(board, move);
        return move;
    }
}

using Game.Zentro;
using GameScene;
using GameScene.Zentro;
using VelkCore.Random;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>
/// What four players do in a round with a rich market. After 64 moves the one of this device has two coins left: the pile is too dear, and one of
/// the cards can't be taken.
/// </summary>
internal static class MarketStory
{
    private const int Seed = 2437;

    public static IReadOnlyList<IInGameEvent> Tell(IMatch match)
    {
        var (board, random, moves) = (new Board(match.Seats.Count, 1, Windows.SampleGame.Seed), new SystemRandom(new Random(Seed)), new List<IInGameEvent>());
        board.SetUpRound();
        while (board.InPlay)
        {
            var move = QuickActionNpc.ListMoves(board.TurnPlayer, board).ToArray().Sample(random);
            moves.Add(move);
            InGameFlow.Take(board, move);
        }
        return moves;
    }
}

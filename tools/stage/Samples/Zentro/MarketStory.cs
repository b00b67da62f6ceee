using Game.Zentro;
using GameScene;
using GameScene.Zentro;
using VelkCore.Random;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>
/// What four players do until the one of this device has two coins left, before a market where a card can't be taken and the pile is too dear:
/// that is after <see cref="Moment"/> moves.
/// </summary>
internal static class MarketStory
{
    public const int Moment = 64;

    private const int Seed = 2437;

    public static IReadOnlyList<IInGameEvent> Tell(IMatch match)
    {
        var (board, random, moves) = (new Board(match.Seats.Count, 1, Windows.SampleGame.Seed), new SystemRandom(new Random(Seed)), new List<IInGameEvent>());
        board.SetUpRound();
        while (moves.Count < Moment)
        {
            var move = QuickActionNpc.ListMoves(board.TurnPlayer, board).ToArray().Sample(random);
            moves.Add(move);
            InGameFlow.Take(board, move);
        }
        return moves;
    }
}

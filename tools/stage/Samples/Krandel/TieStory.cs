/*
 * Tries seeds from 1 to 10,000 for the random moves, on boards with the same seed, until a game
 * has the wanted tie, and returns the moves of that game.
 */
using Game.Krandel;
using GameScene;
using GameScene.Krandel;
using VelkCore.Random;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>A game in whose first showdown two of three cards count the same.</summary>
internal static class TieStory
{
    /// <summary>
    /// Evaluated lazily, so no game is played after the first that fits; First throws if none does.
    /// </summary>
    public static IReadOnlyList<IInGameEvent> Tell(IMatch match) =>
        Enumerable.Range(1, 10_000).Select(seed => Play(match, new SystemRandom(new Random(seed)))).First(game => game.IsTie).Moves;

    private static (IReadOnlyList<IInGameEvent> Moves, bool IsTie) Play(IMatch match, SystemRandom random)
    {
        var board = new Board(match.Seats.Count, new SystemRandom(new Random(Windows.SampleGame.Seed)), GameRule.DefaultKrandelRound);
        var (moves, isTie) = (new List<IInGameEvent>(), false);
        while (board.Phase != Phase.GameResult)
        {
            if (SampleBets.Step(board, random) is { } move)
            {
                moves.Add(move);
                continue;
            }
            // Reached when Step has settled a round. Numbers 7, 7 and 4 with winner 7 are a tie;
            // 7, 7 and 7 aren't.
            var winner = board.BattleNumberOf(board.RoundWinner!);
            isTie |= board.CurrentRound == 1 && board.Participants.Count() == 3
                && board.Participants.Count(player => board.BattleNumberOf(player) == winner) == 2;
        }
        return (moves, isTie);
    }
}

using Game.Ferrow;
using VelkCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Rounds of Ferrow in which everybody is faster than the next seat, and the last one is wrong.</summary>
public static class SampleRace
{
    public static void Play(Board board, int rounds)
    {
        for (; rounds > 0 && board.Phase == Phase.SetUpRound; rounds--)
        {
            board.SetUpRound();
            foreach (var (seat, player) in board.PlayerOrder.Index())
            {
                var isWrong = seat > 0 && seat == board.PlayerOrder.Count - 1;
                player.TileSet.SyncFromData(board.CurrentTheme.SyncData);
                if (isWrong)
                    player.TileSet.Flip(new TileId(0));
                board.Finish(player.Id, 12340 + 1870 * seat + 410 * board.Rounds);
            }
            board.RoundResult();
        }
    }
}

using Game;
using Game.Oskary;
using VelkCore;
using VelkCore.Random;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Games of Oskary in which nobody thinks: everybody accuses the suspect at the place of their seat.</summary>
public static class SampleCase
{
    /// <summary>Until so many chips lie in a round.</summary>
    public static Board Until(int players, int round, int chips)
    {
        var board = new Board(players, new SystemRandom(new Random(5)));
        while (board.Round < round || board.TurnPlayerIndex < chips)
            Step(board);
        return board;
    }

    /// <summary>Until somebody has taken chips, and the game goes on or not.</summary>
    public static Board Finish(int players, bool isGameOver)
    {
        var board = new Board(players, new SystemRandom(new Random(5)));
        while (board.Phase != Phase.GameResult && (isGameOver || board.Phase != Phase.RoundSetUp || board.Round < 2))
            Step(board);
        return board;
    }

    private static void Step(Board board)
    {
        if (board.Phase == Phase.RoundSetUp)
            board.SetUp();
        else if (board.Phase == Phase.DeclareCriminal)
            board.DeclareCriminal(board.TurnPlayer.Id, board.TurnPlayer.Id.Value % Constant.Suspects);
        else
            board.RoundResult();
    }
}

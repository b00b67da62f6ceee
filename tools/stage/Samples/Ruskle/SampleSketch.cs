/*
 * Plays a board forward with fixed moves, one Step at a time, until it stands in the wanted phase.
 * The random source has a fixed seed, so the same arguments lead to the same game.
 */
using Game;
using Game.Ruskle;
using GameScene.Ruskle;
using VelkCore;
using VelkCore.Random;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Games of Ruskle in which nobody draws anything and the last player is suspected by everybody else.</summary>
public static class SampleSketch
{
    public static Board Until(TitleMaster words, int players, Phase phase)
    {
        var board = new Board(players, new SystemRandom(new Random(5)), words, new Dictionary<string, string>());
        board.AssignRole(null);
        // A phase that the moves can't reach would keep this loop running.
        while (board.Phase != phase)
            Step(board);
        return board;
    }

    /// <summary>
    /// The number of votes cast so far picks the next voter. With eight seats, seats 0 to 6 suspect
    /// the last one, and the last suspects the first.
    /// </summary>
    private static void Step(Board board)
    {
        PlayerId[] seats = [.. board.Players.Keys];
        if (board.Phase == Phase.ChooseCategory)
            board.ChooseCategory(seats[board.CategoryVotes.Count], board.CategoryOptions[0]);
        else if (board.Phase == Phase.Drawing)
            board.Draw(board.TurnPlayer.Id, new LineStroke([]));
        else if (board.Phase == Phase.Voting)
            board.Vote(seats[board.ArtistVotes.Count], seats[board.ArtistVotes.Count == seats.Length - 1 ? 0 : ^1]);
        else
            board.AnswerTitle(board.TurnPlayer.Id, null);
    }
}

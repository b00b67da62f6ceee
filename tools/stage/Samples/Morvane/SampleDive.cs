/*
 * Plays a six-seat board forward without any input, so that a window can be shown at a chosen
 * moment. Both public methods start from the same seeded board and call Step again and again,
 * which makes one move for whoever's turn it is. Only Finish also scores and sets up further
 * rounds; Until leaves the board in the round that Begin set up.
 */
using Game.Morvane;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Games of Morvane as six careless divers play them: they take what they find.</summary>
public static class SampleDive
{
    /// <summary>Until somebody reaches a phase after so many turns. Nobody turns back.</summary>
    public static Board Until(int turns, Phase phase)
    {
        var board = Begin();
        while (turns > 0 || board.Phase != phase)
        {
            // A turn counts once its search comes up; turns may then fall below zero while the
            // wanted phase is awaited.
            if (board.Phase == Phase.Search)
                turns--;
            Step(board, carried: int.MaxValue);
        }
        return board;
    }

    /// <summary>Everybody turns back with their first treasure.</summary>
    public static Board Finish()
    {
        var board = Begin();
        while (!board.GameFinished)
        {
            if (board.WaitPointCalculation)
                board.CalculatePoint();
            else if (board.WaitSetup)
                board.SetupRound();
            else
                Step(board, carried: 1);
        }
        return board;
    }

    private static Board Begin()
    {
        var board = new Board(6, seed: 5, useExtensionDice: false);
        board.SetupRound();
        return board;
    }

    private static void Step(Board board, int carried)
    {
        var player = board.Players[board.TurnPlayer];
        switch (board.Phase)
        {
            case Phase.ReduceAir:
                board.ReduceAir(player.Id);
                break;
            case Phase.ChangeDirection:
                // With int.MaxValue the count is never reached, so the answer is no.
                board.ChangeDirection(player.Id, player.TakenChips.Count >= carried && board.CanChangeDirection(player.Id, true));
                break;
            case Phase.RollDiceAndMove:
                // Both dice come from the state, not from chance: seat 4 in round 3 with air 25
                // gives 7 % 6 = 1 and 25 % 6 = 1.
                board.RollDiceAndMove(player.Id, [(player.Id.Value + board.Round) % 6, board.Air % 6]);
                break;
            default:
                var take = new SearchOperation.TakeChip();
                var takes = player.TakenChips.Count < 4 && board.CanSearch(player.Id, take);
                board.Search(player.Id, takes ? take : new SearchOperation.NoOperation());
                break;
        }
    }
}

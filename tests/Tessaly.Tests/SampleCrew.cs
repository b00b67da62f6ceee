using Game.Tessaly;
using VelkCore.Random;

namespace Ludaro.Tessaly.Tests;

/// <summary>Boards on which a turn can begin, and pieces put where a test needs them.</summary>
internal static class SampleCrew
{
    /// <summary>More than a game has, so that tests can go on where people would be short of air.</summary>
    private static int cards = 100;

    /// <summary>Everybody has that role and three cards.</summary>
    public static Board Begin(int players, int seed, Role role = Role.Trainee)
    {
        var board = new Board(players, 0, new SystemRandom(new Random(seed)));
        board.AssignRole(new(0), role);
        while (board.Phase == Phase.AssignRole)
            board.AssignRole(board.TurnPlayer.Id, Role.Trainee);
        for (var place = 0; place < players; place++)
            board.DecidePlayerOrder(new(place), place);
        return board;
    }

    public static Player Roll(Board board, int points)
    {
        var player = board.TurnPlayer;
        board.ConsumeOxygen(player.Id, player.OxygenCards[0].Id);
        board.RollDice(player.Id);
        player.ActionPoint = player.ActionPointsAtTurnStarting = points;
        foreach (var other in board.Players.Values.Where(other => other.OxygenCards.Count == 0))
            other.OxygenCards = [new OxygenCard(new(++cards), 2)];
        return player;
    }

    public static void Put(Player player, Space space)
    {
        player.Position.RemovePiece(player.Piece);
        player.Position = space;
        space.AddPiece(player.Piece);
    }
}

using VelkCore.Random;

namespace GameScene.Tessaly;

/// <summary>What the turn player does who doesn't answer: as little as possible.</summary>
public static class MinimalMove
{
    /// <summary>
    /// Throws once the game is ending, as no input fits then. Spending oxygen needs at least one
    /// card in hand.
    /// </summary>
    public static IGameInputEvent Of(Board board)
    {
        var player = board.TurnPlayer.Id;
        return board.Phase switch
        {
            Phase.AssignRole => new InputAssignRole(player, board.CanAssignRole(player, null) ? null : FreeRole(board)),
            Phase.DecidePlayerOrder => new InputDecidePlayerOrder(
                player, Enumerable.Range(0, board.Players.Count).First(place => board.CanDecidePlayerOrder(player, place))),
            Phase.MoveRobot => new InputMoveRobot(player, 0),
            Phase.ConsumeOxygen => new InputRollDice(player, board.TurnPlayer.OxygenCards[0].Id),
            Phase.ReRollDice => new InputReRollDice(player, false),
            Phase.TakeAction => new InputCommitAction(player),
            Phase.ReplenishOxygen => new InputReplenishOxygen(player, false),
            _ => throw new ArgumentOutOfRangeException(nameof(board), board.Phase, null),
        };
    }

    /// <summary>
    /// Asked just when passing isn't allowed. Picks at random among the free roles, leaving out the
    /// trainee.
    /// </summary>
    private static Role FreeRole(Board board) => Constant.Roles
        .Where(role => role != Role.Trainee && board.CanAssignRole(board.TurnPlayer.Id, role)).ToArray().Sample();
}

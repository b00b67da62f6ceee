namespace Game.Tessaly;

/// <content>Before the first turn everybody chooses a role, and then a place in the order of play.</content>
public sealed partial class Board
{
    public bool CanAssignRole(PlayerId id, Role? role) => IsTurn(id, Phase.AssignRole) && (role is { } chosen ? IsFree(chosen) : MayPass());

    /// <param name="role">None to let the others choose first.</param>
    public void AssignRole(PlayerId id, Role? role)
    {
        Require(CanAssignRole(id, role));
        if (role == null)
            TurnPlayer.AssignRolePassCount++;
        TurnPlayer.Role = role;
        var next = Following(TurnPlayer).FirstOrDefault(player => player.Role == null);
        if (next == null)
            Phase = Phase.DecidePlayerOrder;
        TurnPlayer = next ?? playerOrder[0];
    }

    public bool CanDecidePlayerOrder(PlayerId id, int orderIndex) => IsTurn(id, Phase.DecidePlayerOrder)
        && orderIndex >= 0 && orderIndex < players.Count
        && playerOrder.TakeWhile(player => player != TurnPlayer).All(player => player.DecidedOrder != orderIndex);

    /// <param name="orderIndex">The wanted place, from 0. When everybody has one, the cards are dealt.</param>
    public void DecidePlayerOrder(PlayerId id, int orderIndex)
    {
        Require(CanDecidePlayerOrder(id, orderIndex));
        TurnPlayer.DecidedOrder = orderIndex;
        if (TurnPlayer != playerOrder[^1])
        {
            TurnPlayer = Following(TurnPlayer).First();
            return;
        }
        playerOrder = [.. playerOrder.OrderBy(player => player.DecidedOrder)];
        Deal();
        TurnPlayer = playerOrder[0];
        Phase = FirstPhaseOf(TurnPlayer);
    }

    private static Phase FirstPhaseOf(Player player) => player.Role == Role.Engineer ? Phase.MoveRobot : Phase.ConsumeOxygen;

    private bool IsTurn(PlayerId id, Phase expected) => id == TurnPlayer.Id && Phase == expected;

    private bool IsFree(Role role) =>
        role == Role.Trainee || (Constant.Roles.Contains(role) && players.Values.All(player => player.Role != role));

    /// <summary>Not for ever, and not the last one.</summary>
    private bool MayPass() => TurnPlayer.AssignRolePassCount < Constant.AssignRolePassCountMax
        && players.Values.Any(player => player != TurnPlayer && player.Role == null);

    /// <summary>In the order of play, the player at the end.</summary>
    private IEnumerable<Player> Following(Player player)
    {
        var place = playerOrder.IndexOf(player);
        return Enumerable.Range(1, playerOrder.Count).Select(away => playerOrder[(place + away) % playerOrder.Count]);
    }
}

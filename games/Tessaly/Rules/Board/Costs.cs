namespace Game.Tessaly;

/// <summary>What an action costs. Most roles do something for less, some of them once a turn.</summary>
public static class Costs
{
    /// <summary>Of any action but a move.</summary>
    public static int CostOf(this Player player, ActionType type) => type switch
    {
        ActionType.ActivateOgs => player.Has(Role.Mechanic, first: type) ? 1 : 3,
        ActionType.DevelopRoute => player.Has(Role.Inventor, first: type) ? 1 : 2,
        ActionType.ContainerSharing => player.Has(Role.FlightSurgeon, first: type) ? 0 : 1,
        ActionType.GatherSupply => player.Role == Role.Veteran ? 2 : 3,
        ActionType.AbandonSupply or ActionType.FaceUpSupplyChip => 1,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>The player's role makes it cheaper now, or possible at all.</summary>
    public static bool IsSpecial(this Player player, ActionType type) => type switch
    {
        ActionType.ActivateOgs => player.Has(Role.Mechanic, first: type),
        ActionType.DevelopRoute => player.Has(Role.Inventor, first: type),
        ActionType.ContainerSharing => player.Has(Role.FlightSurgeon, first: type),
        ActionType.GatherSupply => player.Role == Role.Veteran,
        ActionType.FaceUpSupplyChip => true,
        _ => false,
    };

    private static bool Has(this Player player, Role role, ActionType first) =>
        player.Role == role && player.Commands.All(command => command.Type != first);
}

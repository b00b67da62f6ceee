namespace GameScene.Tessaly;

/// <summary>How roles, actions and obstacles are called.</summary>
internal static class Wording
{
    public static TessalyText ToName(this Role role) => role is >= Role.Inventor and <= Role.Trainee
        ? TessalyText.RoleInventor + 2 * (int)role
        : throw new ArgumentOutOfRangeException(nameof(role), role, null);

    public static TessalyText ToDesc(this Role role) => role.ToName() + 1;

    public static TessalyText ToName(this ActionType action) => action switch
    {
        ActionType.Move => TessalyText.ActionMove,
        ActionType.ActivateOgs => TessalyText.ActionActivateOgs,
        ActionType.DevelopRoute => TessalyText.ActionDevelopRoute,
        ActionType.ContainerSharing => TessalyText.ActionContainerSharing,
        ActionType.GatherSupply => TessalyText.ActionGatherSupply,
        ActionType.AbandonSupply => TessalyText.ActionAbandonSupply,
        ActionType.FaceUpSupplyChip => TessalyText.ActionFaceUpSupplyChip,
        _ => throw new ArgumentOutOfRangeException(nameof(action), action, null),
    };

    public static TessalyText ToDesc(this ActionType action) => action.ToName() + 1;

    /// <summary>What is decided next, once the action is chosen. The text for the others follows it.</summary>
    public static TessalyText ToQuestion(this ActionType action) => action switch
    {
        ActionType.Move => TessalyText.NaviMoveSelf,
        ActionType.ActivateOgs => TessalyText.NaviActivateOgsSelf,
        ActionType.DevelopRoute => TessalyText.NaviDevelopRouteSelf,
        ActionType.ContainerSharing => TessalyText.NaviContainerSharingSelf,
        ActionType.GatherSupply => TessalyText.NaviGatherSupplySelf,
        ActionType.AbandonSupply => TessalyText.NaviAbandonSupplySelf,
        _ => TessalyText.NaviFaceUpSupplyChipSelf,
    };

    public static TessalyText ToText(this Obstacle obstacle) => TessalyText.BarredNobodyBeside + (obstacle - Obstacle.NobodyBeside);
}

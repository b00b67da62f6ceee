namespace Game.Tumbrix;

/// <summary>What has fallen off the pile.</summary>
public interface ISimulationResult
{
    IReadOnlyList<LumberId> DroppedLumbers { get; }

    IReadOnlyList<ChestId> DroppedChests { get; }

    IReadOnlyList<HumanId> DroppedHumans { get; }

    bool HasDroppedAnyObject { get; }
}

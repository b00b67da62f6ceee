using R3;

namespace ZaboCore;

/// <summary>Switches for those who work on the games; nobody else sets them.</summary>
public static class Debug
{
    /// <summary>Tables then show only the end of each movement, as when they catch up.</summary>
    public static bool DebugSkipAnimation { get; set; }

    public static ReactiveProperty<bool> DebugSkipAnimationReactiveProperty { get; private set; } = new();

    public static ReactiveProperty<bool> DebugSpeedUpAnimationReactiveProperty { get; private set; } = new();

    /// <summary>Everything off, at the start of the program.</summary>
    public static void Reset()
    {
        DebugSkipAnimation = false;
        (DebugSkipAnimationReactiveProperty, DebugSpeedUpAnimationReactiveProperty) = (new(), new());
    }
}

public static class EditorDebugParameters
{
    public static bool DebugIgnorePlayerMin => false;
}

/// <summary>While it is stored, computers play against each other as a demonstration.</summary>
public sealed class EnableDemoMode : IStorable<EnableDemoMode, VolatileStorage>;

/// <summary>A simulated member that answers where every member must.</summary>
public sealed class GhostClient(UserId userId) : IStorable<GhostClient, VolatileStorage>
{
    public UserId UserId { get; } = userId;

    public int PlayCount { get; set; }
}

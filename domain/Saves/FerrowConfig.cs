/*
 * Stores the player's choice of controls for Ferrow, one for controllers and one for touch.
 */
using MessagePack;

namespace ZaboCore;

public enum FerrowControllerControlType
{
    DefaultNormal,
    DefaultSwap,
    QuickNormal,
    QuickSwap,
    /// <summary>
    /// Follows the last real choice, so its value, 4, is their number; it must stay last.
    /// </summary>
    Max,
}

public enum FerrowTouchControlType
{
    Default,
    Max,
}

/// <summary>How the player last chose to play Ferrow.</summary>
[MessagePackObject]
public sealed class FerrowConfig : IStorable<FerrowConfig, SaveDataStorage>
{
    /// <summary>
    /// Both settings start at their enum's zero value: DefaultNormal and Default.
    /// </summary>
    public static FerrowConfig Default => new();

    [Key(0)]
    public FerrowControllerControlType ControllerControlType { get; set; }

    [Key(1)]
    public FerrowTouchControlType TouchControlType { get; set; }
}

using System.Numerics;

namespace Game.Ruskle;

public static class Constant
{
    public const int MinPlayers = 3;

    public const int MaxPlayers = 8;

    public const int CategoryOptions = 5;

    /// <summary>Wrong words among which the right one hides.</summary>
    public const int Decoys = 16;

    public const int StrokesPerPlayer = 2;

    /// <summary>How long somebody may draw once the pen is down.</summary>
    public const int StrokeSeconds = 5;

    /// <summary>The paper in the units in which strokes are drawn, from its middle: the same on every screen.</summary>
    public static Vector2 Paper { get; } = new(480, 360);
}

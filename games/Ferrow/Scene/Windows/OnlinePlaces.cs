namespace GameScene.Ferrow;

/// <summary>
/// Where the pattern and the own square stand, in units of the canvas from its middle: side by side, or in a tall window one below the other,
/// as large as there is room.
/// </summary>
public readonly record struct OnlinePlaces(Vector2 Pattern, float PatternSize, Vector2 Square, float SquareSize)
{
    private const float Width = 800;

    /// <summary>So much larger than side by side they must be to change places.</summary>
    private const float LeastSize = 1.2f;
    private const float PatternShare = 0.76f;

    private static readonly OnlinePlaces SideBySide = new(new(-138, 0), 1, new(103, 0), 1);

    /// <summary>Below the menu, above the edge, and around the middle of each with all that belongs to it.</summary>
    private static readonly (float Top, float Bottom) Edges = (46, 10), PatternReach = (150, 185), SquareReach = (212, 195);

    public static OnlinePlaces Now
    {
        get
        {
            var height = Width / ScreenUtility.GetAspectRate();
            var size = (height - Edges.Top - Edges.Bottom)
                / ((PatternReach.Top + PatternReach.Bottom) * PatternShare + SquareReach.Top + SquareReach.Bottom);
            if (size < LeastSize)
                return SideBySide;
            var pattern = size * PatternShare;
            return new(
                new(0, height / 2 - Edges.Top - PatternReach.Top * pattern), pattern,
                new(0, Edges.Bottom + SquareReach.Bottom * size - height / 2), size);
        }
    }
}

namespace GameScene.Halvex;

/// <summary>Where the plates of the players are, and their hands above them: ours below, the others' around the ring.</summary>
public static class SeatPlaces
{
    /// <summary>From one to the one below it.</summary>
    public const float BetweenPlates = 83;

    private const float Upper = -88;

    /// <summary>From the corner of the window that a plate belongs to.</summary>
    public static IReadOnlyList<(Vector2 Corner, Vector2 Offset)> All { get; } =
    [
        (new(0, 0), new(5, 72)), (new(0, 1), new(7, Upper - BetweenPlates)), (new(0, 1), new(7, Upper)), (new(1, 1), new(-7, Upper)),
        (new(1, 1), new(-7, Upper - BetweenPlates)),
    ];

    /// <summary>By the number of players, going round from us to the left.</summary>
    private static readonly int[][] Taken = [[0, 2, 3], [0, 1, 2, 3], [0, 1, 2, 3, 4]];

    public static int[] Of(int players) => Taken[players - Constant.MinPlayers];

    /// <summary>The middle of a plate on the canvas.</summary>
    public static Vector2 MiddleOf(int place)
    {
        var (corner, offset) = All[place];
        return corner * CanvasPlane.Size + (offset + SeatLayout.Size * (new Vector2(0.5f) - corner)) * TallSize.Factor;
    }
}

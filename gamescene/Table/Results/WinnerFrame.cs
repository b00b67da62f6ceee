using System.Numerics;

namespace GameScene;

/// <summary>The part of the picture that a result leaves to the winner: beside the list, or above it in a tall window.</summary>
public static class WinnerFrame
{
    /// <summary>Of the picture's height.</summary>
    private const float WinnerShare = 0.3f;

    /// <summary>What fits beside the winner in a picture of this shape also fits in a narrower one, from farther away.</summary>
    private const float NarrowestBeside = 1.6f;
    private const float NarrowestAbove = 1.42f;

    private static readonly Vector2 BesideList = new(0.4f, 0.46f);

    /// <summary>Of the picture, from its left to its right edge.</summary>
    private static readonly Vector2 FreeBeside = new(0.01f, 0.61f);
    private static readonly Vector2 FreeAbove = new(0.03f, 0.97f);

    /// <summary>Where the middle of the winner is in a tall window, from the lower left corner.</summary>
    public static Vector2 AboveList { get; } = new(0.5f, 0.71f);

    /// <summary>How far the others reach to the left and to the right of the winner.</summary>
    /// <param name="places">Where they stand, to the right.</param>
    /// <param name="half">Of the width of one.</param>
    public static Vector2 SidesOf(IEnumerable<float> places, float half) => places.Aggregate(
        Vector2.Zero, (sides, place) => Vector2.Max(sides, new Vector2(-place, place) + new Vector2(half)));

    /// <summary>Where the camera has to be, so that the winner is there.</summary>
    /// <param name="feet">Where the winner stands.</param>
    /// <param name="height">Of the winner.</param>
    /// <param name="sides">From the winner to the farthest others at the left and at the right.</param>
    public static Vector3 See(Camera camera, Quaternion rotation, Vector3 feet, float height, Vector2 sides)
    {
        var (isTall, aspect) = (ScreenUtility.IsTall, ScreenUtility.GetAspectRate());
        var (at, free) = isTall ? (AboveList, FreeAbove) : (BesideList, FreeBeside);
        var narrowest = isTall ? NarrowestAbove / TallResult.Factor : NarrowestBeside;
        var width = MathF.Max(height / WinnerShare * MathF.Max(aspect, narrowest), (sides.X + sides.Y) / (free.Y - free.X));
        var left = Math.Clamp(at.X, free.X + sides.X / width, MathF.Max(free.Y - sides.Y / width, free.X + sides.X / width));
        var picture = width / aspect;
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        return feet + up * (height / 2 + (0.5f - at.Y) * picture) + Vector3.Transform(Vector3.UnitX, rotation) * ((0.5f - left) * width)
            - Vector3.Transform(Vector3.UnitZ, rotation) * (picture / camera.HeightAt(1));
    }
}

using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Finds the next thing on the screen in the direction in which a controller points.</summary>
internal static class DirectionalFocus
{
    private const float Degrees = 57.29578f;

    /// <summary>The nearest place within a quarter turn around the direction; of equal ones the last. None when there is nothing.</summary>
    /// <param name="spare">By so many degrees the turn is wider, on each side.</param>
    public static int? Find(IReadOnlyList<Vector2> places, int from, InGameInput direction, float spare = 0)
    {
        // Each quarter begins here; neighbours share the line between them.
        float? start = direction switch
        {
            InGameInput.Up => -45,
            InGameInput.Right => 45,
            InGameInput.Down => 135,
            InGameInput.Left => -135,
            _ => null,
        };
        int? nearest = null;
        var shortest = float.MaxValue;
        for (var i = 0; i < places.Count && start != null; i++)
        {
            var way = places[i] - places[from];
            var angle = start.Value + spare + MathF.Atan2(way.Y, way.X) * Degrees;
            if (i != from && (angle < 0 ? angle + 360 : angle) <= 90 + 2 * spare && way.LengthSquared() <= shortest)
                (nearest, shortest) = (i, way.LengthSquared());
        }
        return nearest;
    }
}

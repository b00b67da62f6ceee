using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Where a piece can lie without having fallen: flat, in low columns, as near as there is room.</summary>
internal static class RestingPlace
{
    private const int Rings = 6;
    private const float Above = 2;
    private const int Highest = 100;

    public static (Vector3 Position, Quaternion Rotation) Find(
        PhysicsWorld world, PhysicsShape shape, Vector3 wanted, Quaternion rotation)
    {
        var flat = Flatten(rotation);
        var hits = new List<PhysicsHit>();
        var pitch = MathF.Max(shape.Size.X, shape.Size.Z) * 1.03f;
        float? ground = null;
        for (var ring = 0; ring <= Rings; ring++)
        {
            for (var i = 0; i < Math.Max(ring * 6, 1); i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Math.Max(ring * 6, 1));
                if (Try(wanted + new Vector3(cos, 0, sin) * ring * pitch) is { } place)
                    return (place, flat);
            }
        }
        return (wanted, flat);

        Vector3? Try(Vector3 spot)
        {
            if (Fall(spot) is not { } landed)
                return null;
            // The top of a wall is no place to lie on.
            var height = -hits.Find(hit => hit.Body.IsFixed).Distance;
            ground ??= height;
            if (height > ground + shape.Size.Y)
                return null;
            if (hits[0].Body is { IsFixed: false } below)
            {
                // What lands on a column goes right on top of it.
                landed = Fall(below.Position) ?? landed;
                if (hits[0].Body != below || hits.Count(hit => !hit.Body.IsFixed) >= shape.ColumnHeight)
                    return null;
            }
            return landed;
        }

        Vector3? Fall(Vector3 spot)
        {
            var start = spot with { Y = wanted.Y + Above };
            world.Sweep(shape, start, flat, -Vector3.UnitY, hits);
            return hits.Count == 0 || hits[0].Distance == 0 ? null : start - Vector3.UnitY * hits[0].Distance;
        }
    }

    /// <summary>The same place, or the first free one above: pieces that start inside each other would burst apart.</summary>
    public static Vector3 Clear(PhysicsWorld world, PhysicsShape shape, Vector3 wanted, Quaternion rotation)
    {
        var inside = new List<PhysicsBody>();
        for (var lift = 0; lift < Highest; lift++)
        {
            var place = wanted + new Vector3(0, lift * shape.Size.Y, 0);
            world.Overlap(shape, place, rotation, inside);
            if (inside.Count == 0)
                return place;
        }
        return wanted;
    }

    /// <summary>The nearest rotation in which the piece lies on one of its two faces.</summary>
    private static Quaternion Flatten(Quaternion rotation)
    {
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var goal = up.Y < 0 ? -Vector3.UnitY : Vector3.UnitY;
        var axis = Vector3.Cross(up, goal);
        if (axis.LengthSquared() < 1e-10f)
            return rotation;
        var angle = MathF.Atan2(axis.Length(), Vector3.Dot(up, goal));
        return Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * rotation);
    }
}

using System.Numerics;

namespace Ludaro.Engine;

/// <summary>A line that starts somewhere; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets the level plane at that height, or nothing.</summary>
    public Vector3? MeetLevel(float height)
    {
        if (MathF.Abs(Direction.Y) < 1e-6f)
            return null;
        var distance = (height - Origin.Y) / Direction.Y;
        return distance < 0 ? null : At(distance);
    }
}

public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);

/// <summary>A box in the object's own space that rays can hit.</summary>
public sealed class Collider : Component
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>How far along the ray the box begins, or nothing when it is missed.</summary>
    public float? Hit(Ray ray)
    {
        if (!Matrix4x4.Invert(Transform.Matrix, out var inverse))
            return null;
        var origin = Vector3.Transform(ray.Origin, inverse) - Center;
        var direction = Vector3.TransformNormal(ray.Direction, inverse);
        var (near, far) = (0f, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            if (MathF.Abs(direction[axis]) < 1e-9f)
            {
                if (MathF.Abs(origin[axis]) > half)
                    return null;
                continue;
            }
            var a = (-half - origin[axis]) / direction[axis];
            var b = (half - origin[axis]) / direction[axis];
            (near, far) = (MathF.Max(near, MathF.Min(a, b)), MathF.Min(far, MathF.Max(a, b)));
        }
        return near <= far ? near : null;
    }

    protected override void OnEnabled() => Tree.Register.Colliders.Add(this);

    protected override void OnDisabled() => Tree.Register.Colliders.Remove(this);
}

public static class RayCasts
{
    /// <summary>The nearest collider of these layers, or nothing.</summary>
    public static RayHit? Cast(this SceneTree tree, Ray ray, uint layers)
    {
        RayHit? nearest = null;
        foreach (var collider in tree.Register.Colliders)
        {
            if ((collider.Object.Layer.Mask & layers) != 0 && collider.Hit(ray) is { } distance
                && distance < (nearest?.Distance ?? float.MaxValue))
            {
                nearest = new RayHit(collider, ray.At(distance), distance);
            }
        }
        return nearest;
    }

    /// <summary>Writes as many hits as there is room for, in no order, and tells how many.</summary>
    public static int CastAll(this SceneTree tree, Ray ray, uint layers, Span<RayHit> hits)
    {
        var count = 0;
        foreach (var collider in tree.Register.Colliders)
        {
            if (count < hits.Length && (collider.Object.Layer.Mask & layers) != 0 && collider.Hit(ray) is { } distance)
                hits[count++] = new RayHit(collider, ray.At(distance), distance);
        }
        return count;
    }
}

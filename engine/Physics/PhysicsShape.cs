using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Ludaro.Engine;

/// <summary>What physics takes a piece for, in the piece's own space. Always solid and without hollows.</summary>
public sealed class PhysicsShape
{
    private readonly Func<float, RigidBodyShape> make;
    private (RigidBodyShape Shape, float Scale)? example;

    private PhysicsShape(Vector3 size, Vector3 center, Func<float, RigidBodyShape> make) =>
        (Size, Center, this.make) = (size, center, make);

    /// <summary>The whole size along the own axes.</summary>
    public Vector3 Size { get; }

    /// <summary>The centre of mass, about which the piece turns.</summary>
    public Vector3 Center { get; }

    /// <summary>How many of these can stand on each other; round stones lie side by side.</summary>
    internal int ColumnHeight { get; private init; } = 8;

    public static PhysicsShape Box(Vector3 size, Vector3 center = default) =>
        new(size, center, scale => new BoxShape(size * scale));

    /// <summary>A coin, a chip or a medal that lies flat.</summary>
    public static PhysicsShape Disc(float width, float height, Vector3 center = default) =>
        new(new Vector3(width, height, width), center, scale => new CylinderShape(height * scale, width / 2 * scale));

    /// <summary>The skin that would lie tightly around these points. Without a centre it is as heavy everywhere.</summary>
    public static PhysicsShape Hull(IEnumerable<Vector3> points, Vector3? center = null)
    {
        Vector3[] corners = [.. points.Distinct()];
        PointCloudShape? skin = null;
        var skinScale = 0f;
        var (low, high) = (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
        if (center == null)
        {
            new PointCloudShape(corners.Select(corner => (JVector)corner)).CalculateMassInertia(out _, out var middle, out _);
            center = middle;
        }
        return new PhysicsShape(high - low, center.Value, Make) { ColumnHeight = 1 };

        RigidBodyShape Make(float scale)
        {
            if (skinScale != scale)
                (skin, skinScale) = (new PointCloudShape(corners.Select(corner => (JVector)((corner - center.Value) * scale))), scale);
            return skin!.Clone();
        }
    }

    public static PhysicsShape Hull(Mesh mesh) => Hull(mesh.Vertices.Select(vertex => vertex.Position));

    internal RigidBodyShape Make(float scale) => make(scale);

    /// <summary>One that belongs to no body, to ask questions with.</summary>
    internal RigidBodyShape Example(float scale)
    {
        if (example?.Scale != scale)
            example = (make(scale), scale);
        return example.Value.Shape;
    }
}

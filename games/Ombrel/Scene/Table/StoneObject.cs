namespace GameScene.Ombrel;

/// <summary>A stone or a coin on the table. An animation carries it until it is dropped.</summary>
public sealed class StoneObject : Component
{
    /// <summary>None for a coin.</summary>
    public StoneColor? Color { get; set; }

    public StoneShapes Shapes { get; set; } = null!;

    public PhysicsPiece Piece => field ??= Object.Get<PhysicsPiece>()!;

    /// <summary>How it falls. It is shown in that size, or grows into it.</summary>
    [NotCopied]
    public float Size
    {
        get;
        set
        {
            (field, Piece.Shape) = (value, Shapes[value]);
            if (Color is not (null or StoneColor.Gold))
                Object.Get<MeshRenderer>()![ComponentAsset.Fineness] = 1 / value;
        }
    }
}

/// <summary>The same solid in the few sizes in which stones are shown.</summary>
public sealed class StoneShapes(Mesh mesh)
{
    private readonly Dictionary<float, PhysicsShape> shapes = [];

    public PhysicsShape this[float size]
    {
        get
        {
            if (!shapes.TryGetValue(size, out var shape))
                shapes.Add(size, shape = PhysicsShape.Hull(mesh.Vertices.Select(point => point.Position * size)));
            return shape;
        }
    }
}

namespace GameScene.Ombrel;

/// <summary>A stone or a coin on the table. An animation carries it until it is dropped.</summary>
public sealed class StoneObject : Component
{
    /// <summary>None for a coin.</summary>
    public StoneColor? Color { get; set; }

    /// <summary>As it is held.</summary>
    public PhysicsShape Shape { get; set; } = null!;

    /// <summary>As a prize.</summary>
    public PhysicsShape LargeShape { get; set; } = null!;

    public PhysicsPiece Piece => field ??= Object.Get<PhysicsPiece>()!;

    /// <summary>Shows it in the size of a prize.</summary>
    public void Enlarge() => (Piece.Shape, Transform.LocalScale) = (LargeShape, new Vector3(TableScene.PrizeSize));
}

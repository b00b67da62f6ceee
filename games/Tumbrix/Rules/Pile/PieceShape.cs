namespace GameScene.Tumbrix;

/// <summary>
/// How large and how heavy the pieces are, in units of the pile. Whole games were played with these figures: thicker planks tip farther, and then
/// everything slides.
/// </summary>
/// <param name="Size">As it looks.</param>
public sealed record PieceShape(Vector3 Size, float Mass, PhysicsShape Body)
{
    /// <summary>Physics takes pieces for that much higher, so that what stands on another touches it from the start.</summary>
    public const float Contact = 0.006f;

    private const float HumanFoot = 0.6f;
    private const float HumanHead = 0.42f;

    public static PieceShape Lumber { get; } = Box(new(14, 0.25f, 2), 3);

    public static PieceShape Chest { get; } = Box(new(1.2f, 0.9f, 0.9f), 2);

    /// <summary>Round, narrower towards the head, and heavier below.</summary>
    public static PieceShape Human { get; } = Person(2, 10);

    /// <summary>Half of what it takes up above its middle.</summary>
    public float Half => Size.Y / 2;

    private static PieceShape Box(Vector3 size, float mass) =>
        new(size, mass, PhysicsShape.Box(size + new Vector3(0, Contact, 0)));

    private static PieceShape Person(float height, float mass)
    {
        const int Corners = 12;
        var half = (height + Contact) / 2;
        var rings = Enumerable.Range(0, Corners).Select(corner => MathF.SinCos(MathF.Tau * corner / Corners)).SelectMany(way => (Vector3[])
        [
            new(way.Cos * HumanFoot, -half, way.Sin * HumanFoot), new(way.Cos * HumanHead, half, way.Sin * HumanHead),
        ]);
        return new PieceShape(
            new(HumanFoot * 2, height, HumanFoot * 2), mass, PhysicsShape.Hull(rings, new Vector3(0, -height / 6, 0)));
    }
}

namespace GameScene.Tumbrix;

/// <summary>What everything stands on. It lies in the water, whose surface has the height 0.</summary>
public sealed record Raft(float Width)
{
    public const float Top = 1;
    public const float Thickness = 1.6f;

    /// <summary>Where people stand at the start: four near the corners, one near the middle of an edge, as parts of half the width.</summary>
    private static readonly Vector2[] Places = [new(-0.74f, 0.7f), new(0.7f, 0.74f), new(0.74f, -0.68f), new(-0.7f, -0.74f), new(0.04f, 0.78f)];

    public static Raft ForMany { get; } = new(13);

    /// <summary>Who plays alone builds until something falls: on a smaller one nobody could place thirty chests.</summary>
    public static Raft ForOne { get; } = new(16);

    public Vector3 Size => new(Width, Thickness, Width);

    /// <summary>The height of its middle.</summary>
    public Vector3 Position => new(0, Top - Thickness / 2, 0);

    public static Raft Of(int players) => players == 1 ? ForOne : ForMany;

    /// <summary>Where the person with that number stands at the start.</summary>
    public Vector3 HumanPlace(int number) =>
        new Vector3(Places[number].X, 0, Places[number].Y) * (Width / 2) + new Vector3(0, Top + PieceShape.Human.Half, 0);
}

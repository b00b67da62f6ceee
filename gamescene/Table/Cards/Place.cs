using System.Numerics;

namespace GameScene;

/// <summary>Where a piece lies, and how it is turned.</summary>
public readonly record struct Place(Vector3 Position, Quaternion Rotation)
{
    public static Place Of(Transform place) => new(place.Position, place.Rotation);

    public Place Raised(float height) => this with { Position = Position + new Vector3(0, height, 0) };

    /// <summary>About its own upright axis.</summary>
    public Place Turned(float degrees) => this with { Rotation = Rotation * Ludaro.Engine.Rotation.About(Vector3.UnitY, degrees) };

    /// <summary>As people lay cards, and alike on all tables: the same piece in the same place always lies the same.</summary>
    /// <param name="piece">Its number.</param>
    /// <param name="most">Degrees to either side.</param>
    public Place Askew(int piece, float most) => Turned(most * MathF.Sin(piece * 12.9898f + Position.X * 3.1f + Position.Z * 4.7f));
}

namespace GameScene.Pindle;

/// <summary>
/// Where the face lies, and beside it each chip that waits. Records name places by these: a chip on the face by the way from where it
/// waits, a moving hand by its place in the space of the table, which is larger by <see cref="Scale"/>.
/// </summary>
public static class ChipPlaces
{
    public const float Scale = 10;

    public const float FaceRadius = 0.056f;

    /// <summary>Half as thick as a chip: all lie on the felt.</summary>
    public const float Lying = 0.002f;

    /// <summary>From there up to a hand.</summary>
    public const float Held = 0.02f;

    /// <summary>From there up to the lowest chip on the face, and from each to the next.</summary>
    public const float OnFace = 0.0045f;
    public const float OnNext = 0.0005f;

    /// <summary>At the right of the face, from left to right and from the far end; at the left they lie mirrored.</summary>
    private static readonly (FaceChipShapes Shape, float X, float Z)[] Half =
    [
        (FaceChipShapes.E, 0.0775f, 0.058f), (FaceChipShapes.F, 0.1055f, 0.058f),
        (FaceChipShapes.C, 0.0715f, 0.0405f), (FaceChipShapes.D, 0.094f, 0.0405f), (FaceChipShapes.G, 0.1135f, 0.0395f),
        (FaceChipShapes.A, 0.08f, 0.0185f), (FaceChipShapes.I, 0.108f, 0.0185f),
        (FaceChipShapes.B, 0.081f, -0.001f), (FaceChipShapes.J, 0.1105f, -0.0015f),
        (FaceChipShapes.H, 0.0795f, -0.0175f), (FaceChipShapes.L, 0.104f, -0.0185f), (FaceChipShapes.L, 0.117f, -0.0185f),
        (FaceChipShapes.K, 0.071f, -0.035f), (FaceChipShapes.K, 0.0835f, -0.035f),
    ];

    /// <summary>Between these lie the face and all chips that wait.</summary>
    public static (Vector3 Nearest, Vector3 Farthest) Corners { get; } = (new(-0.127f, 0, -0.057f), new(0.127f, 0, 0.069f));

    /// <summary>By chip, in the space of the face.</summary>
    public static IReadOnlyDictionary<ChipId, Vector3> Waiting { get; } = Enum.GetValues<FaceChipShapes>()
        .SelectMany(shape => new[] { -1, 1 }.SelectMany(side => Half.Where(place => place.Shape == shape)
            .Select(place => new Vector3(side * place.X, Lying, place.Z))))
        .Index().ToDictionary(place => new ChipId(place.Index), place => place.Item);

    /// <summary>Which chips show their other side when the round begins; the same on all tables.</summary>
    public static IReadOnlySet<ChipId> TurnedAtFirst(int randomSeed, int round)
    {
        var random = new VelkCore.Random.SystemRandom(new System.Random(unchecked(round * 1993 + randomSeed * 110 + 47688504)));
        return Constant.FaceParts.Keys.Where(_ => VelkCore.Random.RandomExtensions.NextRange(random, 0, 100) < 50).ToHashSet();
    }

    /// <param name="degrees">About the upright axis.</param>
    /// <param name="isFlipped">The other side is up.</param>
    public static Quaternion Turned(float degrees, bool isFlipped)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180);
        return isFlipped ? turn * new Quaternion(1, 0, 0, 0) : turn;
    }

    /// <summary>How far a chip is turned about the upright axis, whichever side is up.</summary>
    public static float DegreesOf(Quaternion rotation)
    {
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        return MathF.Atan2(-right.Z, right.X) * 180 / MathF.PI;
    }

    public static bool IsFlipped(Quaternion rotation) => Vector3.Transform(Vector3.UnitY, rotation).Y < 0;
}

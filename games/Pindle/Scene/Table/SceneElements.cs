namespace GameScene.Pindle;

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public SceneObject Root => root;

    public Transform CameraPivot { get; } = root.Find("Camera Pivot").Transform;

    public Camera MainCamera { get; } = root.Find("Main Camera").Get<Camera>()!;

    /// <summary>Where each chip waits beside the face.</summary>
    public IReadOnlyDictionary<ChipId, SceneObject> ChipInitPositions { get; } =
        Constant.FaceParts.Keys.ToDictionary(chip => chip, chip => root.Find($"Positions/{chip}"));

    public SceneObject FaceBase { get; } = root.Find("FaceBase/Base");

    public SceneObject TablePosition { get; } = root.Find("Table Position");

    /// <summary>What is not in play lies there, and nobody sees it.</summary>
    public Vector3 ChipSpawn { get; } = root.Find("Chip Spawn").Transform.Position;

    /// <summary>Whether a chip let go there lies on the face.</summary>
    public bool IsOnFace(Vector3 place)
    {
        var away = place - FaceBase.Transform.Position;
        return new Vector2(away.X, away.Z).Length() < ChipPlaces.FaceRadius * ChipPlaces.Scale;
    }
}

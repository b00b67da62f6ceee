namespace GameScene.Ombrel;

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public SceneObject World { get; } = root.Find("World");

    /// <summary>From the left.</summary>
    public PlayerPositionElements[] PlayerPositions { get; } =
        [.. Enumerable.Range(1, Constant.MaxPlayers).Select(seat => new PlayerPositionElements(root.Find($"PlayerPosition{seat}")))];

    /// <summary>Where the prize lies. Everything is larger there.</summary>
    public Transform BoardCenter { get; } = root.Find("BoardCenter").Transform;

    /// <summary>Where the tray of the discarded stones lies.</summary>
    public Vector3 TrashPosition { get; } = root.Find("TrashPosition").Transform.Position;
}

/// <summary>One player's side of the table.</summary>
public sealed class PlayerPositionElements(SceneObject root)
{
    private const float BodyHeight = 0.5f;

    private static readonly Vector3 TowardsPlayer = new(0, 0, 0.3f);

    public SceneObject Root => root;

    /// <summary>Where the cup stands; its forward side is the player's.</summary>
    public Transform Cup { get; } = root.Find("Cup").Transform;

    /// <summary>Beside the pile of stones.</summary>
    public SceneObject Point { get; } = root.Find("Point");

    /// <summary>Where the cup comes from.</summary>
    public Vector3 CupStart => Cup.ToWorld(TowardsPlayer);

    /// <summary>Where stones fly that the player gets.</summary>
    public Vector3 GetBodyPosition() => CupStart with { Y = BodyHeight };
}

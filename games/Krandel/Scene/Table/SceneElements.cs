namespace GameScene.Krandel;

/// <summary>The parts of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public SceneObject Root => root;

    /// <summary>Everything that moves lies below it.</summary>
    public SceneObject World { get; } = root.Find("World");

    public Transform Sun { get; } = root.Find("Sun").Transform;

    public Transform Camera { get; } = root.Find("Main Camera").Transform;
}

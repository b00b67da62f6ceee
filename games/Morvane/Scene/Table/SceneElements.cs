using System.Globalization;

namespace GameScene.Morvane;

/// <summary>The places of a table that was set up.</summary>
public sealed class SceneElements(SceneObject root)
{
    public Transform World { get; } = root.Find("World").Transform;
    public Transform TablePosition { get; } = root.Find("TablePosition").Transform;
    public Transform BoardPosition { get; } = root.Find("BoardPosition").Transform;
    public Transform BoardReturnPosition { get; } = root.Find("BoardReturnPosition").Transform;

    /// <summary>Where the stack of each space lies.</summary>
    public Transform[] ChipPosition { get; } = Each(root, "Chip{0}", TableScene.Spaces);

    /// <summary>Which way an explorer looks there on its way down.</summary>
    public Transform[] ChipDirection { get; } = Each(root, "Chip{0}/Direction", TableScene.Spaces);

    public Transform ChipSpawnPosition { get; } = root.Find("ChipSpawnPosition").Transform;
    public Transform DiceRollRoot { get; } = root.Find("DiceRollRoot").Transform;
    /// <summary>Only there while treasures are counted: a tall window would show it all the time.</summary>
    public SceneObject Beach => TablePosition.Object.Find("Beach");

    public Sun Sun { get; } = root.Find<Sun>("Sun");
    public Transform CameraPivot { get; } = root.Find("Camera Pivot").Transform;
    public Transform CameraPivotIpad { get; } = root.Find("Camera Pivot iPad").Transform;
    public Vector3 ResultCameraPosition { get; } = root.Find("Result Camera Pivot").Transform.Position;
    public Vector3 ResultCenter { get; } = root.Find("ResultRoot").Transform.Position;

    internal static Transform[] Each(SceneObject root, string path, int count) =>
        [.. Enumerable.Range(0, count).Select(number => root.Find(string.Format(CultureInfo.InvariantCulture, path, number)).Transform)];
}

/// <summary>The submarine over the table, with the points of the air from 0 up.</summary>
public sealed class BoardElements(SceneObject root)
{
    public SceneObject Root => root;
    public Transform[] Points { get; } = SceneElements.Each(root, "Point{0}", TableScene.AirPoints);
}

namespace Ludaro.Engine;

/// <summary>A named group of scene objects. Cameras and rays choose by a mask of these.</summary>
public readonly record struct SceneLayer
{
    private static readonly string[] Names = ["Default", "Selectable", "Ui"];

    private SceneLayer(int index) => Index = index;

    public static SceneLayer Default => new(0);

    /// <summary>What rays of the pointer look for.</summary>
    public static SceneLayer Selectable => new(1);

    public static SceneLayer Ui => new(2);

    public int Index { get; }

    public uint Mask => 1u << Index;

    public override string ToString() => Names[Index];
}

namespace Ludaro.Engine;

/// <summary>A named group of scene objects. Cameras and rays choose by a mask of these.</summary>
public readonly record struct SceneLayer
{
    private static readonly List<string> Names = ["Default", "Selectable", "Ui"];

    private SceneLayer(int index) => Index = index;

    public static SceneLayer Default => new(0);

    /// <summary>What rays of the pointer look for.</summary>
    public static SceneLayer Selectable => new(1);

    public static SceneLayer Ui => new(2);

    public int Index { get; }

    public uint Mask => 1u << Index;

    /// <summary>The layer of that name; a new name makes a new layer, up to 32.</summary>
    public static SceneLayer Named(string name)
    {
        var index = Names.IndexOf(name);
        if (index >= 0)
            return new SceneLayer(index);
        if (Names.Count == 32)
            throw new InvalidOperationException($"There are already 32 layers; '{name}' is one too many.");
        Names.Add(name);
        return new SceneLayer(Names.Count - 1);
    }

    public override string ToString() => Names[Index];
}

namespace GameScene.Glimmet;

/// <summary>The models of the desk.</summary>
public sealed class DeskAsset : IDisposable
{
    private readonly AssetHandle<Model>[] models;

    private DeskAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        var parts = models.Select(model => model.Value.Template).ToArray();
        (Clipboard, Frame, Owl) = ((parts[0], parts[1]), (parts[2], parts[3]), parts[4]);
    }

    /// <summary>For pictures that lie and for those that stand.</summary>
    public (SceneObject Landscape, SceneObject Portrait) Clipboard { get; }

    /// <summary>Of gold, for what everybody admires.</summary>
    public (SceneObject Landscape, SceneObject Portrait) Frame { get; }

    public SceneObject Owl { get; }

    public static async Task<DeskAsset> Load(AssetStore assets) => new(await Task.WhenAll(
        new[] { "ClipboardH", "ClipboardV", "FrameH", "FrameV", "Owl" }.Select(name => assets.Load<Model>($"Game/Glimmet/{name}"))));

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }
}

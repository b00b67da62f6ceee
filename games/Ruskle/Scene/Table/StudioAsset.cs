namespace GameScene.Ruskle;

/// <summary>The models of the studio.</summary>
public sealed class StudioAsset : IDisposable
{
    private readonly AssetHandle<Model>[] models;

    private StudioAsset(AssetHandle<Model>[] models)
    {
        this.models = models;
        var parts = models.Select(model => model.Value.Template).ToArray();
        (Room, Easel, Frame, Crayon, Mask, Beret) = (parts[0], parts[1], parts[2], parts[3], parts[4], parts[5]);
    }

    public SceneObject Room { get; }

    public SceneObject Easel { get; }

    /// <summary>For the finished picture.</summary>
    public SceneObject Frame { get; }

    /// <summary>Its part "Colour" takes on the colour of a player.</summary>
    public SceneObject Crayon { get; }

    public SceneObject Mask { get; }

    public SceneObject Beret { get; }

    public static async Task<StudioAsset> Load(AssetStore assets) => new(await Task.WhenAll(
        new[] { "Room", "Easel", "Frame", "Crayon", "Mask", "Beret" }.Select(name => assets.Load<Model>($"Game/Ruskle/{name}"))));

    public void Dispose()
    {
        foreach (var model in models)
            model.Dispose();
    }
}

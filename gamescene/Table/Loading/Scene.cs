namespace GameScene;

/// <summary>The tables of all games, by address.</summary>
public static class Scene
{
    public static async Task<ScenePrefabGenerator> Load(string scene) => new(await Core.LoadAddressable<SceneObject>(scene));
}

/// <summary>Sets up a table from its template. Disposing it lets go of the template, not of the tables.</summary>
public sealed class ScenePrefabGenerator(IDisposableAsset<SceneObject> source) : IDisposable
{
    /// <summary>The caller destroys what it gets.</summary>
    public SceneObject Instantiate() => source.Value.Instantiate(Core.SceneRoot.Transform);

    public void Dispose() => source.Dispose();
}

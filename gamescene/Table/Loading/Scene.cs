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
    public SceneObject Instantiate()
    {
        var scene = source.Value.Instantiate(Core.SceneRoot.Transform);
        FollowSettings(scene);
        return scene;
    }

    public void Dispose() => source.Dispose();

    private static void FollowSettings(SceneObject item)
    {
        if (!item.Active)
            return;
        if (item.Get<Camera>() is { Enabled: true })
            item.Add<GameSceneCamera>();
        foreach (var child in item.Children)
            FollowSettings(child);
    }
}

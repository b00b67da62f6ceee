namespace GameScene;

/// <summary>Gives its camera the final touch on the picture only while the player's settings allow it.</summary>
public sealed class GameSceneCamera : Component
{
    private IDisposable? following;

    /// <summary>Set with the quality of the graphics.</summary>
    public static ReactiveProperty<bool> EnablePostProcessingGlobal { get; } = new(true);

    protected override void OnStart()
    {
        if (Object.Get<Camera>() is { PostProcessing: true } camera)
            following = EnablePostProcessingGlobal.Subscribe(enabled => camera.PostProcessing = enabled);
    }

    protected override void OnDestroyed() => following?.Dispose();
}

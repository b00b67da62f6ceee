namespace GameScene.Tumbrix.Window;

/// <summary>Lets its object come and go, so that nobody takes a replay for what happens now.</summary>
public sealed class ReplayBlink : Component, IUpdate
{
    /// <summary>From one time to the next.</summary>
    private const float Seconds = 1.6f;

    private UiGroup? group;

    public void Update() => group!.Alpha = Math.Clamp(0.7f + 0.4f * MathF.Sin(Core.Time * MathF.Tau / Seconds), 0.3f, 1);

    protected override void OnCreated() => group = Object.GetOrAdd<UiGroup>();
}

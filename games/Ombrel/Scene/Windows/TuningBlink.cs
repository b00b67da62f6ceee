namespace GameScene.Ombrel;

/// <summary>Lets its object fade in and out, once in two seconds.</summary>
public sealed class TuningBlink : Component, IUpdate
{
    private const float Seconds = 2;

    private UiGroup? group;

    public void Update() => group!.Alpha = 1 - MathF.Abs(Core.Time % Seconds - 1);

    protected override void OnCreated() => group = Object.GetOrAdd<UiGroup>();

    protected override void OnDisabled() => group?.Alpha = 1;
}

namespace GameScene.Ombrel;

/// <summary>Lets its object fade in and out, once in two seconds.</summary>
public sealed class TuningBlink : Component, IUpdate
{
    private const float Seconds = 2;

    private UiGroup? group;

    /// <summary>At a moment of the program's time.</summary>
    public static float AlphaAt(float time) => 1 - MathF.Abs(time % Seconds - 1);

    public void Update() => group!.Alpha = AlphaAt(Core.Time);

    protected override void OnCreated() => group = Object.GetOrAdd<UiGroup>();

    protected override void OnDisabled() => group?.Alpha = 1;
}

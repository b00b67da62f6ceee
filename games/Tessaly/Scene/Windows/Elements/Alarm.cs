namespace GameScene.Tessaly;

/// <summary>Pulses for as long as it can be seen: somebody is in danger.</summary>
public sealed class Alarm : Component, IUpdate
{
    private const float Beat = 1.6f;
    private float time;

    public void Update()
    {
        time = (time + GameTime.DeltaTime) % Beat;
        var panel = Object.Get<Panel>()!;
        panel.Color = panel.Color.WithAlpha(0.15f + 0.85f * Ease.OutSine.At(1 - MathF.Abs(2 * time / Beat - 1)));
    }
}

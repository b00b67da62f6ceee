namespace Development;

/// <summary>
/// Lets those who work on the games hurry them: ten times as fast while somebody holds <c>DebugRight</c>, and without animations
/// while the left Shift key is held.
/// </summary>
public sealed class DebugTimeScaleManager : Component, IUpdate
{
    private const float Fast = 10;

    private readonly ReactiveProperty<bool> speedUp = new(false);
    private bool isSkipping;

    public void Update()
    {
        var skips = Core.Host.Input.Devices.Any(device => device is Keyboard keyboard && keyboard.Keys.IsDown(Key.LeftShift));
        if (skips != isSkipping)
            ZaboCore.Debug.DebugSkipAnimation = ZaboCore.Debug.DebugSkipAnimationReactiveProperty.Value = isSkipping = skips;
        if (InputManager.Active)
            speedUp.Value = InputManager.Controllers.CurrentValue.Any(controller => controller.InGame.DebugRight);
    }

    protected override void OnCreated() => speedUp.CombineLatest(
            ZaboCore.Debug.DebugSpeedUpAnimationReactiveProperty, (held, isFast) => held != isFast)
        .Subscribe(isFast => Core.TimeScale = isFast ? Fast : 1).RegisterTo(Object.Lifetime);
}

namespace Zabo.Input;

/// <summary>A gamepad or keyboard that is plugged in.</summary>
public sealed class Controller : DisposableDisposer
{
    private readonly ReusableCancellationToken vibration = new();

    internal Controller(ControllerId controllerId, InputDevice device, Subject<InputMode> modeChange)
    {
        (ControllerId, Device) = (controllerId, device);
        var actions = new ZaboInputAction(Core.Host.Input, device).AddTo(this);
        (Type, var swapSubmit) = GetGamepadType(device);
        InGame = new InGameInputCallback(controllerId, modeChange, swapSubmit, Type == InputGamepadType.Keyboard, actions.InGame).AddTo(this);
        actions.InGame.SetCallbacks(InGame);
        actions.InGame.Enable();
        Disposable.Create(StopVibration).AddTo(this);
    }

    public static bool VibrationSupported { get; } = PlatformUtil.VibrationSupport(PlatformUtil.GetPlatform());

    public ControllerId ControllerId { get; }

    public InputDevice Device { get; }

    public InGameInputCallback InGame { get; }

    public InputGamepadType Type { get; }

    /// <summary>The type, and whether Submit and Cancel change places.</summary>
    public static (InputGamepadType Type, bool SwapSubmit) GetGamepadType(InputDevice? device) =>
        Static.Repository.TryLoad(Tag<DetectControllerType>.Type, out var detect) ? detect.Func(device) : DetectControllerTypeGeneral(device);

    /// <summary>Shakes a gamepad, unless the player doesn't want that. Of several times the latest counts.</summary>
    public void Vibration(float low = 0.3f, float high = 0, float duration = 0.4f)
    {
        if (!VibrationSupported || Device is not Gamepad pad
            || !Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type, () => ZaboPreferences.Default).VibrationEnabled)
            return;
        vibration.Cancel();
        pad.Motors = (low, high);
        StopLater(vibration.Token).Detach();

        async Task StopLater(CancellationToken token)
        {
            await Frame.Delay(duration, token);
            pad.Motors = (0, 0);
        }
    }

    /// <summary>For devices that change while they are plugged in; here a changed one comes as a new one.</summary>
    public void Refresh()
    {
    }

    private static (InputGamepadType, bool) DetectControllerTypeGeneral(InputDevice? device) => (device switch
    {
        Gamepad { Family: GamepadFamily.Xbox } => InputGamepadType.Xbox,
        Gamepad { Family: GamepadFamily.PlayStation } => InputGamepadType.Ps,
        Keyboard => InputGamepadType.Keyboard,
        _ => InputGamepadType.Common,
    }, false);

    private void StopVibration()
    {
        vibration.Cancel();
        if (Device is Gamepad pad)
            pad.Motors = (0, 0);
    }
}

/// <summary>Another way to tell controllers apart, for builds that need one.</summary>
public sealed record DetectControllerType(Func<InputDevice?, (InputGamepadType Type, bool SwapSubmit)> Func)
    : IStorable<DetectControllerType, VolatileStorage>;

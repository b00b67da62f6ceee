using System.Numerics;
using VelkUi;

namespace Zabo.Input;

/// <summary>
/// Keeps a <see cref="Controller"/> for every gamepad and keyboard, and follows what the player holds: a press of a pointer begins touch
/// mode, any input of a controller gamepad mode. Its state is read through static members.
/// </summary>
public sealed class InputManager : Component, IUpdate
{
    /// <summary>From this many players on, one for each must be plugged in before they are first asked to choose.</summary>
    private const int ManyPlayers = 5;

    private static InputManager? instance;

    private readonly ControllerIdProvider idProvider = new();
    private readonly ReactiveProperty<IReadOnlyList<Controller>> controllers = new([]);
    private readonly ReactiveProperty<InputMode> mode = new(InputMode.Touch);
    private readonly ReactiveProperty<InputModeKeymap> modeKeymap = new(InputModeKeymap.Pointer);
    private readonly ReactiveProperty<InputGamepadType> gamepadType = new(InputGamepadType.Common);
    private readonly ReactiveProperty<bool> isFocusingOnInputField = new(false);
    private readonly ReactiveProperty<InputGamepadType[]> asked = new([]);
    private Controller? activeController;
    private int modeChangedFrame = -1;
    private int disableCount;
    private int ignoredPointers;

    /// <summary>Asks the players for their controllers: their ids in the order of the players, and whether the players went back.</summary>
    public static Func<IControllerConnectOptions, Task<(ControllerId[] Ids, bool IsBack)>>? ControllerConnectFlow { get; set; }

    public static bool Active => instance != null;

    /// <summary>In the order of their coming.</summary>
    public static ReadOnlyReactiveProperty<IReadOnlyList<Controller>> Controllers => Instance.controllers;

    /// <summary>The one that was used last.</summary>
    public static Controller? ActiveController => Instance.activeController;

    public static ReadOnlyReactiveProperty<InputMode> Mode => Instance.mode;

    public static ReadOnlyReactiveProperty<InputModeKeymap> ModeKeymap => Instance.modeKeymap;

    public static ReadOnlyReactiveProperty<InputGamepadType> GamepadType => Instance.gamepadType;

    public static ReadOnlyReactiveProperty<bool> IsFocusingOnInputField => Instance.isFocusingOnInputField;

    /// <summary>The kinds of controllers of those who are asked at the table; none where nobody has one of their own.</summary>
    public static ReadOnlyReactiveProperty<InputGamepadType[]> Asked => Instance.asked;

    /// <summary>True in the frame whose input has changed the mode: that input is not meant for anything else.</summary>
    public static bool ModeChangedFrame => Instance.modeChangedFrame == Core.FrameCount;

    public static bool InputDisabled => Instance.disableCount > 0;

    /// <summary>Whether several people of this device play.</summary>
    public static bool IsShared { get; set; }

    private static InputManager Instance => instance ?? throw new InvalidOperationException("There is no input yet.");

    /// <summary>
    /// Which player of this device has pressed, by the controller with which each has joined; none where everybody uses it. The mouse belongs to
    /// whoever took the keyboard, also if they only look on.
    /// </summary>
    public static int? FindPlayer(object? device)
    {
        var controller = device is PointerKind.Mouse ? Instance.FindKeyboard() : device as ControllerId?;
        return controller is { } own ? Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.FindLocalIndex(own) : null;
    }

    /// <summary>Whether whoever holds a device is asked now.</summary>
    public static bool IsAsked(object device) => Core.Host.Presses.IsAsked(device);

    /// <summary>No controller does anything until the handle is disposed.</summary>
    public static IDisposable DisableControllerInputs()
    {
        var manager = Instance;
        manager.disableCount++;
        return Disposable.Create(() => manager.disableCount--);
    }

    /// <summary>Where all play with controllers, a click changes nothing for them until the handle is disposed.</summary>
    public static IDisposable IgnorePointers()
    {
        var manager = Instance;
        manager.ignoredPointers++;
        return Disposable.Create(() => manager.ignoredPointers--);
    }

    /// <summary>
    /// It is the turn of people who each have a gamepad of their own: what these point at is to be seen at once, whatever others have used before.
    /// Whoever plays alone may themselves have used a mouse that is nobody's.
    /// </summary>
    public static void Expect(IReadOnlyCollection<ControllerId?> deciding)
    {
        var manager = Instance;
        Core.Host.Presses.IsAsked = device => IsAmong(deciding, device);
        InputGamepadType[] types = [.. manager.controllers.Value.Where(one => deciding.Contains(one.ControllerId)).Select(one => one.Type).Distinct().Order()];
        if (!types.SequenceEqual(manager.asked.Value))
            manager.asked.Value = types;
        if (manager.mode.Value == InputMode.Gamepad || deciding.Count == 0 || (!IsShared && IsAsked(PointerKind.Mouse)))
            return;
        Controller?[] own = [.. deciding.Select(id => manager.controllers.Value.FirstOrDefault(one => one.ControllerId == id))];
        if (!own.All(controller => controller?.Device is Gamepad))
            return;
        manager.mode.Value = InputMode.Gamepad;
        manager.modeKeymap.Value = InputModeKeymap.Gamepad;
    }

    /// <summary>Lets the players choose their controllers anew.</summary>
    public static async Task<(ControllerMap Map, bool IsTooFew, bool IsBack)> ReconnectDeviceFlow(
        bool allowBack, IControllerConnectOptions options)
    {
        var empty = new ControllerMap(null, null);
        var count = Controllers.CurrentValue.Count;
        if (count == 0)
            return (empty, false, false);

        // In a running game somebody's controller may be back in a moment.
        if (allowBack && options.PlayerNum >= ManyPlayers && count < options.PlayerNum)
            return (empty, true, false);
        var flow = ControllerConnectFlow ?? throw new InvalidOperationException("Nobody asks the players for their controllers.");
        var (ids, isBack) = await flow(options);
        if (allowBack && isBack)
            return (empty, false, true);
        if (ids.Length < options.PlayerNum)
            return (empty, true, false);
        var indexes = options switch
        {
            DefaultControllerConnectOptions => Enumerable.Range(0, ids.Length),
            RequireControllerGameControllerConnectOptions => options.Players.Select(player => player.LocalIndex),
            _ => throw new InvalidOperationException($"Unknown Option {options}"),
        };
        return (new ControllerMap(indexes.Zip(ids).ToDictionary(), options), false, false);
    }

    public void Update()
    {
        isFocusingOnInputField.Value = Core.Host.Ui.Focus is { ActiveInTree: true } focus && focus.Get<InputField>() != null;
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is not Pointer pointer || !pointer.Buttons.WasPressed(PointerButton.Main))
                continue;
            if (ignoredPointers > 0 || (!IsAsked(pointer.Kind) && IsForOthers(pointer.Position)))
                continue;
            SetMode(InputMode.Touch);
            modeKeymap.Value = InputModeKeymap.Pointer;
        }
    }

    /// <summary>Whoever presses the table, or a question to somebody else, leaves the others their own way of playing.</summary>
    private static bool IsForOthers(Vector2 place) => WindowManager.Instance?.AllowTouchObjectInGame() == true
        || Core.Host.Ui.HitAt(place)?.GetAbove<Addressee>() is { IsEverybody: false };

    /// <summary>Fingers and pens are everybody's, and so are controllers that nobody has chosen.</summary>
    private static bool IsAmong(IReadOnlyCollection<ControllerId?> deciding, object device) => deciding.Count == 0 || deciding.Contains(null)
        || deciding.Contains(device as ControllerId? ?? Instance.FindKeyboard()) || (device is not ControllerId && FindPlayer(device) == null);

    private ControllerId? FindKeyboard() => controllers.Value.FirstOrDefault(one => one.Device is Keyboard)?.ControllerId;

    protected override void OnCreated()
    {
        instance = this;
        var platform = PlatformUtil.GetPlatform();
        if (Core.IsEditor || PlatformUtil.IsTouchMainDevice(platform))
            return;
        mode.Value = InputMode.Gamepad;

        // Until a gamepad is there, a computer is played with its keyboard.
        modeKeymap.Value = PlatformUtil.SupportMouseAndKeyboard(platform) ? InputModeKeymap.Keyboard : InputModeKeymap.Gamepad;
    }

    protected override void OnStart()
    {
        foreach (var device in Core.Host.Input.Devices)
            OnConnectDevice(device);
        Core.Host.Input.DeviceChanged += OnDeviceChanged;
    }

    protected override void OnDestroyed()
    {
        Core.Host.Input.DeviceChanged -= OnDeviceChanged;
        foreach (var controller in controllers.Value)
            controller.Dispose();
        controllers.Value = [];
        if (instance != this)
            return;
        instance = null;
        Core.Host.Presses.IsAsked = static _ => true;
    }

    private void OnDeviceChanged(InputDevice device)
    {
        if (device.IsConnected)
            OnConnectDevice(device);
        else
            OnDisconnectDevice(device);
    }

    private void OnConnectDevice(InputDevice device)
    {
        var isUsed = device is Gamepad
            || (device is Keyboard && (PlatformUtil.SupportMouseAndKeyboard(PlatformUtil.GetPlatform()) || Core.IsEditor));
        if (!isUsed)
            return;
        var modeChange = new Subject<InputMode>();
        var controller = new Controller(idProvider.Get(device), device, modeChange);
        modeChange.Subscribe(_ => UpdateInputMode(controller)).AddTo(controller);
        controllers.Value = [.. controllers.Value, controller];
        UpdateGamepadType();
        if (device is Gamepad)
            UpdateInputMode(controller);
    }

    private void OnDisconnectDevice(InputDevice device)
    {
        if (controllers.Value.FirstOrDefault(one => one.Device.Id == device.Id) is not { } gone)
            return;
        idProvider.Release(gone.ControllerId);
        gone.Dispose();
        controllers.Value = [.. controllers.Value.Where(one => one != gone)];
        UpdateGamepadType();
    }

    private void UpdateInputMode(Controller controller)
    {
        if (IsHandBusy(controller))
            return;
        SetMode(InputMode.Gamepad);
        modeKeymap.Value = controller.Device is Keyboard ? InputModeKeymap.Keyboard : InputModeKeymap.Gamepad;
        if (activeController == controller)
            return;
        activeController = controller;
        UpdateGamepadType();
    }

    /// <summary>Whoever holds their controller's key down draws or carries something: friends who press meanwhile don't take it out of their hand.</summary>
    private bool IsHandBusy(Controller other) => mode.Value == InputMode.Gamepad && WindowManager.Instance?.AllowTouchObjectInGame() == true
        && activeController is { InGame.SubmitPressing: true } active && active != other && controllers.Value.Contains(active);

    private void SetMode(InputMode next)
    {
        if (mode.Value == next)
            return;
        modeChangedFrame = Core.FrameCount;
        mode.Value = next;
    }

    /// <summary>The family of whoever pressed last, or the first one that has pictures of its own.</summary>
    private void UpdateGamepadType() => gamepadType.Value =
        controllers.Value.FirstOrDefault(one => one == activeController && one.Device is Gamepad)?.Type
        ?? controllers.Value.Select(one => one.Type)
            .FirstOrDefault(type => type is InputGamepadType.Switch or InputGamepadType.Ps or InputGamepadType.Xbox, InputGamepadType.Common);
}

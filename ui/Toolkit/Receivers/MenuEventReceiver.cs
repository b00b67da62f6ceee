using R3;

namespace Ui;

/// <summary>Who pressed an input that a window handles itself.</summary>
public sealed record CustomEventArgs(ControllerId ControllerId, int? LocalIndex, bool Continuous);

/// <summary>
/// How nearly every menu answers a controller: directions move the focus, Submit presses what has it, Cancel presses the way back, and
/// other keys press their buttons. The first input after a pointer only shows the cursor.
/// </summary>
public sealed class MenuEventReceiver : DisposableDisposer, IEventReceiver, ICursorSelector
{
    private readonly IModel model;
    private readonly ReactiveProperty<bool> gamepadActive = new(false);
    private readonly ReactiveProperty<IUiSelector> selector = new(new NullSelector());
    private readonly ReactiveProperty<VelkSelectable?> selecting = new();
    private IReadOnlyDictionary<UiControlInput, VelkButton>? buttonMap;
    private VelkSelectable? cancel;
    private int? boundPlayer;
    private double setAt;
    private double mappedAt = double.MinValue;

    public MenuEventReceiver(IModel model, IWindow window, IReadOnlyDictionary<UiControlInput, VelkButton>? buttonMap = null)
    {
        (this.model, Window, this.buttonMap) = (model, window, buttonMap);
        var shownAgain = window.Root.GetOrAdd<EnableNotice>().EnabledAgain.Prepend(Unit.Default);
        gamepadActive.CombineLatest(selector, shownAgain, (active, selector, _) => active ? selector : null)
            .Select(selector => selector?.Selecting ?? Observable.Return<VelkSelectable?>(null))
            .Switch()
            .Subscribe(control => selecting.OnNext(control is { Exists: true, IsActive: true } ? control : null))
            .AddTo(this);
        if (InputManager.Active)
            InputManager.Mode.Subscribe(mode => gamepadActive.Value = mode == InputMode.Gamepad).AddTo(this);
    }

    public MenuEventReceiver(
        IModel model, IWindow window, IUiSelector selector, VelkSelectable? cancel,
        IReadOnlyDictionary<UiControlInput, VelkButton>? buttonMap = null)
        : this(model, window, buttonMap) => Set(selector, cancel);

    public IWindow Window { get; }

    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => selecting;

    public ReactiveProperty<bool> ShowCursor { get; } = new(true);

    public ReactiveProperty<bool> ShowCursorWithAnimation { get; } = new(true);

    public Se? CustomSe { get; set; }

    /// <summary>Inputs that the window answers itself.</summary>
    public Dictionary<UiControlInput, Func<CustomEventArgs, UiEventType>> CustomEvent { get; } = [];

    /// <summary>Inputs that stand for others here.</summary>
    public Dictionary<UiControlInput, UiControlInput> CustomInputReplace { get; } = [];

    public bool EnableSubStickEvent { get; set; } = true;

    /// <summary>Who wants to get out with Escape, which is a cancel key too, comes to the menu, and takes nothing back by it.</summary>
    public bool EscapeOpensMenu { get; set; }

    /// <summary>Somebody pressed Submit whose controller doesn't count now.</summary>
    public Action? Refused { get; set; }

    /// <summary>Otherwise the first input counts, too: for the window itself, or for the game behind it.</summary>
    private bool HasButtons => selector.Value is not NullSelector || buttonMap is { Count: > 0 };

    public void Set(IUiSelector next, VelkSelectable? cancel)
    {
        selector.Value.Dispose();
        selector.Value = next;
        next.Activate(null);
        if (InputManager.Active)
            gamepadActive.Value = InputManager.Mode.CurrentValue == InputMode.Gamepad;
        (this.cancel, boundPlayer, setAt) = (cancel, null, Core.Host.Loop.Time.Elapsed);
    }

    /// <summary>From now on only the controller of one player of this device counts.</summary>
    public void Set(int? player, IUiSelector next, VelkSelectable? cancel = null)
    {
        Set(next, cancel);
        boundPlayer = player;
    }

    /// <summary>From now on only this device counts, if it is the controller of a player.</summary>
    public void BindTo(object? device) => boundPlayer = device is ControllerId asker
        ? Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.FindLocalIndex(asker)
        : null;

    public void Set(IReadOnlyDictionary<UiControlInput, VelkButton>? buttons) => (buttonMap, mappedAt) = (buttons, Core.Host.Loop.Time.Elapsed);

    public void Set(int? player, IUiSelector next, IReadOnlyDictionary<UiControlInput, VelkButton>? buttons)
    {
        Set(player, next);
        Set(buttons);
    }

    public void Set(IUiSelector next, VelkSelectable? cancel, IReadOnlyDictionary<UiControlInput, VelkButton>? buttons)
    {
        Set(next, cancel);
        Set(buttons);
    }

    public UiEventType Receive(IUiEvent uiEvent)
    {
        if (uiEvent is not ZaboControllerUiEvent pressed)
            return UiEventType.Ignore;
        if (!model.Takes(pressed) || (pressed.IsSubStickEvent && !EnableSubStickEvent))
            return UiEventType.Used;
        if (EscapeOpensMenu && pressed.Input == UiControlInput.Cancel && IsEscape(pressed.Controller))
        {
            WindowManager.Instance.RaiseEvent(new ZaboControllerUiEvent(UiControlInput.Start, false, pressed.Controller, false));
            return UiEventType.Used;
        }
        if (!CheckControllerId(pressed, boundPlayer) || (boundPlayer == null && IsQuestionOfOthers(pressed.Controller)))
        {
            if (pressed.Input == UiControlInput.Submit)
                Refused?.Invoke();
            return Throw();
        }

        var input = CustomInputReplace.GetValueOrDefault(pressed.Input, pressed.Input);
        if (input == UiControlInput.Cancel && cancel != null)
        {
            using (selector.Value.FreezeSelecting())
                cancel.Select();
            return UiEventType.Used;
        }
        var button = buttonMap?.GetValueOrDefault(input);
        var isKeyShown = Window.Barrier == null && KeymapImage.IsShownAlways(input);
        if ((!gamepadActive.Value || InputManager.ModeChangedFrame) && HasButtons && !isKeyShown)
        {
            // Whoever pressed sees the focus now.
            gamepadActive.Value = true;
            Core.Host.Presses.NoteAnswer();
            return UiEventType.Used;
        }
        if (button != null)
        {
            if (button.Exists && IsSeen(button, mappedAt))
                button.Select();
            return UiEventType.Used;
        }
        if (input == UiControlInput.Submit && selecting.Value is { } focused)
        {
            if (focused.Exists && IsSeen(focused, setAt))
                focused.Select();
            return UiEventType.Used;
        }
        if (CustomEvent.TryGetValue(input, out var handler) && handler(Describe(pressed)) == UiEventType.Used)
            return UiEventType.Used;
        return input <= UiControlInput.Left && !selector.Value.Select((UiDirection)input, pressed.Continuous) ? UiEventType.Used : Throw();
    }

    /// <summary>Whether the latest key can have been meant for this control.</summary>
    /// <param name="askedAt">When it was offered, if it wasn't before.</param>
    public bool IsSeen(VelkSelectable control, double askedAt = double.MinValue)
    {
        var arrivedAt = control.Object.GetAbove<UiAnimationMemo>()?.ArrivesAt ?? double.MinValue;
        var appearedAt = Math.Max(Math.Max(askedAt, arrivedAt), WindowManager.Instance?.ChangedAt ?? double.MinValue);
        return !Core.Host.Presses.IsBlind(appearedAt, isForAll: boundPlayer == null);
    }

    public override void Dispose()
    {
        base.Dispose();
        selector.Value.Dispose();
    }

    /// <summary>On the table, whoever only looks on answers nothing, also where a single player of this device is asked.</summary>
    private bool IsQuestionOfOthers(ControllerId controller) =>
        Window.Barrier == null && Window.Layer == WindowLayer.Game && InputManager.Active && InputManager.IsIdle(controller);

    private static CustomEventArgs Describe(ZaboControllerUiEvent pressed) => new(
        pressed.Controller, Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.FindLocalIndex(pressed.Controller), pressed.Continuous);

    private static bool IsEscape(ControllerId id) => InputManager.Controllers.CurrentValue.Any(
        controller => controller.ControllerId == id && controller.Device is Keyboard keyboard && keyboard.Keys.WasDown(Key.Escape));

    private static bool CheckControllerId(ZaboControllerUiEvent pressed, int? player) =>
        player is not { } index
        || Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.Get(index) is not { } mapped
        || mapped == pressed.Controller;

    /// <summary>What this window doesn't take passes on, unless it holds everything back.</summary>
    private UiEventType Throw() => Window.Barrier is { IsDestroyed: false, Active: true } ? UiEventType.Used : UiEventType.Ignore;
}

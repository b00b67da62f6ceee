using R3;

namespace Ui;

/// <summary>Who pressed an input that a window handles itself.</summary>
public sealed record CustomEventArgs(ControllerId ControllerId, int? LocalIndex, bool Continuous);

/// <summary>
/// How nearly every menu answers a controller: directions move the focus, Submit presses what has it, Cancel presses the way back, and
/// other keys press their buttons. What the window has no use for passes on to those below.
/// </summary>
public sealed class MenuEventReceiver : DisposableDisposer, IEventReceiver, ICursorSelector
{
    private readonly IModel model;
    private readonly ReactiveProperty<bool> gamepadActive = new(false);
    private readonly ReactiveProperty<IUiSelector> selector = new(new NullSelector());
    private readonly ReactiveProperty<VelkSelectable?> selecting = new();
    private IReadOnlyDictionary<UiControlInput, VelkButton>? buttonMap;
    private VelkSelectable? cancel;

    /// <summary>Whose directions began here: a stick that somebody held already before leads nowhere.</summary>
    private readonly HashSet<ControllerId> leading = [];

    /// <summary>When a direction has moved the focus: a friend who presses just then meant what had it before.</summary>
    private double movedAt = double.MinValue;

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

    public void Set(IUiSelector next, VelkSelectable? cancel)
    {
        selector.Value.Dispose();
        selector.Value = next;
        next.Activate(null);
        if (InputManager.Active)
            gamepadActive.Value = InputManager.Mode.CurrentValue == InputMode.Gamepad;
        this.cancel = cancel;
    }

    public void Set(IReadOnlyDictionary<UiControlInput, VelkButton>? buttons) => buttonMap = buttons;

    public void Set(IUiSelector next, VelkSelectable? cancel, IReadOnlyDictionary<UiControlInput, VelkButton>? buttons)
    {
        Set(next, cancel);
        Set(buttons);
    }

    public UiEventType Receive(IUiEvent uiEvent)
    {
        if (uiEvent is not ZaboControllerUiEvent pressed)
            return UiEventType.Ignore;
        if (pressed.Input <= UiControlInput.Left && !pressed.Continuous)
            leading.Add(pressed.Controller);
        if (!model.IsOperable().CurrentValue || (pressed.IsSubStickEvent && !EnableSubStickEvent))
            return UiEventType.Used;
        if (EscapeOpensMenu && pressed.Input == UiControlInput.Cancel && IsEscape(pressed.Controller))
        {
            WindowManager.Instance.RaiseEvent(new ZaboControllerUiEvent(UiControlInput.Start, false, pressed.Controller, false));
            return UiEventType.Used;
        }
        var input = CustomInputReplace.GetValueOrDefault(pressed.Input, pressed.Input);
        if (input == UiControlInput.Cancel && cancel != null)
        {
            using (selector.Value.FreezeSelecting())
                cancel.Select();
            return UiEventType.Used;
        }
        var button = buttonMap?.GetValueOrDefault(input);
        var byFocus = button == null && input <= UiControlInput.Submit && selector.Value is not NullSelector;
        if (button == null && !byFocus && !CustomEvent.ContainsKey(input))
            return Throw();
        var aim = button is { Exists: true } ? button.Object : byFocus ? null : KeymapImage.FindForEverybody(input);
        switch (Core.Host.Presses.Judge(aim ?? Window.Root, byFocus: byFocus))
        {
            case Verdict.Others:
                return Throw();
            case Verdict.TooSoon:
            case Verdict.WakesFocus or Verdict.Counts when input <= UiControlInput.Left && !leading.Contains(pressed.Controller):
                return UiEventType.Used;
            case Verdict.WakesFocus:
                gamepadActive.Value = true;
                Core.Host.Presses.NoteAnswer();
                if (!IsClear(input))
                    return UiEventType.Used;
                if (input == UiControlInput.Submit)
                    break;

                // As a held key, it doesn't go on at the other end.
                Move(input, isContinuous: true);
                return UiEventType.Used;
        }
        var pressing = button ?? (input == UiControlInput.Submit ? selecting.Value : null);
        if (pressing != null)
        {
            if (pressing.Exists && (button != null || Core.Host.Presses.CouldSee(movedAt)))
                pressing.Select();
            return UiEventType.Used;
        }
        if (CustomEvent.TryGetValue(input, out var handler) && handler(Describe(pressed)) == UiEventType.Used)
            return UiEventType.Used;
        return input <= UiControlInput.Left && Move(input, pressed.Continuous) ? UiEventType.Used : Throw();
    }

    /// <summary>
    /// Whether a key means something though a pointer was used until now and nobody sees the focus: the only answer, or one of two by its direction.
    /// </summary>
    public bool IsClear(UiControlInput input) => selector.Value.Answers == (input == UiControlInput.Submit ? 1 : 2) && input <= UiControlInput.Submit;

    public override void Dispose()
    {
        base.Dispose();
        selector.Value.Dispose();
    }

    private bool Move(UiControlInput direction, bool isContinuous)
    {
        if (selector.Value.Select((UiDirection)direction, isContinuous))
            return false;
        movedAt = Core.Host.Loop.Time.Elapsed;
        return true;
    }

    private static CustomEventArgs Describe(ZaboControllerUiEvent pressed) =>
        new(pressed.Controller, InputManager.FindPlayer(pressed.Controller), pressed.Continuous);

    private static bool IsEscape(ControllerId id) => InputManager.Controllers.CurrentValue.Any(
        controller => controller.ControllerId == id && controller.Device is Keyboard keyboard && keyboard.Keys.WasDown(Key.Escape));

    /// <summary>What this window doesn't take passes on, unless it holds everything back.</summary>
    private UiEventType Throw() => Window.Barrier is { IsDestroyed: false, Active: true } ? UiEventType.Used : UiEventType.Ignore;
}

namespace Ui.Window;

/// <summary>
/// The players of this device take their controllers: Submit takes the next free seat, Cancel gives it back, and Submit held for a
/// second begins. With a mouse a click is enough for each.
/// </summary>
public sealed class ControllerConnectWindow(IModel model, IControllerConnectOptions options)
    : DisposableDisposer, IWindowView<ControllerConnectUiElements, UiText>
{
    /// <summary>How long the button is held to begin, and how long while somebody could still join.</summary>
    private const float SecondsToBegin = 1;
    private const float SecondsToBeginWithout = 3;

    private readonly ControllerSeat[] seats = [.. Enumerable.Range(0, options.PlayerNum).Select(_ => new ControllerSeat())];
    private bool isConfirmed;

    /// <summary>Somebody has given a seat back: two controllers of the same make can't be told apart, and may have had each other's.</summary>
    private bool isChosenAnew;

    /// <summary>One for each seat, or none when a seat stayed empty.</summary>
    public ControllerId[] ControllerIds { get; private set; } = [];

    /// <summary>The players went back.</summary>
    public bool ClickBack { get; private set; }

    private bool IsEmpty => Array.TrueForAll(seats, seat => seat.Controller.Value == null);

    /// <summary>
    /// A seat is free, and somebody can still take it: if a controller began as soon as ever, all would have to share. But nobody may hold what is
    /// plugged in.
    /// </summary>
    private bool AwaitsSomebody => Array.Exists(seats, seat => seat.Controller.Value == null) && InputManager.Controllers.CurrentValue.Any(
        one => one.Type != InputGamepadType.Keyboard && !Array.Exists(seats, seat => seat.Controller.Value == one.ControllerId));

    public Task<IEventReceiver?> LoadAsync(IWindow window, ControllerConnectUiElements ui, ICategoryTranslator<UiText> translator)
    {
        foreach (var (seat, item) in seats.Zip(ControllerConnectLook.Show(ui, translator, options)))
        {
            seat.AddTo(this);
            seat.ShowIn(item);
            seat.Controller.Subscribe(_ => ui.Back.SetActive(IsEmpty)).AddTo(this);
            seat.Controller.Subscribe(_ => Describe()).AddTo(this);
            var button = item.Root.SetupButton();
            button.OnClickEvent(model, () => Tap(seat, ui.OkButton.Root)).AddTo(this);

            // A double click takes the seat, and doesn't give it back.
            seat.Controller.Subscribe(_ => button.Since = Core.Host.Loop.Time.Elapsed).AddTo(this);
        }
        Restore();
        var receiver = new MenuEventReceiver(model, window);
        receiver.CustomEvent[UiControlInput.Submit] = pressed => Use(() => Join(pressed.ControllerId));
        receiver.CustomEvent[UiControlInput.Cancel] = pressed => Use(() => Leave(pressed.ControllerId, ui.Back.Button));
        InputManager.Controllers.Subscribe(_ => Drop()).AddTo(this);
        InputManager.Controllers.Subscribe(_ => Describe()).AddTo(this);
        ui.Back.OnClickEvent(model, Se.Cancel, () => Back(window));
        var ok = ui.OkButton.Root.GetOrAdd<HoldingButton>();
        ok.Clicked += () =>
        {
            // While some have joined and others are about to, only a long press ends that.
            if (seats.Count(seat => seat.Controller.Value != null) is var joined && (joined == 0 || joined == seats.Length))
                Submit(window).Detach();
        };
        Watch(window, ok, new FinishTimer(ui.FinishTimer), window.Root.Lifetime).Detach();
        return Task.FromResult<IEventReceiver?>(receiver);

        void Describe() => ui.Description.Text = ControllerConnectLook.Describe(translator, options, [.. FindLosers()]);

        static UiEventType Use(Action action)
        {
            action();
            return UiEventType.Used;
        }
    }

    /// <summary>Keeps what the players chose, once, and closes.</summary>
    public async Task Submit(IWindow window)
    {
        if (isConfirmed)
            return;
        isConfirmed = true;
        ControllerId?[] chosen = [.. seats.Select(seat => seat.Controller.Value)];
        ControllerIds = chosen.Contains(null) ? [] : [.. chosen.OfType<ControllerId>()];
        Static.Repository.Save(new LastSavedControllerConnect(chosen));
        await window.Close(model);
    }

    private async Task Back(IWindow window)
    {
        (ControllerIds, ClickBack) = ([], true);
        await window.Close(model);
    }

    private void Join(ControllerId controller)
    {
        if (Array.Exists(seats, seat => seat.Controller.Value == controller))
            return;

        // Whoever is back goes on as who they were.
        var played = isChosenAnew ? null : Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type);
        var own = options.Players.Zip(seats).FirstOrDefault(place => played?.Get(place.First.LocalIndex) == controller).Second;
        var free = own is { Controller.Value: null } ? own : Array.Find(seats, seat => seat.Controller.Value == null);
        if (free != null)
            Take(free, controller);
    }

    private static void Take(ControllerSeat seat, ControllerId controller)
    {
        SoundHolder.Play(Se.CommonGamepadConnected);
        seat.Controller.Value = controller;
    }

    /// <summary>Who has the mouse also has the keyboard. Once that is taken, others can only share it: they are shown how to begin.</summary>
    private void Tap(ControllerSeat tapped, SceneObject begin)
    {
        var keyboard = InputManager.Controllers.CurrentValue.FirstOrDefault(one => one.Type == InputGamepadType.Keyboard)?.ControllerId;
        if (keyboard != null && tapped.Controller.Value == keyboard)
            tapped.Leave();
        else if (keyboard == null || Array.Exists(seats, seat => seat.Controller.Value == keyboard))
            begin.StartActiveAnimation();
        else if (tapped.Controller.Value == null)
            Take(tapped, keyboard.Value);
    }

    private void Leave(ControllerId controller, VelkButton back)
    {
        if (Array.Find(seats, seat => seat.Controller.Value == controller) is { } own)
        {
            own.Leave();
            isChosenAnew = true;
            Core.Host.Presses.NoteAnswer();
        }
        else if (IsEmpty)
        {
            back.Select();
        }
    }

    /// <summary>Frees the seats whose controllers are gone.</summary>
    private void Drop()
    {
        foreach (var seat in seats)
        {
            if (seat.Controller.Value is { } id && ControllerSeat.Find(id) == null)
                seat.Leave();
        }
    }

    /// <summary>Those whose controller went out while they played, until it is back or they have another one.</summary>
    private IEnumerable<IUserOrGuestPlayer> FindLosers()
    {
        var played = Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type);
        return options.Players.Zip(seats)
            .Where(place => place.Second.Controller.Value == null
                && played?.Get(place.First.LocalIndex) is { } id && ControllerSeat.Find(id) == null)
            .Select(place => place.First);
    }

    /// <summary>The seats begin as they were confirmed last, as far as the controllers are still there.</summary>
    private void Restore()
    {
        var last = Static.Repository.LoadOrDefault(Tag<LastSavedControllerConnect>.Type)?.ControllerIds ?? [];
        foreach (var (seat, id) in seats.Zip(last))
            seat.Controller.Value = ControllerSeat.Find(id)?.ControllerId;
    }

    private async Task Watch(IWindow window, HoldingButton ok, FinishTimer timer, CancellationToken token)
    {
        while (true)
        {
            await Frame.Next(token);
            var holding = false;
            foreach (var seat in seats)
                holding |= seat.IsHolding();
            if (timer.Step(ok.Holding || holding, !ok.Holding && AwaitsSomebody ? SecondsToBeginWithout : SecondsToBegin))
                Submit(window).Detach();
        }
    }
}

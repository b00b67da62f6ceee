using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Lets a player pick one of several pieces: by touching it, or with a controller that moves a focus between them.</summary>
public sealed class GameObjectSelector : Component, IUpdate
{
    private readonly Subject<SceneObject> touched = new();
    private readonly ReactiveProperty<SceneObject?> pointed = new(null);
    private int? focus;

    public enum GamepadType
    {
        All,
        LeftRight,

        /// <summary>As the one before, but each move ends the choice, not yet decided.</summary>
        LeftRightEachSelect,
    }

    public Camera TargetCamera { get; set; } = null!;

    /// <summary>Which of the offered pieces a controller points at; none without a choice or a controller.</summary>
    public int? Focus => InputManager.Mode.CurrentValue == InputMode.Gamepad ? focus : null;

    public void Update()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is not Pointer pointer)
                continue;
            if (focus != null && pointer is { Kind: PointerKind.Mouse, IsOver: true })
                pointed.Value = WindowManager.Instance.GetTouchGameObject(TargetCamera, pointer.Position);
            if (pointer.Buttons.WasPressed(PointerButton.Main))
                Click(pointer.Position);
        }
    }

    public void Click(Vector2 position)
    {
        if (WindowManager.Instance.GetTouchGameObject(TargetCamera, position) is { } item)
            touched.OnNext(item);
    }

    /// <summary>
    /// Highlights the pieces until one is picked. Then the highlights stay: the caller takes them away. A wait that is cancelled leaves none.
    /// An index of -1 means that something was touched that is not offered.
    /// </summary>
    /// <param name="selectSe">Heard when the focus moves.</param>
    public async Task<(int Index, bool Decided)> Wait(
        IEnumerable<SceneObject> targets, int initIndex, GamepadType gamepadType, Se selectSe, CancellationToken cancellationToken)
    {
        var (index, decided, _) = await Offer(targets, initIndex, gamepadType, selectSe, withOthers: true, cancellationToken);
        return (index, decided);
    }

    /// <summary>As <see cref="Wait"/>, but touches beside the offered pieces do nothing, and no highlight stays.</summary>
    public async Task<(int Index, bool Decided)> Choose(
        IEnumerable<SceneObject> targets, int initIndex, GamepadType gamepadType, Se selectSe, CancellationToken cancellationToken)
    {
        var (index, decided, effects) = await Offer(targets, initIndex, gamepadType, selectSe, withOthers: false, cancellationToken);
        TakeAway(effects);
        return (index, decided);
    }

    private static void TakeAway(InGameSelectableEffect[] effects)
    {
        foreach (var effect in effects.Where(effect => effect.Exists))
            effect.LeaveSelectingWithDestroy();
    }

    private async Task<(int Index, bool Decided, InGameSelectableEffect[] Effects)> Offer(
        IEnumerable<SceneObject> targets, int initIndex, GamepadType gamepadType, Se selectSe, bool withOthers,
        CancellationToken cancellationToken)
    {
        InGameSelectable[] selectables = [.. targets.Select(target => target.Get<InGameSelectable>()
            ?? throw new InvalidOperationException($"{target.Name} don't have InGameSelectable"))];
        InGameSelectableEffect[] effects = [.. selectables.Select((selectable, i) => selectable.Selectable(i))];

        // Where they are now: a piece that rises under the focus must not lead it astray.
        Vector2[] places = [.. effects.Select(effect => TargetCamera.WorldToViewport(effect.Transform.Position))];
        var choice = new TaskCompletionSource<(int Index, bool Decided)>();
        var current = initIndex;
        int? lit = null;
        focus = current;
        using var lighting = InputManager.Mode
            .CombineLatest(pointed, (mode, item) =>
                mode == InputMode.Gamepad ? current : Array.FindIndex(effects, effect => effect.Object == item))
            .Subscribe(index => Light(index >= 0 ? index : null));
        using var touches = touched.Where(_ => !InputManager.ModeChangedFrame)
            .Select(item => Array.FindIndex(effects, effect => effect.Object == item))
            .Where(index => index >= 0 || withOthers)
            .Subscribe(index => choice.TrySetResult((index, true)));
        using var inputs = InputManager.Controllers
            .Select(controllers => controllers.Select(controller => controller.InGame.Input).Merge())
            .Switch()
            .Where(_ => !InputManager.ModeChangedFrame && !choice.Task.IsCompleted)
            .Subscribe(OnInput);
        try
        {
            var (index, decided) = await choice.Task.WaitAsync(cancellationToken);
            return (index, decided, effects);
        }
        catch (OperationCanceledException)
        {
            TakeAway(effects);
            throw;
        }
        finally
        {
            focus = null;
        }

        // The piece under the mouse, or the one that a controller points at.
        void Light(int? index)
        {
            if (index == lit || choice.Task.IsCompleted)
                return;
            if (lit is { } before)
                effects[before].Selectable();
            lit = index;
            if (index is { } now)
                effects[now].Selecting();
        }

        void OnInput(InGameInput input)
        {
            if (input == InGameInput.Submit)
                choice.TrySetResult((current, true));
            if (gamepadType != GamepadType.All && input is InGameInput.Up or InGameInput.Down)
                return;
            if (DirectionalFocus.Find(places, current, input) is not { } next)
                return;
            focus = current = next;
            Light(current);
            SoundHolder.Play(selectSe);
            if (gamepadType == GamepadType.LeftRightEachSelect)
                choice.TrySetResult((current, false));
        }
    }
}

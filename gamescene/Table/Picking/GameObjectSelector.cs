using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Lets a player pick one of several pieces: by touching it, or with a controller that moves a focus between them.</summary>
public sealed class GameObjectSelector : Component, IUpdate
{
    private readonly Subject<SceneObject> touched = new();

    public enum GamepadType
    {
        All,
        LeftRight,

        /// <summary>As the one before, but each move ends the choice, not yet decided.</summary>
        LeftRightEachSelect,
    }

    public Camera TargetCamera { get; set; } = null!;

    public void Update()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer pointer && pointer.Buttons.WasPressed(PointerButton.Main))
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
        InGameSelectable[] selectables = [.. targets.Select(target => target.Get<InGameSelectable>()
            ?? throw new InvalidOperationException($"{target.Name} don't have InGameSelectable"))];
        InGameSelectableEffect[] effects = [.. selectables.Select((selectable, i) => selectable.Selectable(i))];

        // Where they are now: a piece that rises under the focus must not lead it astray.
        Vector2[] places = [.. effects.Select(effect => TargetCamera.WorldToViewport(effect.Transform.Position))];
        var choice = new TaskCompletionSource<(int Index, bool Decided)>();
        var focus = initIndex;
        effects[focus].Selecting();
        using var touches = touched.Where(_ => !InputManager.ModeChangedFrame)
            .Subscribe(item => choice.TrySetResult((Array.FindIndex(effects, effect => effect.Object == item), true)));
        using var inputs = InputManager.Controllers
            .Select(controllers => controllers.Select(controller => controller.InGame.Input).Merge())
            .Switch()
            .Where(_ => !InputManager.ModeChangedFrame && !choice.Task.IsCompleted)
            .Subscribe(OnInput);
        try
        {
            return await choice.Task.WaitAsync(cancellationToken);
        }
        catch (OperationCanceledException)
        {
            foreach (var effect in effects.Where(effect => effect.Exists))
                effect.LeaveSelectingWithDestroy();
            throw;
        }

        void OnInput(InGameInput input)
        {
            if (input == InGameInput.Submit)
                choice.TrySetResult((focus, true));
            if (gamepadType != GamepadType.All && input is InGameInput.Up or InGameInput.Down)
                return;
            if (DirectionalFocus.Find(places, focus, input) is not { } next)
                return;
            effects[focus].Selectable();
            focus = next;
            effects[focus].Selecting();
            SoundHolder.Play(selectSe);
            if (gamepadType == GamepadType.LeftRightEachSelect)
                choice.TrySetResult((focus, false));
        }
    }
}

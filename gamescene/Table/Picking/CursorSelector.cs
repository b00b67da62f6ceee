using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Moves a free cursor within a part of the screen, by a controller's stick or by touch.</summary>
public sealed class CursorSelector : Component, IUpdate, ICursorSelectorUtility
{
    /// <summary>A press that far outside the range still counts, in pixels.</summary>
    private const float Margin = 0.1f;
    private const float SlowestSpeed = 0.0001f;

    private readonly OnePointer finger = new();
    private ICursorController? controller;
    private float time;

    public Vector2 CurrentLocalPosition { get; private set; }

    public static Vector2 CalcScreenPosition(RectTransform range, Vector2 localPosition)
    {
        var (low, high) = ScreenPlace.CornersOf(range);
        return low + localPosition * (high - low);
    }

    /// <summary>Gives the cursor to a game until the handle is disposed; the game's part is disposed with it.</summary>
    public IDisposable Setup(ICursorController next)
    {
        if (controller != null)
            throw new InvalidOperationException("_controller != null");
        (controller, time, CurrentLocalPosition) = (next, 0, next.DefaultGamepadCursorPosition);
        return Disposable.Create(() => Release(next));
    }

    public void Deactivate() => controller?.Deactivate();

    public void SetCursorPosition(Vector2 localPosition) => CurrentLocalPosition = localPosition;

    public void Update()
    {
        time += GameTime.DeltaTime;
        if (controller == null)
            return;
        var isAllowed = WindowManager.Instance.AllowTouchObjectInGame();
        var mode = controller.FixedInputMode ?? InputManager.Mode.CurrentValue;
        var range = controller.CursorRange;
        var (low, high) = ScreenPlace.CornersOf(range);
        var pad = isAllowed ? FindGamepad(controller.Operator)?.InGame : null;
        var cursor = low + CurrentLocalPosition * (high - low);
        if (pad != null)
            cursor = Vector2.Clamp(cursor + range.Scale.X * controller.CursorSpeed * GameTime.DeltaTime * pad.Vector, low, high);

        var press = !isAllowed ? default : mode == InputMode.Touch ? ReadFinger() : ReadGamepad(pad);
        var place = press.Place ?? cursor;
        var counts = (controller.AllowAutoOfRange || IsWithin(place, low, high)) && !WindowManager.Instance.IsSelectingUi(place);
        if (press is { IsHeld: true, Place: not null } && counts && controller.CursorSpeed > SlowestSpeed)
            cursor = Vector2.Clamp(place, low, high);
        CurrentLocalPosition = (cursor - low) / Vector2.Max(high - low, new Vector2(float.Epsilon));
        var state = !counts ? PressState.None : press.IsNew ? PressState.PressNow : press.IsHeld ? PressState.Pressing : PressState.None;
        controller.Update(time, mode, CurrentLocalPosition, cursor, state, this);
    }

    protected override void OnDestroyed() => Release(controller);

    private static bool IsWithin(Vector2 place, Vector2 low, Vector2 high) =>
        place.X > low.X - Margin && place.Y > low.Y - Margin && place.X < high.X + Margin && place.Y < high.Y + Margin;

    /// <summary>The controller of a player; without one of their own, the one that was used last.</summary>
    public static Controller? FindGamepad(Operator? player)
    {
        var mapped = player == null ? null : Static.Repository.LoadOrDefault(Tag<ControllerMap>.Type)?.Get(player.LocalIndex);
        if (mapped != null)
        {
            foreach (var controller in InputManager.Controllers.CurrentValue)
            {
                if (controller.ControllerId == mapped)
                    return controller;
            }
        }
        return InputManager.ActiveController;
    }

    /// <summary>
    /// What mouse, pen or finger do now. A tap that was shorter than the frame counts as held in it, and one that ends says where.
    /// </summary>
    public static (Vector2? Place, bool IsHeld, bool IsNew) ReadPointers()
    {
        Vector2? ended = null;
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is not Pointer pointer)
                continue;
            var isNew = pointer.Buttons.WasPressed(PointerButton.Main);
            if (isNew || pointer.Buttons.IsDown(PointerButton.Main))
                return (pointer.Position, true, isNew);
            if (pointer.Buttons.WasReleased(PointerButton.Main))
                ended = pointer.Position;
        }
        return (ended, false, false);
    }

    private (Vector2? Place, bool IsHeld, bool IsNew) ReadFinger()
    {
        if (finger.Follow(_ => true) is not { } pointer)
            return default;
        var isNew = pointer.Buttons.WasPressed(PointerButton.Main);
        return (pointer.Position, isNew || pointer.Buttons.IsDown(PointerButton.Main), isNew);
    }

    private static (Vector2? Place, bool IsHeld, bool IsNew) ReadGamepad(InGameInputCallback? pad) =>
        pad == null ? default : (null, pad.SubmitPressing, pad.SubmitPressingConsume());

    private void Release(ICursorController? released)
    {
        if (released == null || controller != released)
            return;
        controller = null;
        released.Dispose();
    }
}

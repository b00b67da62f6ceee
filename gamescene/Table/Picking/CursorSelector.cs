using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Moves a free cursor within a part of the screen, by a controller's stick or by touch.</summary>
public sealed class CursorSelector : Component, IUpdate, ICursorSelectorUtility
{
    /// <summary>A press that far outside the range still counts, in pixels.</summary>
    private const float Margin = 0.1f;

    /// <summary>In units of the canvas: whoever aims at the edge can begin just beside it, but a hand that rests farther away leads nothing.</summary>
    private const float Beside = 24;
    private const float SlowestSpeed = 0.0001f;

    private ICursorController? controller;
    private OneHand hand = new(null);
    private float time;

    /// <summary>Somebody points with a finger or a pen: whoever brushes the mouse or the touchpad moves nothing before they press.</summary>
    private bool isMouseResting;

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
        (controller, hand, time, CurrentLocalPosition) = (next, new OneHand(next.Operator), 0, next.DefaultGamepadCursorPosition);
        isMouseResting = false;
        return Disposable.Create(() => Release(next));
    }

    public void Deactivate() => controller?.Deactivate();

    public void SetCursorPosition(Vector2 localPosition) => CurrentLocalPosition = localPosition;

    public void Update()
    {
        if (controller == null || GameTime.IsResting)
            return;
        time += GameTime.DeltaTime;
        var mode = controller.FixedInputMode ?? InputManager.Mode.CurrentValue;
        var range = controller.CursorRange;
        var (low, high) = ScreenPlace.CornersOf(range);
        var cursor = low + CurrentLocalPosition * (high - low);
        if (hand.Stick is var stick && stick != Vector2.Zero)
            cursor = Vector2.Clamp(cursor + range.Scale.X * controller.CursorSpeed * GameTime.DeltaTime * stick, low, high);
        else if (mode == InputMode.Touch && !isMouseResting && controller is { FollowsMouse: true, CursorSpeed: > SlowestSpeed }
            && OnePointer.FindMouse() is { } hovering)
            cursor = Vector2.Clamp(hovering, low, high);

        var margin = controller.AllowAutoOfRange ? Beside * range.Scale.X : Margin;
        var press = hand.Read(mode, begin => IsWithin(begin, low, high, margin) && !WindowManager.Instance.IsSelectingUi(begin));
        if (press is { IsDown: true, Place: not null })
            isMouseResting = press.Place != OnePointer.FindMouse();
        var place = press.Place ?? cursor;
        var counts = (controller.AllowAutoOfRange || IsWithin(place, low, high)) && !WindowManager.Instance.IsSelectingUi(place);
        if (press is { IsDown: true, Place: not null } && counts && controller.CursorSpeed > SlowestSpeed)
            cursor = Vector2.Clamp(place, low, high);
        CurrentLocalPosition = (cursor - low) / Vector2.Max(high - low, new Vector2(float.Epsilon));
        var state = !counts ? PressState.None : press.IsNew ? PressState.PressNow : press.IsDown ? PressState.Pressing : PressState.None;
        controller.Update(time, mode, CurrentLocalPosition, cursor, state, this);
    }

    protected override void OnDestroyed() => Release(controller);

    private static bool IsWithin(Vector2 place, Vector2 low, Vector2 high, float margin = Margin) =>
        place.X > low.X - margin && place.Y > low.Y - margin && place.X < high.X + margin && place.Y < high.Y + margin;

    private void Release(ICursorController? released)
    {
        if (released == null || controller != released)
            return;
        controller = null;
        released.Dispose();
    }
}

namespace GameScene.Glimmet;

/// <summary>
/// Lets a player of this device point at a line: with a click, with a button of a controller, with a finger or a pen and then OK, or when the
/// time is over.
/// </summary>
public sealed class SpotController(
    RectTransform range, Illustration illustration, SpotCursorUiElements ui, Operator player) : ICursorController
{
    private const int Seconds = 10;

    /// <summary>The last seconds are counted.</summary>
    private const int Counted = 3;

    /// <summary>From the ring to the middle of OK, which stays away from the edge.</summary>
    private const float OkAside = 66;
    private const float OkTurns = 0.6f;

    private readonly TaskCompletionSource<Vector2> submit = new();
    private readonly double since = Core.Host.Loop.Time.Elapsed;
    private bool isPressed;
    private bool isPlaced;
    private bool isConfirmed;

    /// <summary>The chosen place, as the rules know it.</summary>
    public Task<Vector2> Submit => submit.Task;

    public Operator? Operator => player;

    public InputMode? FixedInputMode => null;

    public float CursorSpeed => submit.Task.IsCompleted ? 0 : 200;

    public RectTransform CursorRange => range;

    public Vector2 DefaultGamepadCursorPosition => new(0.5f);

    public bool AllowAutoOfRange => true;

    public bool FollowsMouse => true;

    public void Update(
        float time, InputMode inputMode, Vector2 localPosition, Vector2 screenPosition, PressState state, ICursorSelectorUtility utility)
    {
        if (submit.Task.IsCompleted)
            return;
        var left = (int)MathF.Ceiling(Seconds - time);
        (ui.Root.Active, ui.Root.Rect.Position) = (true, new Vector3(screenPosition, 0));
        ui.Timer.SetActive(left <= Counted);
        ui.Timer.Text = $"{left}";

        // A finger covers the place.
        if (state != PressState.None)
            isPlaced = inputMode != InputMode.Gamepad && !OnePointer.IsMouseDown;
        if (state == PressState.PressNow)
        {
            // Whoever claims with two quick presses hasn't pointed yet.
            object? pad = inputMode == InputMode.Gamepad ? OneHand.FindController(player)?.ControllerId : null;
            isPressed = !isPlaced && Core.Host.Presses.Judge(null, since, pad) == Verdict.Counts;
        }
        ui.Ok.Root.Active = isPlaced || inputMode == InputMode.Gamepad;
        ui.Ok.LayoutRect.AnchoredPosition = new(localPosition.X < OkTurns ? OkAside : -OkAside, 0);

        // Whoever slides off the picture thinks again.
        if (inputMode == InputMode.Touch && state == PressState.None && localPosition is not { X: > 0 and < 1, Y: > 0 and < 1 })
            isPressed = false;
        var isDone = isConfirmed || (isPressed && (inputMode == InputMode.Gamepad || state == PressState.None));
        if (!isDone && left > 0)
            return;
        ui.Ok.Root.Active = false;
        submit.TrySetResult(ViewConstant.CanvasToBoardPoint(localPosition, illustration));
    }

    public void Confirm() => isConfirmed = true;

    public void Deactivate()
    {
        if (submit.TrySetCanceled() && !ui.Root.IsDestroyed)
            ui.Ok.Root.Active = false;
    }

    public void Dispose() => Deactivate();
}

namespace GameScene.Glimmet;

/// <summary>What a hand does in a frame.</summary>
/// <param name="Local">On the picture: (0, 0) is its lower left corner, (1, 1) its upper right one.</param>
/// <param name="Screen">In pixels.</param>
public readonly record struct Hand(
    float Time, InputMode Mode, Vector2 Local, Vector2 Screen, PressState Press, ICursorSelectorUtility Cursor);

/// <summary>One step of the drawing: it takes what the player does until another one follows.</summary>
internal abstract class DrawState(Sketch sketch, EditUi ui)
{
    /// <summary>Of a controller; a cursor that can't move stays where it is.</summary>
    public virtual float CursorSpeed => 0;

    public virtual InputMode? FixedInputMode => null;

    protected Sketch Sketch => sketch;

    protected EditUi Ui => ui;

    public abstract void Activate();

    public virtual void Deactivate()
    {
    }

    /// <returns>What follows, or none.</returns>
    public abstract DrawState? Update(in Hand hand);
}

/// <summary>Lets a player of this device hide lines in a picture: one after the other, each drawn from close by and then looked at.</summary>
public sealed class DrawController : ICursorController
{
    private readonly TaskCompletionSource<LineStroke[]> finished = new();
    private readonly HandSteps steps = new(Core.Host.Presses);
    private readonly Sketch sketch;
    private DrawState state;
    private DrawState? next;
    private bool isResting;

    public DrawController(Sketch sketch, EditUi ui, Operator player)
    {
        (this.sketch, Operator, next) = (sketch, player, new ChooseAreaState(sketch, ui));
        state = next;
    }

    /// <summary>There when all lines are drawn.</summary>
    public Task<LineStroke[]> Finished => finished.Task;

    public Operator? Operator { get; }

    public InputMode? FixedInputMode => state.FixedInputMode;

    public float CursorSpeed => state.CursorSpeed;

    public RectTransform CursorRange => sketch.Range;

    public Vector2 DefaultGamepadCursorPosition => new(0.5f);

    public bool AllowAutoOfRange => false;

    public bool FollowsMouse => true;

    public void Update(
        float time, InputMode inputMode, Vector2 localPosition, Vector2 screenPosition, PressState press, ICursorSelectorUtility utility)
    {
        if (finished.Task.IsCompleted || isResting)
            return;
        if (next != null)
        {
            (state, next) = (next, null);
            state.Activate();
        }

        object? pad = inputMode == InputMode.Gamepad ? OneHand.FindController(Operator)?.ControllerId : null;
        if (press == PressState.PressNow && !steps.Allows(pad))
            press = PressState.None;
        next = state.Update(new Hand(time, inputMode, localPosition, screenPosition, press, utility));
        if (next == null)
            return;
        steps.Note();
        state.Deactivate();
        if (next is DoneState)
            finished.TrySetResult([.. sketch.Lines]);
    }

    /// <summary>Takes nothing until <see cref="GoOn"/>, which shows again what was there.</summary>
    public void Rest()
    {
        var last = next ?? state;
        Deactivate();
        (next, isResting) = (last, true);
    }

    public void GoOn() => isResting = false;

    /// <summary>The time is over. What was just being drawn doesn't count.</summary>
    public LineStroke[] Interrupt()
    {
        Deactivate();
        finished.TrySetResult(sketch.Complete());
        return finished.Task.Result;
    }

    public void Deactivate()
    {
        if (next == null && !finished.Task.IsCompleted)
            state.Deactivate();
        next = null;
    }

    public void Dispose()
    {
        Deactivate();
        finished.TrySetCanceled();
    }
}

/// <summary>Nothing is left to draw.</summary>
internal sealed class DoneState(Sketch sketch, EditUi ui) : DrawState(sketch, ui)
{
    public override void Activate()
    {
    }

    public override DrawState? Update(in Hand hand) => null;
}

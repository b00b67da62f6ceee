/*
 * Binds the actions of one controller to its inputs and passes their changes to a single listener.
 * The constructor gathers the actions in one map and subscribes to them; SetCallbacks chooses who
 * is told, and Enable switches the map on. A new action needs a property, a place in the map and a
 * line that forwards it.
 */
using static Ludaro.Engine.InputBinding;

namespace Zabo.Input;

/// <summary>What players do with a controller, and with which of its buttons, keys and sticks.</summary>
public sealed class InGameActions
{
    /// <summary>
    /// While this is null, changes are dropped, though the actions themselves can still be read.
    /// </summary>
    private IInGameActions? callbacks;

    internal InGameActions(InputSystem input, InputDevice? device)
    {
        // The properties have their values by now, because initializers run before the body of the
        // constructor.
        Get = new ActionMap(
            input, device,
            Navigate, Submit, Cancel, Triangle, Square, Click, RightClick, Point, R1, L1, DebugRight, DebugLeft, Menu, Scroll, Stick, SubNavigate);
        // The lambda reads the field at the moment of the change, so SetCallbacks works at once
        // and needs no new subscription.
        Navigate.Changed += action => callbacks?.OnNavigate(action);
        Submit.Changed += action => callbacks?.OnSubmit(action);
        Cancel.Changed += action => callbacks?.OnCancel(action);
        Triangle.Changed += action => callbacks?.OnTriangle(action);
        Square.Changed += action => callbacks?.OnSquare(action);
        Click.Changed += action => callbacks?.OnClick(action);
        RightClick.Changed += action => callbacks?.OnRightClick(action);
        Point.Changed += action => callbacks?.OnPoint(action);
        R1.Changed += action => callbacks?.OnR1(action);
        L1.Changed += action => callbacks?.OnL1(action);
        DebugRight.Changed += action => callbacks?.OnDebugRight(action);
        DebugLeft.Changed += action => callbacks?.OnDebugLeft(action);
        Menu.Changed += action => callbacks?.OnMenu(action);
        Scroll.Changed += action => callbacks?.OnScroll(action);
        Stick.Changed += action => callbacks?.OnStick(action);
        SubNavigate.Changed += action => callbacks?.OnSubNavigate(action);
    }

    /// <summary>
    /// The right stick steers here too, besides SubNavigate; whoever needs to tell the sticks apart
    /// looks at ActiveControl, as InGameInputCallback.Tick does.
    /// </summary>
    public InputAction Navigate { get; } =
        new("Navigate", ActionKind.Value, Pad, LeftStick, RightStick, Keys(Key.Up, Key.Down, Key.Left, Key.Right));

    /// <summary>
    /// The binding is fixed. Players who swap Submit and Cancel are served in InGameInputCallback,
    /// not here.
    /// </summary>
    public InputAction Submit { get; } = new("Submit", ActionKind.Button, PadButton.South, Key.Z, Key.Enter);

    public InputAction Cancel { get; } = new("Cancel", ActionKind.Button, PadButton.East, Key.X, Key.Escape);

    public InputAction Triangle { get; } = new("Triangle", ActionKind.Button, PadButton.North, Key.S);

    public InputAction Square { get; } = new("Square", ActionKind.Button, PadButton.West, Key.A);

    public InputAction Click { get; } = new("Click", ActionKind.PassThrough, PointerButton.Main);

    public InputAction RightClick { get; } = new("RightClick", ActionKind.PassThrough, PointerButton.Right);

    public InputAction Point { get; } = new("Point", ActionKind.PassThrough, Position);

    public InputAction R1 { get; } = new("R1", ActionKind.Button, PadButton.RightShoulder, Key.W);

    public InputAction L1 { get; } = new("L1", ActionKind.Button, PadButton.LeftShoulder, Key.Q);

    public InputAction DebugRight { get; } = new("DebugRight", ActionKind.Button, PadButton.RightTrigger, Key.RightShift);

    public InputAction DebugLeft { get; } = new("DebugLeft", ActionKind.Button, PadButton.LeftTrigger, Key.Tab);

    public InputAction Menu { get; } = new("Menu", ActionKind.Button, PadButton.Start, PadButton.Select, Key.E);

    /// <summary>
    /// Written with its class, because plain Scroll would mean this property.
    /// </summary>
    public InputAction Scroll { get; } = new("Scroll", ActionKind.PassThrough, InputBinding.Scroll);

    public InputAction Stick { get; } = new("Stick", ActionKind.Button, PadButton.LeftStick, PadButton.RightStick, Key.D);

    /// <summary>
    /// The keys stand in the same order as in Navigate: up, down, left, right.
    /// </summary>
    public InputAction SubNavigate { get; } = new("SubNavigate", ActionKind.Value, RightStick, Keys(Key.I, Key.K, Key.J, Key.L));

    public ActionMap Get { get; }

    /// <summary>Takes the place of whoever was told before.</summary>
    public void SetCallbacks(IInGameActions? callbacks) => this.callbacks = callbacks;

    public void Enable() => Get.Enabled = true;
}

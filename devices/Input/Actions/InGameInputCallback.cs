/*
 * Turns the changes of one controller's actions into events for windows, an observable for the
 * game and presses that the game can poll. Buttons first update their ButtonPress and then go to
 * OnUiOnly, which asks the windows; Submit, Cancel and directions pass through On, which sends to
 * Input what the windows ignored. Directions come by way of DirectionRepeat, which calls Tick for
 * the first step and the repeats. When a window uses an input, the waiting presses are cleared, so
 * that the game doesn't act on it as well.
 */
using System.Numerics;
using VelkUi;

namespace Zabo.Input;

/// <summary>
/// Offers what a controller does to the windows, and to the game what no window has used. While a text is written, a gamepad's Submit
/// and Cancel belong to the text; the keyboard's keys do anyway.
/// </summary>
public sealed class InGameInputCallback : DisposableDisposer, IInGameActions
{
    private readonly ControllerId controller;
    private readonly Subject<InputMode> modeChange;
    /// <summary>
    /// When true, the Submit action counts as Cancel and the other way round.
    /// </summary>
    private readonly bool swapSubmit;
    private readonly bool isKeyboard;
    private readonly InGameActions actions;
    private readonly Subject<InGameInput> input = new();
    private readonly DirectionRepeat repeat;
    /// <summary>
    /// Indexed by InGameInput: Up is 0, Right 1, Down 2 and Left 3.
    /// </summary>
    private readonly ButtonPress[] directions = [new(), new(), new(), new()];
    private readonly ButtonPress submit = new(), cancel = new(), triangle = new(), square = new(), r1 = new(), l1 = new(), r3 = new();

    internal InGameInputCallback(
        ControllerId controller, Subject<InputMode> modeChange, bool swapSubmit, bool isKeyboard, InGameActions actions)
    {
        (this.controller, this.modeChange, this.swapSubmit, this.isKeyboard, this.actions) =
            (controller, modeChange, swapSubmit, isKeyboard, actions);
        // Tied to this object, so that disposing it also stops a repeat that is under way.
        repeat = new DirectionRepeat(Tick).AddTo(this);
        input.AddTo(this);
    }

    /// <summary>What no window has used.</summary>
    public Observable<InGameInput> Input => input;

    public Vector2 Vector => actions.Navigate.Vector;

    public Vector2 SubVector => actions.SubNavigate.Vector;

    /// <summary>
    /// Setting this changes the held state alone; a press that waits for SubmitPressingConsume
    /// stays as it is.
    /// </summary>
    public bool SubmitPressing { get => submit.IsHeld; set => submit.IsHeld = value; }

    public bool CancelPressing { get => cancel.IsHeld; set => cancel.IsHeld = value; }

    public bool TrianglePressing { get => triangle.IsHeld; set => triangle.IsHeld = value; }

    public bool SquarePressing { get => square.IsHeld; set => square.IsHeld = value; }

    public bool R1Pressing { get => r1.IsHeld; set => r1.IsHeld = value; }

    public bool L1Pressing { get => l1.IsHeld; set => l1.IsHeld = value; }

    public bool R3Pressing { get => r3.IsHeld; set => r3.IsHeld = value; }

    /// <summary>For those who work on the program.</summary>
    public bool DebugRight { get; set; }

    public bool DebugLeft { get; set; }

    /// <summary>
    /// True once per step. While the direction is held, Tick sets it again after 0.4 seconds and
    /// then about every 0.1 seconds.
    /// </summary>
    public bool UpPressingConsume() => directions[(int)InGameInput.Up].Consume();

    public bool RightPressingConsume() => directions[(int)InGameInput.Right].Consume();

    public bool DownPressingConsume() => directions[(int)InGameInput.Down].Consume();

    public bool LeftPressingConsume() => directions[(int)InGameInput.Left].Consume();

    /// <summary>
    /// True once for a press, then false until the button reports again; IsHeld is not touched.
    /// </summary>
    public bool SubmitPressingConsume() => submit.Consume();

    public bool CancelPressingConsume() => cancel.Consume();

    public bool SquarePressingConsume() => square.Consume();

    public bool R1PressingConsume() => r1.Consume();

    public bool L1PressingConsume() => l1.Consume();

    public bool R3PressingConsume() => r3.Consume();

    public void OnNavigate(InputAction action)
    {
        // Forgets a step that nobody has consumed, so that it isn't reported after the direction
        // was let go.
        if (action.Phase == ActionPhase.Canceled)
            Clear(directions);
        repeat.Follow(action);
    }

    /// <summary>
    /// The swap is settled here, so everything further down deals with the meaning and not with the
    /// button.
    /// </summary>
    public void OnSubmit(InputAction action) => OnSubmitOrCancel(action.Phase, isSubmit: !swapSubmit);

    public void OnCancel(InputAction action) => OnSubmitOrCancel(action.Phase, isSubmit: swapSubmit);

    public void OnTriangle(InputAction action) => OnButton(triangle, action.Phase, UiControlInput.Triangle);

    public void OnSquare(InputAction action) => OnButton(square, action.Phase, UiControlInput.Square);

    public void OnR1(InputAction action) => OnButton(r1, action.Phase, UiControlInput.R1);

    public void OnL1(InputAction action) => OnButton(l1, action.Phase, UiControlInput.L1);

    public void OnStick(InputAction action) => OnButton(r3, action.Phase, UiControlInput.R3);

    /// <summary>
    /// Follows the phase directly, without windows and without a press to consume.
    /// </summary>
    public void OnDebugRight(InputAction action) => DebugRight = action.Phase == ActionPhase.Performed;

    /// <summary>
    /// The answer is dropped, so the game doesn't learn of this button through Input.
    /// </summary>
    public void OnMenu(InputAction action) => OnUiOnly(action.Phase, UiControlInput.Start);

    /// <summary>For the windows, and then for the game.</summary>
    public void On(ActionPhase phase, UiControlInput uiInput, InGameInput gameInput, bool continuous = false, bool isSubStick = false)
    {
        // Releases must stop here: OnUiOnly answers Ignore to them, and the game would take that
        // for a new input.
        if (InputManager.InputDisabled || phase != ActionPhase.Performed || InputManager.IsFocusingOnInputField.CurrentValue)
            return;
        if (OnUiOnly(phase, uiInput, continuous, isSubStick) == UiEventType.Ignore)
            input.OnNext(gameInput);
    }

    public UiEventType OnUiOnly(ActionPhase phase, UiControlInput uiInput, bool continuous = false, bool isSubStick = false)
    {
        // Used, not Ignore, so that a caller doesn't hand the input on to the game.
        if (InputManager.InputDisabled)
            return UiEventType.Used;
        if (InputManager.IsFocusingOnInputField.CurrentValue)
        {
            // Keys of the keyboard are swallowed without effect here, since the text field deals
            // with them itself.
            if (phase == ActionPhase.Performed && !isKeyboard)
                EndWriting(uiInput);
            return UiEventType.Used;
        }
        if (phase != ActionPhase.Performed)
            return UiEventType.Ignore;
        // Directions, numbered up to Left, are noted without a button number. The mode is read
        // here, before modeChange can be told of Gamepad below.
        Core.Host.Presses.Note(
            controller, uiInput <= UiControlInput.Left ? null : (int)uiInput, isAnswer: uiInput == UiControlInput.Submit,
            wakesFocus: InputManager.Mode.CurrentValue == InputMode.Touch, isPad: !isKeyboard);

        // What a press opens above the table depends on what is held. Otherwise nobody takes anything from under the mouse of whoever is asked.
        var (isAsked, isHeard) = (InputManager.IsAsked(controller), WindowManager.Instance?.WindowOpening != true);
        // Whoever is asked changes the mode before the windows see the event; for the others it
        // waits until afterwards and hangs on further conditions.
        if (isAsked)
            modeChange.OnNext(InputMode.Gamepad);
        // Comparing with false makes a missing WindowManager count as free, so the game still gets
        // its input.
        var isFree = WindowManager.Instance?.RaiseEvent(new ZaboControllerUiEvent(uiInput, continuous, controller, isSubStick)) != false;
        // isHeard was read before the event was raised, so a window that starts to open because of
        // this press doesn't count against it.
        if (!isAsked && isHeard && !Core.Host.Presses.IsInVain && WindowManager.Instance?.AllowTouchObjectInGame() != true)
            modeChange.OnNext(InputMode.Gamepad);
        if (isFree)
            return UiEventType.Ignore;
        // Drops what waits to be consumed, not what is held: SubmitPressing stays true while the
        // button is down.
        Clear(submit, cancel, triangle, square, r1, l1);
        Clear(directions);
        return UiEventType.Used;
    }

    private static void Clear(params ReadOnlySpan<ButtonPress> presses)
    {
        foreach (var press in presses)
            press.Clear();
    }

    private static void EndWriting(UiControlInput uiInput)
    {
        // Without a focus or a field in it nothing happens; inputs other than Submit and Cancel
        // are ignored.
        var field = Core.Host.Ui.Focus?.Get<InputField>();
        if (uiInput == UiControlInput.Submit)
            field?.Submit();
        else if (uiInput == UiControlInput.Cancel)
            field?.Deselect();
    }

    private void OnButton(ButtonPress press, ActionPhase phase, UiControlInput uiInput)
    {
        // Must come before OnUiOnly. The other way round, Follow would set the press again after a
        // window had used it.
        press.Follow(phase);
        OnUiOnly(phase, uiInput);
    }

    private void OnSubmitOrCancel(ActionPhase phase, bool isSubmit)
    {
        (isSubmit ? submit : cancel).Follow(phase);
        var uiInput = isSubmit ? UiControlInput.Submit : UiControlInput.Cancel;
        // On returns at once while a text is written, so OnUiOnly is called directly; otherwise a
        // gamepad could not end the writing.
        if (InputManager.IsFocusingOnInputField.CurrentValue)
            OnUiOnly(phase, uiInput);
        else
            On(phase, uiInput, isSubmit ? InGameInput.Submit : InGameInput.Cancel);
    }

    private void Tick(InGameInput direction, bool continuous)
    {
        // Leaves one direction waiting at most: a step to the right replaces an unread step up. It
        // is set before On, so that a window that uses the step can clear it.
        Clear(directions);
        directions[(int)direction].Set();
        // Navigate is bound to both sticks, so the control that moved it tells which one it was.
        var isSubStick = actions.Navigate.ActiveControl == InputBinding.RightStick;
        // Read before On, which may note a press of its own; a repeat passes this earlier value to
        // NoteHeld.
        var latest = Core.Host.Presses.Latest;
        // The cast holds because both enumerations number the directions alike, so Left is 3 in
        // each.
        On(ActionPhase.Performed, (UiControlInput)direction, direction, continuous, isSubStick);
        if (continuous)
            Core.Host.Presses.NoteHeld(latest);
    }
}

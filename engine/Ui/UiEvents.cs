/*
 * Turns the state of the pointers into calls on the interfaces declared here, once a frame in the
 * UiEvents phase. For a pointer, Update finds the object under it with HitAt and then runs Hover,
 * Press, Move and Release in that order, so a press and its release within one frame still make a
 * click. What must last between frames stands in one State per pointer. Calls go to the nearest
 * listening object at or above the one that was hit, through Tell, which leaves out components
 * that no longer exist. The focus is kept apart from the pointers, but a press elsewhere takes it
 * away.
 */
using System.Numerics;

namespace Ludaro.Engine;

/// <summary>What a pointer does at a user-interface object. Positions are screen pixels.</summary>
public sealed class PointerEvent(Pointer pointer)
{
    public Pointer Pointer { get; } = pointer;

    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>
    /// Covers one frame only, not the whole way since the press.
    /// </summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 Scroll { get; internal set; }

    /// <summary>True once it has moved too far for a click.</summary>
    public bool IsDrag { get; internal set; }
}

public interface IPointerOver
{
    void PointerEnter(PointerEvent pointer);

    void PointerExit(PointerEvent pointer);
}

public interface IPointerPress
{
    void PointerDown(PointerEvent pointer);

    /// <summary>
    /// Comes at the release, wherever the pointer is by then, or earlier when a drag takes the
    /// press over.
    /// </summary>
    void PointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same object.</summary>
public interface IPointerClick
{
    void PointerClick(PointerEvent pointer);
}

/// <summary>Takes the press over when it moves; what was pressed is then let go without a click.</summary>
public interface IPointerDrag
{
    /// <summary>
    /// Left out in frames without movement. The first call carries that frame's movement, not what
    /// was covered before the press became a drag.
    /// </summary>
    void Drag(PointerEvent pointer);

    void DragEnd(PointerEvent pointer);
}

public interface IPointerScroll
{
    void Scroll(PointerEvent pointer);
}

/// <summary>The control that has the focus.</summary>
public interface IFocusable
{
    void FocusGained();

    void FocusLost();
}

/// <summary>Finds what lies under each pointer and tells it what happens there.</summary>
public sealed class UiEvents
{
    /// <summary>Of the picture's height: a finger that taps slips as far on a fine screen as on a coarse one.</summary>
    private const float SlipOfTap = 0.011f;

    /// <summary>In pixels: no hand is steadier because the window is small.</summary>
    private const float LeastSlip = 8;

    private readonly SceneTree tree;
    private readonly InputSystem input;
    private readonly Presses presses;
    private readonly Dictionary<Pointer, State> states = [];
    /// <summary>
    /// True while the two focus calls run; a SetFocus from inside them is ignored.
    /// </summary>
    private bool changingFocus;

    public UiEvents(SceneTree tree, InputSystem input, Presses presses)
    {
        (this.tree, this.input, this.presses) = (tree, input, presses);
        tree.Loop.Add(FramePhase.UiEvents, Update);
    }

    public SceneObject? Focus { get; private set; }

    public InputSystem Input => input;

    /// <summary>Whether a pointer that is down does more than to tap or to rest.</summary>
    public bool IsDrag(Pointer pointer) => pointer.Reach >= MathF.Max(LeastSlip, SlipOfTap * tree.Screen.Size.Y);

    /// <summary>Gives the focus to an object or, with nothing, takes it away.</summary>
    public void SetFocus(SceneObject? item)
    {
        if (changingFocus || item == Focus)
            return;
        changingFocus = true;
        var before = Focus;
        // Set before anyone is told, so FocusLost already sees the new focus.
        Focus = item;
        if (before is { IsDestroyed: false })
            tree.Loop.Guard(() => before.Get<IFocusable>()?.FocusLost());
        if (item != null)
            tree.Loop.Guard(() => item.Get<IFocusable>()?.FocusGained());
        changingFocus = false;
    }

    /// <summary>The uppermost object that a pointer at this place would hit.</summary>
    public SceneObject? HitAt(Vector2 screen)
    {
        var canvases = tree.Register.Canvases;
        SceneObject? hit = null;
        var order = int.MinValue;
        foreach (var canvas in canvases)
        {
            // With equal orders the later canvas wins: of hits at 0, 5 and 5, the third is
            // returned. Canvases below the best hit so far aren't searched.
            if (canvas.Order >= order && Hit(canvas.Object, screen) is { } found)
                (hit, order) = (found, canvas.Order);
        }
        return hit;
    }

    /// <summary>
    /// Searches depth first and returns the object that is hit, which need not listen to anything.
    /// A null from the component loop rules out the whole branch, children included.
    /// </summary>
    private static SceneObject? Hit(SceneObject item, Vector2 screen)
    {
        if (!item.Active)
            return null;
        // Only remembered for now: a later component may still rule the branch out, and the
        // children are asked first.
        Graphic? own = null;
        foreach (var component in item.Components)
        {
            switch (component)
            {
                case UiGroup { BlocksPointers: false }:
                    return null;
                case Mask { Enabled: true } when !item.Rect.Contains(screen):
                    return null;
                case Graphic { Enabled: true, IsTarget: true } graphic:
                    own = graphic;
                    break;
            }
        }
        // Later children come first, as they lie on top of earlier ones and of their parent.
        for (var i = item.Children.Count - 1; i >= 0; i--)
        {
            if (Hit(item.Children[i], screen) is { } found)
                return found;
        }
        return own != null && own.IsHit(screen) ? item : null;
    }

    private void Update()
    {
        // A hidden object is still told FocusLost; a destroyed one isn't.
        if (Focus is { IsDestroyed: true } or { ActiveInTree: false })
            SetFocus(null);
        foreach (var device in input.Devices)
        {
            if (device is Pointer pointer)
                Update(pointer);
        }
    }

    private void Update(Pointer pointer)
    {
        if (!states.TryGetValue(pointer, out var state))
            states.Add(pointer, state = new State(pointer));
        // One event object serves the pointer for good, so a listener that keeps it sees later
        // values. Below, the right side is worked out before anything is stored, so Delta still
        // uses the last Position: from 100 to 104 gives 4.
        var info = state.Event;
        (info.Delta, info.Position, info.Scroll) = (pointer.Position - info.Position, pointer.Position, pointer.Scroll);
        // Spares a resting pointer the hit test. It goes on if the hovered object was destroyed, a
        // press is held, or the last handled frame had input.
        if (!pointer.HadInput && state.Over is not { IsDestroyed: true } && state.Pressed == null && !state.Moving)
            return;

        var hit = pointer.IsOver ? HitAt(info.Position) : null;
        // A lifted finger hovers over nothing, yet Release below still gets the real hit, without
        // which a tap could not click.
        Hover(state, pointer.Kind == PointerKind.Touch && !pointer.Buttons.IsDown(PointerButton.Main) ? null : hit);
        if (pointer.Buttons.WasPressed(PointerButton.Main))
            Press(state, hit);
        if (state.Pressed != null || state.Dragged != null)
            Move(state);
        if (pointer.Buttons.WasReleased(PointerButton.Main))
            Release(state, hit);
        if (info.Scroll != Vector2.Zero)
            TellAbove<IPointerScroll>(hit, info, static (target, info) => target.Scroll(info));
        state.Moving = pointer.HadInput;
    }

    private void Hover(State state, SceneObject? hit)
    {
        var over = hit?.GetAbove<IPointerOver>();
        // Compares listeners, not objects: passing between two children of one button causes no
        // exit and enter.
        if (over == state.OverTarget)
            return;
        var before = state.OverTarget;
        (state.Over, state.OverTarget) = (hit, over);
        Tell(before, state.Event, static (target, info) => target.PointerExit(info));
        Tell(over, state.Event, static (target, info) => target.PointerEnter(info));
    }

    private void Press(State state, SceneObject? hit)
    {
        state.Event.PressPosition = state.Event.Position;
        state.Event.IsDrag = false;
        state.Pressed = hit;
        // Keeps the focus only when the press lands on or below the focused control. A press never
        // gives focus by itself.
        if (Focus != null && (hit == null || hit.GetAbove<IFocusable>() != Focus.Get<IFocusable>()))
            SetFocus(null);
        // A press that doesn't count is forgotten, so no PointerUp, drag or click follows it.
        // Without a press listener nothing is judged and Pressed stays, which still allows a drag
        // or a click.
        if (hit?.GetAbove<IPointerPress>() is Component target && presses.Judge(target.Object, with: state.Event.Pointer.Kind) != Verdict.Counts)
            state.Pressed = null;
        else
            TellAbove<IPointerPress>(hit, state.Event, static (target, info) => target.PointerDown(info));
    }

    private void Move(State state)
    {
        var info = state.Event;
        if (!info.IsDrag)
        {
            // At a height of 1080 the limit is 0.011 * 1080 = 11.88 pixels; at 600 that would be
            // 6.6, so 8 holds.
            if (!IsDrag(info.Pointer))
                return;
            info.IsDrag = true;
            // With no drag listener this stays null and the press lives on, so it can still end in
            // a click with IsDrag true.
            state.Dragged = state.Pressed?.GetAbove<IPointerDrag>();
            if (state.Dragged != null)
            {
                // Must come before Pressed is cleared, which is what prevents the click.
                TellAbove<IPointerPress>(state.Pressed, info, static (target, info) => target.PointerUp(info));
                state.Pressed = null;
            }
        }
        if (info.Delta != Vector2.Zero)
            Tell(state.Dragged, info, static (target, info) => target.Drag(info));
    }

    private void Release(State state, SceneObject? hit)
    {
        var (pressed, dragged) = (state.Pressed, state.Dragged);
        (state.Pressed, state.Dragged) = (null, null);
        Tell(dragged, state.Event, static (target, info) => target.DragEnd(info));
        // Also ends here after a drag took the press over.
        if (pressed is not { IsDestroyed: false })
            return;
        TellAbove<IPointerPress>(pressed, state.Event, static (target, info) => target.PointerUp(info));
        // The release may hit another child, as long as both lead up to the same click listener.
        // If neither has one, both sides are null and nobody is told.
        if (hit?.GetAbove<IPointerClick>() == pressed.GetAbove<IPointerClick>())
            TellAbove<IPointerClick>(pressed, state.Event, static (target, info) => target.PointerClick(info));
    }

    /// <summary>Tells all that listen on the nearest object where anything does.</summary>
    private void TellAbove<T>(SceneObject? item, PointerEvent info, Action<T, PointerEvent> tell)
        where T : class
    {
        if (item is not { IsDestroyed: false } || item.GetAbove<T>() is not Component { Object: var nearest })
            return;
        // Goes by index and reads the count anew, since a listener may add or remove components
        // while being told.
        for (var i = 0; i < nearest.Components.Count; i++)
            Tell(nearest.Components[i] as T, info, tell);
    }

    private void Tell<T>(T? target, PointerEvent info, Action<T, PointerEvent> tell)
        where T : class
    {
        // Null, from a component that doesn't listen, fails this test too.
        if (target is Component { Exists: true })
            tree.Loop.Guard((target, info, tell), static one => one.tell(one.target, one.info));
    }

    private sealed class State(Pointer pointer)
    {
        public PointerEvent Event { get; } = new(pointer);

        /// <summary>
        /// The object hit when OverTarget last changed, not necessarily the one hit now.
        /// </summary>
        public SceneObject? Over { get; set; }

        public IPointerOver? OverTarget { get; set; }

        /// <summary>
        /// Null as well after a refused press or once a drag has begun.
        /// </summary>
        public SceneObject? Pressed { get; set; }

        public IPointerDrag? Dragged { get; set; }

        public bool Moving { get; set; }
    }
}

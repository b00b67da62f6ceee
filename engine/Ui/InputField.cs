/*
 * Keeps what a player writes as a list of runes, with a caret and an anchor as places in it; the
 * range between the two is the selection. Keys, pointers and the input method change these fields
 * and then run ShowText, which rebuilds the label's text and places the caret and selection marks
 * from its layout. A composition stays apart from the text and is only shown at the caret until
 * OnText inserts it. Select and Deselect just ask Events to move the focus, while FocusGained and
 * FocusLost take and release the keyboard.
 */
using System.Numerics;
using System.Text;

namespace Ludaro.Engine;

/// <summary>
/// A text that players write. It takes the keyboard while it has the focus, shows what the input method is working on, and keeps
/// the caret in sight. Places in the text count whole characters.
/// </summary>
public sealed class InputField : Component, IFocusable, IPointerClick, IPointerDrag, ITextTarget, IUpdate
{
    private const float BlinkSeconds = 1.06f;

    /// <summary>
    /// Runes, not chars, so that a character stored as two UTF-16 units is still one place for the
    /// caret and one Backspace.
    /// </summary>
    private readonly List<Rune> text = [];
    private Label? label;
    private SceneObject? caretMark;
    private SceneObject? selectionMark;
    /// <summary>
    /// Shown at the caret but not part of Text. While it isn't empty, OnKey ignores all keys.
    /// </summary>
    private string composition = "";
    private int compositionCaret;
    private int caret;
    /// <summary>
    /// The end of the selection that stays while the caret moves; equal to the caret when nothing
    /// is selected.
    /// </summary>
    private int anchor;
    private double caretMoved;
    /// <summary>
    /// How far the label is now shifted to the left. KeepCaretInSight applies only differences to
    /// the label's position, so its starting place is kept.
    /// </summary>
    private float scroll;

    public event Action? Selected;

    public event Action<string>? Changed;

    /// <summary>The writing is over, by whatever means.</summary>
    public event Action? EndEdit;

    /// <summary>Ended with Enter.</summary>
    public event Action? Submitted;

    /// <summary>Ended with Escape.</summary>
    public event Action? Cancelled;

    /// <summary>The events that keys, pointers and the input method come through.</summary>
    public UiEvents? Events { get; set; }

    /// <summary>What is shown while the field is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>Where the text is shown; it belongs below a <see cref="Mask"/>.</summary>
    public Label? Label
    {
        get => label;
        set
        {
            label = value;
            ShowText();
        }
    }

    public bool Interactable { get; set; } = true;

    public bool MultiLine { get; set; }

    public Color CaretColor { get; set; } = Color.Hex("2E7BE4");

    public float CaretWidth { get; set; } = 1.5f;

    /// <summary>Asked for each character with the text before it; answers the one to insert, or none to refuse it.</summary>
    public Func<string, Rune, Rune?>? Filter { get; set; }

    /// <summary>Text to and from the system's clipboard.</summary>
    public IClipboard? Clipboard { get; set; }

    /// <summary>
    /// Without Events this is false, which is why code that has checked it may use Events directly.
    /// </summary>
    public bool HasFocus => Events?.Focus == Object;

    public string Text
    {
        get => ToText(0, text.Count);
        set
        {
            // Setting the same text raises nothing, so a Changed handler may assign the text it
            // was given without looping. Filter is not asked here.
            if (value == Text)
                return;
            text.Clear();
            text.AddRange(Clean(value));
            (caret, anchor) = (text.Count, text.Count);
            ShowText();
            Changed?.Invoke(Text);
        }
    }

    public (Vector2 Corner, Vector2 Size, float Caret) ScreenArea
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            Object.Rect.GetCorners(corners);
            var size = corners[2] - corners[0];
            var caretPlace = CaretPlace(caret + compositionCaret).X * Transform.Scale.X;
            return (new Vector2(corners[0].X, corners[0].Y), new Vector2(size.X, size.Y), caretPlace);
        }
    }

    /// <summary>Begins the writing.</summary>
    public void Select()
    {
        if (Interactable)
            Events?.SetFocus(Object);
    }

    /// <summary>Ends the writing.</summary>
    public void Deselect()
    {
        if (HasFocus)
            Events!.SetFocus(null);
    }

    /// <summary>Ends the writing as Enter does.</summary>
    public void Submit()
    {
        if (!HasFocus)
            return;
        // The focus goes before Submitted is raised, so a handler that selects the field again is
        // not undone.
        Deselect();
        Submitted?.Invoke();
    }

    /// <summary>
    /// Selects the whole text, so the first thing written replaces it unless the caret is moved
    /// before.
    /// </summary>
    public void FocusGained()
    {
        Events!.Input.TextTarget = this;
        (anchor, caret) = (0, text.Count);
        ShowText();
        Selected?.Invoke();
    }

    public void FocusLost()
    {
        // Another target may already have taken over, and that one must stay.
        if (Events!.Input.TextTarget == this)
            Events.Input.TextTarget = null;
        // Comes before EndEdit, so that its listeners read a text that includes the unfinished
        // letters.
        TakeComposition();
        ShowText();
        EndEdit?.Invoke();
    }

    public void PointerClick(PointerEvent pointer)
    {
        if (!HasFocus)
        {
            Select();
            return;
        }
        // The label also shows the composition, so its places match those of the text only once
        // that is taken in: "ab" with "xy" under work after the "a" shows four characters where
        // the text has two.
        TakeComposition();
        caret = anchor = PlaceAt(pointer.Position);
        ShowText();
    }

    public void Drag(PointerEvent pointer)
    {
        if (!HasFocus)
            return;
        TakeComposition();
        (anchor, caret) = (PlaceAt(pointer.PressPosition), PlaceAt(pointer.Position));
        ShowText();
    }

    public void DragEnd(PointerEvent pointer)
    {
    }

    public void OnText(string written)
    {
        // Emptied first, or the ShowText inside Insert would show the same letters twice.
        composition = "";
        Insert(written);
    }

    public void OnComposition(string underWork, int caretInIt)
    {
        // A composition takes the place of the selection; an empty one leaves the selection alone.
        if (underWork.Length > 0)
            DeleteSelection();
        (composition, compositionCaret) = (underWork, Math.Clamp(caretInIt, 0, underWork.EnumerateRunes().Count()));
        ShowText();
    }

    bool ITextTarget.OnKey(Key key, bool shift, bool control)
    {
        OnKey(key, shift, control);

        // Those write nothing in any text.
        return key is < Key.F1 or > Key.F12;
    }

    public void OnKey(Key key, bool shift, bool control)
    {
        // Otherwise a Backspace meant for the letters under work would delete finished text.
        if (composition.Length > 0)
            return;
        switch (key)
        {
            case Key.Enter when !MultiLine || control:
                Submit();
                return;
            case Key.Enter:
                Insert("\n");
                return;
            case Key.Escape:
                Deselect();
                Cancelled?.Invoke();
                return;
            case Key.Tab:
                Deselect();
                return;
            // Selects the one character before the caret and deletes that: with the caret at 2,
            // the anchor becomes 1 and the character at index 1 goes.
            case Key.Backspace when caret == anchor && caret > 0:
                anchor = caret - 1;
                DeleteSelection(tell: true);
                return;
            case Key.Delete when caret == anchor && caret < text.Count:
                anchor = caret + 1;
                DeleteSelection(tell: true);
                return;
            // Deletes a selection. It is also reached with nothing to delete, as by Backspace at
            // the start, and Changed is raised then too.
            case Key.Backspace or Key.Delete:
                DeleteSelection(tell: true);
                return;
            case Key.Left:
                // Without shift a selection collapses to its left end: from anchor 2 and caret 5
                // to 2, not 4. Go clamps a step beyond the start.
                Go(caret != anchor && !shift ? Math.Min(caret, anchor) : caret - 1, shift);
                return;
            case Key.Right:
                Go(caret != anchor && !shift ? Math.Max(caret, anchor) : caret + 1, shift);
                return;
            case Key.Home or Key.Up:
                Go(0, shift);
                return;
            case Key.End or Key.Down:
                Go(text.Count, shift);
                return;
            case Key.A when control:
                (anchor, caret) = (0, text.Count);
                ShowText();
                return;
            case Key.V when control && Clipboard?.Text is { Length: > 0 } copied:
                Insert(copied);
                return;
            case Key.C or Key.X when control && caret != anchor && Clipboard != null:
                Clipboard.Text = ToText(Math.Min(caret, anchor), Math.Max(caret, anchor));
                if (key == Key.X)
                    DeleteSelection(tell: true);
                return;
        }
    }

    public void Update()
    {
        if (caretMark == null)
            return;
        // ShowText restarts the cycle, so the caret is visible for 0.53 seconds after each change
        // and hidden for the next 0.53.
        var phase = (Tree.Loop.Time.RealElapsed - caretMoved) % BlinkSeconds;
        caretMark.Active = HasFocus && phase < BlinkSeconds / 2;
    }

    protected override void OnCreated()
    {
        if (label == null)
            return;
        // Both marks are siblings of the label, which lets Mark copy its local position. A label
        // must be set by now, or no marks are made.
        selectionMark = new SceneObject("Selection", label.Object.Parent, ui: true);
        selectionMark.Add(new Panel { Radius = 2, Color = Color.Hex("8CC6FF") });
        selectionMark.Transform.MoveToBack();
        caretMark = new SceneObject("Caret", label.Object.Parent, ui: true);
        caretMark.Add(new Panel { Radius = 1 });
        (selectionMark.Active, caretMark.Active) = (false, false);
        ShowText();
    }

    protected override void OnDisabled() => Deselect();

    /// <summary>
    /// Drops the zero-width joiner and variation selectors, which would be places without a visible
    /// character of their own, and U+FFFD, which EnumerateRunes gives for a broken surrogate.
    /// </summary>
    private static IEnumerable<Rune> Clean(string value) =>
        value.EnumerateRunes().Where(rune => rune.Value is not (0x200D or 0xFFFD or (>= 0xFE00 and <= 0xFE0F)));

    private string ToText(int from, int to)
    {
        var result = new StringBuilder();
        for (var i = from; i < to; i++)
            result.Append(text[i].ToString());
        return result.ToString();
    }

    /// <summary>What the input method is working on counts as it stands there. In Korean that is always the last letter.</summary>
    private void TakeComposition()
    {
        if (composition.Length == 0)
            return;
        Events!.Input.ForgetComposition?.Invoke(composition);
        OnText(composition);
    }

    private void Go(int place, bool select)
    {
        caret = Math.Clamp(place, 0, text.Count);
        if (!select)
            anchor = caret;
        ShowText();
    }

    private void Insert(string added)
    {
        // Doesn't tell, so that replacing a selection raises Changed once, at the end.
        DeleteSelection();
        foreach (var rune in Clean(added))
        {
            // Pasting "a", CR, LF, "b" gives two lines in a multi-line field and "ab" in any
            // other.
            if (Rune.IsControl(rune) && !(MultiLine && rune.Value == '\n'))
                continue;
            // The text is read anew for each rune, so a filter that allows five characters takes
            // only the first of three pasted after four.
            var accepted = Filter == null ? rune : Filter(ToText(0, text.Count), rune);
            if (accepted is { } inserted)
                text.Insert(caret++, inserted);
        }
        anchor = caret;
        ShowText();
        Changed?.Invoke(Text);
    }

    private void DeleteSelection(bool tell = false)
    {
        if (caret != anchor)
        {
            var from = Math.Min(caret, anchor);
            text.RemoveRange(from, Math.Abs(caret - anchor));
            caret = anchor = from;
        }
        ShowText();
        if (tell)
            Changed?.Invoke(Text);
    }

    private int PlaceAt(Vector2 screen)
    {
        if (label == null || text.Count == 0)
            return 0;
        var point = label.Object.Rect.ToLocal(screen) - label.TextCorner;
        // The layout's y grows downwards from the text's upper left corner and the label's
        // upwards, hence the changed sign.
        return Math.Clamp(label.Layout.CharacterAt(point * new Vector2(1, -1)), 0, text.Count);
    }

    /// <summary>The place of the caret, from the field's left edge.</summary>
    private Vector2 CaretPlace(int character)
    {
        if (label?.Object.Tree == null)
            return Vector2.Zero;
        var corner = label.TextCorner - label.Object.Rect.Corner;
        return corner + (label.Text.Length == 0 ? Vector2.Zero : label.Layout.CaretAt(character).Top * new Vector2(1, -1));
    }

    private void ShowText()
    {
        if (label?.Object.Tree == null)
            return;
        // Tags must stay literal, both because players write this and because places in the layout
        // have to match those in the text.
        label.Markup = false;
        label.Text = ToText(0, caret) + composition + ToText(caret, text.Count);
        if (Placeholder != null)
            Placeholder.Object.Active = label.Text.Length == 0;
        if (caretMark == null || selectionMark == null)
            return;
        caretMoved = Tree.Loop.Time.RealElapsed;
        // Must follow the new label text, whose layout it measures, and precede Mark, which copies
        // the label's position after the shift.
        KeepCaretInSight();
        var height = label.Size * 1.25f;
        var at = CaretPlace(caret + (composition.Length > 0 ? compositionCaret : 0)).X;
        caretMark.Get<Panel>()!.Color = CaretColor;
        Mark(caretMark, at, CaretWidth, height);
        var from = CaretPlace(Math.Min(caret, anchor)).X;
        var to = CaretPlace(composition.Length > 0 ? caret + composition.EnumerateRunes().Count() : Math.Max(caret, anchor)).X;
        selectionMark.Active = HasFocus && to > from;
        Mark(selectionMark, from, to - from, composition.Length > 0 ? 2 : height);
        if (composition.Length > 0)
            selectionMark.Rect.AnchoredPosition -= new Vector2(0, height / 2);
    }

    /// <summary>Shifts a text that is wider than its place.</summary>
    private void KeepCaretInSight()
    {
        var rect = label!.Object.Rect;
        var before = scroll;
        var at = CaretPlace(caret + (composition.Length > 0 ? compositionCaret : 0)).X;
        // Moves no further than needed. In a width of 100 a caret at 130 turns a scroll of 0 into
        // 30; going back to 20 then makes it 20. A text that fits returns to 0.
        scroll = label.ShownSize.X <= rect.Size.X ? 0 : Math.Clamp(scroll, at - rect.Size.X, at);
        if (scroll != before)
            rect.AnchoredPosition += new Vector2(before - scroll, 0);
    }

    private void Mark(SceneObject mark, float x, float width, float height)
    {
        mark.Rect.Put(new Vector2(0, 0.5f), Vector2.Zero, new Vector2(width, height));
        var middle = label!.Object.Rect;
        // Turns x, counted from the left edge of the label's rectangle, into the parent's space.
        // Being set anew each time, it also clears the downward shift that ShowText gives the
        // composition line.
        mark.Rect.LocalPosition = middle.LocalPosition + new Vector3(middle.Corner.X + x, middle.Corner.Y + middle.Size.Y / 2, 0);
    }
}

/// <summary>The text that the system passes between programs.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

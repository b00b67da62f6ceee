/*
 * Connects the states of the drawing with the buttons and panels around the picture. A state calls
 * Offer when it begins, which shows its buttons and binds the controller's keys to them; a click
 * is stored and waits until the state asks for it with Take. The remaining methods show or hide
 * the pen, the count, the worth and the tip. Disposal undoes the bindings and clears the display.
 */
using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>What a press of a button means while somebody draws.</summary>
public enum Tool
{
    Ok,
    Finish,
    Undo,
    Back,
    Auto,
    Preview,
    Draw,
}

/// <summary>The buttons beside the picture, and everything else that a state of the drawing shows there.</summary>
public sealed class EditUi : DisposableDisposer
{
    private readonly EditUiElements ui;
    private readonly MenuEventReceiver receiver;
    private readonly ICategoryTranslator<GlimmetText> text;
    /// <summary>
    /// Several tools share a key: Ok, Finish and Draw have Submit, while Undo, Back and Auto have
    /// Cancel. One offer should therefore hold at most one of each group.
    /// </summary>
    private readonly Dictionary<Tool, (KeymapTextButtonUiElements Button, UiControlInput Key)> tools;
    /// <summary>
    /// Holds one press only; a later click replaces one that hasn't been taken.
    /// </summary>
    private Tool? pressed;

    public EditUi(
        EditUiElements ui, Guide guide, IModel model, MenuEventReceiver receiver, ICategoryTranslator<GlimmetText> text, IUserOrGuestPlayer player)
    {
        (this.ui, Guide, this.receiver, this.text) = (ui, guide, receiver, text);
        tools = new()
        {
            [Tool.Ok] = (ui.Ok, UiControlInput.Submit),
            [Tool.Finish] = (ui.Finish, UiControlInput.Submit),
            [Tool.Undo] = (ui.Undo, UiControlInput.Cancel),
            [Tool.Back] = (ui.Back, UiControlInput.Cancel),
            [Tool.Auto] = (ui.Auto, UiControlInput.Cancel),
            [Tool.Preview] = (ui.Preview, UiControlInput.Square),
            [Tool.Draw] = (ui.Draw, UiControlInput.Submit),
        };
        Bind(Tool.Ok, Se.GlimmetLineConfirm);
        Bind(Tool.Finish, Se.GlimmetLineConfirm);
        Bind(Tool.Undo, Se.GlimmetLineRetry);
        Bind(Tool.Back, Se.GlimmetDrawAreaCancel);
        Bind(Tool.Auto, Se.Submit);
        Bind(Tool.Preview, Se.Cancel);
        Bind(Tool.Draw, Se.Submit);
        ui.SelectorKey.Set(UiControlInput.Submit);
        ui.CursorKey.Set(UiControlInput.Submit);
        // Bound to disposal, so that buttons and keys go away however the drawing ends.
        Disposable.Create(TakeAway).AddTo(this);
        AskedPlayers.Call(player).AddTo(this);

        void Bind(Tool tool, Se se) => tools[tool].Button.Button.OnClickEvent(model, se, () => pressed = tool).AddTo(this);
    }

    public Guide Guide { get; }

    public EditUiElements Ui => ui;

    public string Get(GlimmetText key, params object?[] args) => text.Get(key, args);

    /// <summary>What was pressed since it was asked last.</summary>
    public Tool? Take()
    {
        var taken = pressed;
        // Cleared on reading, so one click is answered once. A state should ask once per Update
        // and use that answer.
        pressed = null;
        return taken;
    }

    /// <summary>Shows these buttons and no others; a controller's keys press them.</summary>
    public void Offer(params IReadOnlyList<(Tool Tool, GlimmetText Label)> offered)
    {
        // Drops a click that was meant for the buttons shown before, which the new state would
        // otherwise take for its own.
        pressed = null;
        var keys = new Dictionary<UiControlInput, VelkButton>();
        // Goes through all tools, not just the offered ones, so that buttons of the previous state
        // disappear.
        foreach (var (tool, (button, key)) in tools)
        {
            var isOffered = offered.Any(other => other.Tool == tool);
            button.SetActive(isOffered);
            // Animates only the buttons that lead onward. The alternatives belong to the pattern,
            // so a button that isn't offered has its animation turned off.
            button.Root.SetActiveAnimation(isOffered && tool is Tool.Ok or Tool.Finish or Tool.Draw);
            if (!isOffered)
                continue;
            button.Text = text.Get(offered.First(other => other.Tool == tool).Label);
            button.Set(key);
            // Of two offered tools with the same key, the later one in the table would get it.
            keys[key] = button.Button;
        }
        // Replaces the former keys as a whole. An empty offer, as during drawing, leaves none that
        // press a button.
        receiver.Set(new NullSelector(), null, keys);
    }

    /// <summary>Where a controller holds the pen, and until it draws the key that does.</summary>
    public void ShowPen(in Hand hand, bool isDrawing)
    {
        ui.Cursor.Active = hand.Mode == InputMode.Gamepad;
        ui.Cursor.Rect.Position = new Vector3(hand.Screen, 0);
        ui.CursorKey.Active = !isDrawing;
    }

    public void HidePen() => ui.Cursor.Active = false;

    /// <summary>
    /// The indicator gets the full number and one colour for each line drawn: 2 of 3 lines pass 3
    /// and two colours.
    /// </summary>
    public void ShowLines(int count, int all) =>
        ui.Indicator.Show(all, "", [.. Enumerable.Repeat(ViewConstant.LineColorDrawing, count)]);

    /// <summary>Tells what a line would earn if nobody found it.</summary>
    public DifferenceSize ShowWorth(IReadOnlyList<StrokePoint> line)
    {
        var (length, size) = Difference.CalcSize(line, Constant.DistanceParameters);
        ui.Bonus.Show(length, size, text.Get(size == DifferenceSize.Small ? GlimmetText.NaviBonusNone : GlimmetText.NaviBonus));
        ui.Bonus.Root.Active = true;
        ui.Bonus.Root.SetActiveAnimation(size != DifferenceSize.Small);
        // Returned so that DrawingState can colour the line and notice when its worth changes.
        return size;
    }

    public void HideWorth()
    {
        ui.Bonus.Root.StopActiveAnimation();
        ui.Bonus.Root.Active = false;
    }

    /// <summary>Says something beside a place on the screen, on the side towards the middle of the picture.</summary>
    public void ShowTip(GlimmetText words, bool isFault, Vector2 place, bool isAbove)
    {
        ui.TipText.Text = text.Get(words);
        ui.TipBase.Color = isFault ? Palette.Red.Lower : Palette.Paper;
        ui.TipText.Color = isFault ? Palette.Paper : Palette.Ink;
        ui.Tip.Active = true;
        ui.Tip.Rect.Position = new Vector3(place, 0);
        // Shifts the tip by 34 from the place, so it must follow the line that sets the position,
        // which would overwrite the shift.
        ui.Tip.Rect.AnchoredPosition += new Vector2(0, isAbove ? 34 : -34);
    }

    public void HideTip() => ui.Tip.Active = false;

    private void TakeAway()
    {
        // The scene may be gone before this object is disposed; then there is nothing left to
        // hide.
        if (ui.Root.IsDestroyed)
            return;
        Offer();
        HideWorth();
        // Follows Offer, which has just set an empty table of keys; now there is none at all.
        receiver.Set(new NullSelector(), null, null);
        ui.Root.Active = ui.Tip.Active = ui.Selector.Active = ui.Cursor.Active = ui.RealtimePreview.Root.Active = false;
        ui.RealtimePreview.Clear();
    }
}

/*
 * Decides what becomes of a line after the pen is lifted. CompleteState receives a line that is
 * already in the sketch, so keeping it needs no further step and undoing takes it out again.
 * RetryState receives a refused line that was never added, and only shows it with the reason. Both
 * remember the place, so that another attempt starts from the same close view.
 */
namespace GameScene.Glimmet;

/// <summary>A line is drawn: does it stay? Meanwhile it can be looked at in the whole picture.</summary>
/// <param name="place">Where the player drew it; none for a line of the game, which is seen in the whole picture only.</param>
internal sealed class CompleteState(Sketch sketch, EditUi ui, Vector2? place) : DrawState(sketch, ui)
{
    private bool isClose;

    public override void Activate()
    {
        SoundHolder.Play(Se.GlimmetPenEnd);
        Look(place != null);
        // The line must have been added before this state begins, since the last one in the sketch
        // is taken to be it.
        Ui.ShowWorth(Sketch.Lines[^1].Points!);
        Ui.Guide.Say(Ui.Get(GlimmetText.ConfirmLine), isCall: true);
    }

    public override DrawState? Update(in Hand hand)
    {
        switch (Ui.Take())
        {
            case Tool.Ok:
                hand.Cursor.SetCursorPosition(place ?? new Vector2(0.5f));
                return new ChooseAreaState(Sketch, Ui);
            case Tool.Finish:
                // No choosing state follows to refresh the count, so the last line is counted
                // here. DoneState then makes DrawController hand over the sketch's lines.
                Ui.ShowLines(Sketch.Lines.Count, Sketch.Differences);
                Sketch.ResetZoom();
                Sketch.Redraw(ViewConstant.LineColorFixed);
                return new DoneState(Sketch, Ui);
            case Tool.Undo:
                // Must come before the next state's Activate, which redraws and counts what is
                // left in the sketch.
                Sketch.Undo();
                return place is { } near ? new WaitDrawState(Sketch, Ui, near) : new ChooseAreaState(Sketch, Ui);
            case Tool.Preview:
                Look(!isClose);
                return null;
            default:
                return null;
        }
    }

    public override void Deactivate() => Ui.HideTip();

    private void Look(bool close)
    {
        isClose = close;
        // Close is true only where there is a place: Activate checks it, and the button that
        // toggles the view is offered only with one.
        if (close)
            Sketch.Zoom(place!.Value);
        else
            Sketch.ResetZoom();

        // A line that the player hasn't drawn must be found first.
        Sketch.Redraw(ViewConstant.LineColorFixed, place == null ? ViewConstant.LineColorDrawing : null);
        // Finish takes the place of Ok when the sketch is complete. They share a controller key,
        // so just one of them is offered.
        var keep = Sketch.IsComplete ? (Tool.Finish, GlimmetText.ButtonComplete) : (Tool.Ok, GlimmetText.ButtonConfirm);
        Ui.Offer(place == null
            ? [keep, (Tool.Undo, GlimmetText.ButtonUndo)]
            : [keep, (Tool.Undo, GlimmetText.ButtonUndo), (Tool.Preview, close ? GlimmetText.ButtonOverview : GlimmetText.ButtonZoom)]);
    }
}

/// <summary>A line that nobody could find. The next press draws another one.</summary>
internal sealed class RetryState(Sketch sketch, EditUi ui, Vector2 place, LineStroke line, ValidateResult fault) : DrawState(sketch, ui)
{
    public override float CursorSpeed => 100;

    public override void Activate()
    {
        SoundHolder.Play(Se.GlimmetLineTooShort);
        Ui.Guide.Say(Ui.Get(GlimmetText.NaviDraw), isCall: true);
        Ui.HideWorth();
        // The refused line isn't among the sketch's lines and has to be passed along to be seen.
        Sketch.Redraw(ViewConstant.LineColorFixed, refused: (line, ViewConstant.LineColorError));
        // Starts inside out, so that the first point sets both corners of the box around the line.
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in line.Points!.Select(point => Sketch.ToLocal(point.Position)))
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));

        // On the side towards the middle.
        var isAbove = MathF.Abs(high.Y - 0.5f) < MathF.Abs(low.Y - 0.5f);
        // A line between 0.1 and 0.4 in height has its upper end nearer to 0.5, so the tip goes
        // above it, at 0.4. Sideways it stays within 0.2 to 0.8, even if the line is at the very
        // edge.
        var beside = new Vector2(Math.Clamp((low.X + high.X) / 2, 0.2f, 0.8f), isAbove ? high.Y : low.Y);
        Ui.ShowTip(
            fault == ValidateResult.TooShort ? GlimmetText.ErrorLineTooShort : GlimmetText.ErrorLineOverlap, isFault: true,
            CursorSelector.CalcScreenPosition(Sketch.Range, beside), isAbove);
        Ui.Offer((Tool.Undo, GlimmetText.ButtonUndo));
    }

    public override DrawState? Update(in Hand hand)
    {
        Ui.ShowPen(hand, isDrawing: false);
        // A press on the picture goes before the button. If both come in one frame, the undo isn't
        // taken here, and the Offer of DrawingState clears it.
        return hand.Press == PressState.PressNow ? new DrawingState(Sketch, Ui, place, hand.Mode)
            : Ui.Take() == Tool.Undo ? new WaitDrawState(Sketch, Ui, place)
            : null;
    }

    public override void Deactivate()
    {
        Ui.HidePen();
        Ui.HideTip();
    }
}

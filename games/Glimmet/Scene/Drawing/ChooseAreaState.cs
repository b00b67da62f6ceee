/*
 * Draws the picture whole with a frame over the part that would be magnified, and leaves it once a
 * place, a ready-made line or the preview is chosen. DrawController calls Activate before the
 * first Update and Deactivate after the Update that returns another state. Buttons are asked
 * before presses on the picture. PreviewState shows the same sketch in its final colour and
 * returns to a new ChooseAreaState.
 */
namespace GameScene.Glimmet;

/// <summary>Where will the next line be? A click on the picture comes close to that place, and so does the button for a finger or a pen.</summary>
internal sealed class ChooseAreaState(Sketch sketch, EditUi ui) : DrawState(sketch, ui)
{
    private const float Still = 0.01f;
    private const float ButtonTurns = 0.3f;
    private const float ButtonAside = 6;

    private IPlayLoopsDisposer? moving;
    private Vector2 heard;
    private float heardAt;
    private bool isPlaced;

    public override float CursorSpeed => 200;

    /// <summary>
    /// Runs again on the same object after DrawController has rested. A place that was pressed
    /// before is still noted then, so the draw button is offered again.
    /// </summary>
    public override void Activate()
    {
        Sketch.ResetZoom();
        Sketch.Redraw(ViewConstant.LineColorDrawing);
        Ui.Ui.Selector.Active = true;
        Ui.Guide.Say(Ui.Get(GlimmetText.NaviMakeDifferences, Sketch.Lines.Count + 1, Sketch.Differences), isCall: true);
        Ui.ShowLines(Sketch.Lines.Count, Sketch.Differences);
        Ui.HideWorth();
        Offer();
        moving = SoundHolder.Get(Se.GlimmetDrawAreaMove)?.PlayLoops();
        moving?.Source?.Volume = 0;
    }

    public override DrawState? Update(in Hand hand)
    {
        ShowSelector(hand.Local);
        // Movement is measured between samples more than 0.05 seconds apart, not between frames.
        // The loop is heard when the hand has moved by more than 0.01 of the picture since the
        // last sample; the first has nothing to compare with and stays silent.
        if (hand.Time > heardAt + 0.05f)
        {
            moving?.Source?.Volume = heardAt > 0 && Vector2.Distance(heard, hand.Local) > Still ? 1 : 0;
            (heard, heardAt) = (hand.Local, hand.Time);
        }
        switch (Ui.Take())
        {
            case Tool.Preview:
                return new PreviewState(Sketch, Ui);
            case Tool.Auto:
                Sketch.Add(Sketch.TakeSample());
                return new CompleteState(Sketch, Ui, null);
            case Tool.Draw:
                return ComeClose(hand);
        }
        if (hand.Press != PressState.PressNow)
            return null;

        // A finger covers the place.
        isPlaced = hand.Mode != InputMode.Gamepad && !OnePointer.IsMouseDown;
        if (!isPlaced)
            return ComeClose(hand);
        // The place is noted but not entered yet; only the button that appears now comes close.
        Offer();
        return null;
    }

    public override void Deactivate()
    {
        moving?.Dispose();
        Ui.Ui.Selector.Active = false;
    }

    private void Offer()
    {
        List<(Tool, GlimmetText)> tools = [(Tool.Auto, GlimmetText.ButtonAutoLine)];
        if (Sketch.Lines.Count > 0)
            tools.Add((Tool.Preview, GlimmetText.ButtonPreview));
        if (isPlaced)
            tools.Add((Tool.Draw, GlimmetText.ButtonDraw));
        Ui.Offer(tools);
    }

    private WaitDrawState ComeClose(in Hand hand)
    {
        SoundHolder.Play(Se.GlimmetDrawAreaSelect);
        hand.Cursor.SetCursorPosition(new Vector2(0.5f));
        return new WaitDrawState(Sketch, Ui, hand.Local);
    }

    private void ShowSelector(Vector2 place)
    {
        var (frame, picture) = (Ui.Ui.Selector.Rect, Sketch.Range);
        // The place is kept half a frame away from each edge. At a scale of 4, half is 0.125, so a
        // place of (0.05, 0.5) becomes (0.125, 0.5) and the frame's corner (0, 0.375).
        var half = new Vector2(0.5f / Sketch.ZoomScale);
        var corner = Vector2.Clamp(place, half, Vector2.One - half) - half;
        frame.Put(Vector2.Zero, picture.AnchoredPosition + corner * picture.Size, picture.Size / Sketch.ZoomScale);

        // Below the frame, or above it where there is no room.
        var button = Ui.Ui.Draw.LayoutRect;
        var aside = ButtonAside + button.Size.Y / 2;
        // A button 40 high has an aside of 6 + 20 = 26: it goes to -26, or to the frame's height
        // plus 26 if the place is in the lowest 0.3 of the picture.
        button.AnchoredPosition = new Vector2(0, place.Y < ButtonTurns ? frame.Size.Y + aside : -aside);
    }
}

/// <summary>The picture as the others will see it.</summary>
internal sealed class PreviewState(Sketch sketch, EditUi ui) : DrawState(sketch, ui)
{
    public override void Activate()
    {
        Sketch.ResetZoom();
        Sketch.Redraw(ViewConstant.LineColorFixed);
        Ui.Guide.Say(Ui.Get(GlimmetText.NaviPreview), isCall: false);
        Ui.Offer((Tool.Back, GlimmetText.ButtonBack));
    }

    public override DrawState? Update(in Hand hand) => Ui.Take() == Tool.Back ? new ChooseAreaState(Sketch, Ui) : null;
}

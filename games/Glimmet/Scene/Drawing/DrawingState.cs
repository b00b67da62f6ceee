/*
 * Turns one held press into a line on the magnified picture. WaitDrawState comes close and waits
 * for the press; DrawingState then feeds the hand's position to the recorder in each frame, and
 * shows the growing line with its worth and the time left. When the press or the time ends, the
 * points are thinned and judged. A good line enters the sketch and goes to CompleteState, a
 * refused one goes to RetryState without being added.
 */
using GameScene.Spline;

namespace GameScene.Glimmet;

/// <summary>Close to the picture, with the pen in hand.</summary>
/// <param name="place">Of the picture, to which the player came close.</param>
internal sealed class WaitDrawState(Sketch sketch, EditUi ui, Vector2 place) : DrawState(sketch, ui)
{
    public override float CursorSpeed => 100;

    public override void Activate()
    {
        Sketch.Zoom(place);
        Sketch.Redraw(ViewConstant.LineColorDrawing);
        Ui.Guide.Say(Ui.Get(GlimmetText.NaviDraw), isCall: true);
        Ui.ShowLines(Sketch.Lines.Count, Sketch.Differences);
        Ui.HideWorth();
        Ui.Offer((Tool.Back, GlimmetText.ButtonBack));
    }

    public override DrawState? Update(in Hand hand)
    {
        Ui.ShowPen(hand, isDrawing: false);
        if (Ui.Take() == Tool.Back)
        {
            // The whole picture comes back now, so the cursor returns to the place in it that was
            // magnified.
            hand.Cursor.SetCursorPosition(place);
            return new ChooseAreaState(Sketch, Ui);
        }
        return hand.Press == PressState.PressNow ? new DrawingState(Sketch, Ui, place, hand.Mode) : null;
    }

    public override void Deactivate() => Ui.HidePen();
}

/// <summary>One line, until the pen is lifted or the time for it is over.</summary>
/// <param name="mode">What the player draws with, until the line is done.</param>
internal sealed class DrawingState(Sketch sketch, EditUi ui, Vector2 place, InputMode mode) : DrawState(sketch, ui)
{
    /// <summary>Points a second.</summary>
    private const int Rate = 10;

    /// <summary>The last seconds are counted.</summary>
    private const int Counted = 5;

    /// <summary>How large the whole picture is in the round preview.</summary>
    private const float PreviewSize = 330;

    private readonly HermiteSpline spline = new();
    private readonly StrokeRecorder recorder = new();
    private SplinePointController points = null!;
    private IPlayLoopsDisposer? pen;
    /// <summary>
    /// The worth shown in the previous frame, by which ShowLine notices a change.
    /// </summary>
    private DifferenceSize size = DifferenceSize.Small;
    /// <summary>
    /// Unknown until the first Update, because the time comes only with the hand.
    /// </summary>
    private float? began;
    private (float Time, Vector2 Place) previous;

    public override float CursorSpeed => 30;

    public override InputMode? FixedInputMode => mode;

    public override void Activate()
    {
        points = new SplinePointController(recorder, spline, Rate);
        pen = SoundHolder.Get(Se.GlimmetPenStart)?.PlayLoops();
        Sketch.Redraw(ViewConstant.LineColorDrawing);
        Ui.Offer();

        // It shows what a finger, a pen or the pointer covers.
        Ui.Ui.RealtimePreview.Root.Active = mode == InputMode.Touch;
    }

    public override DrawState? Update(in Hand hand)
    {
        began ??= hand.Time;
        // Whole seconds left, rounded down; the line ends as soon as this is 0. With 20 seconds
        // from a start at 3, time 21.9 gives 1 and goes on, while 22.1 gives 0 and ends.
        var left = (int)MathF.Floor(began.Value + Constant.LineSeconds - hand.Time);
        var isDown = hand.Press != PressState.None && left >= 1;
        var point = Sketch.ToBoard(hand.Local);
        // The last call says that the pen is up, and comes before End reads the recorder.
        points.AddPoint(hand.Time, point, isDown);
        HearPen(hand);
        ShowLine(hand, point, left);
        return isDown ? null : End();
    }

    /// <summary>
    /// Also called when the drawing is interrupted. End hasn't run then, so the unfinished line
    /// never reaches the sketch.
    /// </summary>
    public override void Deactivate()
    {
        pen?.Dispose();
        Ui.HidePen();
        Ui.Ui.RealtimePreview.Root.Active = false;
        Ui.Ui.Bonus.Timer.SetActive(false);
    }

    private void HearPen(in Hand hand)
    {
        // Leaves the volume alone for the first 0.15 seconds, and skips frames without progress in
        // time, which would divide by zero. The volume is full from a tenth of the picture a
        // second: 0.001 in 0.02 seconds gives 0.5.
        if (hand.Time > began + 0.15f && hand.Time > previous.Time)
            pen?.Source?.Volume = Math.Clamp(10 * Vector2.Distance(hand.Local, previous.Place) / (hand.Time - previous.Time), 0, 1);
        previous = (hand.Time, hand.Local);
    }

    private void ShowLine(in Hand hand, Vector2 point, int left)
    {
        // Up to the pen, also between two points.
        var last = new StrokePoint(hand.Time - began!.Value + 0.001f, point, Vector2.Zero);
        // The point at the pen is added for display and measuring only; the recorder doesn't get
        // it.
        var now = Ui.ShowWorth([.. recorder.Points, last]);
        // True only in the frame in which the worth changes, so sound and animation aren't started
        // over while it stays the same.
        if (now != size && now != DifferenceSize.Small)
        {
            SoundHolder.Play(now == DifferenceSize.Huge ? Se.GlimmetLineBoldP3 : Se.GlimmetLineBoldP2);
            var score = Ui.Ui.Bonus.Score;
            UiAnimation.Gain(score, score.Text, default).Detach();
        }
        size = now;
        Sketch.Grow(recorder.Points, last, ViewConstant.GetColor(size));
        Ui.Ui.Bonus.Timer.SetActive(left <= Counted);
        Ui.Ui.Bonus.Timer.Text = $"{Math.Max(left, 0)}";
        Ui.ShowPen(hand, isDrawing: true);
        var texture = Sketch.Texture;
        // Board positions are measured by the longer side on both axes, the preview by each side
        // of its own. In a texture of 1600 by 1200, (0.6, 0.6) becomes (0.6, 0.8).
        var middle = point * Math.Max(texture.Width, texture.Height) / new Vector2(texture.Width, texture.Height);
        Ui.Ui.RealtimePreview.Show(texture, middle, PreviewSize);
    }

    private DrawState End()
    {
        var line = new LineStroke(Thin(recorder.Points));
        var result = Sketch.Validate(line);
        // Judged before it is added: DifferenceValidator counts whatever earlier lines cover as
        // hidden.
        if (result != ValidateResult.Ok)
            return new RetryState(Sketch, Ui, place, line, result);
        Sketch.Add(line);
        return new CompleteState(Sketch, Ui, place);
    }

    /// <summary>Of a pen that rests, the first and the last point are enough.</summary>
    private static StrokePoint[] Thin(IReadOnlyList<StrokePoint> points)
    {
        const float Resting = 0.0001f;
        // The ends are tested first, so IsResting is asked only about points with a neighbour on
        // both sides. If points 3 to 7 of ten rest in one spot, 4 to 6 are dropped, and 3 and 7
        // stay to keep the length of the pause.
        return [.. points.Where((point, i) => i == 0 || i == points.Count - 1 || !IsResting(i))];

        // The point and both its neighbours must be slow, and close together as well. The limit is
        // for squares: it means a speed and a distance below 0.01.
        bool IsResting(int i) =>
            Enumerable.Range(i - 1, 3).All(near => points[near].Velocity.LengthSquared() < Resting)
            && Vector2.DistanceSquared(points[i - 1].Position, points[i].Position) < Resting
            && Vector2.DistanceSquared(points[i].Position, points[i + 1].Position) < Resting;
    }
}

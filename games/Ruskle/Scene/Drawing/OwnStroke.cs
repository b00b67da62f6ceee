using GameScene.Spline;

namespace GameScene.Ruskle;

/// <summary>
/// A stroke by a player of this device. It begins when the pen has been down for a moment and has moved, and ends when it has been up for
/// one: a slip of the hand costs no turn. Its last bit is a sketch until it is known how it goes on.
/// </summary>
/// <param name="isHandedOver">Somebody else at this device may have drawn just before.</param>
/// <param name="begun">The pen is down to stay.</param>
/// <param name="slipped">It was lifted before.</param>
/// <param name="send">Shows the others what is new: from which point on, and the points.</param>
internal sealed class OwnStroke(
    Pen pen, bool isHandedOver, SharedPicture picture, Action begun, Action slipped, Action<int, IReadOnlyList<StrokePoint>> send) : IStroke
{
    /// <summary>Points a second.</summary>
    private const int Rate = 10;
    private const float Moment = 0.15f;
    private const float Delay = 0.1f;

    /// <summary>Whoever holds the pen still for so long wants a dot.</summary>
    private const float Dot = 0.7f;

    /// <summary>So far the pen moves by itself when somebody clicks.</summary>
    private const float Slip = 6;

    /// <summary>Whoever still holds the pen when a turn begins, or puts it down again at once, was the one before.</summary>
    private const float HandOver = 0.3f;

    private readonly TaskCompletionSource<LineStroke?> result = new();
    private readonly HermiteSpline line = new();
    private readonly StrokeRecorder recorder = new();

    /// <summary>Where the pen was of late.</summary>
    private readonly List<(float Time, Vector2 Place)> recent = [];
    private readonly BrushSound sound = new();
    private SplinePointController? points;
    private float time;
    private float painted;
    private float lifted;
    private int sent;
    private bool isReady = !isHandedOver;

    /// <summary>It was down before anybody could draw: a hand that only leans on the screen wants no dot.</summary>
    private bool isLeaning;

    /// <summary>There when the pen has been lifted, and none when it was lost; whoever waits for it ends with the turn.</summary>
    public Task<LineStroke?> Result => result.Task;

    /// <summary>As far as it has come.</summary>
    public LineStroke Drawn => new([.. recorder.Points]);

    public Vector2? Place => pen.HasMoved ? pen.Place : null;

    public void Update()
    {
        time += GameTime.DeltaTime;
        var (isDown, isNew) = pen.Read();
        isReady = isReady || pen.IsOwn || (!isDown && time > HandOver);
        if (!isReady && time > HandOver)
            pen.LetGo();
        if (result.Task.IsCompleted || !isReady)
            return;
        if (points != null)
            Draw(isDown);
        else if (recent.Count > 0 || isNew)
            Begin(isDown);
    }

    public void Dispose() => sound.Dispose();

    private void Begin(bool isDown)
    {
        if (pen.IsTakenOver)
            recent.Clear();
        if (recent.Count == 0)
        {
            isLeaning = !pen.IsTakenOver;
            SoundHolder.Play(Se.RuskleDrawStart);
        }
        recent.Add((time, pen.LineEnd));
        var hasMoved = recent.Any(place => Vector2.Distance(place.Place, recent[0].Place) > Slip);

        // Whoever was still busy with the buttons when their turn began has a moment to let go.
        var canBeSlip = time < recent[0].Time + (hasMoved ? Moment : Dot) || (isHandedOver && time < HandOver);
        if (canBeSlip || (isLeaning && !hasMoved && !isDown))
        {
            if (!isDown)
            {
                recent.Clear();
                pen.FixedMode = null;
                slipped();
            }
            picture.DrawAhead(recent.Select(place => place.Place));
            return;
        }
        if (isDown && !hasMoved)
        {
            // Nobody takes the line from a gamepad with a mouse.
            if (pen.Mode == InputMode.Gamepad)
                pen.FixedMode = InputMode.Gamepad;

            // A dot only once it is lifted: a hand that rests there leaves the paper to the first finger that moves.
            recent.RemoveRange(1, recent.Count - 2);

            // The others see a line as slowly as it was drawn: they don't wait for what was thought before it.
            recent[0] = (time - Dot, recent[0].Place);
            return;
        }
        pen.FixedMode = pen.Mode;
        points = new SplinePointController(recorder, line, Rate);
        painted = MathF.Min(recent[0].Time, time - Delay);
        foreach (var (moment, place) in recent)
            points.AddPoint(moment, place, holding: true);
        begun();
    }

    private void Draw(bool isDown)
    {
        if (pen.IsLost)
        {
            sound.Dispose();
            result.TrySetResult(null);
            return;
        }
        lifted = isDown ? 0 : lifted + GameTime.DeltaTime;
        if (isDown)
            recent.Add((time, pen.LineEnd));
        var isOver = lifted > Moment;
        points!.AddPoint(time, pen.LineEnd, holding: !isOver);
        if (isOver)
        {
            picture.Draw(line, painted, time);
            Send();
            sound.Dispose();
            result.TrySetResult(Drawn);
            return;
        }
        if (isDown)
            Send();
        sound.Play(pen.Place, isDown ? time : null);
        picture.Draw(line, painted, time - Delay);
        painted = time - Delay;
        recent.RemoveAll(place => place.Time <= painted);
        if (line.Available && painted >= line.MinTime)
            picture.DrawAhead([line.GetSplinePoint(MathF.Min(painted, line.MaxTime)), .. recent.Select(place => place.Place)]);
    }

    private void Send()
    {
        if (recorder.Points.Count == sent)
            return;
        send(sent, [.. recorder.Points.Skip(sent)]);
        sent = recorder.Points.Count;
    }
}

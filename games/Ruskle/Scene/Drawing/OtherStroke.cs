using GameScene.Spline;

namespace GameScene.Ruskle;

/// <summary>A stroke that comes in pieces from another device. It is shown at the pace at which it was drawn.</summary>
/// <param name="begun">The first piece is there.</param>
internal sealed class OtherStroke(SharedPicture picture, Action begun) : IStroke
{
    /// <summary>It begins that late, so that the next piece is there in time.</summary>
    private const float Delay = 0.1f;

    private HermiteSpline line = new();
    private BrushSound? sound;
    private float painted;
    private double began;

    public Vector2? Place => line.Available ? line.GetSplinePoint(MathF.Max(painted, line.MinTime)) : null;

    /// <summary>A piece that comes twice, or after a gap, is left out: the whole stroke follows. Who has lost the controller begins again.</summary>
    public void Add(int start, IReadOnlyList<StrokePoint> points)
    {
        if (start == 0 && points.Count > 0 && line.Points.Count > 0 && !points[0].Equals(line.Points[0]))
        {
            picture.BeginAgain();
            line = new HermiteSpline();
            sound?.Dispose();
        }
        if (start != line.Points.Count || points.Count == 0 || (line.Available && points[0].Time < line.MaxTime))
            return;
        line.AddPoints(points);
        if (start > 0)
            return;
        (painted, began, sound) = (line.MinTime - Delay, GameTime.Time, new BrushSound());
        SoundHolder.Play(Se.RuskleDrawStart);
        begun();
    }

    public void Update()
    {
        if (!line.Available)
            return;
        var now = MathF.Min(painted + GameTime.DeltaTime, line.MaxTime);
        picture.Draw(line, painted, now);
        painted = now;
        sound!.Play(Place!.Value, (float)(GameTime.Time - began));
    }

    /// <summary>Ends when all of the stroke has been shown; one that didn't come in pieces is simply there.</summary>
    public async Task ShowAll(LineStroke stroke, CancellationToken token, SkipToken skip)
    {
        if (line.Available)
        {
            line.AddPoints(stroke.Points!.Skip(line.Points.Count).Where(point => point.Time >= line.MaxTime));
            await Frame.Until(() => skip.IsRequested || painted >= line.MaxTime, token);
        }
    }

    public void Dispose() => sound?.Dispose();
}

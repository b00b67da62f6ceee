/*
 * Tests how pointer samples become a stroke: a SplinePointController takes timed positions, thins
 * them by its rate and feeds both a StrokeRecorder and a HermiteSpline. The recorder's times count
 * from the first sample, while the spline keeps the caller's own times. The last tests leave the
 * controller out and ask the spline directly for its range and its points, and for what it does
 * when it is empty or asked outside its time.
 */
using System.Numerics;
using Game;
using GameScene.Spline;

namespace Ludaro.GameScene.Tests;

public sealed class StrokeTests
{
    [Fact]
    public void ALineIsThinnedAndEndsWhereThePointerGoesUp()
    {
        var (recorder, spline) = (new StrokeRecorder(), new HermiteSpline());
        var controller = new SplinePointController(recorder, spline, rate: 6);
        // At rate 6 points are at least a sixth of a second apart while the pointer is down, so of
        // samples every 0.1 seconds only every second one makes a point. The call after the loop
        // lifts the pointer and adds the rest of the line.
        for (var i = 0; i <= 4; i++)
            controller.AddPoint(10 + i * 0.1f, new Vector2(i, 2 * i), holding: true);
        controller.AddPoint(10.5f, new Vector2(7, 10), holding: false);

        // While the pointer is down a point lags one sample behind it.
        Assert.Equal([0, 1, 3, 4, 7], recorder.Points.Select(point => point.Position.X));
        // Counted from the first sample, so 10.2 becomes 0.2. Lifting the pointer brings two
        // points at 0.5: the lagging position 4 and then the final 7.
        float[] times = [0, 0.2f, 0.4f, 0.5f, 0.5f];
        Assert.All(recorder.Points.Zip(times), pair => Assert.Equal(pair.Second, pair.First.Time, 0.0001f));
        // X grows by 1 and Y by 2 in each 0.1 seconds, which makes 10 and 20 a second.
        Assert.Equal(10, recorder.Points[1].Velocity.X, 0.01f);
        Assert.Equal(20, recorder.Points[2].Velocity.Y, 0.01f);
        Assert.Equal(Vector2.Zero, recorder.Points[^1].Velocity);

        var replayed = new HermiteSpline();
        replayed.AddPoints(recorder.Points);
        // The live spline begins at 10 and the replayed one at 0, hence the shift.
        for (var time = 0f; time < 0.5f; time += 0.05f)
            Assert.InRange(Vector2.Distance(spline.GetSplinePoint(10 + time), replayed.GetSplinePoint(time)), 0, 0.001f);
    }

    [Fact]
    public void ATapIsAPointThatStandsStill()
    {
        var recorder = new StrokeRecorder3();
        new SplinePointController3(recorder, new HermiteSpline3(), 10).AddPoint(3, Vector3.One, holding: false);
        // One sample with the pointer already up gives three equal points, at time 0 although the
        // sample came at 3.
        Assert.Equal(Enumerable.Repeat(new StrokePoint3(0, Vector3.One, Vector3.Zero), 3), recorder.Points);
    }

    /// <summary>As when the game pauses.</summary>
    [Fact]
    public void TimeThatStandsStillSpoilsNoLine()
    {
        var recorder = new StrokeRecorder();
        var controller = new SplinePointController(recorder, new HermiteSpline(), 60);
        // Samples with equal times leave no time to divide a distance by, and that must not make a
        // velocity infinite or NaN.
        foreach (var (time, x) in new[] { (1f, 0), (1, 5), (1, 9), (1.1f, 10), (1.1f, 12) })
            controller.AddPoint(time, new Vector2(x, 0), holding: true);
        controller.AddPoint(1.1f, new Vector2(12, 0), holding: false);
        Assert.All(recorder.Points, point => Assert.True(float.IsFinite(point.Velocity.X)));
    }

    /// <summary>A finger tells sixty times a second where it is, however many pictures the screen shows.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(360)]
    [InlineData(1000)]
    public void ACircleIsRoundOnAnyScreen(int rate)
    {
        var spline = new HermiteSpline();
        var controller = new SplinePointController(new StrokeRecorder(), spline, rate: 10);
        for (var frame = 0; frame <= rate; frame++)
        {
            // The integer division holds the finger still between its reports: at 360 frames a
            // second six frames in a row share one place, at 60 each has its own.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (frame * 60 / rate) / 60);
            controller.AddPoint((float)frame / rate, new Vector2(cos, sin) * 100, holding: frame < rate);
        }
        for (var time = 0f; time < 1; time += 0.01f)
            Assert.InRange(spline.GetSplinePoint(time).Length(), 95, 105);
    }

    [Fact]
    public void ACurvePassesItsPointsWithTheirVelocities()
    {
        var curve = new HermiteSpline3();
        curve.AddPoint(new(1, new(0, 0, 5), new(0, 4, 0)));
        curve.AddPoint(new(3, new(2, 0, 5), new(0, -4, 0)));
        curve.AddPoint(new(4, new(9, 1, 0), default));
        Assert.Equal((1, 4), (curve.MinTime, curve.MaxTime));
        // Halfway, the mean of the two ends is (1, 0, 5). The velocities add an eighth of the span
        // of 2 times their difference of 8, so Y is 2.
        Assert.Equal(new Vector3(1, 2, 5), curve.GetSplinePoint(2));
        Assert.Equal(curve.Points.Select(point => point.Position), curve.Points.Select(point => curve.GetSplinePoint(point.Time)));
    }

    [Fact]
    public void OutsideItsTimeThereIsNoCurve()
    {
        var curve = new HermiteSpline();
        Assert.False(curve.Available);
        Assert.Throws<InvalidOperationException>(() => curve.MaxTime);
        Fails("Points.IsEmpty()", 1);
        curve.AddPoint(new(1, new(2, 2), default));
        Assert.Equal(new Vector2(2, 2), curve.GetSplinePoint(1));
        curve.AddPoint(new(1, new(4, 6), default));
        // Two points at the same time have no span between them, and the answer is their middle.
        Assert.Equal(new Vector2(3, 4), curve.GetSplinePoint(1));
        Fails("Points.First().Time > time", 0.9f);
        Fails("Points.Last().Time < time", 1.1f);

        void Fails(string message, float time) =>
            Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => curve.GetSplinePoint(time)).Message);
    }
}

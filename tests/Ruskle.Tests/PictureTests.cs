/*
 * Tests SharedPicture and OtherStroke by drawing strokes and comparing the pixels that come out. A
 * stroke opens with Begin, may grow through Draw and closes with Finish, whose stroke takes the
 * place of whatever the pieces had drawn. The tests look at single places through At and compare
 * them with Paper or Wax, or they compare copies of the whole texture taken by Pixels. xUnit
 * builds the class anew for each test, so no test sees another's strokes.
 */
using System.Numerics;
using Game;
using Game.Ruskle;
using GameScene.Ruskle;
using GameScene.Spline;

namespace Ludaro.Ruskle.Tests;

public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// Thirteen points, 0.1 s apart, go once round a circle of radius 100 and end after 1.2 s where
    /// they began. The tangents are speeds: 2π · 100 / 1.2 is about 524 a second, so 520 keeps the
    /// spline nearly round.
    /// </summary>
    private static readonly LineStroke Circle = new([.. Enumerable.Range(0, 13).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
        return new StrokePoint(i * 0.1f, new Vector2(cos, sin) * 100, new Vector2(-sin, cos) * 520);
    })]);

    private readonly SharedPicture picture = new(resolution: 2);

    public void Dispose() => picture.Dispose();

    /// <summary>Wherever the pieces of a stroke end, everybody sees the same in the end.</summary>
    [Fact]
    public void WhatCountsTakesThePlaceOfWhatWasSeen()
    {
        Draw(picture, Circle);
        var expected = Pixels(picture);
        Assert.Equal((Paper, Wax(BrushColor.Blue), Paper), (At(new(0, 0)), At(new(100, 0)), At(new(95, 0))));

        using var late = new SharedPicture(resolution: 2);
        late.Begin(new BrushPattern(BrushColor.Blue, 0));
        var seen = new HermiteSpline();
        seen.AddPoints(Circle.Points!.Take(7));
        // Only the points up to 0.6 s are known here, and the pieces begin before the first point
        // and end between points. Finish must still give the pixels of a circle that never came in
        // pieces.
        for (var time = -0.1f; time < 0.6f; time += 0.03f)
            late.Draw(seen, time, time + 0.03f);
        Assert.NotEqual(expected, Pixels(late));
        late.Finish(Circle);
        Assert.Equal(expected, Pixels(late));
    }

    [Fact]
    public void AStrokeThatWasBrokenOffLeavesNothingAndTheOthersStay()
    {
        Draw(picture, Circle);
        var before = Pixels(picture);
        picture.Begin(new BrushPattern(BrushColor.Red, 1));
        var line = new HermiteSpline();
        line.AddPoints([new(0, new(-100, 0), default), new(1, new(100, 0), default)]);
        picture.Draw(line, 0, 1);
        Assert.NotEqual(before, Pixels(picture));
        // An empty stroke closes the red one: its pieces go, while the finished blue circle stays.
        picture.Finish(new LineStroke([]));
        Assert.Equal(before, Pixels(picture));
    }

    /// <summary>Pieces that come twice or after a gap count for nothing; the whole stroke brings what is missing.</summary>
    [Fact]
    public void WhatAnotherDrawsIsShownAtThatPace()
    {
        using var program = new MenusProgram();
        program.Await(() => SoundHolder.Load(GameScene.Ruskle.AddressableAssets.SeList));
        picture.Begin(new BrushPattern(BrushColor.Blue, 0));
        var begun = 0;
        var stroke = program.Do(() => new OtherStroke(picture, () => begun++));
        // (1, 3) lacks point 0 and (6, 9) lacks points 4 and 5, so neither counts; (0, 4) counts
        // once and (4, 6) joins on to it, which leaves points 0 to 5.
        foreach (var (start, end) in new[] { (1, 3), (0, 4), (0, 4), (6, 9), (4, 6) })
            program.Do(() => stroke.Add(start, [.. Circle.Points!.Take(end).Skip(start)]));
        Assert.Equal(1, begun);
        Pass(0.35f);
        // Point 2 is due at 0.2 s and point 4 at 0.4 s, so after about 0.35 s the pen has passed
        // only the first, although both have arrived.
        Assert.Equal((Wax(BrushColor.Blue), Paper), (At(Circle.Points![2].Position), At(Circle.Points[4].Position)));

        var shown = program.Do(() => stroke.ShowAll(Circle, default, default));
        Pass(0.5f);
        // Point 10 is due at 1.0 s and the end at 1.2 s: about 0.85 s have passed here, and about
        // 1.45 s at the next check.
        Assert.Equal((false, Paper), (shown.IsCompleted, At(Circle.Points[10].Position)));
        Pass(0.6f);
        Assert.Equal((true, Wax(BrushColor.Blue)), (shown.IsCompleted, At(Circle.Points[10].Position)));
        program.Do(stroke.Dispose);

        void Pass(float seconds)
        {
            for (var time = 0f; time < seconds; time += 0.05f)
            {
                program.Host.Loop.Step(0.05);
                program.Do(stroke.Update);
            }
        }
    }

    /// <summary>The last bit up to the pen leaves nothing behind where the line turns out to go another way.</summary>
    [Fact]
    public void WhatIsDrawnAheadIsTakenBack()
    {
        using var plain = new SharedPicture(resolution: 2);
        foreach (var paper in new[] { picture, plain })
            paper.Begin(new BrushPattern(BrushColor.Blue, 0));
        var line = new HermiteSpline();
        line.AddPoints(Circle.Points!);
        for (var time = 0f; time < 1.2f; time += 0.1f)
        {
            picture.Draw(line, time, time + 0.1f);
            plain.Draw(line, time, time + 0.1f);
            // The circle itself stays away from the middle, so wax there can only come from the
            // line ahead.
            picture.DrawAhead([line.GetSplinePoint(time + 0.05f), new(0, 0), new(10, -30)]);
            Assert.Equal(Wax(BrushColor.Blue), At(new(0, 0)));
        }
        picture.DrawAhead([]);
        Assert.Equal(Pixels(plain), Pixels(picture));
    }

    [Fact]
    public void AFinerScreenShowsTheSamePictureFiner()
    {
        Draw(picture, Circle);
        picture.Begin(new BrushPattern(BrushColor.Red, 0));
        var line = new HermiteSpline();
        line.AddPoints([new(0, new(-100, 0), default), new(1, new(100, 0), default)]);
        // Half the time of the red line brings it to x = 0, so -50 is red and 50 still blank. The
        // new resolution has to keep this open stroke as well as the finished circle.
        picture.Draw(line, 0, 0.5f);
        picture.SetResolution(3);
        Assert.Equal((1440, 1080), (picture.Texture.CurrentValue.Width, picture.Texture.CurrentValue.Height));
        Assert.Equal((Wax(BrushColor.Blue), Wax(BrushColor.Red), Paper), (At(new(0, 100)), At(new(-50, 0)), At(new(50, 0))));
    }

    /// <summary>Nobody can stop a table with a line that leads far away.</summary>
    [Fact]
    public void ALineIsClippedToThePaper()
    {
        StrokePoint[] wild = [.. Enumerable.Range(0, 200).Select(i => new StrokePoint(i * 0.05f, new((i % 2 * 2 - 1) * 4000, i * 10), new(999_999, -999_999)))];
        var stroke = new LineStroke(wild).OrEmpty();
        Assert.Same(wild, stroke.Points);
        // This is the processor time of the whole process, not time on the clock.
        var begin = Environment.CpuUsage.TotalTime;
        Draw(picture, stroke);
        Assert.InRange((Environment.CpuUsage.TotalTime - begin).TotalSeconds, 0, 20);
    }

    private static Color Paper => SharedPicture.Paper;

    private static Color Wax(BrushColor color) => PackedAgain(color.ToColor());

    /// <summary>
    /// Sends the colour through a texture, so that it's rounded just as the picture's own pixels
    /// are and can be compared exactly.
    /// </summary>
    private static Color PackedAgain(Color color)
    {
        using var pixel = new Texture("Pixel", 1, 1);
        pixel[0, 0] = color;
        return pixel[0, 0];
    }

    private static void Draw(SharedPicture picture, LineStroke stroke)
    {
        picture.Begin(new BrushPattern(BrushColor.Blue, 0));
        picture.Finish(stroke);
    }

    /// <summary>
    /// The spread makes a new array, so a snapshot stays as it was while the picture is drawn on.
    /// </summary>
    private static byte[] Pixels(SharedPicture picture) => [.. picture.Texture.CurrentValue.Pixels];

    private Color At(Vector2 place)
    {
        // Places count from the middle of the paper with y upwards, pixels from a corner with y
        // downwards. On a paper of 480 by 360 at resolution 2, (100, 0) is pixel (680, 360).
        var (texture, unit) = (picture.Texture.CurrentValue, picture.Resolution);
        return texture[(int)((place.X + Constant.Paper.X / 2) * unit), (int)((Constant.Paper.Y / 2 - place.Y) * unit)];
    }
}

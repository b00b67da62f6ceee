using System.Runtime.InteropServices;
using GameScene.Spline;

namespace GameScene.Ruskle;

/// <summary>
/// What everybody has drawn so far, on paper as fine as the screen. What is seen of a stroke while it is drawn is taken back at its end, and
/// the stroke that counts takes its place: so all members have the same picture.
/// </summary>
public sealed class SharedPicture : IDisposable
{
    /// <summary>Half the width of a line.</summary>
    private const float Radius = 3;

    /// <summary>A line is made of straight pieces no longer than that, or of as many halves.</summary>
    private const float LongestPiece = 1.2f;
    private const int MostHalves = 8;
    private const int FewestHalves = 1;

    /// <summary>A little warmer than white.</summary>
    public static readonly Color32 Paper = new(255, 253, 246);

    private readonly List<(LineStroke Stroke, BrushPattern Brush)> finished = [];
    private readonly ReactiveProperty<Texture> texture;

    /// <summary>How much the pixels that lie ahead were covered before, in the order in which they changed.</summary>
    private readonly List<(int Pixel, byte Cover)> ahead = [];
    private bool isAhead;
    private byte[] below = [];
    private byte[] covered = [];
    private BrushPattern? brush;
    private (HermiteSpline Line, float Until)? seen;

    /// <param name="resolution">Pixels for each unit of the paper.</param>
    public SharedPicture(float resolution)
    {
        Resolution = resolution;
        texture = new ReactiveProperty<Texture>(CreatePaper());
    }

    /// <summary>Another one when the paper becomes finer.</summary>
    public ReadOnlyReactiveProperty<Texture> Texture => texture;

    public float Resolution { get; private set; }

    /// <summary>Draws everything anew where the screen has changed.</summary>
    public void SetResolution(float resolution)
    {
        if (resolution == Resolution)
            return;
        var before = texture.Value;
        ahead.Clear();
        Resolution = resolution;
        texture.Value = CreatePaper();
        before.Dispose();
        var (present, live) = (brush, seen);
        foreach (var (stroke, pattern) in finished)
        {
            Begin(pattern);
            Draw(stroke);
        }
        (brush, seen) = (null, null);
        if (present != null)
            Begin(present);
        if (live is { } shown)
            Draw(shown.Line, shown.Line.MinTime, shown.Until);
    }

    /// <summary>From now on this crayon draws.</summary>
    public void Begin(BrushPattern next)
    {
        (brush, seen) = (next, null);
        ahead.Clear();
        texture.Value.Pixels.CopyTo(below, 0);
        Array.Clear(covered);
    }

    /// <summary>Takes back what is seen of the stroke, which is drawn anew.</summary>
    public void BeginAgain()
    {
        TakeBack();
        below.CopyTo(texture.Value.Pixels, 0);
        texture.Value.Apply();
        Begin(brush!);
    }

    /// <summary>Shows the last bit up to the pen, until it is known how the line goes on.</summary>
    public void DrawAhead(IEnumerable<Vector2> way)
    {
        TakeBack();
        isAhead = true;
        foreach (var (start, end) in way.Zip(way.Skip(1)))
            Paint(start, end);
        isAhead = false;
    }

    /// <summary>Shows a part of the stroke that is being drawn.</summary>
    public void Draw(HermiteSpline line, float from, float to)
    {
        TakeBack();
        if (!line.Available || from > to || to < line.MinTime || from > line.MaxTime)
            return;
        (from, to) = (MathF.Max(from, line.MinTime), MathF.Min(to, line.MaxTime));
        seen = (line, to);

        // From point to point, so that a line that comes back to its beginning isn't taken for a dot.
        foreach (var point in line.Points)
        {
            if (point.Time <= from || point.Time >= to)
                continue;
            Halve(line, from, line.GetSplinePoint(from), point.Time, point.Position, 0);
            from = point.Time;
        }
        Halve(line, from, line.GetSplinePoint(from), to, line.GetSplinePoint(to), 0);
    }

    /// <summary>What was seen goes, and what counts stays.</summary>
    public void Finish(LineStroke stroke)
    {
        TakeBack();
        if (seen != null)
        {
            below.CopyTo(texture.Value.Pixels, 0);
            texture.Value.Apply();
            Array.Clear(covered);
        }
        Draw(stroke);
        finished.Add((stroke, brush!));
        (brush, seen) = (null, null);
    }

    /// <summary>For where it is seen from afar.</summary>
    public Texture Copy() =>
        new("Finished picture", texture.Value.Width, texture.Value.Height, [.. texture.Value.Pixels]) { Mipmaps = true };

    public void Dispose() => texture.Value.Dispose();

    private Texture CreatePaper()
    {
        var size = Constant.Paper * Resolution;
        var paper = new Texture("Picture", (int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        MemoryMarshal.Cast<byte, Color32>(paper.Pixels.AsSpan()).Fill(Paper);
        paper.Apply();
        (below, covered) = (new byte[paper.Pixels.Length], new byte[paper.Width * paper.Height]);
        return paper;
    }

    private void Draw(LineStroke stroke)
    {
        var line = new HermiteSpline();
        line.AddPoints(stroke.Points!);
        if (line.Available)
            Draw(line, line.MinTime, line.MaxTime);
    }

    private void Halve(HermiteSpline line, float from, Vector2 start, float to, Vector2 end, int halves)
    {
        if (halves >= MostHalves || (halves >= FewestHalves && Vector2.Distance(start, end) <= LongestPiece))
        {
            Paint(start, end);
            return;
        }
        var time = (from + to) / 2;
        var middle = line.GetSplinePoint(time);
        Halve(line, from, start, time, middle, halves + 1);
        Halve(line, time, middle, to, end, halves + 1);
    }

    /// <summary>A straight piece with round ends. Where pieces meet, a pixel is covered as much as by the one that covers it most.</summary>
    private void Paint(Vector2 start, Vector2 end)
    {
        var paper = texture.Value;
        var (radius, way) = (Radius * Resolution, ToPixel(end) - ToPixel(start));
        var (from, reach, length) = (ToPixel(start), new Vector2(radius + 1), way.LengthSquared());
        var low = Vector2.Max(Vector2.Min(from, from + way) - reach, Vector2.Zero);
        var high = Vector2.Min(Vector2.Max(from, from + way) + reach, new Vector2(paper.Width, paper.Height));
        var (left, top, right, bottom) = ((int)low.X, (int)low.Y, (int)high.X, (int)high.Y);
        if (left >= right || top >= bottom)
            return;
        for (var y = top; y < bottom; y++)
        {
            for (var x = left; x < right; x++)
            {
                var place = new Vector2(x + 0.5f, y + 0.5f);
                var along = length > 0 ? Math.Clamp(Vector2.Dot(place - from, way) / length, 0, 1) : 0;
                var cover = (byte)(Math.Clamp(radius + 0.5f - Vector2.Distance(place, from + way * along), 0, 1) * 255);
                if (cover > covered[y * paper.Width + x])
                    Cover(paper, x, y, cover);
            }
        }
        paper.Apply(left, top, right - left, bottom - top);
    }

    private void TakeBack()
    {
        var (paper, low, high) = (texture.Value, new Vector2(float.MaxValue), Vector2.Zero);
        for (var i = ahead.Count - 1; i >= 0; i--)
        {
            var (y, x) = Math.DivRem(ahead[i].Pixel, paper.Width);
            (low, high) = (Vector2.Min(low, new(x, y)), Vector2.Max(high, new(x + 1, y + 1)));
            Cover(paper, x, y, ahead[i].Cover);
        }
        if (ahead.Count > 0)
            paper.Apply((int)low.X, (int)low.Y, (int)(high.X - low.X), (int)(high.Y - low.Y));
        ahead.Clear();
    }

    private void Cover(Texture paper, int x, int y, byte cover)
    {
        var pixel = y * paper.Width + x;
        if (isAhead)
            ahead.Add((pixel, covered[pixel]));
        covered[pixel] = cover;
        var wax = brush!.GetColor(new Vector2(x, paper.Height - y) / Resolution, 1 / Resolution).Packed;
        for (var part = 0; part < 3; part++)
        {
            var (under, over) = (below[pixel * 4 + part], (byte)(wax >> (8 * part)));
            paper.Pixels[pixel * 4 + part] = (byte)(under + (over - under) * cover / 255);
        }
    }

    /// <summary>Units count from the paper's middle upwards, pixels from its upper left corner.</summary>
    private Vector2 ToPixel(Vector2 place) => new Vector2(place.X + Constant.Paper.X / 2, Constant.Paper.Y / 2 - place.Y) * Resolution;
}

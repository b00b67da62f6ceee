using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>A picture in the hands of somebody who hides lines in it.</summary>
/// <param name="place">Where the picture is on the screen.</param>
/// <param name="differences">How many lines there are to be.</param>
public sealed class Sketch(Illustration illustration, Texture plain, PictureBoard board, PicturePlace place, int differences) : IDisposable
{
    /// <summary>So many times as large, a part of the picture fills its place.</summary>
    public const float ZoomScale = 3;

    private readonly ImageRenderer image = new(plain);
    private readonly List<LineStroke> lines = [];
    private readonly List<LineStroke> samples = [.. illustration.Lines.Shuffle(LinqExtensions.DefaultRandom)];
    private Vector2? pivot;

    public RectTransform Range => place.Object.Rect;

    public int Differences => differences;

    public IReadOnlyList<LineStroke> Lines => lines;

    public bool IsComplete => lines.Count >= differences;

    public Texture Texture => image.Texture;

    /// <summary>Shows the picture as it will be searched, or as it is now.</summary>
    public void Begin()
    {
        board.Lay(place, image.Texture, illustration.Orientation);
        Redraw(ViewConstant.LineColorFixed);
    }

    public void Add(LineStroke line) => lines.Add(line);

    public void Undo() => lines.RemoveAt(lines.Count - 1);

    /// <summary>A line that looks at home in the picture, and that nobody has drawn yet.</summary>
    public LineStroke TakeSample()
    {
        var sample = samples.FirstOrDefault(sample => Validate(sample) == ValidateResult.Ok) ?? samples[0];
        samples.Remove(sample);
        samples.Add(sample);
        return sample;
    }

    /// <summary>The time is over: lines of the game take the places of those that are missing.</summary>
    public LineStroke[] Complete()
    {
        while (!IsComplete && samples.Find(sample => Validate(sample) == ValidateResult.Ok) is { } fitting)
            Add(fitting);

        // Only tests ask for more than there are.
        for (var sample = 0; !IsComplete; sample++)
            Add(samples[sample % samples.Count]);
        return [.. lines];
    }

    public ValidateResult Validate(LineStroke line) => DifferenceValidator.Validate(lines, line, plain.Pixels, plain.Width, plain.Height);

    /// <param name="last">The colour of the latest line, where it stands out.</param>
    /// <param name="refused">A line that doesn't count.</param>
    public void Redraw(Color color, Color? last = null, (LineStroke Stroke, Color Color)? refused = null) => image.Show(
        [.. lines.Select((line, i) => (line, i == lines.Count - 1 ? last ?? color : color)), .. refused is { } drawn ? new[] { drawn } : []]);

    /// <summary>Shows the line that is being drawn, up to the pen.</summary>
    public void Grow(IReadOnlyList<StrokePoint> line, StrokePoint pen, Color color) => image.Grow(line, pen, color);

    /// <summary>Comes close to a place of the screen's picture, and stays within its edges.</summary>
    public void Zoom(Vector2 place)
    {
        var part = 1 / ZoomScale;
        pivot = Vector2.Clamp((place - new Vector2(part / 2)) / (1 - part), Vector2.Zero, Vector2.One);
        board.Sheet.Zoom(ZoomScale, new Vector2(pivot.Value.X, 1 - pivot.Value.Y));
    }

    public void ResetZoom()
    {
        pivot = null;
        board.Sheet.Zoom(1, Vector2.Zero);
    }

    /// <summary>From a place on the screen, from 0 to 1, to the same one in the rules.</summary>
    public Vector2 ToBoard(Vector2 local) => ViewConstant.CanvasToBoardPoint(
        pivot is { } still ? local / ZoomScale + still * (1 - 1 / ZoomScale) : local, illustration);

    public Vector2 ToLocal(Vector2 place)
    {
        var local = ViewConstant.BoardToCanvasPoint(place, illustration);
        return pivot is { } still ? (local - still * (1 - 1 / ZoomScale)) * ZoomScale : local;
    }

    public void Dispose()
    {
        ResetZoom();
        board.Object.Active = false;
        image.Dispose();
    }
}

/*
 * Loads names, orientations and sample lines of the pictures from an embedded text resource, once,
 * at the first Get. Each non-empty line of text is one picture, and its position is the value of
 * its IllustId. Read splits it at semicolons into a head and strokes, and ReadStroke turns places
 * into timed points with the velocities that StrokeCurve needs.
 */
using System.Globalization;

namespace GameScene.Glimmet;

public enum IllustOrientation
{
    Portrait,
    Landscape,
}

/// <summary>What is known of a picture without seeing it: how it lies, and lines that look at home in it.</summary>
/// <param name="Name">Of its file.</param>
public sealed record Illustration(string Name, IllustOrientation Orientation, IReadOnlyList<LineStroke> Lines)
{
    private const float Unit = 1 / 10000f;

    /// <summary>Somebody's stand-in draws at ten points a second.</summary>
    private const float Pace = 0.1f;

    private static readonly Lazy<Illustration[]> All = new(Load);

    public Vector2 Size => Orientation == IllustOrientation.Landscape ? new(1, Constant.ShortSide) : new(Constant.ShortSide, 1);

    public Vector2 Middle => Size / 2;

    public static Illustration Get(IllustId illust) => All.Value[illust.Value];

    private static Illustration[] Load()
    {
        // Single throws unless exactly one resource has this ending.
        using var file = typeof(Illustration).Assembly.GetManifestResourceStream(
            typeof(Illustration).Assembly.GetManifestResourceNames().Single(name => name.EndsWith("SampleStrokes.txt", StringComparison.Ordinal)))!;
        using var reader = new StreamReader(file);
        // Reordering the lines would change which picture an IllustId means.
        return [.. reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(Read)];
    }

    private static Illustration Read(string line)
    {
        var parts = line.Split(';');
        var head = parts[0].Split(' ');
        return new Illustration(head[0], Enum.Parse<IllustOrientation>(head[1]), [.. parts.Skip(1).Select(ReadStroke)]);
    }

    private static LineStroke ReadStroke(string stroke)
    {
        Vector2[] places = [.. stroke.Split(' ').Select(place => place.Split(',')).Select(place => new Vector2(Number(place[0]), Number(place[1])))];
        // Velocity is the way between both neighbours over 0.2 s: x from 1000 to 3000 is 0.2, so 1
        // a second. The ends lack a neighbour and get zero.
        return new LineStroke([.. places.Select((place, i) => new StrokePoint(
            i * Pace, place, i == 0 || i == places.Length - 1 ? Vector2.Zero : (places[i + 1] - places[i - 1]) / (2 * Pace)))]);

        static float Number(string text) => int.Parse(text, CultureInfo.InvariantCulture) * Unit;
    }
}

namespace GameScene.Glimmet;

/// <summary>The ink of a line that is still being drawn. However long it has become, a frame only adds what is new of it.</summary>
internal sealed class GrowingLine(int width, int height)
{
    private readonly InkLine settled = new(new(0, 0, width, height), Math.Max(width, height));

    /// <summary>From the last point to the pen: it still bends.</summary>
    private InkLine tip = InkLine.Draw([], width, height);

    private int points;

    public PixelArea Area { get; private set; }

    public IEnumerable<InkLine> Parts => [settled, tip];

    /// <param name="line">All its points so far.</param>
    /// <returns>Where it looks different now.</returns>
    public PixelArea Follow(IReadOnlyList<StrokePoint> line, StrokePoint pen)
    {
        var changed = tip.Area;
        if (line.Count > points)
            changed = changed.Including(settled.Follow(StrokeCurve.Trace(line, Math.Max(points - 1, 0))));
        points = line.Count;
        tip = InkLine.Draw([.. line.TakeLast(1), pen], width, height);
        changed = changed.Including(tip.Area);
        Area = Area.Including(changed);
        return changed;
    }
}

namespace GameScene.Glimmet;

public enum ValidateResult
{
    Ok,
    TooShort,

    /// <summary>Most of it lies on what is dark already: nobody could see it.</summary>
    Overlap,
}

/// <summary>Judges whether others have a chance to find a line. It needs the pixels of the picture and no graphics card.</summary>
public static class DifferenceValidator
{
    private const int Dark = 110;

    /// <param name="earlier">Lines that are in the picture already.</param>
    /// <param name="plain">The picture: red, green, blue and alpha, rows from the top.</param>
    public static ValidateResult Validate(IEnumerable<LineStroke> earlier, LineStroke stroke, byte[] plain, int width, int height)
    {
        if (Difference.CalcSize(stroke.Points!, Constant.DistanceParameters).Length < Constant.ShortestLine)
            return ValidateResult.TooShort;
        var line = InkLine.Draw(stroke.Points!, width, height);
        InkLine[] others = [.. earlier.Select(other => InkLine.Draw(other.Points!, width, height))];
        var (hidden, visible) = (0, 0);
        for (var y = line.Area.Top; y < line.Area.Bottom; y++)
        {
            for (var x = line.Area.Left; x < line.Area.Right; x++)
            {
                if (!line.IsCovered(x, y))
                    continue;
                var pixel = (y * width + x) * 4;
                if (plain[pixel] + plain[pixel + 1] + plain[pixel + 2] < 3 * Dark || others.Any(other => other.IsCovered(x, y)))
                    hidden++;
                else
                    visible++;
            }
        }
        return visible > hidden ? ValidateResult.Ok : ValidateResult.Overlap;
    }
}

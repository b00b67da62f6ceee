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
        for (var i = 0; i < line.Cover.Length; i++)
        {
            if (line.Cover[i] < 128)
                continue;
            var (y, x) = Math.DivRem(i, line.Width);
            (x, y) = (x + line.Left, y + line.Top);
            var pixel = (y * width + x) * 4;
            if (plain[pixel] + plain[pixel + 1] + plain[pixel + 2] < 3 * Dark || others.Any(other => IsCovered(other, x, y)))
                hidden++;
            else
                visible++;
        }
        return visible > hidden ? ValidateResult.Ok : ValidateResult.Overlap;
    }

    private static bool IsCovered(InkLine line, int x, int y)
    {
        (x, y) = (x - line.Left, y - line.Top);
        return x >= 0 && y >= 0 && x < line.Width && y < line.Height && line.Cover[y * line.Width + x] >= 128;
    }
}

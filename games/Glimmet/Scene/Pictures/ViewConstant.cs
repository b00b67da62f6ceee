namespace GameScene.Glimmet;

/// <summary>The colours of lines, and the way between a place on the screen's picture and the same place in the rules.</summary>
public static class ViewConstant
{
    /// <summary>For what is found in the first half of the time.</summary>
    public static Color ThemeColorFirstHalf { get; } = Color.Hex("0073FF");

    public static Color ThemeColorSecondHalf { get; } = Color.Hex("FF8000");

    /// <summary>For lines that are worth two points if nobody finds them.</summary>
    public static Color ThemeColorBonus2 { get; } = Color.Hex("8D00FF");

    public static Color ThemeColorBonus3 { get; } = Color.Hex("FF00B1");

    public static Color ThemeColorIncorrect { get; } = Color.Hex("535353");

    public static Color ThemeColorDots { get; } = Color.Hex("C0C0C0");

    /// <summary>As the pictures' own lines: so they are searched.</summary>
    public static Color LineColorFixed { get; } = Color.Hex("17171F");

    public static Color LineColorDrawing { get; } = Color.Hex("00C853");

    public static Color LineColorError { get; } = Color.Hex("FF0000");

    /// <summary>On the device of whoever drew them alone.</summary>
    public static Color LineColorMine { get; } = Color.Hex("7B7B85");

    public static Color GetColor(DifferenceSize size) => size switch
    {
        DifferenceSize.Huge => ThemeColorBonus3,
        DifferenceSize.Big => ThemeColorBonus2,
        _ => LineColorDrawing,
    };

    /// <param name="mine">Only whoever drew the line looks on.</param>
    public static Color GetColor(Difference difference, bool mine) => difference.Status switch
    {
        FoundStatus.Found => ThemeColorFirstHalf,
        FoundStatus.FoundWithBonus => ThemeColorSecondHalf,
        _ => mine ? LineColorMine : LineColorFixed,
    };

    /// <summary>When the search is over.</summary>
    public static Color GetColorForResult(Difference difference) =>
        difference.Status == FoundStatus.NotFound ? GetColor(difference.DifferenceSize) : GetColor(difference, mine: false);

    /// <param name="p">On the screen's picture, from (0, 0) in its lower left corner to (1, 1).</param>
    public static Vector2 CanvasToBoardPoint(Vector2 p, Illustration illustration) => new Vector2(p.X, 1 - p.Y) * illustration.Size;

    public static Vector2 BoardToCanvasPoint(Vector2 p, Illustration illustration)
    {
        var part = p / illustration.Size;
        return new Vector2(part.X, 1 - part.Y);
    }
}

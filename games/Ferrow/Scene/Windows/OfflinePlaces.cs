namespace GameScene.Ferrow;

/// <summary>
/// Where all at one device are called and told something, in units of the canvas from its middle: between their squares where these leave
/// room, otherwise beside the pattern.
/// </summary>
/// <param name="Pattern">How large that is.</param>
public readonly record struct OfflinePlaces(float Pattern, Vector2 Call, Vector2 Countdown, Vector2 Notice, Vector2 NoticeSize)
{
    private const float LargestPattern = 3.2f;

    private static readonly Vector2 Flat = new(240, 32), Narrow = new(176, 46);

    /// <param name="isInMiddle">The pattern is there.</param>
    public static OfflinePlaces Of(int squares, bool isInMiddle)
    {
        var top = MathF.Max(Cameraman.CanvasHeight, 800 / ScreenUtility.GetAspectRate()) / 2;
        var call = new Vector2(-206, top - 43);
        return (ScreenUtility.IsTall, squares) switch
        {
            (false, _) when isInMiddle => new(OfflineLayout.MiddlePattern, new(0, top - 43), new(0, top - 43), new(0, -top + 40), Narrow),
            (true, _) => AboveSquares(squares, top),
            (_, 2) => new(1.2f, call, new(0, -top + 79), new(0, -top + 18), Flat),
            (_, 3) => new(1.5f, call, new(0, 53), new(212, -76), Narrow),
            (_, 4) => new(1.5f, call, new(0, -28), new(0, 28), Narrow),
            _ => new(1, call, new(262, top - 39), new(-276, top - 25), Flat),
        };
    }

    /// <summary>The pattern fills the room above the squares, but for the notice below it.</summary>
    private static OfflinePlaces AboveSquares(int squares, float top)
    {
        const float Gap = 8;
        var room = top - Cameraman.TallReach(squares) - Flat.Y - 3 * Gap;
        var size = Math.Clamp(room / OfflineLayout.CardWidth, 1, LargestPattern);
        var (width, beside) = (OfflineLayout.CardWidth * size, (400 + OfflineLayout.CardWidth * size / 2) / 2);
        return new(size, new(-beside, top - 43), new(beside, top - 100), new(0, top - width - Flat.Y / 2 - 1.5f * Gap), Flat);
    }
}

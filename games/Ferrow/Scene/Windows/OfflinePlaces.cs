namespace GameScene.Ferrow;

/// <summary>
/// Where all at one device are called and told something, in units of the canvas from its middle: between their squares where these leave
/// room, otherwise beside the pattern.
/// </summary>
public readonly record struct OfflinePlaces(Vector2 Call, Vector2 Countdown, Vector2 Notice, Vector2 NoticeSize)
{
    private static readonly Vector2 Flat = new(240, 32), Narrow = new(176, 46);

    /// <param name="isInMiddle">The pattern is there.</param>
    public static OfflinePlaces Of(int squares, bool isInMiddle)
    {
        var top = MathF.Max(Cameraman.CanvasHeight, 800 / ScreenUtility.GetAspectRate()) / 2;
        var call = new Vector2(-206, top - 43);
        return (ScreenUtility.IsTall, squares) switch
        {
            (false, _) when isInMiddle => new(new(0, top - 43), new(0, top - 43), new(0, -top + 40), Narrow),
            (true, _) => new(call, new(262, top - 39), new(0, top - 152), Flat),
            (_, 2) => new(call, default, new(0, -top + 50), Flat),
            (_, 3) => new(call, new(0, 16), new(0, 66), Narrow),
            (_, 4) => new(call, new(0, -28), new(0, 28), Narrow),
            _ => new(call, new(262, top - 39), new(-276, top - 25), Flat),
        };
    }
}

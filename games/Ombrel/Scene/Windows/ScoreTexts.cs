namespace GameScene.Ombrel.Window;

public static class ScoreTexts
{
    private const float Faded = 0.25f;

    /// <summary>Light enough for the dark cards.</summary>
    private static readonly Color Loss = Color.Hex("FF6B5E");

    public static Color Fade(bool isThere) => Palette.Paper.WithAlpha(isThere ? 1 : Faded);

    /// <summary>With its sign: yellow for what is won, red for what is lost; nothing is faded.</summary>
    public static void SetScoreTextWithColor(this VelkText text, int point) => (text.Text, text.Color) = point switch
    {
        0 => ("0", Fade(isThere: false)),
        > 0 => ($"+{point}", Palette.Mine),
        _ => ($"−{-point}", Loss),
    };

    /// <summary>The same where it must be read at a glance.</summary>
    public static void SetTotalWithColor(this VelkText text, int point)
    {
        text.SetScoreTextWithColor(point);
        if (point == 0)
            text.Color = Palette.Paper;
    }
}

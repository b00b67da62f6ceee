/*
 * Holds fixed interface colours and measures how far apart two colours look. Distance scales the
 * channels to 0 to 1, Rgb2Lab turns them into Lab values by way of Gamma, and the differences are
 * then squared and added.
 */
using Ludaro.Engine;

namespace ZaboCore;

public static class ColorPalette
{
    /// <summary>Marks what is the player's own.</summary>
    public static Color Mine { get; } = new Color32(255, 235, 4);

    public static Color ChatBaseSelf { get; } = new Color32(163, 255, 106);

    public static Color ChatBaseOther { get; } = new Color32(255, 255, 255);

    public static Color ActiveButton { get; } = new Color32(71, 159, 228);

    public static Color DisabledButton { get; } = new Color32(139, 139, 139);
}

/// <summary>How different two colours look.</summary>
public static class ColorUtility
{
    /// <summary>
    /// Undoes the sRGB curve, as the weights in Rgb2Lab need linear light; 0.5 becomes about 0.21.
    /// </summary>
    public static float Gamma(float channel) => channel > 0.04045f ? MathF.Pow((channel + 0.055f) / 1.055f, 2.4f) : channel / 12.92f;

    /// <summary>Lightness, and how red and how yellow it is.</summary>
    public static float[] Rgb2Lab(float r, float g, float b)
    {
        (r, g, b) = (Gamma(r), Gamma(g), Gamma(b));
        var x = (0.412453f * r + 0.35758f * g + 0.180423f * b) / 0.95047f;
        var y = 0.212671f * r + 0.71516f * g + 0.072169f * b;
        var z = (0.019334f * r + 0.119193f * g + 0.950227f * b) / 1.08883f;
        return [y > 0.008856f ? 116 * F(y) - 16 : 903.3f * y, 500 * (F(x) - F(y)), 200 * (F(y) - F(z))];

        // Near black a straight line replaces the cube root, which is too steep there.
        static float F(float t) => t > 0.008856f ? MathF.Pow(t, 1 / 3f) : 7.787f * t + 0.137931f;
    }

    public static int Distance(Color32 a, Color32 b)
    {
        var (first, second) = (Lab(a), Lab(b));
        // The squared distance, without a root. Each square is cut to a whole number before
        // adding: differences of 3, 0.9 and 2 give 9 + 0 + 4 = 13.
        return first.Zip(second, (one, other) => (int)((one - other) * (one - other))).Sum();

        static float[] Lab(Color32 color) => Rgb2Lab(color.R / 255f, color.G / 255f, color.B / 255f);
    }
}

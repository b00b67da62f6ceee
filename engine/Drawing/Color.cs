/*
 * Holds a color as four floats, reads it from hex text and packs it into bytes; products and mixes
 * are not limited to 0 to 1 until Packed clamps them.
 */
using System.Globalization;

namespace Ludaro.Engine;

/// <summary>Red, green, blue and alpha from 0 to 1, as seen on a screen (sRGB).</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    public static Color Clear => new(0, 0, 0, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>From "RRGGBB" or "RRGGBBAA".</summary>
    public static Color Hex(string hex)
    {
        // Two characters make a channel: "80" is 128, and 128 / 255 is about 0.502.
        float Channel(int at) =>
            int.Parse(hex.AsSpan(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
        return new Color(Channel(0), Channel(2), Channel(4), hex.Length > 6 ? Channel(6) : 1);
    }

    /// <summary>
    /// t is not limited: 1.5 goes past the second color.
    /// </summary>
    public static Color Mix(Color from, Color to, float t) => new(
        from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Four bytes, red first.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    /// <summary>
    /// Clamping keeps a channel from spilling into its neighbor's bits; 0.5 gives 127.5, rounded to
    /// 128.
    /// </summary>
    private static uint Byte(float channel) => (uint)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}

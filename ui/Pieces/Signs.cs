/*
 * Paints signs with Skia from short SVG paths. A property draws at its first use and keeps the
 * sprite in its backing field; Shape keeps its results in an array, while Own draws a new sprite
 * at each call. Line, Area and Hole describe strokes, Draw paints them in the order given, and
 * Unmultiply then turns the pixels into the form that textures hold. Order matters: a hole takes
 * away only what was painted before it, and later strokes can fill the gap again.
 */
using Ludaro.Engine;
using SkiaSharp;

namespace Ludaro.Ui.Pieces;

/// <summary>
/// The small signs on buttons and labels, drawn from lines on a square of 24 units. They are white: whoever shows one gives it its colour.
/// </summary>
public static class Signs
{
    private const float Grid = 24;
    private const int Pixels = 144;

    public static Sprite Menu => field ??= Draw(Line("M5 7H19M5 12H19M5 17H19", 2.8f));

    /// <summary>
    /// The three dots are lines only 0.01 long: their round caps make each one a disc as wide as
    /// the line, here 2.8 units. Other signs draw their dots in the same way.
    /// </summary>
    public static Sprite Chat => field ??= Draw(
        Area("M12 3.2A9.6 8.1 0 0 0 6 17.7L5.2 21.4L9.6 19.2A9.6 8.1 0 1 0 12 3.2Z"),
        Hole("M7.6 11.3H7.61M12 11.3H12.01M16.4 11.3H16.41", 2.8f));

    /// <summary>
    /// The disc is made of two half circles, because SVG leaves out an arc that ends where it
    /// begins.
    /// </summary>
    public static Sprite Smile => field ??= Draw(
        Area("M12 2.5A9.5 9.5 0 1 0 12 21.5A9.5 9.5 0 1 0 12 2.5Z"),
        Hole("M8.6 9.4V10.4M15.4 9.4V10.4", 2.6f), Hole("M7.6 14.2C9.4 17.4 14.6 17.4 16.4 14.2", 2.2f));

    public static Sprite Lines => field ??= Draw(Line("M5 6.5H19M5 12H19M5 17.5H13", 3));

    public static Sprite Close => field ??= Draw(Line("M6.5 6.5L17.5 17.5M17.5 6.5L6.5 17.5", 3.4f));

    public static Sprite Left => field ??= Draw(Line("M14.8 5.5L8.3 12L14.8 18.5", 3.8f));

    /// <summary>
    /// Left mirrored about x = 12: 14.8 becomes 9.2 and 8.3 becomes 15.7. Change both together.
    /// </summary>
    public static Sprite Right => field ??= Draw(Line("M9.2 5.5L15.7 12L9.2 18.5", 3.8f));

    public static Sprite Up => field ??= Draw(Line("M12 19V5.6M5.8 11.4L12 5.2L18.2 11.4", 3.4f));

    public static Sprite Down => field ??= Draw(Line("M12 5V18.4M5.8 12.6L12 18.8L18.2 12.6", 3.4f));

    public static Sprite Take => field ??= Draw(Line("M12 14.6V4.6M7 9L12 4L17 9M5 20H19", 3.2f));

    public static Sprite PutDown => field ??= Draw(Line("M12 3.6V13.6M7 9L12 14L17 9M5 20H19", 3.2f));

    /// <summary>
    /// The width rounds the corners and also makes the shape larger, by half of it on each side:
    /// the square of 13 units becomes 16.4.
    /// </summary>
    public static Sprite Die => field ??= Draw(
        Area("M5.5 5.5H18.5V18.5H5.5Z", 3.4f), Hole("M8.4 8.4H8.41M12 12H12.01M15.6 15.6H15.61", 2.9f));

    public static Sprite Plus => field ??= Draw(Line("M12 5V19M5 12H19", 3.6f));

    public static Sprite Minus => field ??= Draw(Line("M5 12H19", 3.6f));

    public static Sprite Space => field ??= Draw(Line("M4 10V15H20V10", 2.8f));

    public static Sprite Erase => field ??= Draw(Line("M9 5.5H20.5V18.5H9L3 12ZM11.5 9.5L16.5 14.5M16.5 9.5L11.5 14.5", 2.4f));

    public static Sprite Check => field ??= Draw(Line("M5 12.8L10 17.6L19 7", 3.8f));

    public static Sprite Send => field ??= Draw(Area("M3 4.2L21.5 12L3 19.8L5.6 13.2L13.5 12L5.6 10.8Z", 1.4f));

    public static Sprite Eye => field ??= Draw(Eyelids, Area("M12 8.6A3.4 3.4 0 1 0 12 15.4A3.4 3.4 0 1 0 12 8.6Z"));

    /// <summary>
    /// The hole runs beside the line, moved by 1.4 to the right and 0.8 up, and cuts a clear gap
    /// through lids and pupil. The line comes last, or the hole would take away part of it too.
    /// </summary>
    public static Sprite EyeClosed => field ??= Draw(
        Eyelids, Area("M12 8.6A3.4 3.4 0 1 0 12 15.4A3.4 3.4 0 1 0 12 8.6Z"), Hole("M5.4 3.4L21.4 19.4", 2.6f),
        Line("M4 4.2L20 20.2", 2.4f));

    public static Sprite More => field ??= Draw(Line("M5.5 12H5.51M12 12H12.01M18.5 12H18.51", 4.4f));

    /// <summary>
    /// The arc stops short of a full circle, and the triangle at its open end makes it an arrow.
    /// </summary>
    public static Sprite Reload => field ??= Draw(Line("M18.6 8.6A7.6 7.6 0 1 0 19.6 12.6", 3), Area("M20.4 4.2V10.2H14.4Z", 1.4f));

    public static Sprite Blocked => field ??= Draw(Line("M12 3.6A8.4 8.4 0 1 0 12 20.4A8.4 8.4 0 1 0 12 3.6ZM6.4 6.4L17.6 17.6", 2.8f));

    public static Sprite Crown => field ??= Draw(Area("M4.6 18.6L3.4 8.4L8.2 11.8L12 5L15.8 11.8L20.6 8.4L19.4 18.6Z", 2));

    /// <summary>Worn by whoever isn't what they seem.</summary>
    public static Sprite Mask => field ??= Draw(
        Area(
            "M2.4 8.6C6 6.6 9.6 7.2 12 8.8C14.4 7.2 18 6.6 21.6 8.6C21.8 14.4 19 17.2 15.8 16.8C13.6 16.6 13 14.4 12 14.4"
            + "S10.4 16.6 8.2 16.8C5 17.2 2.2 14.4 2.4 8.6Z", 1),
        Hole("M7 11.8H8.4M15.6 11.8H17", 3));

    /// <summary>The figure that players have on most tables.</summary>
    public static Sprite Pawn => field ??= Draw(
        Area("M12 2A4.9 4.9 0 1 0 12 11.8A4.9 4.9 0 1 0 12 2Z"),
        Area("M10.4 10H13.6C13.8 14.6 15 18 17.4 20.8H6.6C9 18 10.2 14.6 10.4 10Z", 2));

    /// <summary>Light all around something.</summary>
    public static Sprite Rays => field ??= Draw([.. Enumerable.Range(0, 12).Select(Ray)]);

    public static Sprite Sound => field ??= Draw(Speaker, Line("M15.6 9A4.4 4.4 0 0 1 15.6 15M18 6.2A8.3 8.3 0 0 1 18 17.8", 2.2f));

    public static Sprite Mute => field ??= Draw(Speaker, Line("M16 9.4L21 14.6M21 9.4L16 14.6", 2.4f));

    public static Sprite Info => field ??= Draw(Line("M12 10.6V18.6", 3.8f), Line("M12 5.4V5.41", 4.4f));

    public static Sprite Grid9 => field ??= Draw(
        Line("M6 6H6.01M12 6H12.01M18 6H18.01M6 12H6.01M12 12H12.01M18 12H18.01M6 18H6.01M12 18H12.01M18 18H18.01", 4));

    public static Sprite Clock => field ??= Draw(
        Line("M12 3.4A8.6 8.6 0 1 0 12 20.6A8.6 8.6 0 1 0 12 3.4Z", 2.4f), Line("M12 7.6V12.3L15 14.4", 2.4f));

    public static Sprite People => field ??= Draw(
        Area("M8.6 4A3.6 3.6 0 1 0 8.6 11.2A3.6 3.6 0 1 0 8.6 4ZM2 19.6C2 15.4 4.8 12.8 8.6 12.8S15.2 15.4 15.2 19.6Z", 0.8f),
        Area("M16.4 5.6A2.9 2.9 0 1 0 16.4 11.4A2.9 2.9 0 1 0 16.4 5.6Z", 0.6f),
        Area("M17.2 19.6C17.2 16.8 16.6 14.6 15.2 13C19.2 12.6 22 15.2 22 19.6Z", 0.6f));

    /// <summary>
    /// The wavy hole comes last, so it cuts the icing's edge out of the cake below the candle.
    /// </summary>
    public static Sprite Cake => field ??= Draw(
        Area("M4 13.4C4 11.9 5 11 6.4 11H17.6C19 11 20 11.9 20 13.4V20H4Z", 1), Line("M12 7.4V10", 2.4f), Line("M12 3.8V4.2", 2.8f),
        Hole("M4 15.2C6 17 7.6 17 9.3 15.4C11 17 13 17 14.7 15.4C16.4 17 18 17 20 15.2", 1.5f));

    public static Sprite ZoomIn => field ??= Draw(Glass, Line("M10.4 7.4V13.4M7.4 10.4H13.4", 2.2f));

    public static Sprite ZoomOut => field ??= Draw(Glass, Line("M7.4 10.4H13.4", 2.2f));

    /// <summary>
    /// Two mirrored halves that overlap in the middle, so no seam is seen between them. The holes
    /// follow both, as they must cut through the finished body.
    /// </summary>
    public static Sprite Gamepad => field ??= Draw(
        Area("M7 6.2H17C20 6.2 21.4 8.2 22 11.8L22.7 16C23 18.6 20 19.6 18.5 17.7L16.6 15.2H12V6.2Z"),
        Area("M17 6.2H7C4 6.2 2.6 8.2 2 11.8L1.3 16C1 18.6 4 19.6 5.5 17.7L7.4 15.2H12V6.2Z"),
        Hole("M7.6 8.8V12.4M5.8 10.6H9.4", 1.7f), Hole("M15.2 11.9H15.21M17.8 9.4H17.81", 2.3f));

    public static Sprite Keyboard => field ??= Draw(
        Area("M4 6H20C21.4 6 22.3 6.9 22.3 8.2V15.8C22.3 17.1 21.4 18 20 18H4C2.6 18 1.7 17.1 1.7 15.8V8.2C1.7 6.9 2.6 6 4 6Z"),
        Hole("M5.4 9.6H5.41M8.7 9.6H8.71M12 9.6H12.01M15.3 9.6H15.31M18.6 9.6H18.61", 2), Hole("M8 14.4H16", 2));

    public static Sprite Play => field ??= Draw(Area("M7.5 5L18.5 12L7.5 19Z", 2.6f));

    public static Sprite Pause => field ??= Draw(Line("M8.4 6.4V17.6M15.6 6.4V17.6", 4.4f));

    public static Sprite Stop => field ??= Draw(Area("M7 7H17V17H7Z", 3));

    public static Sprite Forward => field ??= Draw(Area("M4.5 6.5L11.5 12L4.5 17.5ZM12.5 6.5L19.5 12L12.5 17.5Z", 1.8f));

    public static Sprite Backward => field ??= Draw(Area("M19.5 6.5L12.5 12L19.5 17.5ZM11.5 6.5L4.5 12L11.5 17.5Z", 1.8f));

    public static Sprite Lock => field ??= Draw(
        Area("M6 11H18V20H6Z", 2), Line("M8.2 10.4V8A3.8 3.8 0 0 1 15.8 8V10.4", 2.4f), Hole("M12 14.4V16.4", 2.2f));

    /// <summary>A medal on its ribbon.</summary>
    public static Sprite Medal => field ??= Draw(
        Area("M6.4 2.6H10.4L13.4 8.6L10 10.6ZM17.6 2.6H13.6L10.6 8.6L14 10.6Z", 0.6f),
        Hole("M12 8.2A6.6 6.6 0 1 0 12 21.4A6.6 6.6 0 1 0 12 8.2Z", 2),
        Area("M12 8.4A6.4 6.4 0 1 0 12 21.2A6.4 6.4 0 1 0 12 8.4Z"),
        Hole("M12 12.2L12.9 14L14.9 14.2L13.4 15.6L13.8 17.6L12 16.6L10.2 17.6L10.6 15.6L9.1 14.2L11.1 14Z", 0.6f));

    /// <summary>Points down: the tip of a balloon, from its edge on.</summary>
    public static Sprite Tip => field ??= Draw(Area("M2 0H22L12.8 13.4C12.4 14 11.6 14 11.2 13.4Z"));

    /// <summary>Points to the right, at what has the focus. It has colours of its own.</summary>
    public static Sprite Pointer => field ??= Draw(
        Area(Arrow, 7) with { Color = Palette.Paper }, Area(Arrow, 5) with { Color = Palette.Ink },
        Area(Arrow, 2.2f) with { Color = Palette.Mine });

    /// <summary>A sign that only one game has: a filled area, and lines.</summary>
    public static Sprite Own(string area, string lines, float width = 2.8f) => Draw(Area(area, 1), Line(lines, width));

    /// <summary>
    /// Filled by Shape, with the number of corners as the index: nine places reach up to 8, and a
    /// larger number throws.
    /// </summary>
    private static readonly Sprite?[] Shapes = new Sprite?[9];

    /// <summary>A treasure chest with its lid, bands and lock.</summary>
    public static Sprite Chest => field ??= Draw([.. ChestStrokes]);

    /// <summary>A chest that has fallen into the water.</summary>
    public static Sprite LostChest => field ??= Draw(
        [.. ChestStrokes, Hole("M0 17H24", 6.4f), Line("M2.6 18.4Q5 15.6 7.4 18.4T12 18.4T16.6 18.4T21.4 18.4", 2.4f)]);

    public static Sprite Plank => field ??= Draw(Area("M2.6 14.4L18.4 6L21.4 9.6L5.6 18Z", 1.6f), Hole("M7.6 14L16.4 9.4", 1.1f));

    /// <summary>An arrow that goes round against the clock.</summary>
    public static Sprite TurnLeft => field ??= Draw(Line("M6 7.4A7.8 7.8 0 1 1 4.4 13.6", 3), Area("M3.2 2.8V9.8H10.2Z", 1.4f));

    /// <summary>
    /// TurnLeft mirrored about x = 12, which also turns the arc's sweep flag from 1 to 0.
    /// </summary>
    public static Sprite TurnRight => field ??= Draw(Line("M18 7.4A7.8 7.8 0 1 0 19.6 13.6", 3), Area("M20.8 2.8V9.8H13.8Z", 1.4f));

    /// <summary>A shape with so many equal sides, from 3 to 8.</summary>
    public static Sprite Shape(int corners) => Shapes[corners] ??= Draw(Area(Outline(corners), 3.4f));

    /// <summary>
    /// Pointer paints this three times, from wide to narrow. As half of a width lies outside the
    /// path, widths 7, 5 and 2.2 leave a white rim of 1 unit and a dark one of 1.4 around the
    /// yellow.
    /// </summary>
    private const string Arrow = "M6 6L17.6 12L6 18L8.4 12Z";

    /// <summary>
    /// Shared by both chests. The holes cut the seam between lid and box and a ring for the lock;
    /// the lock itself, 2 wide in a gap of 4.4, has to come after them. LostChest then cuts off the
    /// lower part and draws waves there.
    /// </summary>
    private static Stroke[] ChestStrokes =>
    [
        Area("M3.4 10.6Q3.4 5 8 5H16Q20.6 5 20.6 10.6Z", 1.4f), Area("M3.4 12.8H20.6V19.6H3.4Z", 1.4f), Hole("M3 11.7H21", 1.3f),
        Hole("M12 10.8V13.4", 4.4f), Line("M12 11.2V13", 2),
    ];

    private static Stroke Eyelids => Line(
        "M2.4 12C5.2 7.2 8.4 5.4 12 5.4S18.8 7.2 21.6 12C18.8 16.8 15.6 18.6 12 18.6S5.2 16.8 2.4 12Z", 2.2f);

    /// <summary>
    /// Leaves the right side free, where Sound puts its waves and Mute its cross.
    /// </summary>
    private static Stroke Speaker => Area("M3 9.4H6.6L11.6 5V19L6.6 14.6H3Z", 1.6f);

    private static Stroke Glass => Line("M10.4 3.4A7 7 0 1 0 10.4 17.4A7 7 0 1 0 10.4 3.4ZM15.8 15.8L20.6 20.6", 2.6f);

    /// <summary>
    /// One of twelve wedges from the centre, 30 degrees apart. Each reaches 0.13 radians to both
    /// sides, about 15 degrees in all, so the gaps are as wide as the rays.
    /// </summary>
    private static Stroke Ray(int number)
    {
        return Area($"M12 12{Corner(-0.13f)}{Corner(0.13f)}Z");

        string Corner(float side)
        {
            // Y grows downwards, so the angle runs clockwise from the right: number 3 points
            // straight down.
            var (sin, cos) = MathF.SinCos(number * MathF.Tau / 12 + side);
            // Path data needs a point in its decimals; a culture that writes commas would break
            // it.
            return FormattableString.Invariant($"L{12 + cos * 12} {12 + sin * 12}");
        }
    }

    /// <summary>It stands on one of its sides.</summary>
    private static string Outline(int corners)
    {
        var points = Enumerable.Range(0, corners).Select(corner =>
        {
            // The angle is counted from straight down, and the half step puts the first and last
            // corner at the same height, with a level side between them. With 4 corners the first
            // is at 45 degrees, near (18.6, 18.6).
            var (sin, cos) = MathF.SinCos((corner + 0.5f) * MathF.Tau / corners);
            return FormattableString.Invariant($"{12 + sin * 9.4f} {12 + cos * 9.4f}");
        });
        return $"M{string.Join('L', points)}Z";
    }

    /// <summary>
    /// Only the line along the path, with round ends; nothing is filled, even if the path is
    /// closed.
    /// </summary>
    private static Stroke Line(string path, float width) => new(path, width, false, false);

    /// <summary>Filled, with corners as round as the width.</summary>
    private static Stroke Area(string path, float width = 0) => new(path, width, true, false);

    /// <summary>Takes away what lies below.</summary>
    private static Stroke Hole(string path, float width) => new(path, width, false, true);

    private static unsafe Sprite Draw(params Stroke[] strokes)
    {
        var texture = new Texture("Sign", Pixels, Pixels);
        fixed (byte* pixels = texture.Pixels)
        {
            // Skia paints straight into the texture's bytes, so they stay pinned until the surface
            // is disposed at the end of this block. Only then may Unmultiply change them.
            using var surface = SKSurface.Create(new SKImageInfo(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)pixels);
            surface.Canvas.Scale(Pixels / Grid);
            foreach (var stroke in strokes)
                stroke.Paint(surface.Canvas);
        }
        Unmultiply(texture.Pixels);
        return new Sprite(texture);
    }

    /// <summary>Textures have their colours without the alpha multiplied in.</summary>
    private static void Unmultiply(byte[] pixels)
    {
        for (var i = 0; i < pixels.Length; i++)
        {
            // The index i | 3 is the alpha byte of the same pixel, which is left as it is. A
            // colour of 64 at alpha 128 becomes 127. Where alpha is 0 there is nothing to divide
            // by, and the colour becomes white; the upper limit keeps rounding from overflowing
            // the byte.
            if (i % 4 != 3)
                pixels[i] = (byte)(pixels[i | 3] == 0 ? byte.MaxValue : Math.Min(pixels[i] * byte.MaxValue / pixels[i | 3], byte.MaxValue));
        }
    }

    private sealed record Stroke(string Path, float Width, bool IsFilled, bool IsHole)
    {
        /// <summary>
        /// White unless changed using "with", as Pointer does. For a hole only its alpha counts,
        /// since DstOut ignores the source's colour.
        /// </summary>
        public Color Color { get; init; } = Color.White;

        public void Paint(SKCanvas canvas)
        {
            using var path = SKPath.ParseSvgPathData(Path);
            // An area without width is only filled, because Skia takes a stroke of width 0 as a
            // hairline and would still draw an edge.
            using var paint = new SKPaint
            {
                IsAntialias = true,
                ColorF = new SKColorF(Color.R, Color.G, Color.B, Color.A),
                BlendMode = IsHole ? SKBlendMode.DstOut : SKBlendMode.SrcOver,
                Style = !IsFilled ? SKPaintStyle.Stroke : Width > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
                StrokeWidth = Width,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
            };
            canvas.DrawPath(path, paint);
        }
    }
}

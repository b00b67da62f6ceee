/*
 * Plays a film out of a byte array that stays in memory. Decode checks the head and turns the
 * table of lengths into offsets; Show brings a running picture up to the wanted frame through Lay
 * and scales it into a texture. As a picture may hold only changes, the running picture and the
 * number of the frame in it belong together. Playing forwards decodes one picture a frame, while a
 * jump may start again from the last whole one.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>
/// Moving pictures without sound. The file: a line with width, height, pictures a second and their number; then the length of each picture
/// in four bytes, lowest first; then the pictures (JPEG or WebP). One whose length is below zero holds only what has changed: its solid
/// pixels are laid over the picture before it.
/// </summary>
public sealed class Film
{
    /// <summary>
    /// Read as a little-endian number, an RGBA pixel has its alpha in the top byte, so values from
    /// here up are fully opaque.
    /// </summary>
    private const uint Solid = 0xFF000000;

    private readonly byte[] file;
    /// <summary>
    /// One entry more than there are pictures: picture i runs from starts[i] up to starts[i + 1].
    /// </summary>
    private readonly int[] starts;
    private readonly bool[] isWhole;
    private readonly uint[] picture;
    private readonly uint[] part;
    private int shown = -1;

    private Film(byte[] file, int[] starts, bool[] isWhole, int width, int height, double frameRate)
    {
        (this.file, this.starts, this.isWhole, Width, Height, FrameRate) = (file, starts, isWhole, width, height, frameRate);
        (picture, part) = (new uint[width * height], new uint[width * height]);
    }

    public int Width { get; }

    public int Height { get; }

    public double FrameRate { get; }

    public int FrameCount => isWhole.Length;

    public static Film Decode(string name, byte[] file)
    {
        var end = Array.IndexOf(file, (byte)'\n');
        var head = Encoding.UTF8.GetString(file, 0, Math.Max(end, 0)).Split(' ');
        // Without a line break the head is empty and fails the test for four parts. The long
        // product keeps a huge count from overflowing and slipping through.
        if (head.Length != 4 || !int.TryParse(head[3], out var count) || count <= 0 || file.Length - end - 1 < count * 4L)
            throw new InvalidDataException("it is no film.");
        var (starts, isWhole) = (new int[count + 1], new bool[count]);
        starts[0] = end + 1 + count * 4;
        for (var i = 0; i < count; i++)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(end + 1 + i * 4));
            isWhole[i] = length > 0;
            starts[i + 1] = starts[i] + Math.Abs(length);
        }
        // The lengths must end exactly at the end of the file, and the first picture must be whole
        // so that Show finds one to start from.
        if (starts[count] != file.Length || !isWhole[0])
            throw new InvalidDataException("its pictures are not complete.");
        var numbers = head.Select(number => double.Parse(number, System.Globalization.CultureInfo.InvariantCulture)).ToArray();
        return new Film(file, starts, isWhole, (int)numbers[0], (int)numbers[1], numbers[2]);
    }

    /// <summary>Paints one picture over the whole texture.</summary>
    public unsafe void Show(int frame, Texture target)
    {
        // With whole pictures at 0 and 10 and frame 14 wanted, it lays 13 and 14 if 12 was shown,
        // but 10 to 14 if 5 or 20 was. The same frame again is only scaled.
        var first = Array.LastIndexOf(isWhole, true, frame);
        for (var next = shown >= first && shown <= frame ? shown + 1 : first; next <= frame; next++)
            Lay(next);
        fixed (uint* from = picture)
        fixed (byte* to = target.Pixels)
        {
            using var source = new SKPixmap(Format(Width, Height), (nint)from);
            using var scaled = new SKPixmap(Format(target.Width, target.Height), (nint)to);
            source.ScalePixels(scaled, SKFilterQuality.Medium);
        }
        target.Apply();
    }

    private static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    private unsafe void Lay(int frame)
    {
        using var data = SKData.CreateCopy(file.AsSpan(starts[frame], starts[frame + 1] - starts[frame]));
        using var codec = SKCodec.Create(data);
        // A partial picture is decoded to the side, so that its clear pixels don't wipe out the
        // running one.
        fixed (uint* pixels = isWhole[frame] ? picture : part)
        {
            if (codec?.GetPixels(Format(Width, Height), (nint)pixels) != SKCodecResult.Success)
                throw new InvalidDataException($"Picture {frame} of a film can't be read.");
        }
        shown = frame;
        for (var i = 0; i < part.Length && !isWhole[frame]; i++)
        {
            if (part[i] >= Solid)
                picture[i] = part[i];
        }
    }
}

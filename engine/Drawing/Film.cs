using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>
/// Moving pictures without sound. Each picture stands for itself, so any can be shown at once. The file: a line with width, height,
/// pictures a second and their number; then the length of each picture in four bytes, lowest first; then the pictures (JPEG or WebP).
/// </summary>
public sealed class Film
{
    private readonly byte[] file;
    private readonly int[] starts;

    private Film(byte[] file, int[] starts, int width, int height, double frameRate) =>
        (this.file, this.starts, Width, Height, FrameRate) = (file, starts, width, height, frameRate);

    public int Width { get; }

    public int Height { get; }

    public double FrameRate { get; }

    public int FrameCount => starts.Length - 1;

    public static Film Decode(string name, byte[] file)
    {
        var end = Array.IndexOf(file, (byte)'\n');
        var head = Encoding.UTF8.GetString(file, 0, Math.Max(end, 0)).Split(' ');
        if (head.Length != 4 || !int.TryParse(head[3], out var count) || count <= 0 || file.Length - end - 1 < count * 4L)
            throw new InvalidDataException("it is no film.");
        var starts = new int[count + 1];
        starts[0] = end + 1 + count * 4;
        for (var i = 0; i < count; i++)
            starts[i + 1] = starts[i] + BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(end + 1 + i * 4));
        if (starts[count] != file.Length)
            throw new InvalidDataException("its pictures are not complete.");
        var numbers = head.Select(number => double.Parse(number, System.Globalization.CultureInfo.InvariantCulture)).ToArray();
        return new Film(file, starts, (int)numbers[0], (int)numbers[1], numbers[2]);
    }

    /// <summary>Paints one picture over the whole texture.</summary>
    public unsafe void Show(int frame, Texture target)
    {
        var picture = file.AsSpan(starts[frame], starts[frame + 1] - starts[frame]);
        fixed (byte* pixels = target.Pixels)
        {
            using var data = SKData.CreateCopy(picture);
            using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"Picture {frame} of a film can't be read.");
            var info = new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            if (codec.Info.Width == info.Width && codec.Info.Height == info.Height)
            {
                codec.GetPixels(info, (nint)pixels);
            }
            else
            {
                using var decoded = SKBitmap.Decode(codec);
                using var scaled = decoded.Resize(info, SKFilterQuality.Medium);
                scaled.GetPixelSpan().CopyTo(target.Pixels);
            }
        }
        target.Apply();
    }
}

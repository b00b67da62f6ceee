using System.IO.Compression;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>A picture whose pixels can be read and written here; <see cref="Apply"/> sends changes to the screen.</summary>
public sealed class Texture : GraphicsResource
{
    private byte[]? pixels;
    private Func<byte[]>? readAgain;

    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        (Name, Width, Height) = (name, width, height);
        this.pixels = pixels ?? new byte[width * height * 4];
        if (Pixels.Length != width * height * 4)
            throw new ArgumentException($"{name}: {width} x {height} pixels need {width * height * 4} bytes.", nameof(pixels));
    }

    public static Texture White { get; } = new("White", 1, 1, [255, 255, 255, 255]);

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Red, green, blue and alpha (not multiplied in), rows from the top.</summary>
    public byte[] Pixels => pixels ??= readAgain!();

    /// <summary>Smaller copies for pictures that are drawn far away.</summary>
    public bool Mipmaps { get; init; }

    /// <summary>Goes on beyond its edges instead of ending there.</summary>
    public bool Repeat { get; set; }

    /// <summary>Shown in whole pixels instead of blended between them.</summary>
    public bool Sharp { get; init; }

    /// <summary>The colours are already multiplied with their alpha.</summary>
    public bool Premultiplied { get; init; }

    /// <summary>Its pixels come back so quickly that nobody needs to keep them.</summary>
    internal bool IsPacked { get; private init; }

    /// <summary>What has changed since the renderer last looked, as left, top, right and bottom.</summary>
    internal (int Left, int Top, int Right, int Bottom) Changed { get; set; }

    /// <param name="name">For messages.</param>
    /// <param name="file">Is kept, as it is much smaller than the pixels.</param>
    /// <param name="scale">A WebP picture can be read smaller than it is, without the memory for all of it.</param>
    public static Texture Decode(string name, ReadOnlyMemory<byte> file, bool mipmaps = false, bool repeat = false, float scale = 1)
    {
        var (size, pixels) = Read();
        return new Texture(name, size.Width, size.Height, pixels) { Mipmaps = mipmaps, Repeat = repeat, readAgain = () => Read().Pixels };

        unsafe (SKSizeI Size, byte[] Pixels) Read()
        {
            using var data = SKData.CreateCopy(file.Span);
            using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"'{name}' is no picture that can be read.");
            var size = codec.GetScaledDimensions(scale);
            var info = new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            var pixels = new byte[info.BytesSize];
            fixed (byte* target = pixels)
            {
                var result = codec.GetPixels(info, (nint)target);
                return result == SKCodecResult.Success
                    ? (size, pixels)
                    : throw new InvalidDataException($"'{name}' is damaged ({result}).");
            }
        }
    }

    /// <summary>A part of this picture for itself. Its pixels are packed, and unpacked only when somebody looks at them.</summary>
    internal Texture Pack(string name, int left, int top, int width, int height)
    {
        var plain = new byte[width * height * 4];
        for (var y = 0; y < height; y++)
            Pixels.AsSpan(((top + y) * Width + left) * 4, width * 4).CopyTo(plain.AsSpan(y * width * 4));
        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(plain.Length)];
        if (!BrotliEncoder.TryCompress(plain, packed, out var length, quality: 1, window: 18))
            throw new InvalidOperationException($"{name} can't be packed.");
        Array.Resize(ref packed, length);
        return new Texture(name, width, height, plain) { Mipmaps = Mipmaps, IsPacked = true, readAgain = Unpack, pixels = null };

        byte[] Unpack()
        {
            var pixels = new byte[width * height * 4];
            BrotliDecoder.TryDecompress(packed, pixels, out _);
            return pixels;
        }
    }

    public Color this[int x, int y]
    {
        get
        {
            var at = (y * Width + x) * 4;
            return new Color(Pixels[at] / 255f, Pixels[at + 1] / 255f, Pixels[at + 2] / 255f, Pixels[at + 3] / 255f);
        }
        set => BitConverter.TryWriteBytes(Pixels.AsSpan((y * Width + x) * 4, 4), value.Packed);
    }

    public void Apply() => Apply(0, 0, Width, Height);

    /// <summary>Sends a part only.</summary>
    public void Apply(int x, int y, int width, int height)
    {
        var (left, top, right, bottom) = Changed;
        Changed = right == 0
            ? (x, y, x + width, y + height)
            : (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + width), Math.Max(bottom, y + height));
        if (Changed.Left < 0 || Changed.Top < 0 || Changed.Right > Width || Changed.Bottom > Height)
            throw new ArgumentException($"{Name} is only {Width} x {Height} pixels large.");
        MarkChanged();
    }

    /// <summary>The graphics card has its own copy: these pixels are read again if somebody asks for them.</summary>
    internal void ForgetPixels()
    {
        if (readAgain != null && Revision == 0)
            pixels = null;
    }

    public byte[] ToPng()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, Pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

/// <summary>A picture at half its width and height, for where it is seen small: it takes a quarter of the memory.</summary>
public sealed class SmallTexture(Texture value) : IDisposable
{
    public Texture Value { get; } = value;

    public static SmallTexture Decode(string name, byte[] file) => new(Texture.Decode(name, file, mipmaps: true, scale: 0.5f));

    public void Dispose() => Value.Dispose();
}

using System.Text;
using SkiaSharp;

namespace Ludaro.Stage;

/// <summary>
/// Writes a <see cref="Engine.Film"/>. Of most pictures only the squares that have changed are kept; a whole one comes now and then, so
/// that a film can be started anywhere.
/// </summary>
public sealed class FilmWriter(int width, int height, int frameRate)
{
    private const int Quality = 64;
    private const int Square = 16;
    private const int Margin = 4;

    /// <summary>So many pictures at the most stand on one whole picture.</summary>
    private const int Longest = 30;

    /// <summary>Above this part of changed squares a picture is kept whole.</summary>
    private const float MostChanged = 0.5f;

    /// <summary>
    /// A square has changed when the average colour of one of its cells differs by this much, or by a little beside a changed one: the rest
    /// is the grain of earlier compression.
    /// </summary>
    private const int Difference = 14;
    private const int SmallDifference = 7;
    private const int Cell = 4;

    private static readonly (int X, int Y)[] Neighbours = [(-Square, 0), (Square, 0), (0, -Square), (0, Square)];

    private readonly byte[] kept = new byte[width * height * 4];
    private readonly List<(byte[] File, bool IsWhole)> pictures = [];
    private int sinceWhole = Longest;

    /// <param name="pixels">Red, green, blue and alpha, rows from the top.</param>
    public void Add(ReadOnlySpan<byte> pixels)
    {
        var changed = FindChanges(pixels);
        var isWhole = ++sinceWhole > Longest || changed.Count * Square * Square > width * height * MostChanged;
        if (isWhole)
            sinceWhole = 0;
        var source = isWhole ? pixels : Cut(pixels, changed);
        for (var i = 0; i < source.Length; i += 4)
        {
            if (source[i + 3] == 255)
                source.Slice(i, 4).CopyTo(kept.AsSpan(i));
        }
        using var image = SKImage.FromPixelCopy(
            new SKImageInfo(width, height, SKColorType.Rgba8888, isWhole ? SKAlphaType.Opaque : SKAlphaType.Unpremul), source);
        using var file = image.Encode(SKEncodedImageFormat.Webp, Quality);
        pictures.Add((file.ToArray(), isWhole));
    }

    public void Save(string path)
    {
        using var film = File.Create(path);
        film.Write(Encoding.UTF8.GetBytes($"{width} {height} {frameRate} {pictures.Count}\n"));
        foreach (var (file, isWhole) in pictures)
            film.Write(BitConverter.GetBytes(isWhole ? file.Length : -file.Length));
        foreach (var (file, _) in pictures)
            film.Write(file);
    }

    private List<(int Left, int Top)> FindChanges(ReadOnlySpan<byte> pixels)
    {
        var (changed, slightly) = (new List<(int Left, int Top)>(), new List<(int Left, int Top)>());
        for (var top = 0; top < height; top += Square)
        {
            for (var left = 0; left < width; left += Square)
            {
                var difference = DifferenceAt(pixels, left, top);
                if (difference >= SmallDifference)
                    (difference >= Difference ? changed : slightly).Add((left, top));
            }
        }
        var known = changed.ToHashSet();
        changed.AddRange(slightly.Where(square => Neighbours.Any(to => known.Contains((square.Left + to.X, square.Top + to.Y)))));
        return changed;
    }

    /// <summary>
    /// The squares alone. Compression smears colours over their edges, so the picture goes on there, in pixels too clear to be shown.
    /// </summary>
    private byte[] Cut(ReadOnlySpan<byte> pixels, List<(int Left, int Top)> squares)
    {
        var result = new byte[width * height * 4];
        foreach (var margin in new[] { Margin, 0 })
        {
            foreach (var (left, top) in squares)
            {
                for (var y = Math.Max(top - margin, 0); y < Math.Min(top + Square + margin, height); y++)
                {
                    for (var x = Math.Max(left - margin, 0); x < Math.Min(left + Square + margin, width); x++)
                    {
                        var to = (y * width + x) * 4;
                        pixels.Slice(to, 4).CopyTo(result.AsSpan(to));
                        result[to + 3] = (byte)(margin == 0 ? 255 : 1);
                    }
                }
            }
        }
        return result;
    }

    /// <summary>The largest among the square's cells and their colours.</summary>
    private int DifferenceAt(ReadOnlySpan<byte> pixels, int left, int top)
    {
        var largest = 0;
        for (var y = top; y < Math.Min(top + Square, height); y += Cell)
        {
            for (var x = left; x < Math.Min(left + Square, width); x += Cell)
            {
                for (var channel = 0; channel < 3; channel++)
                    largest = Math.Max(largest, DifferenceOf(pixels, x, y, channel));
            }
        }
        return largest;
    }

    private int DifferenceOf(ReadOnlySpan<byte> pixels, int left, int top, int channel)
    {
        var (right, bottom) = (Math.Min(left + Cell, width), Math.Min(top + Cell, height));
        var sum = 0;
        for (var y = top; y < bottom; y++)
        {
            for (var i = (y * width + left) * 4 + channel; i < (y * width + right) * 4; i += 4)
                sum += pixels[i] - kept[i];
        }
        return Math.Abs(sum) / ((right - left) * (bottom - top));
    }
}

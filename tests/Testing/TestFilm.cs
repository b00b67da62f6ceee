/*
 * Builds small films in memory for tests, from encoded pictures.
 */
using System.Text;
using Ludaro.Engine;
using SkiaSharp;

namespace Ludaro.Testing;

public static class TestFilm
{
    /// <summary>Ten pictures a second, each a little lighter than the one before.</summary>
    public static Film Grey(int pictures)
    {
        var all = Enumerable.Range(0, pictures).Select(i =>
        {
            using var bitmap = new SKBitmap(8, 8);
            // The shade wraps beyond a byte: picture 42 has 252, picture 43 would have 258 and
            // gets 2.
            bitmap.Erase(new SKColor((byte)(i * 6), (byte)(i * 6), (byte)(i * 6)));
            return bitmap.Encode(SKEncodedImageFormat.Jpeg, 95).ToArray();
        }).ToArray();
        // A text line comes first, then all lengths, then all pictures in the same order.
        return Film.Decode("Grey",
        [
            .. Encoding.UTF8.GetBytes($"8 8 10 {pictures}\n"), .. all.SelectMany(file => BitConverter.GetBytes(file.Length)),
            .. all.SelectMany(file => file),
        ]);
    }
}

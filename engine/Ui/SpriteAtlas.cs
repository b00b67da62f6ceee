using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>
/// Many small pictures of one size, by name. Its file is a line with the size of a picture in pixels and the names,
/// separated by blanks, and then a PNG with the pictures in rows from the upper left. Those named by numbers can stand in texts.
/// </summary>
public sealed class SpriteAtlas(IReadOnlyDictionary<string, Sprite> sprites) : IPictureSheet, IDisposable
{
    public IReadOnlyDictionary<string, Sprite> Sprites { get; } = sprites;

    public Sprite this[string name] => Sprites[name];

    public static SpriteAtlas Decode(string name, byte[] file)
    {
        var end = Array.IndexOf(file, (byte)'\n');
        var head = Encoding.UTF8.GetString(file, 0, Math.Max(end, 0)).Split(' ');
        if (end < 0 || !int.TryParse(head[0], out var size) || size <= 0)
            throw new InvalidDataException("it doesn't begin with the size of its pictures.");
        using var texture = Texture.Decode(name, file.AsMemory(end + 1), mipmaps: true);
        var columns = texture.Width / size;
        return new SpriteAtlas(head.Skip(1).Select((sprite, at) => (sprite, at)).ToDictionary(
            item => item.sprite,
            item => new Sprite(texture.Pack($"{name}/{item.sprite}", item.at % columns * size, item.at / columns * size, size, size))));
    }

    public void Paint(SKCanvas canvas, int number, SKRect square)
    {
        if (Sprites.TryGetValue(number.ToString(CultureInfo.InvariantCulture), out var sprite))
            PaintedPicture.Paint(canvas, sprite, square);
    }

    public void Dispose()
    {
        foreach (var sprite in Sprites.Values)
            sprite.Texture.Dispose();
    }
}

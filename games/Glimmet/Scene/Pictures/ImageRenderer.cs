namespace GameScene.Glimmet;

/// <summary>A copy of a picture with lines in it, painted as the picture itself is.</summary>
public sealed class ImageRenderer : IDisposable
{
    private readonly byte[] plain;
    private List<(LineStroke Stroke, InkLine Ink)> shown = [];

    /// <param name="source">Stays as it is.</param>
    public ImageRenderer(Texture source)
    {
        plain = source.Pixels;
        Texture = new Texture($"{source.Name} with lines", source.Width, source.Height, [.. plain]) { Mipmaps = true };
    }

    public Texture Texture { get; }

    /// <summary>Shows these lines and no others.</summary>
    public void Show(IEnumerable<(LineStroke Stroke, Color Color)> lines)
    {
        var before = shown;
        foreach (var (_, ink) in before)
            Apply(ink, null);
        shown = [];
        foreach (var (stroke, color) in lines)
        {
            // Most lines stay as they are while another one is drawn.
            var ink = before.Find(line => ReferenceEquals(line.Stroke, stroke)).Ink ?? InkLine.Draw(stroke.Points!, Texture.Width, Texture.Height);
            Apply(ink, color);
            shown.Add((stroke, ink));
        }
    }

    public void Dispose() => Texture.Dispose();

    /// <param name="color">None to take the line away.</param>
    private void Apply(InkLine line, Color? color)
    {
        if (line.Cover.Length == 0)
            return;
        var ink = color?.Packed ?? 0;
        for (var y = 0; y < line.Height; y++)
        {
            var row = ((line.Top + y) * Texture.Width + line.Left) * 4;
            if (color == null)
                plain.AsSpan(row, line.Width * 4).CopyTo(Texture.Pixels.AsSpan(row));
            else
                Mix(Texture.Pixels.AsSpan(row, line.Width * 4), line.Cover.AsSpan(y * line.Width, line.Width), ink);
        }
        Texture.Apply(line.Left, line.Top, line.Width, line.Height);
    }

    private static void Mix(Span<byte> pixels, ReadOnlySpan<byte> cover, uint ink)
    {
        for (var x = 0; x < cover.Length; x++)
        {
            for (var part = 0; cover[x] > 0 && part < 3; part++)
            {
                ref var under = ref pixels[x * 4 + part];
                under = (byte)(under + ((byte)(ink >> 8 * part) - under) * cover[x] / 255);
            }
        }
    }
}

/*
 * Keeps the clean pixels of a picture beside a texture with lines mixed into it. Show sets the
 * finished lines and Grow the one being drawn; both work out which areas changed and leave the
 * rest to Paint. That restores the clean pixels there, mixes in the finished lines and then the
 * growing one, and applies just that area to the texture.
 */
namespace GameScene.Glimmet;

/// <summary>A copy of a picture with lines in it, painted as the picture itself is.</summary>
public sealed class ImageRenderer : IDisposable
{
    private readonly byte[] plain;
    private Layer[] shown = [];
    private (GrowingLine Line, Color Color)? growing;

    /// <param name="source">Stays as it is.</param>
    public ImageRenderer(Texture source)
    {
        plain = source.Pixels;
        Texture = new Texture($"{source.Name} with lines", source.Width, source.Height, [.. plain]) { Mipmaps = true };
    }

    public Texture Texture { get; }

    /// <summary>Shows these lines and no others. Those that stay as they are aren't painted anew.</summary>
    public void Show(IEnumerable<(LineStroke Stroke, Color Color)> lines)
    {
        var (before, grown) = (shown, growing);
        shown =
        [
            .. lines.Select(line => new Layer(
                line.Stroke,
                Array.Find(before, layer => ReferenceEquals(layer.Stroke, line.Stroke))?.Ink
                    ?? InkLine.Draw(line.Stroke.Points!, Texture.Width, Texture.Height),
                line.Color)),
        ];
        // Cleared before painting, so that the repaint of its old area leaves the growing line
        // out.
        growing = null;
        Paint(grown?.Line.Area ?? default);
        // Layers are equal only with the same ink object and colour, so a recoloured line counts
        // as changed although its ink is reused.
        foreach (var layer in before.Except(shown).Concat(shown.Except(before)))
            Paint(layer.Ink.Area);
    }

    /// <summary>Shows a line above the others while it is being drawn.</summary>
    /// <param name="line">All its points so far.</param>
    public void Grow(IReadOnlyList<StrokePoint> line, StrokePoint pen, Color color)
    {
        var ink = growing?.Line ?? new GrowingLine(Texture.Width, Texture.Height);
        var isSame = growing?.Color == color;
        growing = (ink, color);
        var changed = ink.Follow(line, pen);
        // A new colour, or the first call for a line, concerns all of its ink and not just the
        // newest piece.
        Paint(isSame ? changed : ink.Area);
    }

    public void Dispose() => Texture.Dispose();

    private void Paint(PixelArea area)
    {
        if (area.IsEmpty)
            return;
        for (var y = area.Top; y < area.Bottom; y++)
        {
            var row = (y * Texture.Width + area.Left) * 4;
            plain.AsSpan(row, area.Width * 4).CopyTo(Texture.Pixels.AsSpan(row));
        }
        foreach (var layer in shown)
            Mix(layer.Ink, layer.Color.Packed, area.Within(layer.Ink.Area));
        foreach (var part in growing?.Line.Parts ?? [])
            Mix(part, growing!.Value.Color.Packed, area.Within(part.Area));
        Texture.Apply(area.Left, area.Top, area.Width, area.Height);
    }

    private void Mix(InkLine line, uint ink, PixelArea area)
    {
        // Areas that don't overlap can still have rows in common; without the width check, Row
        // would be asked for a place outside the line.
        for (var y = area.Top; y < area.Bottom && area.Width > 0; y++)
        {
            var cover = line.Row(area.Left, y, area.Width);
            var pixels = Texture.Pixels.AsSpan((y * Texture.Width + area.Left) * 4);
            for (var x = 0; x < cover.Length; x++)
            {
                for (var part = 0; cover[x] > 0 && part < 3; part++)
                {
                    ref var under = ref pixels[x * 4 + part];
                    // Moves each channel towards the ink by cover / 255: from 200 to 0 with cover
                    // 128 gives 200 - 100 = 100, and 255 gives the ink itself.
                    under = (byte)(under + ((byte)(ink >> 8 * part) - under) * cover[x] / 255);
                }
            }
        }
    }

    private sealed record Layer(LineStroke Stroke, InkLine Ink, Color Color);
}

/*
 * Paints a text into a texture of its own and shows it on a flat mesh through the object's
 * MeshRenderer. Enabling the component paints it, and so does setting Text while the object is in
 * a tree. The sign owns the texture and disposes of it before painting again and when destroyed.
 */
using System.Numerics;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>A text in the scene. It lies flat, to be read from behind its object, with its middle at the object's place.</summary>
public sealed class TextSign : Component
{
    /// <summary>Of the letters in the picture, in pixels.</summary>
    private const int Size = 96;

    private Texture? picture;

    public string Text
    {
        get;
        set
        {
            field = value;
            if (Object is { Tree: not null })
                Paint();
        }
    } = "";

    /// <summary>Of a line, in the scene.</summary>
    public float Height { get; set; } = 1;

    /// <summary>
    /// Like Height and the outline, it is read only in Paint, so a change shows after Text is next
    /// set.
    /// </summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>As a part of the letters' size.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    protected override void OnEnabled() => Paint();

    protected override void OnDestroyed() => picture?.Dispose();

    private void Paint()
    {
        picture?.Dispose();
        var renderer = Object.GetOrAdd<MeshRenderer>();
        var layout = new TextLayout(Tree.Fonts, Text, new TextLook(Size, FontWeight.Heavy));
        var margin = Outline * Size;
        // The outline reaches Outline * Size pixels beyond the letters, so each side gets that
        // margin.
        var (width, height) = ((int)MathF.Ceiling(layout.Size.X + margin * 2) + 1, (int)MathF.Ceiling(layout.Size.Y + margin * 2) + 1);
        picture = new Texture($"Sign {Text}", width, height, Draw(layout, width, height, margin)) { Mipmaps = true };
        renderer.Mesh = Mesh.Plane;
        renderer.Material = new Material("Sign") { Texture = picture, Transparent = true, CastsShadow = false, Gloss = 0 };
        // Height spans the whole picture, margins included: 400 x 100 pixels at height 1 give a
        // scale of 4 by 1.
        Transform.LocalScale = new Vector3(Height * width / height, 1, Height);
    }

    private byte[] Draw(TextLayout layout, int width, int height, float margin)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(margin, margin);
            layout.Paint(canvas, Color, margin, OutlineColor, null);
        }
        var pixels = new byte[width * height * 4];
        using var image = SKImage.FromBitmap(bitmap);
        unsafe
        {
            // Skia paints premultiplied; this copy converts to straight alpha.
            fixed (byte* target = pixels)
                image.ReadPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)target);
        }
        return pixels;
    }
}

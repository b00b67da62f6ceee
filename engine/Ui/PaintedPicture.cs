/*
 * Keeps one atlas slot and turns to the atlas again only when the atlas, sprite or size differs
 * from the last call. Get then gives the old slot back through Drop and takes a matching picture
 * that the atlas already has, or has Paint draw one into a new slot.
 */
using System.Numerics;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>A sprite's place in the atlas, scaled to the size in which it is shown.</summary>
internal sealed class PaintedPicture
{
    private PaintAtlas? atlas;
    private AtlasSlot? slot;
    private Sprite? sprite;

    public AtlasSlot Get(PaintAtlas target, Sprite wanted, int width, int height)
    {
        // Sizes must match exactly: going from 64 by 64 to 65 by 64 takes another slot.
        if (slot != null && atlas == target && sprite == wanted && slot.Width == width && slot.Height == height)
            return slot;
        Drop();
        (atlas, sprite) = (target, wanted);
        var painting = new Painting(wanted, new Vector2(width, height));
        return slot = target.Find(painting) ?? Draw(target, painting, wanted, new SKRectI(0, 0, width, height));
    }

    public void Drop()
    {
        // Where there is a slot, Get has set the atlas before it, so the atlas can't be null here.
        if (slot != null)
            atlas!.Free(slot);
        slot = null;
    }

    /// <summary>Paints a sprite into a rectangle, at whatever size.</summary>
    public static unsafe void Paint(SKCanvas canvas, Sprite sprite, SKRect target)
    {
        var source = new SKImageInfo(sprite.Texture.Width, sprite.Texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (byte* pixels = sprite.Texture.Pixels)
        {
            using var picture = SKImage.FromPixels(source, (nint)pixels);
            using var paint = new SKPaint { FilterQuality = SKFilterQuality.High, IsAntialias = true };
            var area = sprite.Area;
            canvas.DrawImage(picture, SKRect.Create(area.X, area.Y, area.Z, area.W), target, paint);
            // The image uses the pinned pixels without a copy, so drawing must be finished before
            // they are unpinned.
            canvas.Flush();
        }
        if (sprite.Texture.IsPacked)
            sprite.Texture.ForgetPixels();
    }

    private static AtlasSlot Draw(PaintAtlas target, in Painting painting, Sprite sprite, SKRectI area) =>
        target.Add(painting, area.Width, area.Height, canvas => Paint(canvas, sprite, area));
}

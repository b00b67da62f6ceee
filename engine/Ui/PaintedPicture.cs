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
        if (slot != null && atlas == target && sprite == wanted && slot.Width == width && slot.Height == height)
            return slot;
        Drop();
        (atlas, sprite) = (target, wanted);
        return slot = target.Add(width, height, Scale(wanted, width, height));
    }

    public void Drop()
    {
        if (slot != null)
            atlas!.Free(slot);
        slot = null;
    }

    private static unsafe byte[] Scale(Sprite sprite, int width, int height)
    {
        var source = new SKImageInfo(sprite.Texture.Width, sprite.Texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var scaled = new byte[width * height * 4];
        fixed (byte* from = sprite.Texture.Pixels, to = scaled)
        {
            using var picture = SKImage.FromPixels(source, (nint)from);
            using var surface = SKSurface.Create(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)to);
            using var paint = new SKPaint { FilterQuality = SKFilterQuality.High, IsAntialias = true };
            var area = new Vector4(sprite.Area.X, sprite.Area.Y, sprite.Area.X + sprite.Area.Z, sprite.Area.Y + sprite.Area.W);
            surface.Canvas.DrawImage(
                picture, new SKRect(area.X, area.Y, area.Z, area.W), new SKRect(0, 0, width, height), paint);
        }
        return scaled;
    }
}

namespace GameScene.Glimmet;

/// <summary>A part of a picture, in pixels from its upper left corner.</summary>
public readonly record struct PixelArea(int Left, int Top, int Right, int Bottom)
{
    public int Width => Math.Max(Right - Left, 0);

    public int Height => Math.Max(Bottom - Top, 0);

    public bool IsEmpty => Width == 0 || Height == 0;

    /// <summary>What lies in both.</summary>
    public PixelArea Within(PixelArea other) =>
        new(Math.Max(Left, other.Left), Math.Max(Top, other.Top), Math.Min(Right, other.Right), Math.Min(Bottom, other.Bottom));

    /// <summary>Both, and what lies between them.</summary>
    public PixelArea Including(PixelArea other) => IsEmpty ? other : other.IsEmpty ? this
        : new(Math.Min(Left, other.Left), Math.Min(Top, other.Top), Math.Max(Right, other.Right), Math.Max(Bottom, other.Bottom));
}

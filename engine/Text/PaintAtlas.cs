using System.Numerics;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>A place on one of the atlas's pages, in pixels.</summary>
public sealed class AtlasSlot
{
    internal AtlasSlot(AtlasPage page, int x, int y, int width, int height) =>
        (Page, X, Y, Width, Height) = (page, x, y, width, height);

    public int X { get; }

    public int Y { get; }

    public int Width { get; }

    public int Height { get; }

    public Texture Texture => Page.Texture;

    internal AtlasPage Page { get; }

    internal int Users { get; set; } = 1;

    /// <summary>What others can ask for; nothing for a place that only its owner knows.</summary>
    internal Painting? Painting { get; init; }
}

/// <summary>What is painted in a place: a text or a sprite, at which scale and in which colours.</summary>
internal readonly record struct Painting(
    object Content, Vector2 Scale, Color Color = default, float Outline = 0, Color OutlineColor = default, IPictureSheet? Pictures = null);

/// <summary>
/// Texts and small pictures, painted once at the size in which they are shown and kept side by side on a few large pages, so
/// that a whole screen of them needs only a few draw calls. Equal ones share a place; what nobody shows any more stays for a while, as what
/// beats or counts soon looks again as it did before.
/// </summary>
public sealed class PaintAtlas : IDisposable
{
    public const int PageWidth = 2048;
    public const int PageHeight = 1024;

    /// <summary>Clear pixels around each slot, so that neighbours never show.</summary>
    private const int Gap = 1;

    /// <summary>In pixels: what the gap, the steps of the shelves and whole pixels take.</summary>
    private const int Spare = 16;

    /// <summary>In pixels: a third of a page.</summary>
    private const int MostUnseen = PageWidth * PageHeight / 3;

    private readonly List<AtlasPage> pages = [];
    private readonly Dictionary<Painting, AtlasSlot> paintings = [];
    private int unseen;

    public int PageCount => pages.Count;

    public static bool Fits(int width, int height) => width + Gap < PageWidth && height + Gap + AtlasPage.ShelfStep <= PageHeight;

    /// <summary>Pixels for one unit, at the most, so that something of this size fits.</summary>
    public static float FinestScale(Vector2 size) => MathF.Min((PageWidth - Spare) / size.X, (PageHeight - Spare) / size.Y);

    /// <summary>Copies premultiplied pixels to a free place; <see cref="Free"/> gives it back.</summary>
    public AtlasSlot Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        var slot = Take(width, height, null);
        slot.Page.Write(slot, pixels);
        return slot;
    }

    public void Free(AtlasSlot slot)
    {
        if (slot.Painting == null)
        {
            slot.Page.Free(slot);
            return;
        }
        if (--slot.Users == 0)
            unseen += slot.Width * slot.Height;
        if (unseen > MostUnseen)
            ForgetUnseen();
    }

    /// <summary>Gives the places of what nobody shows any more back.</summary>
    public void ForgetUnseen()
    {
        foreach (var (painting, slot) in paintings)
        {
            if (slot.Users > 0)
                continue;
            slot.Page.Free(slot);
            paintings.Remove(painting);
        }
        unseen = 0;
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Texture.Dispose();
        pages.Clear();
        paintings.Clear();
    }

    /// <summary>The place of something that has been painted before.</summary>
    internal AtlasSlot? Find(in Painting painting)
    {
        if (!paintings.TryGetValue(painting, out var slot))
            return null;
        if (slot.Users++ == 0)
            unseen -= slot.Width * slot.Height;
        return slot;
    }

    /// <summary>Paints right where it stays.</summary>
    internal AtlasSlot Add(in Painting painting, int width, int height, Action<SKCanvas> paint)
    {
        var slot = Take(width, height, painting);

        // First, and as what nobody shows yet: what fails isn't tried again at another place in each frame, and doesn't keep this one.
        paintings.Add(painting, slot);
        slot.Users = 0;
        unseen += width * height;
        slot.Page.Paint(slot, paint);
        return Find(painting)!;
    }

    private AtlasSlot Take(int width, int height, in Painting? painting)
    {
        if (!Fits(width, height))
            throw new ArgumentException($"{width} x {height} pixels don't fit on a page.");
        var slot = Place(width, height, painting);
        if (slot == null)
        {
            ForgetUnseen();
            slot = Place(width, height, painting);
        }
        if (slot == null)
        {
            pages.Add(new AtlasPage(pages.Count));
            slot = Place(width, height, painting)!;
        }
        return slot;
    }

    private AtlasSlot? Place(int width, int height, in Painting? painting)
    {
        foreach (var page in pages)
        {
            if (page.Place(width, height, Gap) is var (x, y))
                return new AtlasSlot(page, x, y, width, height) { Painting = painting };
        }
        return null;
    }
}

/// <summary>Shelves of slots with about the same height, from the top of the page down.</summary>
internal sealed class AtlasPage(int number)
{
    public const int ShelfStep = 8;

    private readonly List<Shelf> shelves = [];
    private int used = 1;

    public Texture Texture { get; } = new($"Atlas {number}", PaintAtlas.PageWidth, PaintAtlas.PageHeight) { Premultiplied = true };

    public (int X, int Y)? Place(int width, int height, int gap)
    {
        var tall = (height + gap + ShelfStep - 1) / ShelfStep * ShelfStep;
        foreach (var shelf in shelves)
        {
            if (shelf.Height >= tall && shelf.Height <= tall * 5 / 4 + ShelfStep && shelf.Take(width + gap) is { } x)
                return (x, shelf.Y);
        }
        if (used + tall > PaintAtlas.PageHeight)
            return null;
        var added = new Shelf(used, tall);
        shelves.Add(added);
        used += tall;
        return (added.Take(width + gap)!.Value, added.Y);
    }

    public void Write(AtlasSlot slot, ReadOnlySpan<byte> pixels)
    {
        var row = slot.Width * 4;
        for (var y = 0; y < slot.Height; y++)
        {
            pixels.Slice(y * row, row)
                .CopyTo(Texture.Pixels.AsSpan(((slot.Y + y) * Texture.Width + slot.X) * 4, row));
        }
        Apply(slot);
    }

    public unsafe void Paint(AtlasSlot slot, Action<SKCanvas> paint)
    {
        fixed (byte* corner = &Texture.Pixels[(slot.Y * Texture.Width + slot.X) * 4])
        {
            var info = new SKImageInfo(slot.Width, slot.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)corner, Texture.Width * 4);

            // Also when it fails: the graphics card may still have there what stood there before.
            Apply(slot);
            paint(surface.Canvas);
        }
    }

    public void Free(AtlasSlot slot)
    {
        // What is left there must not shine through the gaps of its successors.
        for (var y = 0; y < slot.Height; y++)
            Texture.Pixels.AsSpan(((slot.Y + y) * Texture.Width + slot.X) * 4, slot.Width * 4).Clear();
        var shelf = shelves.Find(one => one.Y == slot.Y)!;
        shelf.Give(slot.X, slot.Width + 1);
        while (shelves.Count > 0 && shelves[^1].IsEmpty)
        {
            used = shelves[^1].Y;
            shelves.RemoveAt(shelves.Count - 1);
        }
    }

    /// <summary>With the gaps all around: something else may have stood there before.</summary>
    private void Apply(AtlasSlot slot) => Texture.Apply(slot.X - 1, slot.Y - 1, slot.Width + 2, slot.Height + 2);

    private sealed class Shelf(int y, int height)
    {
        private readonly List<(int From, int To)> free = [(1, PaintAtlas.PageWidth)];

        public int Y => y;

        public int Height => height;

        public bool IsEmpty => free.Count == 1 && free[0] == (1, PaintAtlas.PageWidth);

        public int? Take(int width)
        {
            for (var i = 0; i < free.Count; i++)
            {
                var (from, to) = free[i];
                if (to - from < width)
                    continue;
                if (to - from == width)
                    free.RemoveAt(i);
                else
                    free[i] = (from + width, to);
                return from;
            }
            return null;
        }

        public void Give(int x, int width)
        {
            var at = free.FindIndex(span => span.From > x);
            at = at < 0 ? free.Count : at;
            free.Insert(at, (x, x + width));
            if (at + 1 < free.Count && free[at].To == free[at + 1].From)
            {
                free[at] = (free[at].From, free[at + 1].To);
                free.RemoveAt(at + 1);
            }
            if (at > 0 && free[at - 1].To == free[at].From)
            {
                free[at - 1] = (free[at - 1].From, free[at].To);
                free.RemoveAt(at);
            }
        }
    }
}

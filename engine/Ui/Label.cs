using System.Numerics;
using SkiaSharp;

namespace Ludaro.Engine;

/// <summary>Shows a text in its rectangle. It is laid out and painted only when something about it changes.</summary>
public sealed class Label : Graphic
{
    private const float SmallestFit = 4;

    /// <summary>Of their size: letters become so small to keep a word in one line, and no smaller.</summary>
    private const float SmallestForWords = 0.6f;

    private (string Text, TextLook Look, Vector2 Box, int Fonts) laidOut;
    private Painting drawn;
    private TextLayout? layout;
    private TextLayout? preferred;
    private PaintAtlas? atlas;
    private AtlasSlot? slot;
    private Vector2 padding;
    private Vector2 lastPlace;
    private float letters;

    /// <summary>Shown literally, unless <see cref="Markup"/> is set.</summary>
    public string Text { get; set; } = "";

    /// <summary>Reads tags: only for the program's own texts, never for what other people wrote.</summary>
    public bool Markup { get; set; }

    public float Size { get; set; } = 16;

    public FontWeight Weight { get; set; } = FontWeight.Heavy;

    public HorizontalAlignment Horizontal { get; set; } = HorizontalAlignment.Center;

    public VerticalAlignment Vertical { get; set; } = VerticalAlignment.Middle;

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get; set; }

    /// <summary>What goes beyond this many lines is cut, with an ellipsis.</summary>
    public int? MostLines { get; set; }

    /// <summary>Makes the letters as small as it takes to fit the rectangle in whole words, never larger than <see cref="Size"/>.</summary>
    public bool BestFit { get; set; }

    public float LineSpacing { get; set; } = 1;

    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    public IPictureSheet? Pictures { get; set; }

    /// <summary>The size the text would like to have: on one line, or at the rectangle's width when it wraps.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            Refresh();
            return (preferred ??= BestFit ? new TextLayout(Tree.Fonts, Text, LookOf(Size)) : layout!).Size;
        }
    }

    /// <summary>The size the text is shown in.</summary>
    public Vector2 ShownSize
    {
        get
        {
            Refresh();
            return layout!.Size;
        }
    }

    /// <summary>The size of the letters as they are shown: smaller than <see cref="Size"/> when they had to be.</summary>
    public float ShownLetters
    {
        get
        {
            Refresh();
            return letters;
        }
    }

    /// <summary>True when the text is larger than its rectangle or has been cut.</summary>
    public bool Overflows
    {
        get
        {
            Refresh();
            var (text, box) = (layout!.Size, Rect.Size);
            return layout.IsCut || text.X > box.X + 1 || text.Y > box.Y * 1.25f + 1;
        }
    }

    /// <summary>True when a word goes on in the next line.</summary>
    public bool BreaksWords => Layout.BreaksWords;

    /// <inheritdoc cref="TextLayout.BreaksPhrases"/>
    public bool BreaksPhrases => Layout.BreaksPhrases;

    internal TextLayout Layout
    {
        get
        {
            Refresh();
            return layout!;
        }
    }

    /// <summary>The text's upper left corner in the object's own space.</summary>
    internal Vector2 TextCorner
    {
        get
        {
            var (corner, size, text) = (Rect.Corner, Rect.Size, Layout.Size);
            var left = Horizontal switch
            {
                HorizontalAlignment.Left => 0,
                HorizontalAlignment.Center => (size.X - text.X) / 2,
                _ => size.X - text.X,
            };
            var above = Vertical switch
            {
                VerticalAlignment.Top => 0,
                VerticalAlignment.Middle => (size.Y - text.Y) / 2,
                _ => size.Y - text.Y,
            };
            return new Vector2(corner.X + left, corner.Y + size.Y - above);
        }
    }

    internal override void Paint(UiPainter painter)
    {
        if (Text.Length == 0)
            return;
        Refresh();
        var margin = Outline + Size * 0.15f;

        // The finest screens show a long text a little coarser.
        var scale = MathF.Min(painter.RasterScale, PaintAtlas.FinestScale(layout!.Size + new Vector2(margin * 2)));
        var tinted = Outline <= 0 && !layout.HasColors;
        var color = tinted ? Color.White : Color with { A = 1 };
        var wanted = new Painting(layout, new Vector2(scale), color, Outline, OutlineColor, Pictures);
        if (slot == null || atlas != painter.Atlas || drawn != wanted)
        {
            Drop();
            (atlas, drawn) = (painter.Atlas, wanted);
            padding = new Vector2(MathF.Ceiling(margin * scale) / scale);
            slot = atlas.Find(wanted) ?? Draw(atlas, layout, scale);
        }
        var place = new Vector2(TextCorner.X - padding.X, TextCorner.Y + padding.Y);
        var size = new Vector2(slot!.Width, slot.Height) / scale;
        var screen = painter.ToScreen(place);
        if (painter.IsUpright && screen == lastPlace)
        {
            // A text at rest lies exactly on the pixels; while it moves, it keeps pace with what it belongs to.
            place += (new Vector2(MathF.Round(screen.X), MathF.Round(screen.Y)) - screen) / scale;
        }
        lastPlace = screen;
        painter.Picture(slot, place - new Vector2(0, size.Y), size, tinted ? Color : Color.White.WithAlpha(Color.A));
    }

    protected override void OnDisabled() => Drop();

    private void Drop()
    {
        if (slot != null)
            atlas!.Free(slot);
        slot = null;
    }

    private TextLook LookOf(float size) =>
        new(size, Weight, Horizontal, Wrap ? Rect.Size.X : null, MostLines, Markup, LineSpacing, size / Size);

    private void Refresh()
    {
        var fonts = Tree.Fonts;
        var wanted = (Text, LookOf(Size), BestFit ? Rect.Size : default, fonts.Revision);
        if (layout != null && wanted == laidOut)
            return;
        laidOut = wanted;
        preferred = null;
        if (!fonts.LaidOut.TryGet(wanted, out var known))
            fonts.LaidOut.Add(wanted, known = LayOut(fonts));
        (layout, letters) = known;
    }

    private (TextLayout Layout, float Letters) LayOut(FontSet fonts)
    {
        var tried = new TextLayout(fonts, Text, LookOf(Size));
        if (!BestFit || (Fits(tried) && !tried.BreaksWords))
            return (tried, Size);
        var hasWholeWords = FitsWhole(new TextLayout(fonts, Text, LookOf(Size * SmallestForWords)));
        if (!hasWholeWords && Fits(tried))
            return (tried, Size);
        var (small, large) = (hasWholeWords ? Size * SmallestForWords : SmallestFit, Size);
        for (var i = 0; i < 7; i++)
        {
            var middle = (small + large) / 2;
            tried = new TextLayout(fonts, Text, LookOf(middle));
            if (hasWholeWords ? FitsWhole(tried) : Fits(tried))
                small = middle;
            else
                large = middle;
        }
        return (new TextLayout(fonts, Text, LookOf(small)), small);
    }

    private bool FitsWhole(TextLayout tried) => Fits(tried) && !tried.BreaksWords;

    /// <summary>A line's height holds room that most letters don't need, so a little more than the rectangle is still a fit.</summary>
    private bool Fits(TextLayout tried) =>
        tried.Size.X <= Rect.Size.X + 0.01f && (tried.LineCount == 1 || tried.Size.Y <= Rect.Size.Y * 1.1f) && !tried.IsCut
        && tried.Size.Y <= Rect.Size.Y * 1.5f;

    private AtlasSlot Draw(PaintAtlas target, TextLayout text, float scale)
    {
        var width = (int)MathF.Ceiling((text.Size.X + padding.X * 2) * scale);
        var height = (int)MathF.Ceiling((text.Size.Y + padding.Y * 2) * scale);
        return target.Add(drawn, width, height, canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(padding.X, padding.Y);
            text.Paint(canvas, drawn.Color, Outline, OutlineColor, Pictures);
        });
    }
}

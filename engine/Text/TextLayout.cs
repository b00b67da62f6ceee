using System.Globalization;
using System.Numerics;
using System.Text;
using SkiaSharp;
using Topten.RichTextKit;

namespace Ludaro.Engine;

/// <summary>A text broken into lines, measured, and ready to be painted. Points count from its upper left corner, y down.</summary>
public sealed class TextLayout
{
    /// <summary>An ideograph as wide as the picture that is painted over it, so that lines may break beside it.</summary>
    private const string PicturePlace = "一";
    private const float PictureScale = 1.25f;
    private const float ReadingScale = 0.5f;

    private readonly TextBlock block = new();
    private readonly List<(int From, int To, TextPiece Piece)> marked = [];
    private readonly FontSet fonts;
    private readonly TextLook look;

    /// <summary>Where the widest line begins: a wrapped text is aligned within its whole width.</summary>
    private readonly float left;

    public TextLayout(FontSet fonts, string text, TextLook look)
    {
        (this.fonts, this.look) = (fonts, look);
        block.FontMapper = fonts;
        block.MaxWidth = look.WrapWidth;
        block.MaxLines = look.MostLines;
        block.EllipsisEnabled = look.MostLines != null;
        block.Alignment = look.Alignment switch
        {
            HorizontalAlignment.Left => TextAlignment.Left,
            HorizontalAlignment.Center => TextAlignment.Center,
            _ => TextAlignment.Right,
        };
        var pieces = look.Markup ? RichMarkup.Parse(text) : [new TextPiece(text, null, null, false, null, null)];
        var lineHeight = look.LineSpacing * (pieces.Exists(piece => piece.Reading != null) ? 1.35f : 1);
        var length = 0;
        foreach (var piece in pieces)
        {
            var from = length;
            foreach (var (face, stretch) in fonts.Split(piece.Picture == null ? piece.Text : PicturePlace))
            {
                block.AddText(stretch, new Style
                {
                    FontFamily = face,
                    FontSize = SizeOf(piece) * (piece.Picture == null ? 1 : PictureScale),
                    FontWeight = look.Weight == FontWeight.Heavy || piece.Heavy ? 800 : 500,
                    LineHeight = lineHeight,
                });
                length += stretch.EnumerateRunes().Count();
            }
            if (piece.Reading != null || piece.Picture != null || piece.Color != null || piece.Underlined)
                marked.Add((from, length, piece));
        }
        block.Layout();
        Size = new Vector2(block.MeasuredWidth, block.MeasuredHeight);
        left = Runs.Any() ? Runs.Min(run => run.XCoord) : 0;
    }

    public Vector2 Size { get; }

    public int LineCount => block.LineCount;

    /// <summary>True when the text was cut because of <see cref="TextLook.MostLines"/>.</summary>
    public bool IsCut => block.Truncated;

    /// <summary>True when a word was too long for a line, so that it goes on in the next one.</summary>
    public bool BreaksWords => Breaks.Any(ends => IsWithinWord(ends.Last, ends.Next));

    /// <summary>True when letters that belong together are in different lines, or a mark stands apart from what it ends.</summary>
    public bool BreaksPhrases => Breaks.Any(ends =>
        ends.Last == RichMarkup.WordJoiner || ends.Next == RichMarkup.WordJoiner || (!Rune.IsWhiteSpace(new Rune(ends.Last)) && IsEnd(new Rune(ends.Next))));

    /// <summary>True when the painted text has colours of its own and can't simply be tinted.</summary>
    internal bool HasColors => marked.Exists(one => one.Piece.Picture != null || one.Piece.Color != null);

    /// <summary>The last character of each line, and the first of the next.</summary>
    private IEnumerable<(int Last, int Next)> Breaks => block.Lines.Zip(block.Lines.Skip(1))
        .Where(pair => pair.First.Runs is [.., { Length: > 0 }] && pair.Second.Runs is [{ Length: > 0 }, ..])
        .Select(pair => (pair.First.Runs[^1].CodePoints[pair.First.Runs[^1].Length - 1], pair.Second.Runs[0].CodePoints[0]));

    /// <summary>The glyphs that are shown, with the ellipsis of a text that was cut.</summary>
    private IEnumerable<FontRun> Runs => block.Lines.SelectMany(line => line.Runs);

    /// <summary>The place of the caret before a character, counted in whole characters, and its height.</summary>
    public (Vector2 Top, float Height) CaretAt(int character)
    {
        var caret = block.GetCaretInfo(new CaretPosition(character)).CaretRectangle;
        return (new Vector2(caret.Left - left, MathF.Min(caret.Top, caret.Bottom)), MathF.Abs(caret.Height));
    }

    /// <summary>The character before which a caret put at this point would stand.</summary>
    public int CharacterAt(Vector2 point) => block.HitTest(point.X + left, point.Y).ClosestCodePointIndex;

    /// <summary>Paints the text with its upper left corner at the canvas's origin.</summary>
    internal void Paint(SKCanvas canvas, Color color, float outline, Color outlineColor, IPictureSheet? pictures)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        canvas.Save();
        canvas.Translate(-left, 0);
        if (outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = outline * 2;
            paint.Color = ToSkia(outlineColor);
            PaintGlyphs(canvas, paint, null);
        }
        paint.Style = SKPaintStyle.Fill;
        PaintGlyphs(canvas, paint, color);
        foreach (var (from, to, piece) in marked)
        {
            if (piece.Picture is { } number)
                PaintPicture(canvas, from, number, pictures);
        }
        canvas.Restore();
    }

    private static SKColor ToSkia(Color color)
    {
        var packed = color.Packed;
        return new SKColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
    }

    /// <summary>A word keeps the marks that end it. East Asian words may go on in the next line.</summary>
    private static bool IsWithinWord(int before, int after)
    {
        const int FirstEastAsian = 0x1100;
        var (last, next) = (new Rune(before), new Rune(after));
        if (before >= FirstEastAsian || Rune.IsWhiteSpace(last) || Rune.IsWhiteSpace(next))
            return false;
        return Rune.IsLetterOrDigit(last) || IsEnd(next);
    }

    private static bool IsEnd(Rune mark) =>
        Rune.GetUnicodeCategory(mark) is UnicodeCategory.OtherPunctuation or UnicodeCategory.ClosePunctuation;

    private float SizeOf(TextPiece piece) => piece.Size * look.Shrink ?? look.Size;

    private void PaintGlyphs(SKCanvas canvas, SKPaint paint, Color? color)
    {
        foreach (var run in Runs)
        {
            var piece = marked.Find(one => run.Start >= one.From && run.Start < one.To).Piece;
            if (piece.Picture != null || run.RunKind == FontRunKind.TrailingWhitespace || run.Glyphs.Length == 0)
                continue;
            if (color != null)
                paint.Color = ToSkia(piece.Color ?? color.Value);
            using var font = new SKFont(run.Typeface, run.Style.FontSize)
            {
                Subpixel = true,
                Hinting = SKFontHinting.None,
                Edging = SKFontEdging.Antialias,
            };
            using var builder = new SKTextBlobBuilder();
            builder.AddPositionedRun(run.Glyphs.ToArray(), font, run.GlyphPositions.ToArray());
            using var blob = builder.Build();
            canvas.DrawText(blob, 0, 0, paint);
            if (piece.Underlined)
                canvas.DrawRect(run.XCoord, run.Line.YCoord + run.Line.BaseLine + font.Size * 0.14f, run.Width, font.Size * 0.07f, paint);
        }
        foreach (var (from, to, piece) in marked)
        {
            if (piece.Reading == null)
                continue;
            if (color != null)
                paint.Color = ToSkia(piece.Color ?? color.Value);
            PaintReading(canvas, paint, from, to, piece);
        }
    }

    /// <summary>Small letters over the middle of a word; where the word goes over a line's end, over its first part.</summary>
    private void PaintReading(SKCanvas canvas, SKPaint paint, int from, int to, TextPiece piece)
    {
        var runs = Runs.Where(run => run.Start >= from && run.Start < to).ToList();
        runs = [.. runs.Where(run => run.Line == runs[0].Line)];
        if (runs.Count == 0)
            return;
        var (left, right) = (runs.Min(run => run.XCoord), runs.Max(run => run.XCoord + run.Width));
        var reading = new TextLayout(fonts, piece.Reading!, new TextLook(SizeOf(piece) * ReadingScale, FontWeight.Heavy));
        var line = runs[0].Line;
        var top = line.YCoord + line.BaseLine - SizeOf(piece) * 0.88f - reading.Size.Y * 0.86f;
        canvas.Save();
        canvas.Translate((left + right - reading.Size.X) / 2, top);
        reading.PaintGlyphs(canvas, paint, null);
        canvas.Restore();
    }

    private void PaintPicture(SKCanvas canvas, int at, int number, IPictureSheet? pictures)
    {
        var run = Runs.FirstOrDefault(run => run.Start <= at && run.End > at);
        if (run == null || pictures == null)
            return;
        var size = run.Style.FontSize;
        var left = run.XCoord + run.LeadingWidth(at);
        var top = run.Line.YCoord + run.Line.BaseLine - size * 0.86f;
        pictures.Paint(canvas, number, new SKRect(left, top, left + size, top + size));
    }
}

/// <summary>The numbered pictures that texts can hold.</summary>
public interface IPictureSheet
{
    /// <summary>Paints a picture into the square; an unknown number paints nothing.</summary>
    void Paint(SKCanvas canvas, int number, SKRect square);
}

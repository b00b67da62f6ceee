/*
 * Tests font choice, text layout, markup and painting with the fonts of the asset folder. A
 * FontSet chooses faces by its Language, a TextLook gives size and wrapping, and a TextLayout made
 * from both is measured or painted. Paint draws a layout on a small bitmap, so that pixels can be
 * compared or a picture sheet can note what it was asked for. Language is state of the FontSet, so
 * a test sets it before it makes a layout.
 */
using System.Numerics;
using SkiaSharp;

namespace Ludaro.Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly FontSet fonts = new(Path.Combine(TestHost.AssetFolder, "fonts"));

    public void Dispose() => fonts.Dispose();

    [Theory]
    [InlineData("en")]
    [InlineData("zh_CN")]
    [InlineData("zh_TW")]
    [InlineData("ja")]
    [InlineData("ko")]
    public void AllLanguagesStandInOneLineWithoutAnEmptyBox(string language)
    {
        fonts.Language = language;
        const string Line = "潜水氧气 潛水氧氣 Dive “Plongée” œuf Tauchgänge ß Città もぐるよ！漢字 잠수 ¿Buceo? Ação 12€…";
        // Joined again, the parts must give the whole line, so splitting by face neither loses nor
        // doubles a character.
        Assert.Equal(Line, string.Concat(fonts.Split(Line).Select(part => part.Text)));
        foreach (var (face, text) in fonts.Split(Line))
        {
            var typeface = fonts.TypefaceFromStyle(new Topten.RichTextKit.Style { FontFamily = face, FontWeight = 800 }, false);
            // Goes by runes and not by chars, since a glyph belongs to a whole code point, which
            // may take two chars.
            Assert.All(text.EnumerateRunes(), rune => Assert.True(typeface.ContainsGlyph(rune.Value), $"{face} lacks {rune}."));
        }
    }

    [Fact]
    public void EachLanguageHasItsOwnFormOfTheSameCharacter()
    {
        var forms = new[] { "zh_CN", "zh_TW", "ja" }.Select(language =>
        {
            fonts.Language = language;
            // Arrays compare by reference, so Distinct would count three even for equal pictures.
            // As hex strings they compare by content.
            return Convert.ToHexString(Paint(new TextLayout(fonts, "骨", new TextLook(40))));
        });
        Assert.Equal(3, forms.Distinct().Count());
    }

    [Fact]
    public void TextIsMeasuredBrokenAndCut()
    {
        const string Words = "pick chips up and get back";
        var line = new TextLayout(fonts, Words, new TextLook(20));
        var wrapped = new TextLayout(fonts, Words, new TextLook(20, WrapWidth: 120));
        var cut = new TextLayout(fonts, Words, new TextLook(20, WrapWidth: 120, MostLines: 1));
        Assert.Equal(1, line.LineCount);
        Assert.True(wrapped.LineCount >= 3 && wrapped.Size.X <= 120 && wrapped.Size.Y > line.Size.Y * 2.5f);
        Assert.True(cut.IsCut && cut.LineCount == 1 && cut.Size.X <= 120);
        // Twice the size should give about twice the width. 1.95 leaves room for rounding.
        Assert.True(new TextLayout(fonts, Words, new TextLook(40)).Size.X > line.Size.X * 1.95f);
        Assert.Equal(0, new TextLayout(fonts, "", new TextLook(20)).Size.X);
    }

    [Theory]
    [InlineData("ゆきんこ", "{0}がまだ選んでいるよ")]
    [InlineData("Anna-B. C", "Still waiting for {0}")]
    public void NoLineBreaksAName(string name, string sentence)
    {
        var shown = RichMarkup.Unbroken(name);
        var size = new TextLayout(fonts, name, new TextLook(20)).Size.X;
        Assert.Equal(size, new TextLayout(fonts, shown, new TextLook(20)).Size.X, 0.1f);
        // Starts just wide enough for the name and a little more, then widens in small steps, so
        // that the break falls at many different places of the sentence.
        for (var width = size + 22; width < 400; width += 7)
        {
            var lines = new TextLayout(fonts, string.Format(sentence, shown), new TextLook(20, WrapWidth: width));
            // Both carets stand inside the name, one character from either end, because a caret at
            // its border could belong to the neighbouring line. In "Still waiting for {0}" the
            // name begins at 18, so the first is at 19. Equal heights mean one line.
            var top = lines.CaretAt(sentence.IndexOf('{') + 1).Top.Y;
            Assert.Equal(top, lines.CaretAt(sentence.IndexOf('{') + shown.Length - 1).Top.Y);
        }
    }

    [Fact]
    public void OnlyTheProgramsOwnTextsHaveTags()
    {
        const string Tagged = "<b>A</b> <sprite=3><ruby=みず>水</ruby>";
        var literal = new TextLayout(fonts, Tagged, new TextLook(20));
        var rich = new TextLayout(fonts, Tagged, new TextLook(20, Markup: true));
        Assert.True(literal.Size.X > rich.Size.X * 3);
        // A tag that isn't known stays in the text as it was written, and so does a lone "<".
        Assert.Equal("<x>1 < 2</x>", string.Concat(RichMarkup.Parse("<x>1 < 2</x>").Select(piece => piece.Text)));
        Assert.Equal([false, true, false], RichMarkup.Parse("a <u>b</u> c").Select(piece => piece.Underlined));
        Assert.Equal([3], RichMarkup.Parse(Tagged).Where(piece => piece.Picture != null).Select(piece => piece.Picture!.Value));

        var sized = RichMarkup.Parse("<size=14>a<size=20>b</size></size>c<color=#b90627>d</color>");
        // The inner size ends at the first closing tag and the outer one at the second. "c" and
        // "d" therefore have no size of their own and take that of the look.
        Assert.Equal([14, 20, null, null], sized.Select(piece => piece.Size));
        Assert.Equal(Color.Hex("B90627"), sized[^1].Color);
        Assert.Equal(new TextLayout(fonts, "Well", new TextLook(40)).Size.X, Wide("<size=40>Well</size>", new TextLook(10, Markup: true)), 0.1f);
        // Shrink applies to sizes given by tags too: 40 * 0.5 = 20, whatever the look's own 5 is.
        Assert.Equal(new TextLayout(fonts, "Well", new TextLook(20)).Size.X, Wide("<size=40>Well</size>", new TextLook(5, Markup: true, Shrink: 0.5f)), 0.1f);
        float Wide(string text, TextLook look) => new TextLayout(fonts, text, look).Size.X;

        var painted = new List<(int Number, float Left)>();
        var pictures = new Sheet((number, square) => painted.Add((number, square.Left)));
        Paint(rich, pictures);
        Assert.Equal(3, Assert.Single(painted).Number);
        // The picture comes after "A" and before the last character, so it must start at neither
        // end of the line.
        Assert.InRange(painted[0].Left, 10, rich.Size.X - 30);
    }

    [Fact]
    public void PicturesOfAnAtlasStandInTextsByNumber()
    {
        var two = new Texture("Two", 16, 8);
        for (var i = 0; i < 16 * 8; i++)
            two[i % 16, i / 16] = i % 16 < 8 ? Color.Hex("FF0000") : Color.Hex("0000FF");
        using var atlas = SpriteAtlas.Decode("Signs", [.. "8 7 12\n"u8, .. two.ToPng()]);
        // 7 names the left, red half and 12 the right, blue one. 5 isn't in the atlas and must
        // leave the bitmap empty. Each pixel has its blue in byte 0 and its red in byte 2, so red
        // reads as (255, 0).
        Assert.Equal([(0, 0), (255, 0), (0, 255)], ((int[])[5, 7, 12]).Select(number =>
        {
            var pixels = Paint(new TextLayout(fonts, $"<sprite={number}>", new TextLook(20, Markup: true)), atlas).Chunk(4).ToArray();
            return ((int)pixels.Max(pixel => pixel[2]), (int)pixels.Max(pixel => pixel[0]));
        }));
    }

    [Fact]
    public void TheCaretStandsBetweenTheCharacters()
    {
        var layout = new TextLayout(fonts, "潜水 ab", new TextLook(20));
        // Five characters have six places for the caret, the last one behind the text at its full
        // width.
        var places = Enumerable.Range(0, 6).Select(i => layout.CaretAt(i).Top.X).ToArray();
        Assert.Equal(places.Order(), places);
        Assert.Equal(0, places[0], 1f);
        Assert.Equal(layout.Size.X, places[5], 1f);
        // A point just right of the third caret lies on the character with index 2, the space.
        Assert.Equal(2, layout.CharacterAt(new Vector2(places[2] + 1, 10)));
    }

    private static byte[] Paint(TextLayout layout, IPictureSheet? pictures = null)
    {
        using var bitmap = new SKBitmap(200, 60);
        using var canvas = new SKCanvas(bitmap);
        layout.Paint(canvas, Color.White, 0, Color.Black, pictures);
        return bitmap.Bytes;
    }

    private sealed class Sheet(Action<int, SKRect> paint) : IPictureSheet
    {
        public void Paint(SKCanvas canvas, int number, SKRect square) => paint(number, square);
    }
}

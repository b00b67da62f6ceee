/*
 * Draws one window of text samples, so that fonts, wrapping, fitting, markup and alignment can be
 * judged side by side. Show builds it in a single pass with fixed offsets from an anchor, so a
 * sample that grows has to be kept clear of its neighbours by hand. Discs supplies the pictures
 * for the label whose markup asks for sprites.
 */
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using SkiaSharp;

namespace Ludaro.Stage.Samples;

/// <summary>All ten languages, and everything that a text can do.</summary>
internal static class TextSample
{
    /// <summary>
    /// One word for each language, in a single label, so that one line has to mix several scripts.
    /// </summary>
    private const string Greetings = "潜水 潛水 Dive Plongée Tauchgang Città もぐる 잠수 Buceo Ação";

    public static void Show(GameHost host)
    {
        var window = Sample.Window(host, "Text");
        // Offsets from the upper anchors go down with negative y, those from the lower anchors go
        // up with positive y.
        window.Text("All", Greetings, 20, Palette.Paper, new(0.5f, 1), new(0, -12), new(780, 30));
        window.Text("Forms", "直 骨 角 次 写 令 海 — 「、。！」", 26, Palette.Mine, new(0.5f, 1), new(0, -44), new(780, 36));

        var wrapped = window.Box("Wrapped", new(0, 1), new(20, -95), new(230, 130)).With(Build.Paper(12));
        wrapped.Cover("Text").With(new Label
        {
            Text = "Divers leave the submarine, pick chips up and must get back before the air runs out. 空気がなくなる前に、潜水艦へ戻ろう。",
            Size = 14,
            Wrap = true,
            Color = Palette.Ink,
            Weight = FontWeight.Medium,
            Horizontal = HorizontalAlignment.Left,
            Vertical = VerticalAlignment.Top,
        }).Rect.Fill(10, 8, 10, 8);

        var fit = window.Box("Fit", new(0, 1), new(265, -95), new(230, 36)).With(Build.Paper());
        fit.Text("Text", "A title that is far too long for its small place", 18, Palette.Ink, Build.Middle, default, new(200, 24));
        // Markup is left unset here, unlike in the two labels further down, so the tags should
        // appear as plain letters. Wrap with MostLines = 1 leaves a single line of the long text.
        var cut = window.Box("Cut", new(0, 1), new(265, -140), new(230, 36)).With(Build.Paper());
        cut.Box("Text", Build.Middle, default, new(200, 24)).With(new Label
        {
            Text = "Names of others are cut, <b>never</b> read as tags",
            Size = 14,
            Color = Palette.Ink,
            Wrap = true,
            MostLines = 1,
        });
        window.Box("Outline", new(0, 1), new(265, -185), new(230, 40)).With(new Label
        {
            Text = "Outlined AVA 潜る",
            Size = 24,
            Outline = 2.5f,
            OutlineColor = Palette.Ink,
            Color = Palette.Mine,
        });

        window.Box("Rich", new(0, 1), new(510, -95), new(270, 60)).With(new Label
        {
            Text = "<ruby=せんすいかん>潜水艦</ruby>へ<ruby=もど>戻</ruby>ろう",
            Size = 24,
            Markup = true,
        });
        // The sprite tags take their pictures from the sheet in Pictures, by number.
        window.Box("Pictures", new(0, 1), new(510, -160), new(270, 60)).With(new Label
        {
            Text = "<b>Well</b> done <sprite=0><sprite=1> <color=#FFEB04>+12</color> <size=12>points</size>",
            Size = 20,
            Weight = FontWeight.Medium,
            Markup = true,
            Pictures = new Discs(),
        });

        // Column i % 3 and row i / 3 choose both place and alignment. For i = 5 the cell is at x
        // 190, y 80, with horizontal value 2 and vertical value 1. Rows are counted from below,
        // hence 2 - i / 3. The casts rely on the numbering of both enums, so reordering their
        // values would change the samples.
        for (var i = 0; i < 9; i++)
        {
            var cell = window.Box($"Aligned{i}", new(0, 0), new(20 + i % 3 * 85, 20 + i / 3 * 60), new(80, 55)).With(Build.Paper(8));
            cell.Cover("Text").With(new Label
            {
                Text = "Ag 潜",
                Size = 14,
                Color = Palette.Ink,
                Horizontal = (HorizontalAlignment)(i % 3),
                Vertical = (VerticalAlignment)(2 - i / 3),
            }).Rect.Fill(5, 3, 5, 3);
        }
        for (var i = 0; i < 6; i++)
        {
            // Sizes run from 8 to 28 in steps of 4. The y positions are 12, 38, 69.2 and so on,
            // each gap 5.2 larger than the one before, to make room for the growing letters.
            var size = 8 + i * 4;
            var place = new System.Numerics.Vector2(290, 12 + i * (i + 9) * 2.6f);
            window.Text($"Size{i}", $"{size}: Morvane 0123", size, Palette.Paper, new(0, 0), place, new(480, 36), HorizontalAlignment.Left);
        }
    }

    /// <summary>
    /// Stands in for a picture atlas with plain discs: number 0 is orange and any other number
    /// pink. A radius of 0.45 of the width keeps the disc a little inside its square.
    /// </summary>
    private sealed class Discs : IPictureSheet
    {
        public void Paint(SKCanvas canvas, int number, SKRect square)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = number == 0 ? SKColors.Orange : SKColors.HotPink };
            canvas.DrawCircle(square.MidX, square.MidY, square.Width * 0.45f, paint);
        }
    }
}

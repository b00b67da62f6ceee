/*
 * Builds the manual's window: a scrolling list of categories on the left, and on the right two
 * covers that fill the same area, one for a picture with text and one for a video. AddCategories
 * makes one pattern row with one pattern dot, which CategoryUiElements and its page layout repeat.
 * ManualUiElements finds all of this by name.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A sheet with the parts of the manual on the left and one of its pages on the right.</summary>
internal static class ManualLayout
{
    private const float ListWidth = 236;

    private static readonly Vector2 PictureSize = new(430, 206);

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(new(0, 14), new(770, 362));
        window.Title(Build.Middle, new(0, 196), 260);
        AddCategories(sheet);
        var pages = sheet.Box("Help UI", new(1, 0.5f), new(-24, -6), new(450, 328));
        AddPage(pages.Cover("Content"));
        // Gets the same size as the picture in AddPage, so that both kinds of page look alike.
        VideoLayout.Make(pages.Cover("Video"), PictureSize);
        window.BackButton();
    }

    private static void AddCategories(SceneObject sheet)
    {
        var list = sheet.Cover("Categories");
        // The 770 repeats the sheet's width from Make. What is left beside the list is 770 - 40 -
        // 236 = 494, so a new sheet width has to be entered in both places.
        list.Rect.Fill(40, 18, 770 - 40 - ListWidth, 30);
        var row = list.Scroll(LayoutAxis.Vertical, 6, default).Row("Element", new(ListWidth, 44));
        var button = row.Press("Button", Build.Middle, default, new(ListWidth - 8, 42));
        button.Cover("Base").With(Build.Flat(Palette.Mist, 14));
        button.Ring("Active", 14).Hidden();
        button.Text("Text", 14, Palette.Ink, new(0, 1), new(14, -5), new(ListWidth - 36, 22), HorizontalAlignment.Left);
        // The dots have 236 - 40 = 196 units. Sixteen fit, as 16 * 7 + 15 * 5 = 187.
        var dots = row.Box("Pages", new(0, 0), new(18, 8), new(ListWidth - 40, 8))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = 5 });
        // Has the same name as the category row; the paths Scroll/Element and Pages/Element tell
        // them apart.
        var dot = dots.Box("Element", new(0, 0.5f), default, new(7)).With(Build.Flat(Palette.Quiet.WithAlpha(0.4f)));
        dot.Cover("Active").With(Build.Flat(Palette.Number));
    }

    private static void AddPage(SceneObject page)
    {
        // Picture, text and pager take 206 + 76 + 26 = 308 of the page's 328, so there is little
        // room to enlarge one of them.
        page.Box("Image Container", new(0.5f, 1), new(0, -6), PictureSize)
            .Cover("Image").With(new Image { KeepAspect = true, Radius = 14 }).With(new VelkImage());
        var text = page.Cover("Desc");
        text.Text("Text", 14, Palette.Ink, new(0.5f, 0), new(0, 30), new(410, 76), HorizontalAlignment.Left, FontWeight.Medium).Wrapped();
        var pager = page.Box("Pager", new(0.5f, 0), default, new(150, 26));
        pager.Text("Value", 13, Palette.Quiet, Build.Middle, default, new(60, 20));
        pager.SignButton("Prev Button", Signs.Left, ButtonLook.Mist, new(0, 0.5f), default, 26);
        pager.SignButton("Next Button", Signs.Right, ButtonLook.Mist, new(1, 0.5f), default, 26);
    }
}

using System.Numerics;

namespace Ui.UiElements;

/// <summary>A strip of paper that runs through the screen.</summary>
internal static class TextListLayout
{
    public static void Make(SceneObject window)
    {
        window.Ground();
        window.LongPage("Credits UI", 560).Scroll(LayoutAxis.Vertical, 2, new(32, 40, 32, 30))
            .Text("Line", 17, Palette.Ink, new(0, 1), default, new(496, 25), HorizontalAlignment.Left, FontWeight.Medium);
        window.BackButton();
    }
}

using System.Numerics;

namespace Ui.UiElements;

/// <summary>A strip of paper that runs through the screen.</summary>
internal static class TextListLayout
{
    public static void Make(SceneObject window)
    {
        window.Ground();
        window.LongPage("Credits UI", 560).Scroll(LayoutAxis.Vertical, 2, new(24, 40, 12, 30))
            .Text("Line", 15, Palette.Ink, new(0, 1), default, new(530, 22), HorizontalAlignment.Left, FontWeight.Medium);
        window.BackButton();
    }
}

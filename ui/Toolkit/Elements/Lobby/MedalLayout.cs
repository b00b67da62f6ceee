/*
 * Builds a row with a single medal as the pattern, which PlayerUiElements repeats. Its two
 * pictures cover the same square, so the user of the row has to show only the fitting one.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A row of small medals, golden once they are won.</summary>
internal static class MedalLayout
{
    private static readonly Color Gold = Color.Hex("FFB400");

    public static void Make(SceneObject parent, Vector2 at, Vector2 offset, Vector2 size, Color? missing = null)
    {
        var row = parent.Box("Medals", at, offset, size).With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = 2 });
        // Medals are as wide as the row is high. In a row of 92 by 12, six fit: 6 * 12 + 5 * 2 =
        // 82.
        var item = row.Box("Item", new(0, 0.5f), default, new(size.Y));
        item.Cover("Owned").With(new Image { Sprite = Signs.Medal, Color = Gold }).With(new VelkImage());
        item.Cover("Not Owned")
            .With(new Image { Sprite = Signs.Medal, Color = missing ?? Palette.Ink.WithAlpha(0.35f) }).With(new VelkImage());
    }
}

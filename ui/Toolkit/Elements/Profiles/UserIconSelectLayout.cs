/*
 * Builds the window for choosing an avatar: a scrolling strip, a box for the description and a
 * back button. Make lays out one row with one button, which UserIconSelectUiElements finds by name
 * and uses for its list and layouts.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Six avatars in a line on a strip of paper that runs through the screen.</summary>
internal static class UserIconSelectLayout
{
    private const float IconSize = 74;

    public static void Make(SceneObject window)
    {
        window.Ground();
        var line = window.LongPage("Icons", 560).Scroll(LayoutAxis.Vertical, 10).Row("Item", new(560, IconSize))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = 14 });
        // Six buttons of 74 with five gaps of 14 take 514, so starting at 23 leaves 23 on the
        // right of the 560 as well.
        AddIcon(line.Press("Avatar Button", new(0, 0.5f), new(23, 0), new(IconSize)));
        var words = window.Box("Desc", new(1, 1), new(-8, -16), new(184, 96)).With(Build.Paper(20));
        words.Text("Text", 14, Palette.Ink, Build.Middle, default, new(164, 80)).Wrapped(VerticalAlignment.Middle);
        window.BackButton();
    }

    private static void AddIcon(SceneObject button)
    {
        button.Avatar("Avatar", Build.Middle, default, 66);
        button.Ring("Active", IconSize / 2, -3);
        button.Box("Current", new(1, 0), default, new(26)).With(Build.Plate(Palette.Blue))
            .Picture("Sign", Signs.Check, Build.Middle, default, new(18));
        button.NewMark().Find("New Badge").Rect.AnchoredPosition = new(7, -5);
    }
}

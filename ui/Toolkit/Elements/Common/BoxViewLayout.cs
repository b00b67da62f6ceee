/*
 * Builds the controls around a game's box: zoom buttons at the left edge, a column of medals at
 * the upper right, and a button for the web with its key. BoxViewUiElements finds them by the
 * names given here.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>The box is in the middle; at its sides are the zoom and the medals.</summary>
internal static class BoxViewLayout
{
    private static readonly Vector2 MedalSize = new(254, 61);

    public static void Make(SceneObject window)
    {
        // At 27 below and above the middle, buttons of 46 leave a gap of 8.
        AddZoom(window, "Zoom Out", Signs.ZoomOut, 27);
        AddZoom(window, "Zoom In", Signs.ZoomIn, -27);
        AddMedals(window);
        var web = window.Cover("Open Web");
        web.TextButton("Open Web Button", ButtonLook.White, Vector2.Zero, new(20, 16), new(190, 38));
        web.Key("Keymap", Vector2.Zero, new(194, 40));
        window.BackButton();
    }

    private static void AddZoom(SceneObject window, string name, Sprite sign, float y)
    {
        var zoom = window.Box(name, new(0, 0.5f), new(20, y), new(46));
        // The button's name comes from the box's, as in "Zoom In" and "Zoom In Button";
        // BoxViewUiElements looks up both.
        zoom.SignButton($"{name} Button", sign, ButtonLook.White, Build.Middle, default, 46);
        zoom.WithKey();
    }

    private static void AddMedals(SceneObject window)
    {
        // With 61 for a medal and 6 between, four take 262 of the 320; a fifth would end at 329.
        var medals = window.Box("Medals", new(1, 1), new(-20, -30), MedalSize with { Y = 320 }).With(new LayoutGroup { Spacing = 6 });
        var item = medals.Box("Item", new(0, 1), default, MedalSize).With(Build.Plate(Palette.Ink, 18));
        // BoxViewUiElements spells out this whole chain of names to reach the picture, so no link
        // may be dropped or renamed.
        var icon = item.Box("Owned", new(0, 0.5f), new(8, 0), new(42)).Cover("Icon").Cover("Icon Group");
        icon.Cover("Masked Image").Picture("Image", null, Build.Middle, default, new(42));
        // Its middle is at 12 + 17 = 29, the same as that of "Owned" at 8 + 21, so the two signs
        // replace each other without a shift.
        item.Picture("Not Owned", Signs.Medal, new(0, 0.5f), new(12, 0), new(34), Palette.Quiet);
        item.Text("Title", 13, Palette.Paper, new(0, 1), new(58, -7), new(186, 18), HorizontalAlignment.Left);
        item.Text("Desc", 10.5f, Palette.Paper, new(0, 0), new(58, 6), new(186, 32), HorizontalAlignment.Left, FontWeight.Medium)
            .Wrapped(VerticalAlignment.Middle);
    }
}

/*
 * Builds a narrow column of buttons for PublicMatchingUiElements, passing its own width in place
 * of the wider one of MenuColumn.
 */
namespace Ui.UiElements;

/// <summary>Beside the game's box: play it, read about it, or choose several games.</summary>
internal static class PublicMatchingLayout
{
    private const float Width = 214;

    public static void Make(SceneObject window)
    {
        window.MenuTitle(Width);
        window.MenuButton("Join Button", ButtonLook.Blue, 112, 58, Width);
        window.MenuButton("How To Play Button", ButtonLook.White, 180, 40, Width);
        // The button above ends at 180 + 40 = 220 and the next begins at 253, which leaves 15 on
        // either side of this 3 high line.
        window.Cover("Button Stack").Box("Line", new(1, 1), new(-40, -235), new(Width - 40, 3))
            .With(Build.Flat(Palette.Paper.WithAlpha(0.7f)));
        window.MenuButton("Multiple Select Button", ButtonLook.White, 253, 40, Width);
        window.MenuSign("Advanced Menu Button", Signs.More);
        window.Cover("Advanced Menu").Key("Keymap", new(1, 0), new(-178, 40));
        window.BackButton();
    }
}

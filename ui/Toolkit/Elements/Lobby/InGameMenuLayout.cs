/*
 * Builds the pause menu that InGameMenuUiElements reads by object name. The player list and the
 * eye on the code button come from the same helpers that the lobby uses, so a change in those
 * helpers shows in both windows.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>The room's seats, and the ways out of the game.</summary>
internal static class InGameMenuLayout
{
    private static readonly Vector2 ButtonSize = new(240, 44);

    public static void Make(SceneObject window)
    {
        window.Veil();

        // Some games have words where the guests are counted.
        window.Box("Count", new(0, 0.5f), new(12, 198), new(84, 30)).With(Build.Plate(Palette.Title));
        PlayerListLayout.Make(window);
        window.Title(new(0.5f, 1), new(0, -14));
        CodeButton.AddEye(AddButton(window, "Code Button", 0, ButtonLook.White));
        AddButton(window, "How To Play Button", 1, ButtonLook.White);
        AddButton(window, "Option Button", 2, ButtonLook.White);
        AddButton(window, "Exit Button", 3, ButtonLook.Red);
        window.TextButton("Mute Button", ButtonLook.White, new(1, 0), new(-180, 16), new(150, 38)).WithKey();
        window.BackButton();
    }

    /// <summary>
    /// Place counts down from the top: place 3 stands at y -80 - 3 * 54 = -242. A step of 54 leaves
    /// 10 between buttons that are 44 high.
    /// </summary>
    private static SceneObject AddButton(SceneObject window, string name, int place, ButtonLook look) =>
        window.TextButton(name, look, new(1, 1), new(-20, -80 - place * 54), ButtonSize);
}

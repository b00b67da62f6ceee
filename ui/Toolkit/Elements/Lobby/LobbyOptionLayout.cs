/*
 * Builds the rules window from a title, a back button and a single option button that
 * LobbyOptionUiElements uses as the pattern for its rows.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A column of rules in the place of the lobby's menu.</summary>
internal static class LobbyOptionLayout
{
    private static readonly Vector2 ButtonSize = new(262, 42);

    public static void Make(SceneObject window)
    {
        window.Title(new(1, 1), new(-20, -14), LobbyLayout.MenuWidth);
        // A height of 300 holds six buttons: 6 * 42 + 5 * 8 = 292.
        var grid = window.Box("Grid", new(1, 1), new(-20, -70), ButtonSize with { Y = 300 }).With(new LayoutGroup { Spacing = 8 });
        grid.TextButton("Option Button", ButtonLook.White, new(0.5f, 1), default, ButtonSize).WithChoices().NewMark();
        window.BackButton();
    }
}

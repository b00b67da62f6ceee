/*
 * Builds the window that CreateTableUiElements reads, with three buttons at measured heights in
 * the column.
 */
namespace Ui.UiElements;

/// <summary>Two choices, and the button that opens the table.</summary>
internal static class CreateTableLayout
{
    public static void Make(SceneObject window)
    {
        window.MenuTitle();
        window.MenuButton("Max Players Button", ButtonLook.White, 112).WithChoices();
        window.MenuButton("Text Chat Button", ButtonLook.White, 170).WithChoices()
            .Picture("Current", Signs.Check, new(1, 0.5f), new(-34, 0), new(20), Palette.Number).Hidden();
        // The button above ends at 170 + 48 = 218, so 20 stay free here, against 10 between the
        // two choices.
        window.MenuButton("Create Button", ButtonLook.Blue, 238, 54);
        window.BackButton();
    }
}

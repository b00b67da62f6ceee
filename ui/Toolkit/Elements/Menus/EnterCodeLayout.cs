using System.Numerics;

namespace Ui.UiElements;

/// <summary>A button for those who invite, a field and a button for those who are invited.</summary>
internal static class EnterCodeLayout
{
    public static void Make(SceneObject window)
    {
        window.MenuHeading("Create Title", 66);
        window.MenuButton("Create Button", ButtonLook.Blue, 96);
        window.MenuHeading("Find Title", 166);
        window.Field("Code InputField", new(1, 1), new(-20, -196), new(MenuColumn.Width, 48), HorizontalAlignment.Center, Palette.Paper);
        window.MenuButton("Enter Button", ButtonLook.Blue, 252);
        window.MenuNote("Note");
        window.BackButton();
    }
}

namespace Ui.UiElements;

/// <summary>A button, and what it is for.</summary>
internal static class OnlinePublicMenuLayout
{
    public static void Make(SceneObject window)
    {
        window.Ground();
        TitleLayout.AddLogo(window, "Lettering");
        window.MenuButton("Table List Button", ButtonLook.Blue, MenuColumn.Top, 54);
        window.Text("Table List Text", 14, Palette.Paper, new(1, 1), new(-20, -MenuColumn.Top - 62), new(MenuColumn.Width, 44))
            .Wrapped();
        window.BackButton();
    }
}

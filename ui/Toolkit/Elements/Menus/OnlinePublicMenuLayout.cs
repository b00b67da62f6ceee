namespace Ui.UiElements;

/// <summary>A button, and what it is for.</summary>
internal static class OnlinePublicMenuLayout
{
    /// <summary>At each table of the list, which comes over this window, up to eight guests look out to the left.</summary>
    private const float RoomForTables = 400;

    public static void Make(SceneObject window)
    {
        window.Ground();
        var logo = TitleLayout.AddLogo(window, "Lettering");
        logo.Rect.Fill(right: RoomForTables);
        logo.Transform.LocalScale = new(0.8f);
        window.MenuButton("Table List Button", ButtonLook.Blue, MenuColumn.Top, 54);
        window.Text("Table List Text", 14, Palette.Paper, new(1, 1), new(-20, -MenuColumn.Top - 62), new(MenuColumn.Width, 44))
            .Wrapped();
        window.BackButton();
    }
}

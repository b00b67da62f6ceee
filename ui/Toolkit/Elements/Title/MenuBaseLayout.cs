/*
 * Builds the frame around the menus: a version text and four logos that cover the same box, of
 * which LudaroLogoUiElements.Setup leaves one active.
 */
namespace Ui.UiElements;

/// <summary>The name of the game in the upper left corner, the version in the lower one.</summary>
internal static class MenuBaseLayout
{
    public static void Make(SceneObject window)
    {
        window.VersionText();
        var logos = window.Box("Logo Group", new(0, 1), new(20, -14), new(200, 56));
        foreach (var name in new[] { "Logo", "Logo EN", "Logo Traditional Chinese", "Logo Simplified Chinese" })
        {
            // The image has to be there, as LudaroLogoUiElements.SetColor colors it without a null
            // check.
            logos.Cover(name).With(new Label { Text = "Ludaro", Size = 32, Horizontal = HorizontalAlignment.Left }).Outlined()
                .With(new VelkImage());
        }
        logos.Find("./Logo").Get<Label>()!.Text = "<ruby=ルダロ>Ludaro</ruby>";
        // Lets the label read the ruby tag as markup.
        logos.Find("./Logo").Get<Label>()!.Markup = true;
    }

    public static SceneObject VersionText(this SceneObject window) => window
        .Text("Version", 11, Palette.Paper, default, new(16, 2), new(260, 16), HorizontalAlignment.Left).Outlined();
}

using System.Numerics;

namespace Ui.UiElements;

/// <summary>
/// Menus stand in a column along the right edge, below the player's name: what leaves them to the right is soon out of the screen.
/// </summary>
internal static class MenuColumn
{
    public const float Width = 300;
    public const float Top = 112;
    public const float Letters = 20;

    private const float Right = 20;
    private const float Bottom = 66;

    public static SceneObject MenuTitle(this SceneObject window, float width = Width) => window.Title(new(1, 1), new(-Right, -62), width);

    /// <summary>Each part of a menu that has two of them begins with one.</summary>
    public static SceneObject MenuHeading(this SceneObject window, string name, float y)
    {
        var heading = window.Box(name, new(1, 1), new(-Right, -y), new(Width, 26));
        heading.Text("Text", 17, Palette.Paper, Build.Middle, default, new(Width, 26)).Outlined();
        return heading;
    }

    public static SceneObject MenuButton(
        this SceneObject window, string name, ButtonLook look, float y, float height = 48, float width = Width) =>
        window.TextButton(name, look, new(1, 1), new(-Right, -y), new(width, height), Letters);

    /// <summary>Some words above the lower edge.</summary>
    public static SceneObject MenuNote(this SceneObject window, string name) =>
        window.Text(name, 13, Palette.Paper, new(1, 0), new(-Right, 64), new(400, 40), HorizontalAlignment.Right).Outlined();

    /// <summary>A list over the height of the column. It reaches to the edge of the screen, so that its rows can leave there.</summary>
    public static SceneObject MenuList(this SceneObject window, string name, float spacing) =>
        window.RightStrip("List", Width + Right, bottom: Bottom, top: Top).Scroll(LayoutAxis.Vertical, spacing, name: name);

    /// <summary>A round button beside the one that leads back.</summary>
    public static SceneObject MenuSign(this SceneObject window, string name, Sprite sign) =>
        window.SignButton(name, sign, ButtonLook.White, new(1, 0), new(-Right - 162, 16), 38);
}

using System.Numerics;

namespace Ui.UiElements;

/// <summary>A small medal, golden once it is won.</summary>
internal static class MedalLayout
{
    private static readonly Color Gold = Color.Hex("FFB400");

    public static void Make(SceneObject parent, Vector2 at, float size)
    {
        var item = parent.Box("Item", at, default, new(size));
        item.Picture("Owned", Signs.Medal, Build.Middle, default, new(size), Gold);
        item.Picture("Not Owned", Signs.Medal, Build.Middle, default, new(size), Palette.Ink.WithAlpha(0.35f));
    }
}

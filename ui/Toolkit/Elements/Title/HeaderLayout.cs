using System.Numerics;

namespace Ui.UiElements;

/// <summary>A pill in the upper right corner.</summary>
internal static class HeaderLayout
{
    public static void Make(SceneObject window)
    {
        var profile = window.Box("Profile", new(1, 1), new(-20, -12), new(214, 40)).With(Build.Paper());
        profile.Text("Name", 14, Palette.Ink, new(1, 0.5f), new(-42, 0), new(138, 26), HorizontalAlignment.Right).Centered();
        profile.Avatar("Avatar Button", new(1, 0.5f), new(-3, 0), 35).With(new HitArea()).With(new VelkButton());

        // Its window puts the key just before the name; the key has some room on both sides.
        profile.Key("Keymap", new(0, 0.5f), new(12, 0), 22).Centered().Rect.Size += new Vector2(8, 0);
        profile.SignButton("Touch Button", Signs.Menu, ButtonLook.Dark, new(0, 0.5f), new(12, 0), 24);
    }
}

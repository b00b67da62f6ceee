/*
 * Builds the notices for a new avatar and a new medal. Both start from AddNotice, which makes the
 * paper, the light and two texts, and then add their own picture over the light.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A notice in the upper right corner, with a light that turns behind its picture.</summary>
internal static class UnlockLayout
{
    public static void MakeIcon(SceneObject window) => AddNotice(window, "New Icon Notice").Avatar("Avatar", new(0, 0.5f), new(17, 0), 58);

    public static void MakeMedal(SceneObject window)
    {
        // The middle lies at 13 + 33 = 46, the same as the avatar's 17 + 29 and the light's -12 +
        // 58, so the light turns around the picture.
        var icon = AddNotice(window, "New Medal Notice").Box("Icon", new(0, 0.5f), new(13, 0), new(66)).Centered();
        // The picture starts empty; UnlockMedalUiElements finds it by this chain of names.
        icon.Cover("Icon Group").Cover("Masked Image").Picture("Image", null, Build.Middle, default, new(66));
    }

    private static SceneObject AddNotice(SceneObject window, string name)
    {
        var notice = window.Box(name, new(1, 1), new(-12, -8), new(316, 76)).Centered().With(Build.Paper());
        notice.Picture("Light", Signs.Rays, new(0, 0.5f), new(-12, 0), new(116), Palette.Mine.WithAlpha(0.75f)).Centered();
        notice.Text("Text", 16, Palette.Ink, new(0, 1), new(110, -11), new(188, 26), HorizontalAlignment.Left);
        notice.Text("Desc", 13, Palette.Quiet, new(0, 0), new(110, 8), new(188, 32), HorizontalAlignment.Left)
            .Wrapped(VerticalAlignment.Middle);
        return notice;
    }
}

namespace Ui.UiElements;

/// <summary>A small banner below the upper edge, where later whose turn it is stands.</summary>
internal static class IntroLayout
{
    public static void Make(SceneObject window)
    {
        var banner = window.Box("Banner", new(0.5f, 1), new(0, -11), new(236, 35)).Centered().With(Build.Plate(Palette.Orange));
        banner.Avatar("Avatar", new(0, 0.5f), new(3, 0), 29);
        banner.Indicator(new(0.5f, 0), new(12, 3));
        banner.Text("Text", 16, Palette.Paper, Build.Middle, new(12, 2), new(184, 26));
    }
}

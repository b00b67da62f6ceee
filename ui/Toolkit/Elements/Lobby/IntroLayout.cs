namespace Ui.UiElements;

/// <summary>A small banner below the upper edge.</summary>
internal static class IntroLayout
{
    public static void Make(SceneObject window)
    {
        var banner = window.Box("Banner", new(0.5f, 1), new(0, -8), new(230, 46)).Centered().With(Build.Plate(Palette.Orange));
        banner.Avatar("Avatar", new(0, 0.5f), new(6, 0), 36);
        banner.Indicator(new(0.5f, 0), new(16, 5));
        banner.Text("Text", 19, Palette.Paper, Build.Middle, new(16, 3), new(160, 30));
    }
}

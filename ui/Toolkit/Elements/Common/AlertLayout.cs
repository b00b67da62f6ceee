namespace Ui.UiElements;

/// <summary>A dark pill above the lower edge.</summary>
internal static class AlertLayout
{
    public static void Make(SceneObject window) => window
        .Box("Pill", new(0.5f, 0), new(0, 76), new(440, 42)).With(Build.Plate(Palette.Ink))
        .Text("Text", 16, Palette.Paper, Build.Middle, default, new(400, 28));
}

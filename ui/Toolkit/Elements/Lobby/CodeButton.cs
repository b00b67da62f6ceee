namespace Ui.UiElements;

/// <summary>The room's code, with the eye that tells what a press does: show it or hide it.</summary>
internal static class CodeButton
{
    public static void AddEye(SceneObject button)
    {
        var eye = button.Box("Visibility", new(1, 0.5f), new(-13, 0), new(20));
        eye.Picture("Visible", Signs.Eye, Build.Middle, default, new(20), Palette.Quiet);
        eye.Picture("Invisible", Signs.EyeClosed, Build.Middle, default, new(20), Palette.Quiet);
    }
}

namespace Ui.UiElements;

internal static class CursorLayout
{
    public static void Make(SceneObject window) => window
        .Box("Cursor", Build.Middle, default, new(36))
        .Cover("Base").With(new Image { Sprite = Signs.Pointer, KeepAspect = true });
}

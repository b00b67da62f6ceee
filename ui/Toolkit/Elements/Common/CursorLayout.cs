/*
 * Builds the ring, the key signs and the pointer that CursorUiElements binds.
 */
namespace Ui.UiElements;

internal static class CursorLayout
{
    public static void Make(SceneObject window)
    {
        // Ring and key signs start hidden and without a size, so they need both before they can be
        // seen.
        window.Box("Ring", Build.Middle, default, default).Hidden().With(Build.FocusRing());
        // Sharing KeyNames with CursorUiElements keeps the objects built here and those looked up
        // there the same.
        foreach (var key in CursorUiElements.KeyNames)
            window.Box(key, Build.Middle, default, default).Hidden().With(new Image { KeepAspect = true });
        window.Box("Cursor", Build.Middle, default, new(36))
            .Cover("Base").With(new Image { Sprite = Signs.Pointer, KeepAspect = true });
    }
}

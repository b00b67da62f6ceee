/*
 * Builds the template of the busy sign: a dark ground over the whole area and a small box in the
 * middle.
 */
namespace Zabo.Scene;

internal static class ProcessingLayout
{
    public static SceneObject Make(Sprite[] faces)
    {
        var root = new SceneObject("Processing", null, ui: true);
        root.Rect.Fill();
        var ground = new Image { Color = Palette.Ink };
        root.Cover("Background").With(ground);
        var container = root.Box("Container", Build.Middle, default, new(160, 90));
        // The pawn must sit in the container: Processing puts its copies under the same parent and
        // scales them through it.
        var pawn = container.Box("Pawn", Build.Middle, default, new(33, 55)).With(new Image { KeepAspect = true });
        return root.With(new Processing { Bg = ground, Container = container, Pawn = pawn, Faces = faces });
    }
}

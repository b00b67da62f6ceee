using System.Numerics;

namespace Ui.UiElements;

/// <summary>
/// A sheet in the middle with the message and the first answer; the second one is below it. They come from the right within the
/// sheet's width, while the sheet itself fades in.
/// </summary>
internal static class MessageDialogLayout
{
    private static readonly Vector2 Size = new(480, 194);
    private static readonly Vector2 Middle = new(0, 28);

    public static void Make(SceneObject window)
    {
        window.Box("BG", Build.Middle, Middle, Size).With(Sheets.PaperOnVeil());
        window.Box("Barrier", Build.Middle, Middle, Size).With(new HitArea()).With(new VelkImage());
        var dialog = window.Box("Dialog", Build.Middle, Middle - new Vector2(0, 36), Size + new Vector2(0, 72))
            .With(new Mask { Softness = 12 });
        dialog.Box("Content", new(0.5f, 1), new(0, -18), new(Size.X - 52, 104))
            .Text("Text", 17, Palette.Ink, Build.Middle, default, new(Size.X - 52, 104)).Wrapped(VerticalAlignment.Middle);
        dialog.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 1), new(0, -134), new(230, 46));
        dialog.TextButton("Cancel Button", ButtonLook.White, new(0.5f, 1), new(0, -208), new(230, 46));
    }
}

using System.Numerics;

namespace Ui.UiElements;

/// <summary>A sheet in the middle with the message and up to two answers. They come from the right within it, while it fades in.</summary>
internal static class MessageDialogLayout
{
    private static readonly Vector2 Size = new(480, 248);

    public static void Make(SceneObject window)
    {
        window.Box("BG", Build.Middle, default, Size).With(Sheets.PaperOnVeil());
        window.Box("Barrier", Build.Middle, default, Size).With(new HitArea()).With(new VelkImage());
        var dialog = window.Box("Dialog", Build.Middle, default, Size).With(new Mask { Softness = 12 });
        dialog.Box("Content", new(0.5f, 1), new(0, -18), new(Size.X - 52, 104))
            .Text("Text", 17, Palette.Ink, Build.Middle, default, new(Size.X - 52, 104)).Wrapped(VerticalAlignment.Middle);
        dialog.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 1), new(0, -130), new(230, 46));
        dialog.TextButton("Cancel Button", ButtonLook.Mist, new(0.5f, 1), new(0, -184), new(230, 46));
    }
}

/*
 * Builds the objects of a film page under the given one, from the top down: film, seek bar, time,
 * notice and controls. Make works out the film's size once and places the parts around the film by
 * it, while the buttons are measured from the lower edge. The names given here are the paths by
 * which VideoUiElements finds the parts, so both must change together.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>A film with its controls below.</summary>
internal static class VideoLayout
{
    /// <param name="room">The film takes as much of it as its shape allows.</param>
    public static void Make(SceneObject video, Vector2 room)
    {
        // The height is kept and only the width is cut to 16:9: a room of 800 by 360 gives 640 by
        // 360. A room of 430 by 360 stays as it is, narrower than 16:9, and KeepAspect on the
        // image below sees to the shape.
        var size = room with { X = MathF.Min(room.X, room.Y * 16 / 9) };
        var screen = video.Box("Video Container", new(0.5f, 1), new(0, -6), size)
            .With(Build.Flat(Color.Black, 14)).With(new Mask { Radius = 14 });
        screen.Cover("Video").With(new Image { KeepAspect = true }).With(new VelkImage());
        var over = video.Press("Video Button", new(0.5f, 1), new(0, -6), size);
        over.Cover("Splash").With(Build.Flat(Color.White.WithAlpha(0), 14)).With(new VelkImage());
        video.Picture("Loading", Signs.Clock, new(0.5f, 1), new(0, -size.Y / 2 + 20), new(48));
        AddSeekBar(video.Box("Seek Bar", new(0.5f, 1), new(0, -size.Y - 14), new(size.X, 8)));
        // Half of the 90 wide box is 45, so its left edge meets the film's: at a width of 640 the
        // middle is at -275 and the edge at -320.
        video.Text("Time", 12, Palette.Quiet, new(0.5f, 1), new(45 - size.X / 2, -size.Y - 26), new(90, 18), HorizontalAlignment.Left);
        video.Text("Notice", 12, Palette.Quiet, new(0.5f, 0), new(0, 4), new(430, 30), weight: FontWeight.Medium)
            .Wrapped(VerticalAlignment.Middle);
        AddControls(video);
    }

    private static void AddSeekBar(SceneObject bar)
    {
        bar.Base("Base", Build.Flat(Palette.Mist));
        bar.Base("Fill", Build.Flat(Palette.Number));
    }

    private static void AddControls(SceneObject video)
    {
        var play = video.SignButton("Play Pause Button", Signs.Play, ButtonLook.Blue, new(0.5f, 0), new(0, 40), 46);
        // Renamed because VideoUiElements asks for "Play Pause Button/Play", beside the "Pause"
        // sign made next.
        play.Find("./Sign").Name = "Play";
        play.Picture("Pause", Signs.Pause, Build.Middle, default, new(26));
        video.Key("Play Pause Keymap", new(0.5f, 0), new(24, 72));
        AddSeek(video, "Backward", Signs.Backward, -62);
        AddSeek(video, "Forward", Signs.Forward, 62);
        video.SignButton("Stop Button", Signs.Stop, ButtonLook.Mist, new(0.5f, 0), new(118, 44), 36);
        video.Key("Stop Keymap", new(0.5f, 0), new(138, 68));

        // Films have one speed.
        video.TextButton("Speed Button", ButtonLook.Mist, new(0.5f, 0), new(-118, 44), new(36)).Hidden();
        video.Key("Speed Keymap", new(0.5f, 0), new(-98, 68)).Hidden();
    }

    private static void AddSeek(SceneObject video, string name, Sprite sign, float x)
    {
        var button = video.Press($"{name} Button", new(0.5f, 0), new(x, 42), new(42));
        button.Base("Base", Build.Flat(Palette.Mist));
        button.Picture("Sign", sign, new(0.5f, 1), new(0, -5), new(20), Palette.Ink);
        button.Text("Text", 11, Palette.Ink, new(0.5f, 0), new(0, 4), new(30, 15));
        video.Key($"{name} Keymap", new(0.5f, 0), new(x + 22, 70));
    }
}

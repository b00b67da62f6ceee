/*
 * Draws a bare message with the failure's text and a Quit button straight under the scene root. It
 * then waits until the button, Enter, Escape or the pad's South button completes one shared task,
 * and only after that quits the host.
 */
using System.Numerics;

namespace Zabo.Scene;

/// <summary>The last resort when the program can't get to its title. It needs neither texts nor saves nor windows.</summary>
internal static class StartError
{
    /// <summary>Ends the program when the player has read it.</summary>
    public static async Task Show(Exception failure, CancellationToken end)
    {
        var canvas = new SceneObject("Start Error", Core.Host.Scene.Root, ui: true).With(new Canvas { Order = 2 });
        canvas.Cover("Ground").With(Build.Flat(Palette.Ink, 0));
        canvas.Text("Text", "Ludaro can't go on.", 24, Color.White, Build.Middle, new(0, 60), new(600, 40));
        canvas.Text("Reason", failure.Message, 13, Palette.Number, Build.Middle, new(0, 10), new(600, 60))
            .Wrapped(VerticalAlignment.Middle);
        var button = canvas.Box("Quit", Build.Middle, new Vector2(0, -60), new(200, 46)).Centered().With(new HitArea());
        button.Cover("Base").With(Build.Paper());
        button.Text("Text", "Quit", 17, Palette.Ink, Build.Middle, default, new(160, 30));
        // Button and keys may both fire. TrySetResult lets the first one win and ignores the
        // second, where SetResult would throw.
        var pressed = new TaskCompletionSource();
        button.Add(new Button()).Clicked += () => pressed.TrySetResult();
        using var keys = new ActionMap(Core.Host.Input, null, new InputAction("Quit", ActionKind.Button, PadButton.South, Key.Enter, Key.Escape));
        keys["Quit"].Changed += key =>
        {
            if (key.Phase == ActionPhase.Performed)
                pressed.TrySetResult();
        };
        keys.Enabled = true;
        // When the token is cancelled this throws, so the host isn't told to quit from here.
        await pressed.Task.WaitAsync(end);
        Core.Host.Quit();
    }
}

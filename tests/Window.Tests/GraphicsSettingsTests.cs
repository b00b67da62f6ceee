/*
 * Stores device settings and checks what ZaboGraphicsSettings makes of them in a real window, on
 * the screen and in the renderer. Store commits a change and passes a few frames, so that it has
 * arrived before anything is compared. The one long test builds on itself: window sizes and the
 * full screen carry over from step to step, so their order matters. Await turns the loop until an
 * asynchronous call is finished.
 */
using System.Numerics;
using Ludaro.Engine;
using Ludaro.Stage;
using Ui.Window;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Window.Tests;

public sealed class GraphicsSettingsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("ludaro").FullName;
    private readonly StageRun run;

    public GraphicsSettingsTests() => run = new StageRun(folder) { Patience = TestHost.Patience.TotalSeconds };

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheWindowFollowsWhatIsStored()
    {
        run.Run(["show Controls"]);
        var (window, screen) = (run.Window, run.Host.Screen);
        Await(async () =>
        {
            Core.Start(run.Host);
            Static.InitializeOnLoadMethod();
            // The path must be set before the storage is loaded, so that the test works in its own
            // folder and not with the user's files.
            LocalFile.SaveDataDirectoryPath = folder;
            Static.Repository.SetStorage(await DeviceSpecificStorage.Load(new LocalFile("Device")));
        });
        using var settings = new ZaboGraphicsSettings(run.Host, window);
        // Nothing is stored yet, so these are the defaults.
        Assert.Equal((true, 60, true), (window.FullScreen, window.FrameLimit, window.VerticalSync));
        Assert.Equal(RenderQuality.Medium, run.Host.Renderer!.Quality);

        var half = screen.Display / 2;
        Store(new()
        {
            WindowMode = ZaboWindowMode.WindowedFullScreen,
            Resolution = new((int)half.X, (int)half.Y),
            QualitySettings = ZaboQualitySettings.High,
        });
        // In the full screen the window keeps its size and the resolution becomes a scale: half of
        // the display in both directions gives 0.5.
        Assert.Equal(RenderQuality.High with { Scale = 0.5f }, run.Host.Renderer.Quality);

        // A MaxFps of -1 lifts the limit and turns vertical sync off.
        Store(new() { WindowMode = ZaboWindowMode.Windowed, Resolution = new(1366, 768), MaxFps = -1 });
        Assert.Equal((false, int.MaxValue, false), (window.FullScreen, window.FrameLimit, window.VerticalSync));
        Assert.Equal((new Vector2(1366, 768), RenderQuality.Low), (screen.Size, run.Host.Renderer.Quality));

        Store(new() { WindowMode = ZaboWindowMode.Windowed, Resolution = new(9000, 9000) });
        // A size larger than the display is cut down to fit.
        Assert.True(screen.Size.X <= screen.Display.X && screen.Size.Y <= screen.Display.Y, $"{screen.Size} on {screen.Display}");
        Store(new() { WindowMode = ZaboWindowMode.Windowed, Resolution = new(1366, 768) });

        // The player's own size stays when something else changes.
        run.Run(["size 900 600"]);
        // The stored resolution is the same as before, so the size set by hand stays and just the
        // frame limit changes.
        Store(new() { WindowMode = ZaboWindowMode.Windowed, Resolution = new(1366, 768), MaxFps = 30 });
        Assert.Equal((new Vector2(900, 600), 30), (screen.Size, window.FrameLimit));

        // Switched by a key, it is the same at the next start.
        foreach (var mode in new[] { ZaboWindowMode.WindowedFullScreen, ZaboWindowMode.Windowed })
        {
            run.Host.Loop.Do(settings.SwitchFullScreen);
            run.Frames(5);
            Assert.Equal(mode == ZaboWindowMode.WindowedFullScreen, window.FullScreen);
            // The switch is written to the repository too, not just applied to the window.
            Assert.Equal(mode, Static.Repository.Load(Tag<ZaboDeviceSpecific>.Type).WindowMode);
        }
        Assert.Equal(new Vector2(900, 600), screen.Size);

        // Twice at once, too: what the first press has stored comes late.
        run.Host.Loop.Do(settings.SwitchFullScreen);
        // No frame passes between the two calls, so the second has to build on the first one's
        // wish and not on the stored mode. Both together lead back to the window.
        run.Host.Loop.Do(settings.SwitchFullScreen);
        Await(() => Static.Repository.Commit<DeviceSpecificStorage>());
        run.Frames(5);
        Assert.Equal((false, new Vector2(900, 600)), (window.FullScreen, screen.Size));

        // Chosen in the full screen, a size is the window's own after it.
        run.Host.Loop.Do(settings.SwitchFullScreen);
        // The size changes while the window fills the screen, so it shows only after switching
        // back, in place of the earlier 900 by 600.
        Store(new() { WindowMode = ZaboWindowMode.WindowedFullScreen, Resolution = new(1280, 720) });
        run.Host.Loop.Do(settings.SwitchFullScreen);
        run.Frames(5);
        Assert.Equal(new Vector2(1280, 720), screen.Size);
    }

    private void Store(ZaboDeviceSpecific changed)
    {
        Await(() => Static.Repository.Commit(Command.Save(changed)));
        run.Frames(5);
    }

    /// <summary>
    /// Starts the call on the loop and passes frames until it ends, since its continuations may
    /// need them. GetResult then throws the call's own exception.
    /// </summary>
    private void Await(Func<Task> start)
    {
        Task task = null!;
        run.Host.Loop.Do(() => task = start());
        while (!task.IsCompleted)
            run.Frames(1);
        task.GetAwaiter().GetResult();
    }
}

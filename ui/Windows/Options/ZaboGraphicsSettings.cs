using System.Numerics;

namespace Ui.Window;

/// <summary>Makes the window and the renderer follow what is stored about this device: now, and after every change.</summary>
public sealed class ZaboGraphicsSettings : DisposableDisposer
{
    private readonly GameHost host;
    private readonly SdlWindow window;
    private (ZaboWindowMode Mode, Vector2Int Resolution, int Rate)? shown;

    public ZaboGraphicsSettings(GameHost host, SdlWindow window)
    {
        (this.host, this.window) = (host, window);

        // What is heard of may have been replaced while its file was written.
        Static.Repository.GetObservable(Tag<ZaboDeviceSpecific>.Type).Subscribe(_ => Apply(Load())).AddTo(this);
    }

    /// <summary>To the full screen or back to the window as it was, and the same at the next start.</summary>
    public void SwitchFullScreen()
    {
        window.DisplayMode = null;
        window.FullScreen ^= true;
        var settings = Load().DeepCopy();
        settings.WindowMode = window.FullScreen ? ZaboWindowMode.WindowedFullScreen : ZaboWindowMode.Windowed;

        // A resolution that was chosen a moment ago, and isn't in its file yet, is still to come.
        shown = (settings.WindowMode, shown!.Value.Resolution, 0);
        Static.Repository.Commit(Command.Save(settings)).Detach();
    }

    private static ZaboDeviceSpecific Load() =>
        Static.Repository.LoadOrDefault(Tag<ZaboDeviceSpecific>.Type, () => ZaboDeviceSpecific.Default);

    private void Apply(ZaboDeviceSpecific settings)
    {
        window.FrameLimit = settings.MaxFps < 0 ? int.MaxValue : settings.MaxFps;
        window.VerticalSync = settings.VSync;

        // A window that the player has moved or resized stays so while other things change.
        var rate = settings.WindowMode == ZaboWindowMode.FullScreen ? Math.Max(settings.MaxFps, 0) : 0;
        if (shown != (settings.WindowMode, settings.Resolution, rate))
        {
            shown = (settings.WindowMode, settings.Resolution, rate);
            var nearest = ZaboDeviceSpecific.GetNearestSupportResolution();
            Show(settings.WindowMode, settings.Resolution == default ? nearest : settings.Resolution, rate);
        }
        host.Renderer!.Quality = QualityOf(settings.QualitySettings) with { Scale = SceneScale(settings) };
    }

    private static RenderQuality QualityOf(ZaboQualitySettings quality) => quality switch
    {
        ZaboQualitySettings.Low => RenderQuality.Low,
        ZaboQualitySettings.High => RenderQuality.High,
        _ => RenderQuality.Medium,
    };

    private void Show(ZaboWindowMode mode, Vector2Int resolution, int rate)
    {
        window.DisplayMode = mode == ZaboWindowMode.FullScreen ? (resolution.X, resolution.Y, rate) : null;

        // On a Mac a full screen moves to a desktop of its own; a window as large as can be stays with the others.
        var isLargeWindow = mode == ZaboWindowMode.WindowedFullScreen && PlatformUtil.GetPlatform() == Platform.MacOs;
        if (isLargeWindow || mode == ZaboWindowMode.Windowed)
            window.FullScreen = false;
        if (isLargeWindow)
        {
            window.Maximize();
            return;
        }

        // The full screen goes back to this size.
        window.Resize(resolution.X, resolution.Y);
        window.FullScreen = mode != ZaboWindowMode.Windowed;
    }

    /// <summary>Where the display keeps its own resolution, only the scene is drawn in the chosen one.</summary>
    private float SceneScale(ZaboDeviceSpecific settings)
    {
        if (settings.WindowMode == ZaboWindowMode.Windowed || window.DisplayMode != null || settings.Resolution == default)
            return 1;
        var part = new Vector2(settings.Resolution.X, settings.Resolution.Y) / host.Screen.Display;
        return Math.Min(Math.Max(part.X, part.Y), 1);
    }
}

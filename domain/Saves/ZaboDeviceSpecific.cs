/*
 * Keeps the drawing settings of one device and finds a screen size for it. Callers can edit a
 * DeepCopy and let Diff tell whether it departs from the original. GetNearestSupportResolution
 * asks the host for its display and picks from SupportedResolutions.
 */
using System.Numerics;
using MessagePack;

namespace ZaboCore;

public enum ZaboQualitySettings
{
    Low,
    Medium,
    High,
}

public enum ZaboWindowMode
{
    FullScreen,
    WindowedFullScreen,
    Windowed,
}

/// <summary>How this device draws.</summary>
[MessagePackObject]
public sealed class ZaboDeviceSpecific : IStorable<ZaboDeviceSpecific, DeviceSpecificStorage>
{
    /// <summary>
    /// Resolution is left out and so stays (0, 0), the mark for not chosen.
    /// </summary>
    public static ZaboDeviceSpecific Default => new()
    {
        QualitySettings = ZaboQualitySettings.Medium,
        MaxFps = 60,
        VSync = true,
        WindowMode = ZaboWindowMode.WindowedFullScreen,
    };

    /// <summary>
    /// Order matters, as the nearest-size search takes the last row that fits. A 1600 x 1200
    /// display has room for 1600 x 900 but is too narrow for 1680 and above, so 1600 x 900 wins.
    /// </summary>
    public static IReadOnlyList<(Vector2Int Size, string Aspect)> SupportedResolutions { get; } =
    [
        (new(1280, 720), "16:9"),
        (new(1280, 800), "16:10"),
        (new(1366, 768), "16:9"),
        (new(1440, 900), "16:10"),
        (new(1600, 900), "16:9"),
        (new(1680, 1050), "16:10"),
        (new(1920, 1080), "16:9"),
        (new(1920, 1200), "16:10"),
        (new(2560, 1440), "16:9"),
        (new(2560, 1600), "16:10"),
        (new(3840, 2160), "16:9"),
    ];

    [Key(0)]
    public ZaboQualitySettings QualitySettings { get; set; }

    [Key(1)]
    public int MaxFps { get; set; }

    [Key(2)]
    public bool VSync { get; set; }

    [Key(3)]
    public ZaboWindowMode WindowMode { get; set; }

    /// <summary>(0, 0) until one is chosen: <see cref="GetNearestSupportResolution()"/> takes its place.</summary>
    [Key(4)]
    public Vector2Int Resolution { get; set; }

    /// <summary>
    /// True when they differ. A new setting must join both tuples, or its change goes unnoticed.
    /// </summary>
    public static bool Diff(ZaboDeviceSpecific a, ZaboDeviceSpecific b) =>
        (a.QualitySettings, a.MaxFps, a.VSync, a.WindowMode, a.Resolution)
        != (b.QualitySettings, b.MaxFps, b.VSync, b.WindowMode, b.Resolution);

    public static Vector2Int GetNearestSupportResolution() => GetNearestSupportResolution(Core.Host.Screen.Display);

    /// <summary>
    /// A shallow clone is enough while the properties are value types; a reference would be shared.
    /// </summary>
    public ZaboDeviceSpecific DeepCopy() => (ZaboDeviceSpecific)MemberwiseClone();

    /// <summary>The last of the list that fits the display; the first when none does.</summary>
    internal static Vector2Int GetNearestSupportResolution(Vector2 display) => SupportedResolutions
        .Select(row => row.Size)
        .LastOrDefault(size => size.X <= display.X && size.Y <= display.Y, SupportedResolutions[0].Size);
}

/*
 * Names the platforms and answers what each can do. GetPlatform supplies the value, and callers
 * pass it to the other methods, which are pure tests on their argument, so they can be asked about
 * a platform other than the running one. Many answers rest on IsDesktop: a platform added there
 * gains mouse and keyboard, 120 fps, vibration, quitting and more at once. Unknown, TvOs and
 * PlayStation get false from every test.
 */
namespace ZaboCore;

public enum Platform
{
    Unknown,
    Switch,
    Ios,
    MacOs,
    TvOs,
    Windows,
    Android,
    PlayStation,
}

/// <summary>What a platform can do. Linux plays as Windows does.</summary>
public static class PlatformUtil
{
    /// <summary>Takes the place of the platform that the program runs on, for tests.</summary>
    internal static Platform? Mock { get; set; }

    /// <summary>
    /// Mock wins when it is set. Otherwise the result is MacOs or Windows only, so the other values
    /// come solely from Mock or from data.
    /// </summary>
    public static Platform GetPlatform() => Mock ?? (OperatingSystem.IsMacOS() ? Platform.MacOs : Platform.Windows);

    public static bool IsTouchMainDevice(Platform platform) => platform is Platform.Ios or Platform.Android;

    /// <summary>
    /// Wider than IsTouchMainDevice: Switch takes touch too, though not as its main input.
    /// </summary>
    public static bool SupportTouch(Platform platform) => platform is Platform.Ios or Platform.Switch or Platform.Android;

    public static bool SupportMouseAndKeyboard(Platform platform) => IsDesktop(platform);

    public static bool IsHighDpi(Platform platform) => platform is Platform.Ios or Platform.Android;

    public static bool EnablePowerSaveOption(Platform platform) => platform is Platform.Switch;

    public static bool Enable120Fps(Platform platform) => IsDesktop(platform);

    public static bool EnableChangeResolution(Platform platform) => IsDesktop(platform);

    public static bool VibrationSupport(Platform platform) => platform is Platform.Switch || IsDesktop(platform);

    public static bool FreeOpenUrl(Platform platform) => platform is Platform.Ios or Platform.Android || IsDesktop(platform);

    public static bool EnableMenuOpenContact(Platform platform) => platform is Platform.Ios or Platform.Android;

    public static bool EnableClipboard(Platform platform) => platform is Platform.Ios or Platform.Android || IsDesktop(platform);

    /// <summary>Where no account supplies the name.</summary>
    public static bool EnableEditName(Platform platform) => platform is Platform.Ios or Platform.Android || IsDesktop(platform);

    public static bool AllowQuit(Platform platform) => IsDesktop(platform);

    private static bool IsDesktop(Platform platform) => platform is Platform.MacOs or Platform.Windows;
}

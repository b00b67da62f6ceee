using System.Globalization;

namespace ZaboCore;

public static class Version
{
    /// <summary>Major, minor and patch number.</summary>
    public static string ApplicationVersion() => typeof(Version).Assembly.GetName().Version!.ToString(3);

    /// <summary>The version and the number of the build, as the title shows them.</summary>
    public static string DisplayVersion()
    {
        var build = Core.GetApplicationVersion();
        return $"{ApplicationVersion()}.{(string.IsNullOrWhiteSpace(build) ? "Editor" : build)}";
    }

    /// <summary>Players meet only when this is the same for them all.</summary>
    public static string MatchingVersion() => MatchingVersion(ApplicationVersion());

    /// <summary>A number that grows with the version; -1 for what is none.</summary>
    public static int ToInt(string stringVersion) => stringVersion.Split('.') is [var major, var minor, var patch]
        ? Number(major) * 1000000 + Number(minor) * 1000 + Number(patch)
        : -1;

    internal static string MatchingVersion(string version) => version.Split('.') is [var major, var minor, _]
        ? $"{major}.{minor}"
        : throw new InvalidOperationException($"elements.Length != 3 {version}");

    private static int Number(string part) => int.Parse(part, CultureInfo.InvariantCulture);
}

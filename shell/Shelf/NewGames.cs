using System.Globalization;

namespace Zabo.Scene;

/// <summary>Which games came after this save's first version of the program and were never played.</summary>
internal static class NewGames
{
    /// <summary>The major version that the save was begun with.</summary>
    public static int FirstMajorVersion()
    {
        var version = Static.Repository.LoadOrDefault(Tag<LoadedVersionMemo>.Type)?.Init ?? ZaboCore.Version.ApplicationVersion();
        return int.Parse(version.Split('.')[0], CultureInfo.InvariantCulture);
    }

    public static GameTitle[] Find(int firstMajorVersion)
    {
        var started = Static.Repository.LoadOrDefault(Tag<PlayRecordCommon>.Type)?.PlayCountStarted;
        return [.. MainMaster.GameAll
            .Where(game => game.GameVersion > firstMajorVersion && (started?.GetValueOrDefault(game.Title) ?? 0) < 1)
            .Select(game => game.Title)];
    }
}

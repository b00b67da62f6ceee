namespace VelkCore.Repository;

/// <summary>The game service of this platform. The desktop has none: nobody is signed in, and every save is a local file.</summary>
public static class PlatformSavedGames
{
    private static Task<IReadOnlyList<ISavedGames.Metadata>>? allSaves;

    public static ISavedGames? Service
    {
        get;
        set => (field, allSaves) = (value, null);
    }

    /// <summary>What the user has saved, asked once; after a failure it is asked again.</summary>
    public static Task<IReadOnlyList<ISavedGames.Metadata>> FetchAllSaves() =>
        allSaves is { IsFaulted: false } ? allSaves : allSaves = Fetch(Service!);

    private static async Task<IReadOnlyList<ISavedGames.Metadata>> Fetch(ISavedGames service)
    {
        var (status, games) = await service.FetchAll(ISavedGames.DataSource.NetworkOnly);
        if (status != ISavedGames.Status.Success)
            (status, games) = await service.FetchAll(ISavedGames.DataSource.CacheOrNetwork);
        AndroidPlayGamesSavedGameFile.Exception.ThrowUnlessSuccess(status);
        return games;
    }
}

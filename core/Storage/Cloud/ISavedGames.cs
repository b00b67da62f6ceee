/*
 * Calls answer with a status beside their result, so callers check for Success before they use
 * what came with it. A save is opened by name first; the metadata this yields is what ReadData and
 * CommitUpdate take.
 */
namespace VelkCore.Repository;

/// <summary>The saves that a game service of the platform keeps for its signed-in users.</summary>
public interface ISavedGames
{
    public enum DataSource
    {
        CacheOrNetwork,
        NetworkOnly,
    }

    public enum ConflictStrategy
    {
        LongestPlayedTime,
    }

    public enum Status
    {
        Success,
        TimeoutError,
        InternalError,
        AuthenticationError,
        BadInput,
    }

    bool IsSignedIn { get; }

    Task<(Status Status, Metadata? Game)> OpenWithAutomaticConflictResolution(string name, DataSource source, ConflictStrategy strategy);

    Task<(Status Status, byte[]? Bytes)> ReadData(Metadata game);

    Task<(Status Status, Metadata? Game)> CommitUpdate(Metadata game, MetadataUpdate update, byte[] bytes);

    Task<(Status Status, IReadOnlyList<Metadata> Games)> FetchAll(DataSource source);

    public sealed record Metadata(string FileName, TimeSpan TotalPlayedTime);

    /// <summary>
    /// PlayedTime is the new total, not an addition: LongestPlayedTime compares totals.
    /// </summary>
    public sealed record MetadataUpdate(TimeSpan PlayedTime, string Description);
}

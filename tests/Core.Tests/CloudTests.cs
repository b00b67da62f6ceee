/*
 * Checks which file a save gets and how a cloud write behaves while the service fails. The
 * constructor puts a slow fake service into a static property, Choose asks the storage for a file,
 * and the fake keeps what was committed in a dictionary. Dispose takes the fake out again, so that
 * it does not reach tests that run later.
 */
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Core.Tests;

public sealed class CloudTests : TestProgram
{
    private readonly SlowSavedGames service = new();
    private readonly List<Exception> reported = [];

    public CloudTests()
    {
        Host.Loop.Failed = reported.Add;
        PlatformSavedGames.Service = service;
        // The pause between attempts is cut to a millisecond, so that a write can fail and be
        // tried again well within the test's patience.
        AndroidPlayGamesSavedGameFile.RetryPause = TimeSpan.FromMilliseconds(1);
    }

    [Fact]
    public void ASaveThatFollowsTheUserIsLocalUntilTheyAreSignedIn()
    {
        Assert.Equal("GooglePlayGamesCloudSave/PlayRecord_v1", Choose(FileStorageType.Sync).DebugPath);
        Assert.Equal(Path.Combine("google", "Local", "PlayRecord_v1.bin"), Choose(FileStorageType.Local).DebugPath);
        // The fake is always signed in, so the local case is reached by having no service at all.
        // The file then lies in the folder "Sync", apart from saves that are meant to be local.
        PlatformSavedGames.Service = null;
        Assert.Equal(Path.Combine("google", "Sync", "PlayRecord_v1.bin"), Choose(FileStorageType.Sync).DebugPath);
        Assert.Equal("Unknown type 2", Assert.ThrowsAny<Exception>(() => Choose((FileStorageType)2)).Message);
    }

    [Fact]
    public void ACloudWriteIsDoneWhenTheServiceHasTheNewestContent()
    {
        var file = Choose(FileStorageType.Sync);
        Assert.False(Await(file.Exists));
        Pass(3);
        service.IsFailing = true;
        var (first, second) = (file.Write([1]), file.Write([2]));
        // The first failure is enough to go on. Both writes must still be pending then, since a
        // failed attempt is reported but doesn't end the write.
        Assert.True(SpinWait.SpinUntil(IsReported, Patience));
        Assert.False(PendingWrites.Finish(TimeSpan.Zero));
        Assert.False(first.IsCompleted || second.IsCompleted);

        service.IsFailing = false;
        Assert.True(PendingWrites.Finish(Patience));
        Assert.Equal(VelkCore.Core.Time, service.Games["PlayRecord_v1"].Game.TotalPlayedTime.TotalSeconds, 0.1);
        // Both tasks end, the older one too, and the content is that of the second write.
        Assert.Equal([2], Await(async () =>
        {
            await first;
            await second;
            return await file.Load();
        }));
        Assert.All(reported, failure => Assert.Equal("InternalError", failure.Message));
    }

    public override void Dispose()
    {
        PlatformSavedGames.Service = null;
        base.Dispose();
    }

    /// <summary>
    /// Runs the frames before each look, because SpinUntil keeps the test's thread busy and nothing
    /// else here would run them.
    /// </summary>
    private bool IsReported()
    {
        Frames();
        return reported.Count > 0;
    }

    private IFile Choose(FileStorageType type) => Await(() => ZaboFileStorage.GetFileStorage(type, "google", "PlayRecord_v1"));

    /// <summary>Answers after a while, or with a failure.</summary>
    private sealed class SlowSavedGames : ISavedGames
    {
        /// <summary>
        /// Volatile, as the test sets it while a commit may read it on another thread.
        /// </summary>
        public volatile bool IsFailing;

        public bool IsSignedIn => true;

        public Dictionary<string, (ISavedGames.Metadata Game, byte[] Bytes)> Games { get; } = [];

        public async Task<(ISavedGames.Status Status, ISavedGames.Metadata? Game)> OpenWithAutomaticConflictResolution(
            string name, ISavedGames.DataSource source, ISavedGames.ConflictStrategy strategy)
        {
            await Task.Delay(1);
            // An unknown name opens with success and fresh metadata but is not added to Games;
            // only a commit does that.
            return (ISavedGames.Status.Success, Games.TryGetValue(name, out var save) ? save.Game : new(name, default));
        }

        public async Task<(ISavedGames.Status Status, byte[]? Bytes)> ReadData(ISavedGames.Metadata game)
        {
            await Task.Delay(1);
            return (ISavedGames.Status.Success, Games[game.FileName].Bytes);
        }

        public async Task<(ISavedGames.Status Status, ISavedGames.Metadata? Game)> CommitUpdate(
            ISavedGames.Metadata game, ISavedGames.MetadataUpdate update, byte[] bytes)
        {
            await Task.Delay(5);
            // Read after the delay, so the flag counts as it is when the commit ends. A failed
            // commit leaves the old content in place.
            if (IsFailing)
                return (ISavedGames.Status.InternalError, null);
            Games[game.FileName] = (game with { TotalPlayedTime = update.PlayedTime }, bytes);
            return (ISavedGames.Status.Success, Games[game.FileName].Game);
        }

        public async Task<(ISavedGames.Status Status, IReadOnlyList<ISavedGames.Metadata> Games)> FetchAll(ISavedGames.DataSource source)
        {
            await Task.Delay(1);
            return (ISavedGames.Status.Success, [.. Games.Values.Select(save => save.Game)]);
        }
    }
}

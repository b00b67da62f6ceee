/*
 * Checks what a finished game leaves in the store: play counts, achievements, icons and the news
 * about them. The constructor opens the store for one user and saves empty unlocked items. Each
 * test then calls Finish, which commits the start, works out the finish and saves the records,
 * with a fixed draw in place of chance. TakeNews reads the pending news and removes it, so a later
 * call sees only what came since.
 */
using PlatformEvent;
using Ui;

namespace Ludaro.Shell.Tests;

public sealed class AfterGameTests : IDisposable
{
    private readonly TestProgram program = new();

    public AfterGameTests()
    {
        program.Await(() => SaveStorages.OpenGuarded("mira"));
        program.Await(() => Static.Repository.Commit(Command.Save(new UnlockedItems([], [], 0))));
    }

    public void Dispose() => program.Dispose();

    [Fact]
    public void AGameIsCountedAndWhatIsNewIsShownOnce()
    {
        // The same medal is passed twice, but one notice is expected.
        Finish(GameTitle.Morvane, draw: 0.49, GameAchievement.Morvane2, GameAchievement.Morvane2);
        var icon = Assert.Single(UnlockedItems.Load().IconsUnchecked);
        Assert.Equal([new UnlockGameAchievementNotifyItem(GameAchievement.Morvane2), new UnlockIconNotifyItem(icon)], TakeNews());
        Finish(GameTitle.Morvane, draw: 0.51, GameAchievement.Morvane2);
        Assert.Empty(TakeNews());
        // A new medal brings an icon even at 0.99, while 0.51 with a medal already held brought
        // nothing.
        Finish(GameTitle.Morvane, draw: 0.99, GameAchievement.Morvane1);
        Assert.Equal([typeof(UnlockGameAchievementNotifyItem), typeof(UnlockIconNotifyItem)], TakeNews().Select(item => item.GetType()));
        Assert.Equal([GameAchievement.Morvane2, GameAchievement.Morvane1], Static.Repository.Load(Tag<UnlockedAchievements>.Type).Unlocked);
        Assert.Equal((2, icon), (UnlockedItems.Load().IconsUnchecked.Length, UnlockedItems.Load().IconsUnchecked[0]));

        var record = Static.Repository.Load(Tag<PlayRecordCommon>.Type);
        Assert.Equal((GameTitle.Morvane, 3, 3), (record.LastPlay, record.PlayCountStarted![GameTitle.Morvane], record.PlayCountFinished![GameTitle.Morvane]));
        Assert.Equal(3, Static.Repository.Load(Tag<TessalyPlayRecord>.Type).Mode![PlayMode.Offline].Alive);
        Assert.Equal(90, Static.Repository.Load(Tag<PlayCountForReview>.Type).Count);
    }

    [Fact]
    public void WhoOnlyWatchesGetsNothingButTheTime()
    {
        Finish(GameTitle.Ruskle, draw: 0, isPlayer: false);
        Assert.Empty(TakeNews());
        var record = Static.Repository.Load(Tag<PlayRecordCommon>.Type);
        // For a watcher the last title is noted, but both count tables stay null rather than
        // holding a zero.
        Assert.Equal((GameTitle.Ruskle, null, null), (record.LastPlay, record.PlayCountStarted, record.PlayCountFinished));
        Assert.Equal(5, Static.Repository.Load(Tag<PlayCountForReview>.Type).Count);
    }

    [Fact]
    public void TheThirtiethGameOfRuskleIsAMedal()
    {
        for (var game = 1; game <= 30; game++)
        {
            // Each pass looks at the news of the game before it, so games 1 to 29 are checked here
            // and the thirtieth after the loop. Icons may turn up in between and are filtered out.
            Assert.Empty(TakeNews().OfType<UnlockGameAchievementNotifyItem>());
            Finish(GameTitle.Ruskle, draw: 1);
        }
        Assert.Contains(new UnlockGameAchievementNotifyItem(GameAchievement.Ruskle1), TakeNews());
    }

    [Fact]
    public void WithAllIconsWonTheDrawGivesNone()
    {
        // The lot is read while no icon is unlocked; saving all its ids as owned leaves nothing to
        // draw.
        var all = MainMaster.UserIconForLot(UnlockedItems.Load()).Select(icon => icon.Id).ToArray();
        program.Await(() => Static.Repository.Commit(Command.Save(new UnlockedItems([], all, 0))));
        Finish(GameTitle.Morvane, draw: 0);
        Assert.Empty(TakeNews());
    }

    private static IUnlockNotifyItem[] TakeNews()
    {
        var news = Static.Repository.LoadOrDefault(Tag<UnlockNotify>.Type);
        Static.Repository.Remove(Tag<UnlockNotify>.Type);
        return news?.Items ?? [];
    }

    private void Finish(GameTitle title, double draw, params GameAchievement[] won) => Finish(title, draw, true, won);

    private void Finish(GameTitle title, double draw, bool isPlayer, params GameAchievement[] won) => program.Await(async () =>
    {
        // The start is committed before the finish is worked out, so that the record saved at the
        // end holds both counts.
        await Static.Repository.Commit(MainFlowInGame.UpdatePlayRecordStarted(title, isPlayer));
        var record = MainFlowInGame.UpdatePlayRecordFinished(title, isPlayer);
        // On the first game nothing is stored, so the default must bring the offline entry that
        // the next line raises.
        var own = Static.Repository.LoadOrDefault(Tag<TessalyPlayRecord>.Type, () => new() { Mode = new() { [PlayMode.Offline] = new() } });
        own.Mode![PlayMode.Offline].Alive++;
        await MainFlowInGame.SaveRecords(title, isPlayer, record, Command.Save(own), won, new Drawn(draw));
    });

    private sealed class Drawn(double value) : IRandom
    {
        public double Next() => value;
    }
}

/*
 * Writes down what a game leaves behind. A start is committed when play begins; at the end
 * IsFirstEnd decides whether the result still counts, the finished count is raised in memory, and
 * SaveRecords commits it together with new achievements and perhaps an icon. The state lives in
 * the repository under one tag for each kind of record, so the methods load it, change it and save
 * it again. LotUserIcon saves its memo itself but only returns the command for the icon, which its
 * caller has to commit.
 */
using PlatformEvent;
using VelkCore.Random;

namespace Zabo.Scene;

// What is kept of a game: how often it was played, achievements, and perhaps a new icon.
public sealed partial class MainFlowInGame
{
    private const int RuskleGamesForMedal = 30;

    /// <summary>Takes the place of every game's own chance, in percent.</summary>
    public static double? DebugUnlockUserIconLot { get; set; }

    public static ICommitCommand<PlayRecordStorage> UpdatePlayRecordStarted(GameTitle title, bool isPlayer)
    {
        var record = Static.Repository.LoadOrDefault(Tag<PlayRecordCommon>.Type, () => PlayRecordCommon.Default);
        // Set for watchers too; only the count below is kept for those who played.
        record.LastPlay = title;
        if (isPlayer)
            record.PlayCountStarted = CountOne(record.PlayCountStarted, title);
        return Command.Save(record);
    }

    /// <summary>Not saved yet.</summary>
    public static PlayRecordCommon UpdatePlayRecordFinished(GameTitle title, bool isPlayer)
    {
        var record = Static.Repository.LoadOrDefault(Tag<PlayRecordCommon>.Type, () => PlayRecordCommon.Default);
        if (isPlayer)
            record.PlayCountFinished = CountOne(record.PlayCountFinished, title);
        return record;
    }

    /// <summary>False for somebody who saw the same game end before, left and came back.</summary>
    public static bool IsFirstEnd(CountedGame game)
    {
        // Compare first, then overwrite: in the other order the game would be compared with
        // itself.
        var isFirst = Static.Repository.LoadOrDefault(Tag<CountedGame>.Type) != game;
        Static.Repository.Save(game);
        return isFirst;
    }

    /// <summary>Saves all that a finished game has brought. What is new waits for the lobby as <see cref="UnlockNotify"/>.</summary>
    public static async Task SaveRecords(
        GameTitle title, bool isPlayer, PlayRecordCommon playRecord, ICommitCommand<PlayRecordStorage>? ownRecord,
        IEnumerable<GameAchievement> won, IRandom random)
    {
        var finished = playRecord.PlayCountFinished ?? [];
        // For a player the count already includes the game that has just ended, so the medal comes
        // with the 30th finished game and not the 31st.
        if (title == GameTitle.Ruskle && finished.GetValueOrDefault(title) >= RuskleGamesForMedal)
            won = won.Append(GameAchievement.Ruskle1);
        GameAchievement[] achievements = [.. won.Distinct()];
        // The platform hears of everything won in this game, even what was unlocked before; only
        // the fresh ones are saved and announced.
        TellPlatform(finished, achievements);

        var before = Static.Repository.LoadOrDefault(Tag<UnlockedAchievements>.Type, () => UnlockedAchievements.Default).Unlocked;
        GameAchievement[] fresh = [.. achievements.Except(before)];
        var achievementCommand = fresh.Length == 0 ? null : Command.Save(new UnlockedAchievements([.. before, .. fresh]));
        var (iconCommand, icon) = isPlayer ? LotUserIcon(title, random) : default;

        // The records go first. If this commit throws, the unlocks, the review count and the news
        // below aren't reached.
        await Static.Repository.Commit(Command.Save(playRecord), ownRecord);
        if (iconCommand != null || achievementCommand != null)
            await Static.Repository.Commit(iconCommand, achievementCommand);

        var review = Static.Repository.LoadOrDefault(Tag<PlayCountForReview>.Type, () => PlayCountForReview.Default);
        review.Count += MainMaster.Find(title).InfoTime;
        Static.Repository.Save(review);
        IUnlockNotifyItem[] news =
            [.. fresh.Select(medal => new UnlockGameAchievementNotifyItem(medal)), .. icon == null ? [] : new[] { icon }];
        if (news.Length > 0)
            Static.Repository.Save(new UnlockNotify(news));
    }

    /// <summary>Draws for a new icon. The chance grows with the length of the game and with every draw that gave none.</summary>
    public static (ICommitCommand<SaveDataStorage>? Command, IUnlockNotifyItem? Notify) LotUserIcon(GameTitle title, IRandom random)
    {
        var items = UnlockedItems.Load();
        var pool = MainMaster.UserIconForLot(items);
        var drawn = random.Next() * 100;
        var memo = Static.Repository.LoadOrNew(Tag<LotUserIconMemo>.Type).Memo;
        // The memo is what earlier blanks left. With 5 percent for each game, three blanks leave
        // 15, so the fourth draw wins below 20.
        var chance = memo + (DebugUnlockUserIconLot ?? MainMaster.Find(title).UnlockUserIconLot);
        // When no icon is left to win, the draw counts as a blank and the chance goes on growing,
        // even past 100.
        var isWon = drawn < chance && pool.Length > 0;
        Static.Repository.Save(new LotUserIconMemo { Memo = isWon ? 0 : chance });
        if (!isWon)
            return default;
        var icon = pool[new Random(random.NextRange(int.MaxValue)).Next(pool.Length)].Id;
        items = items with { IconsUnchecked = [.. items.IconsUnchecked, icon] };
        // Items already hold the new icon here, so the platform's count includes it.
        Achievements.UpdateIcon(items.IconsChecked.Length + items.IconsUnchecked.Length);
        return (Command.Save(items), new UnlockIconNotifyItem(icon));
    }

    private static void TellPlatform(Dictionary<GameTitle, int> finished, GameAchievement[] achievements)
    {
        // Two figures from one table: counts of 3 and 2 for two titles make 5 games in all and 2
        // different ones.
        Achievements.UpdatePlayCount(finished.Values.Sum());
        Achievements.UpdateGameCount(finished.Values.Count(plays => plays > 0));
        if (achievements.Length > 0)
            Achievements.Unlock([.. achievements.Select(achievement => achievement.ToAchievementId())]);
        Achievements.Commit();
    }

    private static Dictionary<GameTitle, int> CountOne(Dictionary<GameTitle, int>? counts, GameTitle title)
    {
        // Null means that nothing was counted yet. Otherwise the caller's own dictionary is
        // changed and handed back, not a copy.
        counts ??= [];
        counts[title] = counts.GetValueOrDefault(title) + 1;
        return counts;
    }
}

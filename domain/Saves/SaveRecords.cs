using MessagePack;

namespace ZaboCore;

/// <summary>The versions of the program that first and last used this save data.</summary>
[MessagePackObject]
public sealed record VersionMemo([property: Key(0)] string Init, [property: Key(1)] string Last) : IStorable<VersionMemo, SaveDataStorage>;

/// <summary>The icons that were won: those not yet looked at, and the others.</summary>
[MessagePackObject]
public sealed record UnlockedItems(
    [property: Key(0)] IconId[] IconsUnchecked, [property: Key(1)] IconId[] IconsChecked, [property: Key(2)] int? UnlockedForV3)
    : IStorable<UnlockedItems, SaveDataStorage>
{
    public static UnlockedItems Load() => Static.Repository.TryLoad(Tag<UnlockedItems>.Type, out var items)
        ? items
        : throw new InvalidOperationException("UnlockedItems is not found");
}

[MessagePackObject]
public sealed record UnlockedAchievements([property: Key(0)] GameAchievement[] Unlocked) : IStorable<UnlockedAchievements, SaveDataStorage>
{
    public static UnlockedAchievements Default => new([]);
}

/// <summary>The guests that played here lately, oldest first.</summary>
[MessagePackObject]
public sealed record GuestHistoryHolder([property: Key(0)] GuestHistory[] History) : IStorable<GuestHistoryHolder, SaveDataStorage>
{
    public const int Limit = 16;

    public static GuestHistoryHolder Default => new([]);
}

[MessagePackObject]
public sealed record GuestHistory([property: Key(0)] UserName Name, [property: Key(1)] IconId Icon, [property: Key(2)] Color32 Color);

/// <summary>The emotes as the player last sent them, the latest first.</summary>
[MessagePackObject]
public sealed record EmoteHistory([property: Key(0)] int[] History) : IStorable<EmoteHistory, SaveDataStorage>;

/// <summary>The games that the player would play with anybody.</summary>
[MessagePackObject]
public sealed record GameListSelecting([property: Key(0)] GameTitle[] Selecting) : IStorable<GameListSelecting, PlayRecordStorage>
{
    public static GameListSelecting Default => new([]);
}

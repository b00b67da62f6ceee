namespace Master;

/// <summary>The tables of what ships: games, guests, colours and icons.</summary>
public static class MainMaster
{
    public static GameMaster[] GameAll { get; } = GameTable.Rows;

    public static GuestMaster[] GuestAll { get; } =
    [
        .. new[] { "Sea", "Sky", "Wood" }.SelectMany(group => Enumerable.Range(1, 3).Select(n => new GuestMaster(new($"{group}{n:00}")))),
    ];

    public static UserColorMaster[] UserColorAll { get; } = UserColorTable.Rows;

    public static UserIconMaster[] UserIconAll { get; } = UserIconTable.Rows;

    private static Lazy<Dictionary<GameTitle, GameMaster>> Games { get; } = new(() => GameAll.ToDictionary(game => game.Title));

    private static Lazy<Dictionary<IconId, UserIconMaster>> UserIcons { get; } = new(() => UserIconAll.ToDictionary(icon => icon.Id));

    private static Lazy<Dictionary<ColorId, UserColorMaster>> UserColors { get; } = new(() => UserColorAll.ToDictionary(row => row.Id));

    public static GameMaster Find(GameTitle title) => Games.Value[title];

    public static UserIconMaster Find(IconId id) => UserIcons.Value[id];

    /// <summary>A colour that this version doesn't know shows as the first of the table.</summary>
    public static UserColorMaster Find(ColorId id) => UserColors.Value.GetValueOrDefault(id, UserColorAll[0]);

    public static bool Exists(IconId id) => UserIcons.Value.ContainsKey(id);

    /// <summary>Those that a new player may begin with.</summary>
    public static UserIconMaster[] UserIconForInitializePlayer() => Icons(icon => icon.Type == UserIconType.Default);

    public static UserIconMaster[] UserIconForV3Unlock() => Icons(icon => icon.UnlockedForV3);

    public static UserIconMaster[] UserIconGameRewardAll() => Icons(icon => icon.Type == UserIconType.GameReward);

    /// <summary>Those that can still be won.</summary>
    public static UserIconMaster[] UserIconForLot(UnlockedItems items)
    {
        var won = Won(items);
        return Icons(icon => icon.Type == UserIconType.GameReward && !won.Contains(icon.Id));
    }

    /// <summary>Those that the player can choose.</summary>
    public static UserIconMaster[] UserIconForPlayer(UnlockedItems items)
    {
        var won = Won(items);
        return Icons(icon => icon.Type == UserIconType.Default || won.Contains(icon.Id));
    }

    /// <summary>Computer players wear what they like.</summary>
    public static UserIconMaster[] UserIconForNpc(UnlockedItems items) => Icons(_ => true);

    private static HashSet<IconId> Won(UnlockedItems items) => [.. items.IconsChecked, .. items.IconsUnchecked];

    private static UserIconMaster[] Icons(Func<UserIconMaster, bool> condition) => [.. UserIconAll.Where(condition)];
}

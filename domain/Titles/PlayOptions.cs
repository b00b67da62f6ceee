namespace ZaboCore;

/// <summary>How the players of a table are connected.</summary>
public enum PlayMode
{
    Online,
    Local,
    Offline,
    BleMode,
}

public enum RoomType
{
    WithFriendsAllGames,
    WithAnyone,
    WithFriendsSingleGame,
}

public enum CpuLevel
{
    Normal,
    Hard,
    Amazing,
}

/// <summary>Its seconds depend on the game.</summary>
public enum GameTimeLimit
{
    None,
    VeryShort,
    Short,
    Default,
    Long,
    VeryLong,
    VeryVeryLong,
}

public enum ThemeHalvex
{
    Circus,
    Origin,
}

public enum PindleGameMode
{
    QuickAnswer,
    OrderAnswer,
}

public enum DiceMorvane
{
    Normal,
    ExpansionDie,
}

namespace Zabo.Scene;

/// <summary>Where the program begins for those who work on it. For players it is always <see cref="Default"/>, the title.</summary>
public enum DebugEnterMode
{
    Default,
    RestoreDump0,
    RestoreDump1,
    RestoreDump2,
    RestoreDump3,
    RestoreDump4,
    RestoreDump5,
    RestoreDump6,
    RestoreDump7,
    RestoreDump8,
    RestoreDump9,
    OfflineLobby,
    OnlinePublicLobby,
    OnlinePrivateLobby,
    JoinLobby,
    UnlockIconTest,
    GhostMorvane,
    GhostHalvex,
    OfflineZentro,
    DebugZentro,
    OfflineMorvane,
    DebugMorvane,
    OfflineTessaly,
    DebugTessaly,
    OfflineRuskle,
    DebugRuskle,
    OfflinePindle,
    DebugPindle,
    OfflineOskary,
    DebugOskary,
    OfflineOmbrel,
    DebugOmbrel,
    OfflineHalvex,
    DebugHalvex,
    OfflineFerrow,
    DebugFerrow,
    OfflineGlimmet,
    DebugGlimmet,
    OfflineKrandel,
    DebugKrandel,
    OfflineTumbrix,
    DebugTumbrix,
}

/// <summary>What becomes of the title.</summary>
public enum DebugEnterModeTitle
{
    Default,
    RestoreDump,
    Offline,
    OfflineGame,
    SkipOnlinePrivate,
    SkipOnlinePublic,
}

/// <summary>What becomes of the first lobby.</summary>
public enum DebugEnterModeLobby
{
    Default,
    Skip,
}

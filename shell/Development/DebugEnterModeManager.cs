/*
 * Turns one mode into the answers that DebugEntrance asks for: the game, what stands in for the
 * title, whether the lobby is skipped, and changes to the rules. The methods keep no state and
 * lean on the order in which DebugEnterMode is declared.
 */
namespace Zabo.Scene;

/// <summary>What each mode means for the stages on the way to it.</summary>
public static class DebugEnterModeManager
{
    /// <param name="mode">Many name their game.</param>
    /// <param name="selecting">For those that don't.</param>
    public static GameTitle GetGameTitle(DebugEnterMode mode, GameTitle selecting) => mode switch
    {
        >= DebugEnterMode.Default and <= DebugEnterMode.UnlockIconTest => selecting,
        DebugEnterMode.GhostMorvane => GameTitle.Morvane,
        DebugEnterMode.GhostHalvex => GameTitle.Halvex,
        _ when IsGame(mode) => (GameTitle)((mode - DebugEnterMode.OfflineZentro) / 2),
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };

    /// <summary>
    /// JoinLobby gets Default like the ordinary start, so on its own it doesn't replace the title.
    /// A value outside the enum throws.
    /// </summary>
    public static DebugEnterModeTitle GetEnterModeTitle(DebugEnterMode mode) => mode switch
    {
        DebugEnterMode.Default or DebugEnterMode.JoinLobby => DebugEnterModeTitle.Default,
        >= DebugEnterMode.RestoreDump0 and <= DebugEnterMode.RestoreDump9 => DebugEnterModeTitle.RestoreDump,
        DebugEnterMode.OfflineLobby or DebugEnterMode.UnlockIconTest => DebugEnterModeTitle.Offline,
        DebugEnterMode.OnlinePrivateLobby => DebugEnterModeTitle.SkipOnlinePrivate,
        DebugEnterMode.OnlinePublicLobby or DebugEnterMode.GhostMorvane or DebugEnterMode.GhostHalvex =>
            DebugEnterModeTitle.SkipOnlinePublic,
        _ when IsGame(mode) => DebugEnterModeTitle.OfflineGame,
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };

    /// <summary>
    /// An undefined mode doesn't throw here but keeps the lobby.
    /// </summary>
    public static DebugEnterModeLobby GetEnterModeLobby(DebugEnterMode mode) =>
        IsGame(mode) ? DebugEnterModeLobby.Skip : DebugEnterModeLobby.Default;

    /// <summary>
    /// Returns a changed copy for DebugHalvex; OfflineHalvex plays by the rule as given.
    /// </summary>
    public static GameRule ChangeGameRule(DebugEnterMode mode, GameRule rule) =>
        mode == DebugEnterMode.DebugHalvex ? rule with { HalvexSingleRound = false } : rule;

    /// <summary>
    /// Modes in this range must stay in pairs, ordered like GameTitle, since GetGameTitle halves
    /// the distance from OfflineZentro: DebugMorvane is 3 past it, and 3 / 2 gives title 1.
    /// </summary>
    private static bool IsGame(DebugEnterMode mode) => mode is >= DebugEnterMode.OfflineZentro and <= DebugEnterMode.DebugTumbrix;
}

/*
 * Holds the options of a table together with the values offered for some of them and the starting
 * rules for online, local and offline play. The three Default methods differ only in what they
 * pass to the private Default, which fills in the rest. A rule is a record, so a changed option
 * means a new copy, and GetTimeLimit reads the limit of any game from it.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>The options of a table: those of every game side by side, so that a change of the game keeps them.</summary>
[MessagePackObject]
public sealed record GameRule(
    [property: Key(0)] GameTitle Title,
    [property: Key(1)] int FerrowPointsForGameEnd,
    [property: Key(2)] int FerrowAdditionalTime,
    [property: Key(3)] int ZentroRound,
    [property: Key(4)] int TessalyMissionDelta,
    [property: Key(5)] PindleGameMode PindleGameMode,
    [property: Key(6)] IReadOnlyDictionary<GameTitle, GameTimeLimit>? TimeLimits,
    [property: Key(7)] int OmbrelPointsForGameEnd,
    [property: Key(8)] bool HalvexSingleRound,
    [property: Key(9)] ThemeHalvex ThemeHalvex,
    [property: Key(10)] DiceMorvane DiceMorvane,
    [property: Key(11)] CpuLevel CpuLevel,
    [property: Key(12)] int GlimmetCount,
    [property: Key(13)] GameTimeLimit GlimmetMakeTimeLimit,
    [property: Key(14)] int KrandelRound,
    [property: Key(15)] int TumbrixPenaltyChestLimit)
{
    public static IReadOnlyList<int> SelectFerrowPointsForGameEnd { get; } = [15, 30, 60];

    /// <summary>Seconds; the last stands for no limit.</summary>
    public static IReadOnlyList<int> SelectFerrowAdditionalTime { get; } = [5, 10, 15, 20, 30, 1000];

    public static IReadOnlyList<int> SelectGlimmetCount { get; } = [3, 5];

    public static IReadOnlyList<int> SelectKrandelRound { get; } = [1, 3, 5, 7, 9];

    public static IReadOnlyList<int> SelectTumbrixPenaltyChestLimit { get; } = [1, 3, 5, 7, 9];

    /// <summary>
    /// The defaults are picked by position, so inserting a value into a list can shift them. Now
    /// they are 3 here, 5 for Krandel and 3 for Tumbrix.
    /// </summary>
    public static int DefaultGlimmetCount => SelectGlimmetCount[0];

    public static int DefaultKrandelRound => SelectKrandelRound[2];

    public static int DefaultTumbrixPenaltyChestLimit => SelectTumbrixPenaltyChestLimit[1];

    /// <summary>
    /// Differs from DefaultLocal only in the time limits, which are on here.
    /// </summary>
    public static GameRule DefaultOnline(GameTitle title) =>
        Default(title, PindleGameMode.QuickAnswer, GameTimeLimit.Default, GameTimeLimit.Default);

    /// <summary>
    /// Pindle and Glimmet keep their limit even here; only the time for making in Glimmet is
    /// switched off with the other games' limits.
    /// </summary>
    public static GameRule DefaultLocal(GameTitle title) =>
        Default(title, PindleGameMode.QuickAnswer, GameTimeLimit.None, GameTimeLimit.None);

    /// <summary>
    /// Like DefaultLocal except for Pindle, which is answered in order instead of by speed.
    /// </summary>
    public static GameRule DefaultOffline(GameTitle title) =>
        Default(title, PindleGameMode.OrderAnswer, GameTimeLimit.None, GameTimeLimit.None);

    /// <summary>
    /// Falls back to GameTimeLimit.Default when the dictionary is null or has no entry for the
    /// game. Ferrow gets that value under the starting rules, as Default leaves it out of the
    /// dictionary.
    /// </summary>
    public GameTimeLimit GetTimeLimit(GameTitle title) =>
        TimeLimits != null && TimeLimits.TryGetValue(title, out var limit) ? limit : GameTimeLimit.Default;

    /// <summary>Two games always have a limit, and Ferrow has a time of its own.</summary>
    private static GameRule Default(GameTitle title, PindleGameMode pindle, GameTimeLimit limit, GameTimeLimit glimmetMake) => new(
        title, SelectFerrowPointsForGameEnd[0], 15, 1, 0, pindle,
        Enum.GetValues<GameTitle>().Where(game => game != GameTitle.Ferrow).ToDictionary(
            game => game, game => game is GameTitle.Pindle or GameTitle.Glimmet ? GameTimeLimit.Default : limit),
        30, true, ThemeHalvex.Circus, DiceMorvane.Normal, CpuLevel.Normal,
        DefaultGlimmetCount, glimmetMake, DefaultKrandelRound, DefaultTumbrixPenaltyChestLimit);
}

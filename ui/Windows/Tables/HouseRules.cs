/*
 * Builds the rules that players can change for the game of the given GameRule, with translated
 * choices and the index of the current one. All picks the properties for the title, and each gives
 * HouseRule.Create its present value, its choices and a function that returns a changed copy of
 * the rules. LobbyOptionWindow makes rows of the result, and CreateGameRuleText makes text of it.
 * The properties are worked out on each read from the rules given at construction, so an updated
 * Current needs a new instance.
 */
using System.Globalization;

namespace Ui.Window;

/// <summary>Which rules each game lets its players change.</summary>
internal sealed class HouseRules(GameRule rule, PlayMode playMode, ICategoryTranslator<UiText> translator)
{
    /// <summary>
    /// The levels without None, in the order of their values, so that Limits can match them by
    /// position.
    /// </summary>
    private static readonly GameTimeLimit[] Levels = [.. Enum.GetValues<GameTimeLimit>().Except([GameTimeLimit.None])];

    /// <summary>
    /// None is missing from Levels, so a rule that may go without a limit has to add this choice
    /// itself.
    /// </summary>
    private (string, GameTimeLimit) Unlimited => (translator.Get(UiText.RuleTimeInfinity), GameTimeLimit.None);

    /// <summary>
    /// The order here is the order of the rows in the lobby. A title that isn't listed gets the
    /// turn time alone.
    /// </summary>
    public IEnumerable<HouseRule> All => rule.Title switch
    {
        GameTitle.Zentro => [TurnTime, ZentroRounds],
        GameTitle.Morvane => [Dice, TurnTime],
        GameTitle.Tessaly => [TurnTime, Difficulty],
        GameTitle.Pindle => [TurnTime, PindleMode],
        GameTitle.Ombrel => [TurnTime, OmbrelPoints],
        GameTitle.Halvex => [TurnTime, HalvexRounds, HalvexTheme],
        GameTitle.Ferrow => [FerrowPoints, FerrowTime, Computers],
        GameTitle.Glimmet => [GlimmetDrawingTime, GlimmetSearchingTime, GlimmetDifferences],
        GameTitle.Krandel => [TurnTime, KrandelRounds, Computers],
        GameTitle.Tumbrix => [TurnTime, TumbrixChests],
        _ => [TurnTime],
    };

    private HouseRule TurnTime => TimeLimit(UiText.RuleTimeLimit, [.. LimitsOfTheGame, Unlimited]);

    /// <summary>
    /// Each choice must stand at the index equal to its DiceMorvane value, because
    /// LobbyOptionWindow uses ExpansionDie as an index into them. It also knows this rule by its
    /// title, RuleMode.
    /// </summary>
    private HouseRule Dice => HouseRule.Create(
        UiText.RuleMode, rule.DiceMorvane, (rules, dice) => rules with { DiceMorvane = dice },
        Named((UiText.MrvNormalDie, DiceMorvane.Normal), (UiText.MrvExpansionDie, DiceMorvane.ExpansionDie)), showTitle: false);

    /// <summary>
    /// The second argument of Range is a count, so the deltas are -2, -1, 0 and 1. Each is set on a
    /// copy of the rules to get its name, as the naming method reads a whole GameRule.
    /// </summary>
    private HouseRule Difficulty => HouseRule.Create(
        UiText.DifficultyTitle, rule.TessalyMissionDelta, (rules, delta) => rules with { TessalyMissionDelta = delta },
        Enumerable.Range(-2, 4).Select(delta => ((rule with { TessalyMissionDelta = delta }).GetTessalyDifficultyString(translator), delta)));

    /// <summary>Around one device nobody can answer faster than the others.</summary>
    private HouseRule PindleMode
    {
        get
        {
            // Offline play leaves OrderAnswer as the sole choice, at index 0, and locks the rule
            // with a message. If the rules still hold QuickAnswer, Current becomes -1, since that
            // value isn't among the choices.
            var isShared = playMode == PlayMode.Offline;
            var choices = new[] { PindleGameMode.QuickAnswer, PindleGameMode.OrderAnswer }
                .Select(mode => ((rule with { PindleGameMode = mode }).GetPindleGameModeString(translator), mode));
            return HouseRule.Create(
                UiText.RulePindleGameMode, rule.PindleGameMode, (rules, mode) => rules with { PindleGameMode = mode },
                isShared ? choices.Skip(1) : choices, locked: isShared ? MessageDialogText.ErrorPindleCannotChangeRule : null);
        }
    }

    /// <summary>
    /// Current is a place in this list, not the number itself: 4 rounds give index 2.
    /// </summary>
    private HouseRule ZentroRounds => HouseRule.Create(
        UiText.RuleRound, rule.ZentroRound, (rules, count) => rules with { ZentroRound = count }, Numbers([1, 3, 4, 12]));

    private HouseRule OmbrelPoints => HouseRule.Create(
        UiText.RuleOmbrelPointsForGameEnd, rule.OmbrelPointsForGameEnd, (rules, points) => rules with { OmbrelPointsForGameEnd = points },
        Numbers([20, 30, 40]));

    private HouseRule HalvexRounds => HouseRule.Create(
        UiText.RuleRound, rule.HalvexSingleRound, (rules, isSingle) => rules with { HalvexSingleRound = isSingle },
        Named((UiText.RuleRoundSingle, true), (UiText.RuleRoundDefault, false)));

    /// <summary>
    /// The theme's name is set into a longer text that already says what it is about, so the title
    /// is off.
    /// </summary>
    private HouseRule HalvexTheme => HouseRule.Create(
        UiText.RuleThemeTitle, rule.ThemeHalvex, (rules, theme) => rules with { ThemeHalvex = theme },
        Named((UiText.ThemeHalvexCircus, ThemeHalvex.Circus), (UiText.ThemeHalvexOrigin, ThemeHalvex.Origin))
            .Select(theme => (translator.Get(UiText.RuleTheme, theme.Text), theme.Value)), showTitle: false);

    private HouseRule FerrowPoints => HouseRule.Create(
        UiText.RulePointsForGameEnd, rule.FerrowPointsForGameEnd, (rules, points) => rules with { FerrowPointsForGameEnd = points },
        GameRule.SelectFerrowPointsForGameEnd.Select(points => (UnitText.Point(translator, points), points)));

    /// <summary>
    /// The last selectable value is shown as unlimited, but its own number is what gets stored. The
    /// place decides this, so a value added behind it would take over the label.
    /// </summary>
    private HouseRule FerrowTime => HouseRule.Create(
        UiText.RuleFerrowAdditionalTime, rule.FerrowAdditionalTime, (rules, seconds) => rules with { FerrowAdditionalTime = seconds },
        GameRule.SelectFerrowAdditionalTime.Select(seconds =>
            (seconds == GameRule.SelectFerrowAdditionalTime[^1] ? Unlimited.Item1 : UnitText.SecondShort(translator, seconds), seconds)));

    private HouseRule Computers => HouseRule.Create(
        UiText.RuleCpuLevel, rule.CpuLevel, (rules, level) => rules with { CpuLevel = level },
        Named(
            (UiText.RuleCpuLevelNormal, CpuLevel.Normal), (UiText.RuleCpuLevelHard, CpuLevel.Hard),
            (UiText.RuleCpuLevelAmazing, CpuLevel.Amazing)));

    /// <summary>
    /// This limit has a field of its own in the rules, so it can't go through TimeLimit, which
    /// writes to TimeLimits.
    /// </summary>
    private HouseRule GlimmetDrawingTime => HouseRule.Create(
        UiText.RuleGlimmetTimeLimitMake, rule.GlimmetMakeTimeLimit, (rules, limit) => rules with { GlimmetMakeTimeLimit = limit },
        [.. Limits(GameTitleExtension.GlimmetMakeLimit), Unlimited]);

    /// <summary>
    /// Stored under the game's title in TimeLimits, just as the turn time of other games is, but
    /// without the unlimited choice.
    /// </summary>
    private HouseRule GlimmetSearchingTime => TimeLimit(UiText.RuleGlimmetTimeLimitSpot, LimitsOfTheGame);

    private HouseRule GlimmetDifferences => HouseRule.Create(
        UiText.RuleGlimmetCount, rule.GlimmetCount, (rules, count) => rules with { GlimmetCount = count },
        Numbers(GameRule.SelectGlimmetCount));

    private HouseRule KrandelRounds => HouseRule.Create(
        UiText.RuleRound, rule.KrandelRound, (rules, count) => rules with { KrandelRound = count }, Numbers(GameRule.SelectKrandelRound));

    private HouseRule TumbrixChests => HouseRule.Create(
        UiText.RulePenaltyChestLimit, rule.TumbrixPenaltyChestLimit, (rules, count) => rules with { TumbrixPenaltyChestLimit = count },
        Numbers(GameRule.SelectTumbrixPenaltyChestLimit));

    private IEnumerable<(string, GameTimeLimit)> LimitsOfTheGame => Limits(GameTitleExtension.GetTimeLimitIntList(rule, rule.Title));

    /// <summary>
    /// The dictionary is copied before the game's entry is set, because a with expression copies
    /// just the reference and the earlier rules would change as well. Limits of other games are
    /// kept, and a missing dictionary starts out empty.
    /// </summary>
    private HouseRule TimeLimit(UiText title, IEnumerable<(string, GameTimeLimit)> choices) => HouseRule.Create(
        title, rule.GetTimeLimit(rule.Title),
        (rules, limit) => rules with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit>(rules.TimeLimits ?? new Dictionary<GameTitle, GameTimeLimit>())
            {
                [rules.Title] = limit,
            },
        },
        choices);

    /// <summary>
    /// Pairs by position and stops at the shorter list: 30 and 60 seconds would get the first two
    /// levels. A stored level therefore means a place in the game's list, not a fixed time, and
    /// reordering the seconds changes what it stands for.
    /// </summary>
    private IEnumerable<(string, GameTimeLimit)> Limits(IReadOnlyList<int> seconds) =>
        seconds.Select(limit => UnitText.SecondShort(translator, limit)).Zip(Levels);

    private IEnumerable<(string Text, T Value)> Named<T>(params (UiText Name, T Value)[] choices) =>
        choices.Select(choice => (translator.Get(choice.Name), choice.Value));

    private static IEnumerable<(string, int)> Numbers(IEnumerable<int> numbers) =>
        numbers.Select(number => (number.ToString(CultureInfo.InvariantCulture), number));
}

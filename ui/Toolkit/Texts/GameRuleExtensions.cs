/*
 * Describes the rules of a table as lines of label and value, picked by the game title.
 * CreateGameRuleText draws the pairs from the iterator Lines and joins them with line breaks.
 * Lines has two stages: some titles write all their lines and stop, while the others begin with
 * the shared time limit and add their own. The wording comes from the translator, and plain
 * numbers are written without regard to culture.
 */
using System.Globalization;
using Ui.Text;

namespace Ui;

/// <summary>Says in a few lines how a table plays.</summary>
public static class GameRuleExtensions
{
    /// <summary>
    /// Lines runs lazily, so an unknown mode or level in the rule throws while the text is being
    /// joined.
    /// </summary>
    public static string CreateGameRuleText(this GameRule rule, ICategoryTranslator<UiText> translator) =>
        string.Join('\n', Lines(rule, translator).Select(line =>
        {
            var label = translator.Get(line.Label);
            // A label whose translation is blank leaves the value alone on its line, without a
            // separator.
            return string.IsNullOrWhiteSpace(label) ? line.Value : translator.Get(UiText.LabelAndValue, label, line.Value);
        }));

    /// <summary>
    /// Differences from -2 to 1 have a name; others appear as the bare number, so 2 gives "2" and
    /// -3 gives "-3".
    /// </summary>
    public static string GetTessalyDifficultyString(this GameRule rule, ICategoryTranslator<UiText> translator) =>
        rule.TessalyMissionDelta switch
        {
            -2 => translator.Get(UiText.DifficultyVeryEasy),
            -1 => translator.Get(UiText.DifficultyEasy),
            0 => translator.Get(UiText.DifficultyNormal),
            1 => translator.Get(UiText.DifficultyHard),
            var delta => Number(delta),
        };

    /// <summary>
    /// Unlike the difficulty, an unknown mode has no fallback and throws.
    /// </summary>
    public static string GetPindleGameModeString(this GameRule rule, ICategoryTranslator<UiText> translator) =>
        rule.PindleGameMode switch
        {
            PindleGameMode.QuickAnswer => translator.Get(UiText.PindleGameModeQuickAnswer),
            PindleGameMode.OrderAnswer => translator.Get(UiText.PindleGameModeOrderAnswer),
            var mode => throw new InvalidOperationException($"Unknown {mode}"),
        };

    /// <summary>
    /// The order of the yields is the order of the lines on screen.
    /// </summary>
    private static IEnumerable<(UiText Label, string Value)> Lines(GameRule rule, ICategoryTranslator<UiText> translator)
    {
        // Worked out for each title before the branches, even where it goes unused, so the rule
        // must hold a valid limit for its title.
        var limit = rule.GetTimeLimit(rule.Title) == GameTimeLimit.None
            ? Unlimited()
            : UnitText.SecondShort(translator, GameTitleExtension.GetTimeLimitInt(rule, rule.Title));
        // Titles that end here skip the general time limit line, because they name their times
        // differently.
        switch (rule.Title)
        {
            case GameTitle.Ferrow:
                yield return (UiText.RulePointsForGameEnd, UnitText.Point(translator, rule.FerrowPointsForGameEnd));
                // The last entry of the selectable times means unlimited, so an entry appended
                // there would take over that meaning.
                yield return (UiText.RuleFerrowAdditionalTime, rule.FerrowAdditionalTime == GameRule.SelectFerrowAdditionalTime[^1]
                    ? Unlimited()
                    : UnitText.SecondShort(translator, rule.FerrowAdditionalTime));
                yield return (UiText.RuleCpuLevel, CpuLevelText(rule.CpuLevel));
                yield break;
            case GameTitle.Glimmet:
                // None is sorted out before the lookup. The others index the array by their enum
                // value less one: value 1 reads entry 0, so enum and array must keep the same
                // order.
                yield return (UiText.RuleGlimmetTimeLimitMake, rule.GlimmetMakeTimeLimit == GameTimeLimit.None
                    ? Unlimited()
                    : UnitText.SecondShort(translator, GameTitleExtension.GlimmetMakeLimit[(int)rule.GlimmetMakeTimeLimit - 1]));
                yield return (UiText.RuleGlimmetTimeLimitSpot, limit);
                yield return (UiText.RuleGlimmetCount, Number(rule.GlimmetCount));
                yield break;
        }

        yield return (UiText.RuleTimeLimit, limit);
        // A title without a case here shows the time limit and nothing else.
        switch (rule.Title)
        {
            case GameTitle.Zentro:
                yield return (UiText.RuleRound, Number(rule.ZentroRound));
                break;
            case GameTitle.Halvex:
                yield return (UiText.RuleRound, translator.Get(rule.HalvexSingleRound ? UiText.RuleRoundSingle : UiText.RuleRoundDefault));
                break;
            case GameTitle.Tessaly:
                yield return (UiText.DifficultyTitle, rule.GetTessalyDifficultyString(translator));
                break;
            case GameTitle.Pindle:
                yield return (UiText.RulePindleGameMode, rule.GetPindleGameModeString(translator));
                break;
            case GameTitle.Ombrel:
                yield return (UiText.RuleOmbrelPointsForGameEnd, Number(rule.OmbrelPointsForGameEnd));
                break;
            case GameTitle.Krandel:
                yield return (UiText.RuleRound, Number(rule.KrandelRound));
                yield return (UiText.RuleCpuLevel, CpuLevelText(rule.CpuLevel));
                break;
            case GameTitle.Tumbrix:
                yield return (UiText.RulePenaltyChestLimit, Number(rule.TumbrixPenaltyChestLimit));
                break;
        }

        string Unlimited() => translator.Get(UiText.RuleTimeInfinity);

        // Shared by the titles that show a computer level; a level without a text throws.
        string CpuLevelText(CpuLevel cpuLevel) => translator.Get(cpuLevel switch
        {
            CpuLevel.Normal => UiText.RuleCpuLevelNormal,
            CpuLevel.Hard => UiText.RuleCpuLevelHard,
            CpuLevel.Amazing => UiText.RuleCpuLevelAmazing,
            _ => throw new ArgumentOutOfRangeException(nameof(cpuLevel), cpuLevel, null),
        });
    }

    /// <summary>
    /// Keeps the sign and format the same whatever culture the device is set to.
    /// </summary>
    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
}

/*
 * Puts the rules of a table into translated words. CreateGameRuleText takes the choices from
 * HouseRules and writes a line for each rule that has a title and whose current value is among its
 * choices; an index of -1 is skipped. The other two methods name a single value, and HouseRules
 * calls them to label its choices.
 */
using System.Globalization;
using Ui.Window;

namespace Ui;

/// <summary>Says in a few lines how a table plays.</summary>
public static class GameRuleExtensions
{
    /// <summary>The house rules as they were chosen, but those that stand beside the game's name.</summary>
    public static string CreateGameRuleText(this GameRule rule, ICategoryTranslator<UiText> translator) => string.Join('\n',
        new HouseRules(rule, PlayMode.Online, translator).All.Where(chosen => chosen is { ShowTitle: true, Current: >= 0 })
            .Select(chosen => translator.Get(UiText.LabelAndValue, translator.Get(chosen.Title), chosen.Choices[chosen.Current])));

    /// <summary>
    /// The named deltas are the ones HouseRules offers. Another value appears as its number, so 2
    /// gives "2".
    /// </summary>
    public static string GetTessalyDifficultyString(this GameRule rule, ICategoryTranslator<UiText> translator) =>
        rule.TessalyMissionDelta switch
        {
            -2 => translator.Get(UiText.DifficultyVeryEasy),
            -1 => translator.Get(UiText.DifficultyEasy),
            0 => translator.Get(UiText.DifficultyNormal),
            1 => translator.Get(UiText.DifficultyHard),
            var delta => delta.ToString(CultureInfo.InvariantCulture),
        };

    /// <summary>
    /// An unlisted mode throws, so a new one needs a case here before it is offered.
    /// </summary>
    public static string GetPindleGameModeString(this GameRule rule, ICategoryTranslator<UiText> translator) =>
        rule.PindleGameMode switch
        {
            PindleGameMode.QuickAnswer => translator.Get(UiText.PindleGameModeQuickAnswer),
            PindleGameMode.OrderAnswer => translator.Get(UiText.PindleGameModeOrderAnswer),
            var mode => throw new InvalidOperationException($"Unknown {mode}"),
        };
}

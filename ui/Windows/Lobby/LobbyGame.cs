/*
 * Keeps the lobby's title, rule text, badge and background die in step with the shelf and the
 * room's rule. One call of Follow sets up three subscriptions, and the given disposer ends them.
 * The title joins the game on the shelf with the rule of the room, while the rule text depends on
 * that rule and on who sits at the table.
 */
using Master;
using Master.Definition;

namespace Ui.Window;

/// <summary>The chosen game and its rules, as the lobby tells them.</summary>
internal static class LobbyGame
{
    public static void Follow(
        LobbyUiElements ui, ILobbyModel model, ReadOnlyReactiveProperty<GameTitle> selectingGame,
        OutGameBackgroundExpansionOperator expansion, ICategoryTranslator<UiText> texts, IDisposer disposer)
    {
        selectingGame.CombineLatest(model.GameRule, (game, rule) => GetTitle(rule, game, texts))
            .Subscribe(title => ui.GameTitle.Text = title).AddTo(disposer);
        selectingGame.CombineLatest(ExpansionDieMark.IsShown, (game, isNew) => game == GameTitle.Morvane && isNew)
            .Subscribe(isNew => ui.OptionNewBadge.Active = isNew).AddTo(disposer);
        ui.GameRule.Wrapping = false;
        // The list itself is dropped: it only makes IsAgainstClock ask the model again when the
        // seats change. A change that alters neither the rule nor that answer stops before the
        // text is built again.
        model.GameRule.CombineLatest(model.LobbyPlayerList, (rule, _) => (Rule: rule, IsAlone: IsAgainstClock(model, rule)))
            .DistinctUntilChanged()
            .Subscribe(table =>
            {
                var rules = table.Rule.CreateGameRuleText(texts);
                ui.GameRule.Text = table.IsAlone ? $"{rules}\n{texts.Get(UiText.RuleFerrowAlone)}" : rules;
                expansion.ShowMorvaneExpansionDie.Value = table.Rule.DiceMorvane == DiceMorvane.ExpansionDie;
            }).AddTo(disposer);
    }

    /// <summary>Whoever starts alone has nobody else to beat.</summary>
    private static bool IsAgainstClock(ILobbyModel model, GameRule rule) => rule.Title == GameTitle.Ferrow
        && model.PlayMode == PlayMode.Offline && model.GetPlayPlayers(MainMaster.Find(rule.Title)).Count() == 1;

    /// <summary>The game's name, with what makes this table special.</summary>
    private static string GetTitle(GameRule rule, GameTitle game, ICategoryTranslator<UiText> texts)
    {
        var name = texts.GetTranslator<GameTitle>().Get(game);
        // With the expansion die, Morvane's title is its name, a slash and the text for the die;
        // Halvex always names its theme that way.
        return game switch
        {
            GameTitle.Morvane when rule.DiceMorvane == DiceMorvane.ExpansionDie => $"{name}/{texts.Get(UiText.MrvExpansionDie)}",
            GameTitle.Halvex => $"{name}/{texts.Get(UiText.RuleTheme, texts.Get(ThemeOf(rule)))}",
            _ => name,
        };
    }

    /// <summary>
    /// A theme without an arm here throws, so a new one needs its text before a room can use it.
    /// </summary>
    private static UiText ThemeOf(GameRule rule) => rule.ThemeHalvex switch
    {
        ThemeHalvex.Circus => UiText.ThemeHalvexCircus,
        ThemeHalvex.Origin => UiText.ThemeHalvexOrigin,
        var unknown => throw new InvalidOperationException($"Unknown {unknown}"),
    };
}

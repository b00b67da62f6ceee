namespace Ui.Window;

/// <summary>A rule of a game that players can change. A choice gives the changed rules of the table.</summary>
/// <param name="ShowTitle">Off where the choices say themselves what they are about.</param>
/// <param name="Locked">Says why the rule can't be changed at this table.</param>
internal sealed record HouseRule(
    UiText Title, string[] Choices, int Current, Func<GameRule, int, GameRule> Choose, bool ShowTitle, MessageDialogText? Locked)
{
    public static HouseRule Create<T>(
        UiText title, T current, Func<GameRule, T, GameRule> change, IEnumerable<(string Text, T Value)> choices,
        bool showTitle = true, MessageDialogText? locked = null)
    {
        var (texts, values) = (choices.Select(choice => choice.Text).ToArray(), choices.Select(choice => choice.Value).ToArray());
        return new(title, texts, Array.IndexOf(values, current), (rules, index) => change(rules, values[index]), showTitle, locked);
    }
}

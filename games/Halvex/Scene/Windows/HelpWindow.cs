/*
 * Fills the help sheet with translated texts and shows the cards in the design of the game's
 * theme. Fill pairs a small table of text keys with the rule columns, which HelpUiElements looks
 * up by their paths in the scene. Those paths are the names that HelpLayout gives.
 */
namespace GameScene.Halvex.Window;

/// <summary>How sets beat each other: three rules, each with a stronger and a weaker set.</summary>
public sealed class HelpWindow(IModel model, ThemeHalvex theme) : HelpSheet<HelpUiElements, HalvexText>(model)
{
    /// <summary>
    /// The table's order is the order of the columns from left to right. The third rule has no
    /// words for its two sets, so these texts become empty.
    /// </summary>
    protected override void Fill(HelpUiElements ui, ICategoryTranslator<HalvexText> text)
    {
        (HalvexText Title, HalvexText Description, HalvexText? Strong, HalvexText? Weak)[] rules =
        [
            (HalvexText.HelpTitle1, HalvexText.HelpDescription1, HalvexText.HelpWordCount3, HalvexText.HelpWordCount2),
            (HalvexText.HelpTitle2, HalvexText.HelpDescription2, HalvexText.HelpWordSetSame, HalvexText.HelpWordSetSerial),
            (HalvexText.HelpTitle3, HalvexText.HelpDescription3, null, null),
        ];
        ui.Points.Text = text.Get(HalvexText.HelpPoints);
        (ui.Both.Text, ui.Start.Text) = (text.Get(HalvexText.HelpSignBoth), text.Get(HalvexText.HelpSignStart));
        // Zip pairs by position and stops at the shorter side, so a rule added only here would
        // silently not appear.
        foreach (var (rule, (title, description, strong, weak)) in ui.Rules.Zip(rules))
        {
            (rule.Title.Text, rule.Description.Text) = (text.Get(title), text.Get(description));
            (rule.Strong.Text, rule.Weak.Text) = (text.Get(HalvexText.HelpWordStrengthStrong), text.Get(HalvexText.HelpWordStrengthWeak));
            (rule.StrongText.Text, rule.WeakText.Text) = (strong is { } more ? text.Get(more) : "", weak is { } less ? text.Get(less) : "");
            // The enum's value serves as the index, while Cards is filled in the order of the
            // enum's names, which goes by value. That fits only as long as the values run from 0
            // without gaps.
            foreach (var design in Enum.GetValues<ThemeHalvex>())
                rule.Cards[(int)design].Active = design == theme;
        }
    }
}

/// <summary>
/// Looks everything up once when it is made; the paths start at the window's root.
/// </summary>
public sealed class HelpUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    /// <summary>
    /// Also given to Preload when the game's windows open.
    /// </summary>
    public static string Address => "Halvex Help";

    /// <summary>What brings points, and what costs some.</summary>
    public VelkText Points { get; } = mapper.Get<VelkText>("Sheet/Points");

    /// <summary>What the sign means that everybody has, until it is used.</summary>
    public VelkText Both { get; } = mapper.Get<VelkText>("Sheet/Both");

    /// <summary>What the flag means.</summary>
    public VelkText Start { get; } = mapper.Get<VelkText>("Sheet/Start");

    /// <summary>
    /// Counts from 1, like the names of the columns.
    /// </summary>
    public HelpRuleUiElements[] Rules { get; } =
        [.. Enumerable.Range(1, 3).Select(number => mapper.Child<HelpRuleUiElements>($"Sheet/Rule {number}"))];
}

/// <summary>
/// Paths here are relative to one column, so the same names serve all three.
/// </summary>
public sealed class HelpRuleUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText Description { get; } = mapper.Get<VelkText>("Text");
    public VelkText Strong { get; } = mapper.Get<VelkText>("Strong");
    public VelkText Weak { get; } = mapper.Get<VelkText>("Weak");
    /// <summary>
    /// What makes a set the stronger one, below the heading that just says so.
    /// </summary>
    public VelkText StrongText { get; } = mapper.Get<VelkText>("Strong Desc");
    public VelkText WeakText { get; } = mapper.Get<VelkText>("Weak Desc");

    /// <summary>The two sets, in each design of the cards.</summary>
    public SceneObject[] Cards { get; } = [.. Enum.GetNames<ThemeHalvex>().Select(design => mapper.Get($"Cards {design}"))];
}

/*
 * Builds the parts that float over the figures: a name label with carried chips and a choice tag,
 * a chat balloon and the rolled number. Each method adds one named box in the middle of the
 * window.
 */
namespace GameScene.Morvane;

/// <summary>What floats over the explorers, at their heads the name and the carried chips, at their feet what they can do.</summary>
internal static class ExplorerLayout
{
    /// <summary>
    /// Bottom centre. As a pivot it makes a label stand on the point it is put at; as an anchor it
    /// measures the parts from there.
    /// </summary>
    private static readonly Vector2 Foot = new(0.5f, 0);

    public static void AddName(SceneObject window)
    {
        var label = window.Box("Player Name", Build.Middle, default, new(110, 17));
        label.Rect.Pivot = Foot;
        label.Text("Text", 11.5f, Palette.Paper, Foot, new(0, 10), new(110, 17)).Outlined();
        label.OwnedChip(Foot, new(0, -1), 11);
        var choice = label.Box("Choice", Foot, new(0, -70), new(90, 20)).Centered();
        choice.Box("Base", Build.Middle, default, new(90, 20)).With(Build.Paper()).With(new VelkImage());
        // The text may run wider than its 90 wide base: with BestFit off it keeps its size of
        // 11.5.
        choice.Text("Text", 11.5f, Palette.Ink, Build.Middle, default, new(200, 18)).Get<Label>()!.BestFit = false;
    }

    public static void AddChat(SceneObject window)
    {
        var label = window.Box("Player Chat", Build.Middle, default, new(24, 17));
        label.Rect.Pivot = Foot;
        label.Balloon("Chat Message", Foot, new(0, 18), HorizontalAlignment.Center);
    }

    public static void AddDice(SceneObject window) => window.Box("Dice", Build.Middle, default, new(38)).With(Build.Paper(10))
        .Text("Value", 25, Color.Hex("E3323F"), Build.Middle, default, new(36, 34));
}

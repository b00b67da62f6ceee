/*
 * Builds the round result window in code and holds its measures. Make lays out the sheet and a
 * single "Player" column, which RoundResultUiElements looks up as "Result/Player" for its layout.
 * Places, chips and avatars all get their height from Down, so they stay in line. The element
 * names are looked up as strings in the UI element classes and must be changed together with them.
 */
namespace GameScene.Oskary;

/// <summary>A column for every detective, with room for five wrong chips from the top; the avatar hangs below them.</summary>
internal static class RoundResultLayout
{
    /// <summary>
    /// The last level is the one that ends the game, one past the chips a detective can bear.
    /// </summary>
    public const int Levels = Constant.MaxIneptChips + 1;

    private const float Step = 33;
    private const float Top = -27;

    /// <summary>
    /// Top is negative, so subtracting it adds height: with 5 levels, 33 * 6 + 27 + 6 = 231.
    /// </summary>
    private static readonly Vector2 Column = new(91, Step * (Levels + 1) - Top + 6);

    /// <summary>Where the game ends.</summary>
    public static Color End { get; } = Color.Hex("E0483E");

    private static readonly Color Line = Color.Hex("6B3FA6");

    /// <summary>
    /// Negative y is down. Counts past the last level stay on it: with 5 levels, 2 chips give -66,
    /// and 5 or 7 both give -165.
    /// </summary>
    public static Vector2 Down(int chips) => new(0, -Step * Math.Min(chips, Levels));

    public static void Make(SceneObject window)
    {
        window.Veil();

        // A press anywhere goes on.
        var sheet = window.Box("Sheet", Build.Middle, new(60, -8), new(Column.X * Constant.MaxPlayers + 40, Column.Y + 76)).With(Build.Paper(24));
        var panel = sheet.Get<Panel>()!;
        panel.Paint((Color.Hex("4A2178"), Color.Hex("34145C")));
        (panel.RimWidth, panel.RimColor) = (3, Color.Hex("7C4FC0"));
        sheet.Text("Desc", 15, Palette.Paper, new(0.5f, 1), new(0, -10), new(Column.X * Constant.MaxPlayers, 40))
            .Wrapped(VerticalAlignment.Middle);
        var result = sheet.Box("Result", new(0.5f, 0), new(0, 14), Column with { X = Column.X * Constant.MaxPlayers })
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal });
        var player = result.Box("Player", new(0, 1), default, Column);
        player.Cover("Self").With(Build.Flat(Palette.Mine.WithAlpha(0.4f), 14));
        player.Box("Line", new(0.5f, 1), new(0, Top - Step / 2), new(5, Step * Levels)).With(Build.Flat(Line));
        // Starts at 1, as level 0 is where the avatar hangs without any chips.
        for (var level = 1; level <= Levels; level++)
        {
            var isLast = level == Levels;
            player.Box($"Place {level}", new(0.5f, 1), new Vector2(0, Top) + Down(level), new(isLast ? 42 : 22)).Centered()
                .With(Build.Flat(isLast ? End : Line));
        }
        player.Box("Red", new(0.5f, 1), default, new(Column.X - 6, 20)).With(Build.Flat(End)).With(new VelkImage());
        player.Text("Name", 12, Palette.Paper, new(0.5f, 1), new(0, -1), new(Column.X - 6, 18));
        // Counts from 0, unlike the places: chip n lies at Down(n), so an avatar with 3 chips
        // hangs at Down(3), right below chips 0 to 2.
        for (var level = 0; level < Levels; level++)
            player.Picture($"Fail Chip {level}", null, new(0.5f, 1), new Vector2(0, Top) + Down(level), new(32)).Centered();
        player.Avatar("Avatar", new(0.5f, 1), new(0, Top), 34);
    }
}

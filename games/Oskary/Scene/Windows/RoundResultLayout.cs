namespace GameScene.Oskary;

/// <summary>A column for every detective, with room for five wrong chips from the top; the avatar hangs below them.</summary>
internal static class RoundResultLayout
{
    public const int Levels = Constant.MaxIneptChips + 1;

    private const float Step = 33;
    private const float Top = -24;

    private static readonly Vector2 Column = new(84, Step * (Levels + 1) - Top);

    public static Vector2 Down(int chips) => new(0, -Step * Math.Min(chips, Levels));

    public static void Make(SceneObject window)
    {
        window.Veil();
        var sheet = window.Sheet(new(60, 0), new(Column.X * Constant.MaxPlayers + 40, Column.Y + 48));
        sheet.Text("Desc", 15, Palette.Ink, new(0.5f, 1), new(0, -12), new(400, 24));
        var result = sheet.Box("Result", new(0.5f, 0), new(0, 14), Column with { X = Column.X * Constant.MaxPlayers })
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal });
        var player = result.Box("Player", new(0, 1), default, Column);
        player.Box("Line", new(0.5f, 1), new(0, Top), new(5, Step * Levels)).With(Build.Flat(Palette.Mist));
        player.Text("Name", 12, Palette.Ink, new(0.5f, 1), new(0, -2), new(Column.X - 6, 18));
        for (var level = 0; level < Levels; level++)
            player.Picture($"Fail Chip {level}", null, new(0.5f, 1), new Vector2(0, Top) + Down(level), new(32)).Centered();
        player.Avatar("Avatar", new(0.5f, 1), new(0, Top), 34);
    }
}

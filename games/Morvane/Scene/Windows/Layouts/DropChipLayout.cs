namespace GameScene.Morvane;

/// <summary>The carried stacks in a row on a sheet that is as wide as they are, where the answers were a moment ago.</summary>
internal static class DropChipLayout
{
    private const float ChipSize = 34;

    /// <summary>Dark: pale treasures would vanish on paper.</summary>
    private const float Rim = 0.17f;

    private const float Bottom = 18;
    private const float Height = 54;

    public static void Make(SceneObject window)
    {
        var sheet = window.Box("Sheet", new(0.5f, 0), new(0, Bottom), new(340, Height)).With(Build.Paper(20)).With(new HitArea());
        sheet.Text("Title", 15, Palette.Paper, new(0.5f, 1), new(0, 25), new(330, 22)).Outlined();
        var active = window.Box("Active", new(0.5f, 0), new(0, Bottom + Height / 2), default);
        active.Box("Rect", Build.Middle, default, new(39, 43)).With(new Panel { Color = Palette.Mine, Radius = 12 });
        var button = window.Press("Owned Chip Button", new(0.5f, 0), new(0, Bottom), new(43, Height));
        for (var level = 1; level <= 4; level++)
            button.Chip(level, ChipSize, Rim, Palette.Ink);
        window.TextButton("Back Button", ButtonLook.White, new(0.5f, 0), new(-236, Bottom + 8), new(104, 38), 15).WithKey();
    }
}

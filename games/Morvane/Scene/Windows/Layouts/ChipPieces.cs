namespace GameScene.Morvane;

/// <summary>Chips as the windows show them: the deeper they lay, the more corners they have and the darker they are.</summary>
internal static class ChipPieces
{
    private const float Rim = 0.32f;

    private static readonly Color[] Depths = [Color.Hex("8FD9EC"), Color.Hex("43A4E4"), Color.Hex("3B62D2"), Color.Hex("4A36A8")];

    /// <summary>One of each level in the same place; the window shows the right one.</summary>
    /// <param name="rim">So that they can be told from what lies behind them.</param>
    /// <param name="rimColor">Paper, if none is named.</param>
    public static SceneObject OwnedChip(
        this SceneObject parent, Vector2 at, Vector2 offset, float size, float rim = Rim, Color? rimColor = null)
    {
        var chip = parent.Box("Owned Chip", at, offset, new(size)).Centered();
        for (var level = 1; level <= Depths.Length; level++)
            chip.Chip(level, size, rim, rimColor);
        return chip;
    }

    public static SceneObject Chip(this SceneObject parent, int level, float size, float rim = Rim, Color? rimColor = null)
    {
        var chip = parent.Box($"Level{level}", Build.Middle, default, new(size));
        var shape = Signs.Shape(level + 2);
        chip.Picture("Rim", shape, Build.Middle, default, new(size), rimColor ?? Palette.Paper);
        chip.Picture("Inside", shape, Build.Middle, default, new(size * (1 - rim)), Depths[level - 1]);
        return chip;
    }
}

namespace GameScene.Ombrel;

public static class BoardExtensions
{
    /// <summary>The place of a colour wherever stones are shown in a row: gold comes last.</summary>
    public static int SortOrder(this StoneColor color) => color switch
    {
        StoneColor.Gold => 5,
        >= StoneColor.Red and <= StoneColor.Blue => (int)color - 1,
        _ => throw new ArgumentOutOfRangeException(nameof(color), color, null),
    };

    public static IEnumerable<StoneColor> SortStone(this IEnumerable<StoneColor> colors) => colors.OrderBy(SortOrder);
}

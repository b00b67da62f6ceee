namespace GameScene.Tessaly;

/// <summary>So many good supplies are needed, and how hard that is.</summary>
public sealed class MissionUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly VelkText count = mapper.Get<VelkText>("Count");
    private readonly VelkImage[] stars = [.. Enumerable.Range(0, 4).Select(star => mapper.Get<VelkImage>($"Star{star}"))];

    /// <summary>So many of them have been counted.</summary>
    public void Count(int good, Board board) => count.Text = $"{good}/{board.MissionConditionUndamagedSupplies}";

    public void Show(Board board)
    {
        count.Text = $"×{board.MissionConditionUndamagedSupplies}";
        foreach (var (i, star) in stars.Index())
            star.Color = i < board.Level ? Palette.Mine : Palette.Paper.WithAlpha(0.2f);
    }
}

namespace GameScene.Ombrel;

/// <summary>What one colour, or the coins, brought in the last round; a line of them explains a result.</summary>
public sealed class RoundShareUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const float Width = 34;
    private const float Room = 8 * Width;

    public VelkImage Picture { get; } = mapper.Get<VelkImage>("Picture");

    /// <summary>Too many to score.</summary>
    public SceneObject Overeager { get; } = mapper.Get("Overeager");

    public VelkText Score { get; } = mapper.Get<VelkText>("Brought");

    public static void Add(SceneObject row)
    {
        var share = row.Box("Shares", Vector2.Zero, new(12, 4), new(Room, 20)).Box("Item", new(0, 1), default, new(Width, 20));
        share.Picture("Picture", null, new(0, 0.5f), default, new(17));
        share.Text("Brought", 13, Palette.Ink, new(0, 0.5f), new(17, 0), new(18, 18), HorizontalAlignment.Left);
        share.Mark("Overeager", Palette.Red.Upper, new(0, 1), new(9, 3), 11)
            .Picture("Sign", Signs.Info, Build.Middle, default, new(9), Palette.Paper).Transform.LocalRotation = Rotation.Euler(0, 0, 180);
    }

    /// <summary>Few stand farther apart.</summary>
    public static float GapOf(int shares) => Math.Min(Room / shares - Width, 11);

    /// <param name="picture">None for the points from before.</param>
    public void Fill(Sprite? picture, int score, bool isWasted)
    {
        Picture.Picture = picture;
        Picture.SetActive(picture != null);
        Overeager.Active = isWasted;
        Score.Text = picture == null || score == 0 ? $"{score}" : score > 0 ? $"+{score}" : $"−{-score}";
        Score.Color = score < 0 ? Palette.Red.Lower : picture == null ? Palette.Quiet : Palette.Ink;
    }
}

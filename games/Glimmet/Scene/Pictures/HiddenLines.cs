namespace GameScene.Glimmet;

/// <summary>A player's picture with the lines hidden in it, in whatever colours they are to be seen.</summary>
/// <param name="mine">Only whoever drew the lines looks on.</param>
public sealed class HiddenLines(Player hider, Texture plain, bool mine) : IDisposable
{
    private readonly ImageRenderer image = new(plain);

    public Player Hider => hider;

    public Illustration Illustration { get; } = Illustration.Get(hider.IllustId);

    public Texture Plain => plain;

    public Texture Texture => image.Texture;

    /// <summary>As all see them who search: what is found stands out.</summary>
    /// <param name="revealed">So many lines at the beginning show already what they were worth.</param>
    public void Show(int revealed = 0) => image.Show(hider.Differences.Select((difference, i) => (
        difference.LineStroke, i < revealed ? ViewConstant.GetColorForResult(difference) : ViewConstant.GetColor(difference, mine))));

    /// <summary>As the picture looks without colours.</summary>
    public void ShowBlack() => image.Show(hider.Differences.Select(difference => (difference.LineStroke, ViewConstant.LineColorFixed)));

    public void ShowAll() => Show(hider.Differences.Count);

    public void Dispose() => image.Dispose();
}

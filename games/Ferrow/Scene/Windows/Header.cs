namespace GameScene.Ferrow;

/// <summary>The pattern of the round and the time. It comes from above, the footer from below, and both go with the round.</summary>
/// <param name="footer">Repeats the pattern; none where nobody needs it.</param>
public sealed class Header(HeaderUiElements ui, TilesUiElements? footer)
{
    /// <summary>So far it is out of sight.</summary>
    private static readonly Vector2 Away = new(0, 350);

    private readonly Vector2 home = ui.LayoutRect.AnchoredPosition;
    private readonly Vector2 footerHome = footer?.Root.Parent!.Rect.AnchoredPosition ?? default;

    private RectTransform? Footer => footer?.Root.Parent!.Rect;

    public void SetTiles(IReadOnlyList<Sprite> sprites)
    {
        ui.Tiles.Set(sprites);
        footer?.Set(sprites);
    }

    /// <summary>All are called to begin where they will read the time.</summary>
    public void ShowTime(bool isShown) => ui.Time.Root.Active = isShown;

    /// <summary>While the clock rests, nobody may look at the pattern.</summary>
    public void Cover(bool isCovered)
    {
        var size = new Vector3(isCovered ? 0 : 1);
        ui.LayoutRect.LocalScale = size;
        Footer?.LocalScale = size;
    }

    public void SetTime(long milliseconds) => ui.Time.Set(milliseconds);

    public void HideSoon() => SetActive(false);

    public Task Show(float duration, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SetActive(true);
        ui.LayoutRect.AnchoredPosition = home + Away;
        Footer?.AnchoredPosition = footerHome - Away;
        return Slide(Vector2.Zero, duration, Ease.OutQuart, cancellationToken, skipToken);
    }

    public async Task Hide(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Slide(Away, 0.4f, Ease.InQuart, cancellationToken, skipToken);
        SetActive(false);
    }

    private Task Slide(Vector2 away, float seconds, Ease ease, CancellationToken cancellationToken, SkipToken skipToken) => Task.WhenAll(
        ui.LayoutRect.SlideTo(home + away, seconds, ease, cancellationToken, skipToken),
        Footer?.SlideTo(footerHome - away, seconds, ease, cancellationToken, skipToken) ?? Task.CompletedTask);

    private void SetActive(bool isActive)
    {
        ui.Root.Active = isActive;
        Footer?.Object.Active = isActive;
    }
}

namespace GameScene.Ombrel;

/// <summary>In a tall window the advice stands at the left, where the tray lies in others.</summary>
public sealed class AdviceSide : Component, IUpdate
{
    private const float Across = 528;

    [NotCopied]
    private Vector2? Home { get; set; }

    public void Update()
    {
        var home = Home ??= Object.Rect.AnchoredPosition;
        Object.Rect.AnchoredPosition = home - new Vector2(TallWindow.IsTall ? Across : 0, 0);
    }
}

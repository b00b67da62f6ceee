namespace GameScene.Ombrel;

/// <summary>In a tall window its object stands elsewhere.</summary>
public sealed class TallPlace : Component, IUpdate
{
    public Vector2 Move { get; set; }

    [NotCopied]
    private Vector2? Home { get; set; }

    public void Update()
    {
        var home = Home ??= Object.Rect.AnchoredPosition;
        Object.Rect.AnchoredPosition = ScreenUtility.IsTall ? home + Move : home;
    }
}

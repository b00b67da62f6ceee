namespace GameScene;

/// <summary>In a tall window the middle of its object is elsewhere.</summary>
public sealed class TallPlace : Component, IUpdate
{
    /// <summary>On the parent, as a fraction from its lower left corner.</summary>
    public Vector2 At { get; set; }

    /// <summary>From there.</summary>
    public Vector2 Offset { get; set; }

    [NotCopied]
    private (bool IsTall, Vector2 Anchor, Vector2 Pivot, Vector2 Offset)? Home { get; set; }

    public void Update()
    {
        var (rect, isTall) = (Object.Rect, ScreenUtility.IsTall);
        var home = Home ?? (false, rect.AnchorMin, rect.Pivot, rect.AnchoredPosition);
        if (home.IsTall != isTall)
        {
            rect.AnchorMin = rect.AnchorMax = isTall ? At : home.Anchor;
            (rect.Pivot, rect.AnchoredPosition) = isTall ? (Build.Middle, Offset) : (home.Pivot, home.Offset);

            // What slides in meanwhile ends there.
            if (Object.Get<UiAnimationMemo>() is { } memo)
                memo.DefaultPosition = rect.AnchoredPosition with { Y = 0 };
        }
        Home = home with { IsTall = isTall };
    }

    protected override void OnEnabled() => Update();
}

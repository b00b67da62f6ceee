namespace GameScene.Tessaly;

/// <summary>What the seats and whose turn it is leave free. In a tall window the way lies far below them.</summary>
public sealed class BesideSeats : Component, IUpdate
{
    private const float Margin = 4;

    public void Update()
    {
        var (left, top) = ScreenUtility.IsTall ? (Margin, Margin) : (184, 48);
        Object.Rect.Fill(left, Margin, Margin, top);
    }

    protected override void OnEnabled() => Update();
}

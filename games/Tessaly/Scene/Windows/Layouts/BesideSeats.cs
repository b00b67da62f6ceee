namespace GameScene.Tessaly;

/// <summary>
/// What the seats, the line that says whose turn it is and the piles of cards leave free. In a tall window all of them lie far from the way.
/// </summary>
public sealed class BesideSeats : Component, IUpdate
{
    private const float Margin = 4;

    /// <summary>From the middle, where the piles begin.</summary>
    private const float Piles = 296;

    public void Update()
    {
        if (ScreenUtility.IsTall)
            Object.Rect.Fill(Margin, Margin, Margin, Margin);
        else
            Object.Rect.Fill(left: 184, bottom: Margin, right: Object.Parent!.Rect.Size.X / 2 - Piles, top: 48);
    }

    protected override void OnEnabled() => Update();
}

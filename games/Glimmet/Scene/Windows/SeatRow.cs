namespace GameScene.Glimmet;

/// <summary>
/// The plates along the lower edge. Beside the chat's button eight are a little smaller, so that they leave room for what is pressed at the right.
/// </summary>
internal sealed class SeatRow : Component, IUpdate
{
    public int Count { get; set; } = 1;

    public void Update()
    {
        var width = Count * (PlayerUiElements.Size.X + InGameLayout.SeatSpacing) + InGameLayout.SeatGap;
        var room = InGameLayout.LeastWidth - SpotLayout.ButtonSize.X * TallSize.Factor - 2 * InGameLayout.Edge - Object.Rect.AnchoredPosition.X;
        Transform.LocalScale = new Vector3(MathF.Min(room / width, TallSize.Factor));
    }
}

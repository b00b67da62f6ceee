namespace GameScene.Ruskle;

/// <summary>Covers the window. Where that is tall, all on it stands as close together as elsewhere, and is as large as there is room.</summary>
internal sealed class ChoiceSheet : Component, IUpdate
{
    private const float Height = 450;
    private const float Largest = 1.6f;

    public void Update()
    {
        var window = Object.Parent!.Rect.Size;
        var room = window.Y - 2 * SeatLayout.HeightOf(Constant.MaxPlayers / 2, isTall: true);
        var factor = ScreenUtility.IsTall ? Math.Clamp(room / Height, 1, Largest) : 1;
        Object.Rect.LocalScale = new Vector3(factor);
        Object.Rect.SizeDelta = new Vector2(window.X / factor, ScreenUtility.IsTall ? Height : window.Y) - window;
    }

    protected override void OnEnabled() => Update();
}

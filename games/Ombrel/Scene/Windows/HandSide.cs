namespace GameScene.Ombrel;

/// <summary>The hand stands at the right; in a tall window it lies below the players, much larger.</summary>
public sealed class HandSide : Component, IUpdate
{
    private const float Size = 1.7f;

    /// <summary>Where the middle of its parent becomes that of the hand with its button.</summary>
    private static readonly Vector2 Below = new(-22, -260);

    /// <summary>The way out of the picture.</summary>
    public static Vector2 Away => TallWindow.IsTall ? new(-330, 0) : new(250, 0);

    public void Update()
    {
        var rect = Object.Rect;
        rect.AnchorMin = rect.AnchorMax = TallWindow.IsTall ? Build.Middle : new(1, 0.5f);
        rect.AnchoredPosition = TallWindow.IsTall ? Below : default;
        rect.LocalScale = new Vector3(TallWindow.IsTall ? Size : 1);
        rect.LocalRotation = Rotation.Euler(0, 0, TallWindow.IsTall ? 90 : 0);
    }
}

namespace GameScene.Ombrel;

/// <summary>The hand stands at the right; in a tall window it lies below the players, much larger.</summary>
public sealed class HandSide : Component, IUpdate
{
    private const float Size = 1.7f;

    /// <summary>Where the middle of its parent becomes that of the hand with its button.</summary>
    private static readonly Vector2 Below = new(-22, -260);

    /// <summary>The way out of the picture.</summary>
    public static Vector2 Away => ScreenUtility.IsTall ? new(-330, 0) : new(250, 0);

    public void Update()
    {
        var rect = Object.Rect;
        rect.AnchorMin = rect.AnchorMax = ScreenUtility.IsTall ? Build.Middle : new(1, 0.5f);
        rect.AnchoredPosition = ScreenUtility.IsTall ? Below : default;
        rect.LocalScale = new Vector3(ScreenUtility.IsTall ? Size : 1);
        rect.LocalRotation = Rotation.Euler(0, 0, ScreenUtility.IsTall ? 90 : 0);
    }
}

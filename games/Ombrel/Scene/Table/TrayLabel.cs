namespace GameScene.Ombrel;

/// <summary>The place of the line about the tray: over its far edge, or in a tall window before it, where there is more room.</summary>
public sealed class TrayLabel : Component, IUpdate
{
    public void Update() => Transform.LocalPosition = new Vector3(0, 0, ScreenUtility.IsTall ? -0.66f : 0.73f);
}

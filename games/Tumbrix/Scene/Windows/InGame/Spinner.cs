namespace GameScene.Tumbrix.Window;

/// <summary>Turns its object once a second, so that nobody takes a long wait for the end.</summary>
public sealed class Spinner : Component, IUpdate
{
    public void Update() => Object.Transform.LocalRotation = Rotation.Euler(0, 0, -360 * (Core.Time % 1));
}

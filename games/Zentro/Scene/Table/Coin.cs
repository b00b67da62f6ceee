namespace GameScene.Zentro;

/// <summary>Whichever way a coin lands, it shows the value it has: 1, or 3 when it was turned over.</summary>
public sealed class Coin : Component, ILateUpdate
{
    private const float Width = 0.22f;
    private const float Height = 0.036f;

    public FlyingChip Chip { get; private set; } = null!;

    /// <summary>Turned by half about its own x, it shows the 3.</summary>
    public Transform Face { get; private set; } = null!;

    public static SceneObject CreateTemplate(SceneObject model)
    {
        var side = new SceneObject("Side");
        model.Instantiate(new SceneObject("Face", side));
        var coin = FlyingChip.CreateTemplate("Coin", side, PhysicsShape.Disc(Width, Height), Color.Hex("FFE27A90"));
        coin.Add(new Coin());
        return coin;
    }

    public void LateUpdate() => Face.Parent!.LocalRotation =
        Transform.Up.Y < 0 ? Rotation.About(Vector3.UnitX, 180) : Quaternion.Identity;

    protected override void OnCreated() => (Chip, Face) = (Object.Get<FlyingChip>()!, Object.Find("Side/Face").Transform);
}

namespace GameScene.Zentro;

/// <summary>
/// A coin that flies and falls like one. Whichever way it lands, it shows the value it has: 1, or 3 when it was turned over.
/// </summary>
public sealed class Coin : Component, ILateUpdate
{
    private const float Width = 0.22f;
    private const float Height = 0.036f;

    public PhysicsPiece Piece { get; private set; } = null!;

    public Trail Trail { get; private set; } = null!;

    /// <summary>Turned by half about its own x, it shows the 3.</summary>
    public Transform Face { get; private set; } = null!;

    /// <summary>Only then it counts.</summary>
    public bool HasLanded => Piece.Motion == PieceMotion.Loose;

    public static SceneObject CreateTemplate(SceneObject model)
    {
        var coin = new SceneObject("Coin");
        coin.Add(new PhysicsPiece { Shape = PhysicsShape.Disc(Width, Height), Motion = PieceMotion.Carried });
        coin.Add(new Trail { Width = 0.16f, Seconds = 0.25f, Color = Color.Hex("FFE27A90") });
        var side = new SceneObject("Side", coin);
        var face = new SceneObject("Face", side);
        model.Instantiate(face);
        coin.Add(new Coin());
        return coin;
    }

    public void LateUpdate() => Face.Parent!.LocalRotation =
        Transform.Up.Y < 0 ? Rotation.About(Vector3.UnitX, 180) : Quaternion.Identity;

    protected override void OnCreated() =>
        (Piece, Trail, Face) = (Object.Get<PhysicsPiece>()!, Object.Get<Trail>()!, Object.Find("Side/Face").Transform);
}

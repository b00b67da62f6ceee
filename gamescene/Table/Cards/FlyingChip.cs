using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Something small that is paid and won: it flies in an arc, and then falls and lies like a thing.</summary>
public sealed class FlyingChip : Component
{
    /// <summary>In table units a second.</summary>
    private const float Speed = 6;

    public PhysicsPiece Piece { get; private set; } = null!;

    /// <summary>Whether it lies on the table; what flies belongs to nobody yet.</summary>
    public bool HasLanded => Piece.Motion == PieceMotion.Loose;

    /// <param name="look">Its model, with the middle in its origin.</param>
    public static SceneObject CreateTemplate(string name, SceneObject look, PhysicsShape shape, Color trail)
    {
        var chip = new SceneObject(name);
        chip.Add(new PhysicsPiece { Shape = shape, Motion = PieceMotion.Carried });
        chip.Add(new Trail { Width = 0.16f, Seconds = 0.25f, Color = trail });
        look.Instantiate(chip);
        chip.Add(new FlyingChip());
        return chip;
    }

    /// <summary>How long it is in the air on the way there.</summary>
    public float SecondsTo(Vector3 place) => Vector3.Distance(Transform.Position, place) / Speed;

    /// <summary>Ends in the air, just above its place. <see cref="Drop"/> lets it fall.</summary>
    /// <param name="lift">How far above that place it rises on the way.</param>
    public async Task Fly(Vector3 above, float lift, float seconds, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Piece.Motion = PieceMotion.Carried;
        var trail = Object.Get<Trail>()!;
        trail.Emitting = true;
        await Task.WhenAll(
            Transform.MoveAxisTo(0, above.X, seconds, Ease.InOutExpo, cancellationToken, skipToken),
            Transform.MoveAxisTo(2, above.Z, seconds, Ease.InOutExpo, cancellationToken, skipToken), Rise());
        trail.Emitting = false;

        async Task Rise()
        {
            await Transform.MoveAxisTo(1, above.Y + lift, seconds / 2, Ease.InQuart, cancellationToken, skipToken);
            await Transform.MoveAxisTo(1, above.Y, seconds / 2, Ease.OutQuart, cancellationToken, skipToken);
        }
    }

    public void Drop(SkipToken skipToken) => Piece.Drop(skipToken);

    protected override void OnCreated() => Piece = Object.Get<PhysicsPiece>()!;
}

namespace GameScene.Oskary;

/// <summary>A detective's chip; only the newest of a pile shows whose it is.</summary>
public sealed class DetectiveChipElements
{
    private static readonly PhysicsShape Shape =
        PhysicsShape.Disc(0.018f * TableScene.Scale, 0.0035f * TableScene.Scale);

    public DetectiveChipElements(SceneObject root)
    {
        Root = root;
        (Body, IconRoot) = (root.Find("Chip_B").Transform, root.Find("UserIcon"));
        Piece = root.Add(new PhysicsPiece { Shape = Shape, Motion = PieceMotion.Carried });
        Root.Active = IconRoot.Active = false;
    }

    public SceneObject Root { get; }

    public Transform Transform => Root.Transform;

    public PhysicsPiece Piece { get; }

    /// <summary>Turns over below the icon.</summary>
    public Transform Body { get; }

    public SceneObject IconRoot { get; }

    public Task HideIcon(CancellationToken token, SkipToken skipToken) =>
        IconRoot.Active ? IconRoot.PopOut(0.4f, token, skipToken) : Task.CompletedTask;

    /// <summary>To the edge, so that the cross on a wrong chip is seen.</summary>
    public Task ShrinkIcon(CancellationToken token, SkipToken skipToken) => Task.WhenAll(
        IconRoot.Transform.ScaleTo(0.6f, 0.4f, Ease.OutQuart, token, skipToken),
        IconRoot.Transform.MoveLocalTo(
            IconRoot.Transform.LocalPosition + new Vector3(-0.0055f, 0, 0.0055f), 0.4f, Ease.OutQuart, token, skipToken));
}

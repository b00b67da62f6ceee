using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Stays over a point that turns and grows with a piece, or follows it to the sides or up and down only.</summary>
public sealed class Follow3dObjectLikeChild : Follower
{
    public SceneObject? Target { get; set; }

    /// <summary>In the piece's own space.</summary>
    public Vector3 Offset3d { get; set; }

    public bool SyncX { get; set; } = true;

    public bool SyncY { get; set; } = true;

    protected override Vector2? TargetPlace =>
        Target is { IsDestroyed: false } ? Project(Target.Transform.ToWorld(Offset3d)) : null;

    protected override void Put(Vector2 place, Vector2 pushed)
    {
        var before = Rect.AnchoredPosition;
        base.Put(place, pushed);
        var now = Rect.AnchoredPosition;
        Rect.AnchoredPosition = new Vector2(SyncX ? now.X : before.X, SyncY ? now.Y : before.Y);
    }
}

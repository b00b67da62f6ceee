using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Stays over a piece on the table.</summary>
public sealed class Follow3dObject : Follower
{
    public SceneObject? Target { get; set; }

    /// <summary>From the piece, in the world.</summary>
    public Vector3 Offset3d { get; set; }

    protected override Vector2? TargetPlace =>
        Target is { IsDestroyed: false } ? Project(Target.Transform.Position + Offset3d) : null;
}

/// <summary>Stays over a place on the table.</summary>
public sealed class Follow3dPosition : Follower
{
    public Vector3 Target { get; set; }

    public Vector3 Offset3d { get; set; }

    protected override Vector2? TargetPlace => Project(Target + Offset3d);
}

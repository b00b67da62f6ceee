using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Stays over another part of the user interface, which may itself follow a piece.</summary>
public sealed class FollowUiObject : Follower
{
    public RectTransform? Target { get; set; }

    /// <summary>The arrow of a balloon: it goes on pointing at the target when the balloon is pushed aside.</summary>
    public RectTransform? CounterTarget { get; set; }

    public Vector2 CounterTargetDefaultPosition { get; set; }

    public override int Order => 1;

    protected override Vector2? TargetPlace =>
        Target is { Object.IsDestroyed: false } ? new Vector2(Target.Position.X, Target.Position.Y) : null;

    protected override void Put(Vector2 place, Vector2 pushed)
    {
        base.Put(place, pushed);
        if (CounterTarget != null)
            CounterTarget.LocalPosition = new Vector3(CounterTargetDefaultPosition - new Vector2(pushed.X / Rect.Parent!.Scale.X, 0), 0);
    }
}

using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Stays over another part of the user interface, which may itself follow a piece.</summary>
public sealed class FollowUiObject : Follower
{
    /// <summary>Where the round corner of a balloon begins, with half an arrow, in the units of the canvas.</summary>
    private const float Corner = 18;

    public RectTransform? Target { get; set; }

    /// <summary>The arrow of a balloon: it goes on pointing at the target when the balloon is pushed aside.</summary>
    public RectTransform? CounterTarget { get; set; }

    public Vector2 CounterTargetDefaultPosition { get; set; }

    public override int Order => 1;

    protected override Vector2? TargetPlace =>
        Target is { Object.IsDestroyed: false } ? new Vector2(Target.Position.X, Target.Position.Y) : null;

    protected override SceneObject? Outside => CounterTarget?.Object;

    protected override void Put(Vector2 place, Vector2 pushed)
    {
        base.Put(place, pushed);
        if (CounterTarget == null)
            return;
        var tip = CounterTargetDefaultPosition;
        if (pushed.X != 0)
        {
            var unit = Rect.Parent!.Scale.X;
            var (low, high) = ScreenPlace.Measure(Rect, Outside);
            tip.X = MathF.Max(MathF.Min(tip.X - pushed.X / unit, high.X / unit - Corner), low.X / unit + Corner);
        }
        CounterTarget.LocalPosition = new Vector3(tip, 0);
    }
}

using GameScene.Spline;

namespace GameScene.Pindle;

/// <summary>Shows the hand of a face maker at another device: it follows the way that was sent, in its own time.</summary>
internal sealed class DrawControllerOther(PartsController parent, PlayerId player) : IDrawController
{
    /// <summary>It stays that far behind, so that the next point is there when the hand comes to it.</summary>
    private const float Behind = 1f / PartsController.SplineSamplingRate;

    private MovingChip? target;

    public ChipId? Held => target is { Viewer: { Released: false } held } ? held.ChipId : null;

    public ChipId? Pointed => null;

    public void Update()
    {
        if (target is not { } moving)
        {
            parent.Ui.ShowHand(Core.Host.Screen.Size / 2, CursorType.Normal);
            return;
        }
        var (spline, viewer) = (moving.Spline, moving.Viewer);
        if (spline.Points.Count > 0)
        {
            moving.Time = MathF.Min(moving.Time + GameTime.DeltaTime, spline.MaxTime);
            viewer.SetPosition(spline.GetSplinePoint(MathF.Max(moving.Time, spline.MinTime)));
        }
        viewer.Rotation = Toward(viewer.Rotation, moving.Rotation, PartsController.RotatePerSeconds * GameTime.DeltaTime);
        viewer.Update();
        parent.Ui.ShowHand(parent.ScreenPlaceOf(viewer.ChipObject), viewer.Released ? CursorType.Normal : CursorType.Grab);
    }

    public void Receive(IHandEvent seen)
    {
        if (seen.Player != player)
            return;
        if (seen is MoveChip { Points: { } points } move && AreInOrder(points))
            Move(move, points);
        if (target?.Viewer is not { } viewer || viewer.ChipId != seen.ChipId)
            return;
        if (seen is GrabChip)
            viewer.Grab();
        else if (seen is FlipChip)
            viewer.Flip(force: true);
        else if (seen is ReleaseChip release)
            Release(viewer, release.OnBoard);
    }

    /// <summary>The chip lies as the layout says: whatever was still on its way has come to its end.</summary>
    public void MoveEnd(ChipId chip)
    {
        if (target?.Viewer is not { } viewer || viewer.ChipId != chip)
            return;
        if (!viewer.Released)
            viewer.Release(onBoard: true);
        Drop();
    }

    /// <summary>A chip that is still chosen was never said to count: its player has left.</summary>
    public void Finish()
    {
        target?.Viewer.ForceRelease();
        Drop();
    }

    private void Release(PartsControllerViewer viewer, bool onBoard)
    {
        viewer.Release(onBoard);
        if (!onBoard)
            Drop();
    }

    /// <summary>By the shorter way, and no farther than that.</summary>
    private static float Toward(float from, float to, float most)
    {
        var way = MathF.IEEERemainder(to - from, 360);
        return MathF.Abs(way) <= most ? to : from + MathF.CopySign(most, way);
    }

    /// <summary>They come from somewhere else.</summary>
    private static bool AreInOrder(StrokePoint3[] points) =>
        points.All(point => point != null && float.IsFinite(point.Time + point.Position.LengthSquared() + point.Velocity.LengthSquared()))
        && points.Zip(points.Skip(1)).All(pair => pair.First.Time <= pair.Second.Time);

    private void Move(MoveChip move, StrokePoint3[] points)
    {
        if (move.StartIndex == 0 && points.Length > 0)
        {
            Drop();
            target = new MovingChip(parent.View(move.ChipId), points[0].Time - Behind);
            target.Viewer.Grab();
        }
        if (target == null || target.Spline.Points.Count != move.StartIndex
            || (points.Length > 0 && move.StartIndex > 0 && points[0].Time < target.Spline.MaxTime))
            return;
        foreach (var point in points)
            target.Spline.AddPoint(point);
        target.Rotation = move.Rotation;
    }

    private void Drop()
    {
        target?.Viewer.Dispose();
        target = null;
    }

    private sealed class MovingChip(PartsControllerViewer viewer, float time)
    {
        public PartsControllerViewer Viewer => viewer;

        public HermiteSpline3 Spline { get; } = new();

        /// <summary>How far its way has been shown.</summary>
        public float Time { get; set; } = time;

        /// <summary>In degrees, where it is turning to.</summary>
        public float Rotation { get; set; } = viewer.Rotation;
    }
}

/*
 * Shifts a camera in X and Y so that a target point shows at the middle of the anchors on the
 * screen. Each late update gathers the values that decide the place and moves the camera only when
 * they differ enough from those last used.
 */
using System.Numerics;

namespace Ui;

/// <summary>Keeps something in the world under a place on the screen.</summary>
public sealed class CameraOperator : Component, ILateUpdate
{
    /// <summary>
    /// Vectors are compared by squared distance, so for them this means a length of 0.01; the
    /// offset and the field of view are compared directly.
    /// </summary>
    private const float Still = 0.0001f;

    private (Vector2 Screen, Vector3 Target, float Offset, float FieldOfView)? before;
    private float distance;

    public Camera Camera => field ??= Object.Get<Camera>() ?? throw new InvalidOperationException($"{Object.FullPath} has no camera.");

    /// <summary>The middle of these is the place; without any the camera stands still.</summary>
    [NotCopied]
    public RectTransform[]? ScreenPositionAnchor { get; set; }

    public Vector3 TargetPosition { get; set; }

    public float VerticalOffset { get; set; }

    public void LateUpdate()
    {
        if (ScreenPositionAnchor is not { Length: > 0 } anchors)
            return;
        var size = Core.Host.Screen.Size;
        var middle = anchors.Aggregate(Vector3.Zero, (sum, anchor) => sum + anchor.Position) / anchors.Length;
        // 0 is the middle of the screen and 0.5 an edge: an anchor at 1440 of 1920 gives 0.25, and
        // the camera goes left by a quarter of the visible width.
        var screen = new Vector2(middle.X, middle.Y) / size - new Vector2(0.5f);
        var now = (Screen: screen, Target: TargetPosition, Offset: VerticalOffset, Camera.FieldOfView);
        if (before is { } then && IsSame(then, now))
            return;
        // Kept only when the camera is placed, so a slow drift adds up until it counts.
        before = now;
        var height = Camera.HeightAt(distance);
        var center = TargetPosition - Transform.Forward * distance;
        Transform.Position = new Vector3(
            center.X - height * (size.X / size.Y) * screen.X, VerticalOffset + center.Y - height * screen.Y, Transform.Position.Z);
    }

    /// <summary>
    /// Measured once from the world's origin, before the camera is shifted.
    /// </summary>
    protected override void OnStart() => distance = Transform.Position.Length();

    private static bool IsSame(
        (Vector2 Screen, Vector3 Target, float Offset, float FieldOfView) a, (Vector2 Screen, Vector3 Target, float Offset, float FieldOfView) b) =>
        Vector2.DistanceSquared(a.Screen, b.Screen) < Still && Vector3.DistanceSquared(a.Target, b.Target) < Still
        && MathF.Abs(a.Offset - b.Offset) < Still && MathF.Abs(a.FieldOfView - b.FieldOfView) < Still;
}

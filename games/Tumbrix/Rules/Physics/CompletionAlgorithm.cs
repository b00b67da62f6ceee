/*
 * Rebuilds a posture between two key frames. The constructor works out the curve's coefficients
 * once, and At evaluates them for a frame. Only the position follows the curve; the rotation is
 * blended evenly.
 */
namespace PhysicsSimulator;

/// <summary>The way between two key frames: a cubic curve that has their speeds at its ends.</summary>
public readonly struct CompletionAlgorithm
{
    private readonly PostureAnimationKeyFrame begin;
    private readonly PostureAnimationKeyFrame end;
    private readonly Vector3 a;
    private readonly Vector3 b;
    private readonly Vector3 c;

    public CompletionAlgorithm(PostureAnimationKeyFrame begin, PostureAnimationKeyFrame end)
    {
        (this.begin, this.end) = (begin, end);
        var seconds = (end.Frame - begin.Frame) * PhysicsSimulationConfig.DeltaTime;
        var (from, to) = (begin.Posture.Position, end.Posture.Position);
        // The curve runs from 0 to 1, so speeds are scaled to the whole stretch.
        var (leaving, arriving) = (begin.Velocity * seconds, end.Velocity * seconds);
        // Chosen so that a + b + c is to - from, and the slope at the end, 3a + 2b + c, is
        // arriving.
        a = 2 * (from - to) + leaving + arriving;
        b = 3 * (to - from) - 2 * leaving - arriving;
        c = leaving;
    }

    /// <param name="frame">Also between two steps.</param>
    public Posture At(float frame)
    {
        // Frames outside the stretch give its nearer end. The two key frames must differ in frame.
        var way = Math.Clamp((frame - begin.Frame) / (end.Frame - begin.Frame), 0, 1);
        return new Posture(
            ((a * way + b) * way + c) * way + begin.Posture.Position,
            Quaternion.Lerp(begin.Posture.Rotation, end.Posture.Rotation, way));
    }
}

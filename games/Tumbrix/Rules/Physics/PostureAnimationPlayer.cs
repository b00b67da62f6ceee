namespace PhysicsSimulator;

/// <summary>Where a recorded piece is at any moment.</summary>
public static class PostureAnimationPlayer
{
    /// <returns>Also whether it has fallen too deep to be seen.</returns>
    public static (Posture Posture, bool Dropped) GetPosture(PostureAnimation animation, float seconds)
    {
        var (frames, time) = (animation.Frames, seconds / PhysicsSimulationConfig.DeltaTime);
        var frame = Math.Round(time);
        if (frame < frames[0].Frame)
            return (animation.FirstPosture, false);
        if (frame >= animation.LastFrame)
            return (animation.LastPosture, animation.IsDrop);
        var next = FindNext(frames, frame);
        return (new CompletionAlgorithm(frames[next - 1], frames[next]).At(time), false);
    }

    /// <summary>The first key frame behind this moment.</summary>
    private static int FindNext(IReadOnlyList<PostureAnimationKeyFrame> frames, double frame)
    {
        var (low, high) = (0, frames.Count - 1);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (frames[middle].Frame > frame)
                high = middle;
            else
                low = middle + 1;
        }
        return high;
    }
}

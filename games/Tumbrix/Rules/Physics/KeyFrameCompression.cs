namespace PhysicsSimulator;

/// <summary>
/// Keeps of a piece's way only the key frames from which it can be rebuilt. From each it looks for the farthest one that still does, in steps
/// that double, so that a long rest costs little.
/// </summary>
internal static class KeyFrameCompression
{
    /// <summary>Sums of squares over a stretch, in degrees and in units.</summary>
    private const double AngleError = 25;
    private const double PositionError = 0.01f;

    /// <param name="raw">One for each step from 0.</param>
    public static PostureAnimationKeyFrame[] Compress(IReadOnlyList<PostureAnimationKeyFrame> raw)
    {
        List<PostureAnimationKeyFrame> kept = [raw[0]];
        for (var begin = 0; begin < raw.Count - 1;)
            kept.Add(raw[begin = FindFarthest(raw, begin)]);
        return [.. kept];
    }

    /// <summary>In degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        var same = MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1);
        return same > 0.999999f ? 0 : 2 * MathF.Acos(same) * 180 / MathF.PI;
    }

    private static int FindFarthest(IReadOnlyList<PostureAnimationKeyFrame> raw, int begin)
    {
        var (good, bad) = (begin + 1, raw.Count);
        for (var stride = 1; good < bad - 1; stride *= 2)
        {
            var next = Math.Min(good + stride, bad - 1);
            if (!Rebuilds(raw, begin, next))
            {
                bad = next;
                break;
            }
            good = next;
        }
        while (bad - good > 1)
        {
            var middle = (good + bad) / 2;
            if (Rebuilds(raw, begin, middle))
                good = middle;
            else
                bad = middle;
        }
        return good;
    }

    private static bool Rebuilds(IReadOnlyList<PostureAnimationKeyFrame> raw, int begin, int end)
    {
        var curve = new CompletionAlgorithm(raw[begin], raw[end]);
        var (away, turned) = (0.0, 0.0);
        for (var frame = begin + 1; frame < end && away <= PositionError && turned <= AngleError; frame++)
        {
            var (rebuilt, recorded) = (curve.At(frame), raw[frame].Posture);
            var angle = Angle(rebuilt.Rotation, recorded.Rotation);
            away += Vector3.DistanceSquared(rebuilt.Position, recorded.Position);
            turned += angle * angle;
        }
        return away <= PositionError && turned <= AngleError;
    }
}

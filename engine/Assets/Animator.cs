/*
 * Moves objects along recorded positions and rotations. Update advances Time and calls Apply,
 * which resolves the clip's paths, then poses each target by blending the two keys around Time. A
 * new Time shows nothing until Apply runs: by hand, on enabling or in the next Update of an
 * unfinished clip.
 */
using System.Numerics;

namespace Ludaro.Engine;

/// <summary>The way of one object, by the end of its path below the animator.</summary>
public sealed record AnimationTrack(string Path, (float Time, Vector3 Value)[] Positions, (float Time, Quaternion Value)[] Rotations);

public sealed record AnimationClip(string Name, float Seconds, AnimationTrack[] Tracks);

/// <summary>Plays a clip on the objects below its own. Switched off, it rests where it is.</summary>
public sealed class Animator : Component, IUpdate
{
    private (Transform Target, AnimationTrack Track)[] targets = [];
    private AnimationClip? bound;

    public AnimationClip? Clip { get; set; }

    public float Speed { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Seconds from the start of the clip.</summary>
    public float Time { get; set; }

    public bool IsFinished => Clip == null || (!Loop && Time >= Clip.Seconds);

    public void Update()
    {
        if (Clip == null || IsFinished)
            return;
        Time += Tree.Loop.Time.Delta * Speed;
        // Carries the overshoot into the next round: in a clip of 2 seconds, 2.3 becomes 0.3.
        if (Loop)
            Time %= Clip.Seconds;
        Apply();
    }

    /// <summary>Puts everything where it belongs at <see cref="Time"/>.</summary>
    public void Apply()
    {
        if (Clip == null)
            return;
        // Paths are looked up once per clip; later changes to the tree don't alter the targets.
        if (bound != Clip)
        {
            targets = [.. Clip.Tracks.Select(track => (Object.Find(track.Path).Transform, track))];
            bound = Clip;
        }
        foreach (var (target, track) in targets)
        {
            // An empty list leaves the position alone, and Between needs at least one key.
            if (track.Positions.Length > 0)
            {
                var (from, to, part) = Between(track.Positions, Time);
                target.LocalPosition = Vector3.Lerp(from, to, part);
            }
            if (track.Rotations.Length > 0)
            {
                var (from, to, part) = Between(track.Rotations, Time);
                target.LocalRotation = Quaternion.Slerp(from, to, part);
            }
        }
    }

    protected override void OnEnabled() => Apply();

    /// <summary>
    /// Keys must be in ascending order of time. Outside their span the first or last value holds,
    /// which also covers a single key.
    /// </summary>
    private static (T From, T To, float Part) Between<T>((float Time, T Value)[] keys, float time)
    {
        var (low, high) = (0, keys.Length - 1);
        if (time <= keys[0].Time)
            return (keys[0].Value, keys[0].Value, 0);
        if (time >= keys[high].Time)
            return (keys[high].Value, keys[high].Value, 0);
        // Keeps keys[low].Time <= time < keys[high].Time. With keys at 0, 1, 3 and 4 and time 2,
        // it narrows to 1 and 3, so Part is 0.5.
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (keys[middle].Time <= time)
                low = middle;
            else
                high = middle;
        }
        return (keys[low].Value, keys[high].Value, (time - keys[low].Time) / (keys[high].Time - keys[low].Time));
    }
}

/*
 * Holds the movements that the guides share, each built on a Tween that takes a cancellation token
 * and a skip token. PopIn and PopOut pair scale with activity: an item is active from the first
 * moment of growing to the last of shrinking. RiseTo and Bob change only the local height, so they
 * can run beside a change of scale.
 */
using System.Numerics;

namespace GameScene;

public static class Popping
{
    public static Task PopIn(this SceneObject item, float seconds, Ease ease, CancellationToken token, SkipToken skip)
    {
        item.Active = true;
        return Tween.Run(0, 1, seconds, ease, scale => item.Transform.LocalScale = new Vector3(scale), token, skip);
    }

    public static async Task PopOut(this SceneObject item, float seconds, CancellationToken token, SkipToken skip)
    {
        await item.Transform.ScaleTo(0, seconds, Ease.InBack, token, skip);
        // Reached only when the shrinking completes; if cancellation throws, the item stays
        // active. The scale remains 0, so it takes a PopIn to be seen again.
        item.Active = false;
    }

    /// <summary>Moves up or down only.</summary>
    public static Task RiseTo(
        this Transform item, float height, float seconds, Ease ease, CancellationToken token, SkipToken skip = default) =>
        Tween.Run(
            item.LocalPosition.Y, height, seconds, ease, y => item.LocalPosition = item.LocalPosition with { Y = y }, token, skip);

    /// <summary>Goes from one height to another and back, again and again.</summary>
    public static Task Bob(this Transform item, float from, float to, float seconds, CancellationToken token, SkipToken skip = default) =>
        Tween.Swing(
            seconds, rest: 0, Ease.OutSine, way => item.LocalPosition = item.LocalPosition with { Y = from + (to - from) * way }, token, skip);
}

/*
 * Attaches user interface elements to points of the table or to other elements, in two ways. The
 * follow methods get or add a follower component on the element, set its target and then call
 * Begin, which places the element at once and keeps it updating; the handle they return is that
 * component, and disposing it only disables it. The set methods add no component: they compute a
 * place from the camera as it stands now and write it once.
 */
using System.Numerics;

namespace GameScene;

/// <content>Puts labels over things: once, or until the handle is disposed. Attaching again changes what a label follows.</content>
public static partial class TransformExtensions
{
    private static readonly string NoCamera = "mainCamera == null";

    /// <param name="offset2d">In the units of the canvas.</param>
    /// <param name="offset3d">From the target, in the world.</param>
    public static IDisposable Follow3dObject(
        this RectTransform element, SceneObject target, Vector2 offset2d = default, Vector3 offset3d = default, bool keepInScreen = false)
    {
        var follower = element.Object.GetOrAdd<Follow3dObject>();
        (follower.Target, follower.Offset3d) = (target, offset3d);
        // The target is set before this call because Begin already places the element. Attaching
        // again returns the same component, so disposing an earlier handle stops the later
        // following too.
        return follower.Begin(offset2d, keepInScreen);
    }

    public static IDisposable Follow3dPosition(
        this RectTransform element, Vector3 target, Vector2 offset2d = default, Vector3 offset3d = default, bool keepInScreen = false)
    {
        var follower = element.Object.GetOrAdd<Follow3dPosition>();
        (follower.Target, follower.Offset3d) = (target, offset3d);
        return follower.Begin(offset2d, keepInScreen);
    }

    /// <param name="offset3d">In the target's own space: it turns and grows with it.</param>
    public static Follow3dObjectLikeChild Follow3dObjectLikeChild(
        this RectTransform element, SceneObject target, Vector2 offset2d = default, Vector3 offset3d = default, bool keepInScreen = false)
    {
        var follower = element.Object.GetOrAdd<Follow3dObjectLikeChild>();
        (follower.Target, follower.Offset3d) = (target, offset3d);
        follower.Begin(offset2d, keepInScreen);
        // Returned as its own type so that SyncX and SyncY can be set. They act from the next
        // placement on, since Begin has just used the values the component had.
        return follower;
    }

    public static IDisposable FollowUiObject(
        this RectTransform element, RectTransform target, Vector2 offset2d = default, bool keepInScreen = false)
    {
        var follower = element.Object.GetOrAdd<FollowUiObject>();
        follower.Target = target;
        return follower.Begin(offset2d, keepInScreen);
    }

    /// <summary>The arrow goes on pointing at the target when the balloon is pushed aside.</summary>
    public static IDisposable FollowUiObjectForChat(
        this ChatBalloonUiElements balloon, RectTransform target, RectTransform arrow, Vector2 offset2d = default,
        bool keepInScreen = false)
    {
        if (balloon.Pivot != ChatBalloonPivot.Center)
            throw new InvalidOperationException($"{balloon.Pivot} != ChatBalloonPivot.Center");
        var follower = balloon.LayoutRect.Object.GetOrAdd<FollowUiObject>();
        // The resting place is read only for a new arrow, because following shifts the arrow
        // itself. With a scale of 1, a push of 30 pixels to the right moves an arrow from 0 to
        // -30; reading it again then would make -30 the resting place.
        if (follower.CounterTarget != arrow)
        {
            follower.CounterTarget = arrow;
            follower.CounterTargetDefaultPosition = new Vector2(arrow.LocalPosition.X, arrow.LocalPosition.Y);
        }
        // Finds the same component again. The arrow has to be set by now, as Begin may move it at
        // once.
        return balloon.LayoutRect.FollowUiObject(target, offset2d, keepInScreen);
    }

    public static void Set3dObjectPosition(
        this RectTransform element, SceneObject target, Vector2 offset2d = default, Vector3 offset3d = default,
        bool keepInScreen = false) => element.Set3dObjectPosition(target.Transform.Position, offset2d, offset3d, keepInScreen);

    public static void Set3dObjectPosition(
        this RectTransform element, Vector3 target, Vector2 offset2d = default, Vector3 offset3d = default, bool keepInScreen = false)
    {
        // Throws when the element is in no tree or the tree has no main camera, whereas a follower
        // without a camera leaves its element where it is.
        var camera = element.Object.Tree?.MainCamera ?? throw new InvalidOperationException(NoCamera);
        Put(element, target + offset3d, camera, keepInScreen ? ScreenPlace.FindArea(element) : null, offset2d);
    }

    /// <summary>As another camera sees it; kept within an area where one is given.</summary>
    public static void Set3dObjectPositionRaw(
        this RectTransform element, SceneObject target, Camera camera, RectTransform? safeArea, Vector2 offset2d = default,
        Vector3 offset3d = default) => Put(element, target.Transform.Position + offset3d, camera, safeArea, offset2d);

    /// <summary>Turns an object like another, and then further about the upright axis.</summary>
    public static void SetRotationY(this SceneObject target, Transform source, float y) =>
        target.Transform.Rotation = Rotation.Euler(Rotation.ToEuler(source.Rotation) + new Vector3(0, y, 0));

    private static void Put(RectTransform element, Vector3 world, Camera camera, RectTransform? safeArea, Vector2 offset2d)
    {
        // The offset grows with the parent's scale: 10 units at scale 2 are 20 pixels.
        var place = ScreenPlace.Of(world, camera) + ScreenPlace.Scale(element, offset2d);
        ScreenPlace.Put(element, safeArea == null ? place : ScreenPlace.Keep(element, place, safeArea));
    }
}

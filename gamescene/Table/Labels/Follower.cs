using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>
/// Keeps its object, a label or a balloon, over something else. It takes its place when cameras and pieces have theirs, so it never lags
/// behind. Disposing only stops it: it can be attached again.
/// </summary>
public abstract class Follower : Component, ILastUpdate, IDisposable
{
    private RectTransform? safeArea;

    /// <summary>From there, in the units of the canvas.</summary>
    public Vector2 Offset2d { get; set; }

    public bool KeepInScreen { get; set; }

    public virtual int Order => 0;

    protected RectTransform Rect => (RectTransform)Transform;

    /// <summary>Where on the screen the target is; nothing when it is gone, and the object stays where it is.</summary>
    protected abstract Vector2? TargetPlace { get; }

    /// <summary>A part that need not stay on the screen.</summary>
    protected virtual SceneObject? Outside => null;

    public void LastUpdate()
    {
        if (TargetPlace is not { } target)
            return;
        var wanted = target + ScreenPlace.Scale(Rect, Offset2d);
        var place = KeepInScreen ? ScreenPlace.Keep(Rect, wanted, safeArea ??= ScreenPlace.FindArea(Rect), Outside) : wanted;
        Put(place, pushed: place - wanted);
    }

    public void Stop() => Enabled = false;

    void IDisposable.Dispose() => Stop();

    /// <summary>Starts with what is set now, or goes on with it, and is in place at once.</summary>
    internal IDisposable Begin(Vector2 offset2d, bool keepInScreen)
    {
        (Offset2d, KeepInScreen, safeArea) = (offset2d, keepInScreen, null);
        Enabled = true;
        Tree.Loop.Guard(this, static follower => follower.LastUpdate());
        return this;
    }

    /// <param name="pushed">How far the edge of the screen has moved it, in pixels.</param>
    protected virtual void Put(Vector2 place, Vector2 pushed) => ScreenPlace.Put(Rect, place);

    /// <summary>One that was hidden comes back in the right place.</summary>
    protected override void OnEnabled() => LastUpdate();

    protected Vector2? Project(Vector3 world) => Tree.MainCamera is { } camera ? ScreenPlace.Of(world, camera) : null;
}

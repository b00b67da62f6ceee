using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>
/// Pushes its object back onto the screen, or into an area of it, whenever a part of it would stand outside, and lets it return when there
/// is room. It comes after all that follows something.
/// </summary>
public sealed class KeepInScreen : Component, ILastUpdate
{
    private Vector3 originalLocalPosition;

    /// <summary>None for the whole screen.</summary>
    public RectTransform? Area { get; set; }

    public int Order => 2;

    public void LastUpdate()
    {
        var rect = Object.Rect;
        var home = rect.Parent!.ToWorld(originalLocalPosition);
        ScreenPlace.Put(rect, ScreenPlace.Keep(rect, new Vector2(home.X, home.Y), Area ?? ScreenPlace.FindArea(rect)));
    }

    protected override void OnCreated() => originalLocalPosition = Transform.LocalPosition;

    protected override void OnEnabled() => LastUpdate();
}

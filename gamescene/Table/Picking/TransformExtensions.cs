using System.Numerics;

namespace GameScene;

/// <content>Finds what a pointer touches on the table. Places are screen pixels.</content>
public static partial class TransformExtensions
{
    public static SceneObject? GetTouchGameObject(this WindowManager windowManager, Camera camera, Vector2 position) =>
        windowManager.GetTouchGameObjectRaw(camera, position)?.Collider.Object;

    public static RayHit? GetTouchGameObjectRaw(this WindowManager windowManager, Camera camera, Vector2 position) =>
        windowManager.IsSelectingUi(position)
            ? null
            : Core.Host.Scene.Cast(camera.ScreenToRay(position), SceneLayer.Selectable.Mask);

    /// <summary>Everything that can be picked there, whatever lies above; gives the number of hits.</summary>
    public static int GetTouchGameObjectAllRawWithoutUi(this Camera camera, Vector2 position, Span<RayHit> results) =>
        Core.Host.Scene.CastAll(camera.ScreenToRay(position), SceneLayer.Selectable.Mask, results);
}

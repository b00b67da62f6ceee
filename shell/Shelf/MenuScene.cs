namespace Zabo.Scene;

/// <summary>What stands behind the menus: a shelf, its light, and the camera that goes along it.</summary>
public sealed class MenuScene : Component
{
    /// <summary>The boxes stand below it.</summary>
    public Transform World { get; set; } = null!;

    public CameraOperator WorldCamera { get; set; } = null!;

    public Sun DirectionalLightFront { get; set; } = null!;

    /// <summary>The pieces beside the boxes.</summary>
    public SceneObject Toys { get; set; } = null!;
}

namespace Ludaro.Engine;

/// <summary>The enabled components of a scene that others look for, in the order of their coming.</summary>
public sealed class SceneRegister
{
    public List<MeshRenderer> Meshes { get; } = [];

    public List<Camera> Cameras { get; } = [];

    public List<Canvas> Canvases { get; } = [];

    public List<Collider> Colliders { get; } = [];

    public List<EffectRenderer> Effects { get; } = [];

    public Sun? Sun { get; set; }

    /// <summary>Also those that are off.</summary>
    public List<SpotLight> SpotLights { get; } = [];

    /// <summary>The first camera that draws to the screen.</summary>
    public Camera? MainCamera
    {
        get
        {
            foreach (var camera in Cameras)
            {
                if (camera.Target == null)
                    return camera;
            }
            return null;
        }
    }
}

using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// Looks along its object's forward axis. Screen points count pixels from the lower left corner; viewport points go from
/// (0, 0) to (1, 1).
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The angle from the upper to the lower edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 40;

    /// <summary>In a picture narrower than this, for its height, the view grows upwards instead of losing its sides.</summary>
    public float NarrowestAspect { get; set; }

    public float Near { get; set; } = 0.05f;

    public float Far { get; set; } = 60;

    public Color Background { get; set; } = Color.Black;

    public uint Layers { get; set; } = ~SceneLayer.Ui.Mask;

    /// <summary>Where it draws to; without one, to the screen.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>The final touch on the whole picture, where the quality level has it.</summary>
    public bool PostProcessing { get; set; } = true;

    public Matrix4x4 View
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var view);
            return view;
        }
    }

    /// <summary>From view space to clip space, with depth from -1 to 1.</summary>
    public Matrix4x4 Projection(float aspect)
    {
        var scale = 1 / HalfHeight(aspect);
        return new Matrix4x4(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (Far + Near) / (Far - Near), 1,
            0, 0, -2 * Far * Near / (Far - Near), 0);
    }

    /// <summary>How much it sees from below to above, that far away, in the picture that it draws now.</summary>
    public float HeightAt(float distance) => 2 * distance * HalfHeight(PictureSize.X / PictureSize.Y);

    public Vector2 WorldToViewport(Vector3 world)
    {
        var size = PictureSize;
        var clip = Vector4.Transform(new Vector4(world, 1), View * Projection(size.X / size.Y));
        var depth = MathF.Max(MathF.Abs(clip.W), 1e-6f) * MathF.Sign(clip.W == 0 ? 1 : clip.W);
        return new Vector2(clip.X / depth + 1, clip.Y / depth + 1) / 2;
    }

    public Vector2 WorldToScreen(Vector3 world) => WorldToViewport(world) * PictureSize;

    public Ray ScreenToRay(Vector2 screen)
    {
        var size = PictureSize;
        var half = HalfHeight(size.X / size.Y);
        var at = screen / size * 2 - Vector2.One;
        var direction = new Vector3(at.X * half * size.X / size.Y, at.Y * half, 1);
        return new Ray(Transform.Position, Vector3.Normalize(Vector3.Transform(direction, Transform.Rotation)));
    }

    protected override void OnEnabled() => Tree.Register.Cameras.Add(this);

    protected override void OnDisabled() => Tree.Register.Cameras.Remove(this);

    /// <summary>Of the view, one unit away.</summary>
    private float HalfHeight(float aspect) =>
        MathF.Tan(FieldOfView * MathF.PI / 360) * (aspect < NarrowestAspect ? NarrowestAspect / aspect : 1);

    public Vector2 PictureSize => Target != null ? new Vector2(Target.Width, Target.Height) : Tree.Screen.Size;
}

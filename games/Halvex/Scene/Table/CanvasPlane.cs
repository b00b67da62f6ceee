namespace GameScene.Halvex;

/// <summary>Before the camera, for pieces that lie like parts of the windows: in the canvas's units, from the windows' lower left corner.</summary>
/// <param name="depth">From the camera.</param>
public readonly struct CanvasPlane(Camera camera, float depth)
{
    private static readonly Vector2 Reference = new(800, 450);

    /// <summary>How much room windows have now: all that no notch covers.</summary>
    public static Vector2 Size => Core.Host.Screen.SafeArea.Size / Pixels;

    /// <summary>The length of one unit in the world.</summary>
    public float Unit => camera.HeightAt(depth) / Screen.Y;

    private static Vector2 Screen => Core.Host.Screen.Size / Pixels;

    private static float Pixels
    {
        get
        {
            var size = Core.Host.Screen.SafeArea.Size;
            return MathF.Min(size.X / Reference.X, size.Y / Reference.Y);
        }
    }

    /// <summary>A card that faces us, with its upper side up.</summary>
    public Quaternion Facing => Rotation.Look(camera.Transform.Up, -camera.Transform.Forward);

    /// <param name="nearer">Towards the camera, in units: what comes later lies over what was there before.</param>
    public Vector3 At(Vector2 place, float nearer = 0)
    {
        var away = (Core.Host.Screen.SafeArea.Corner / Pixels + place - Screen / 2) * Unit;
        var view = camera.Transform;
        return view.Position + view.Forward * (depth - nearer * Unit) + view.Right * away.X + view.Up * away.Y;
    }
}

namespace GameScene.Halvex;

/// <summary>Before the camera, for pieces that lie like parts of the windows: in the canvas's units, from its lower left corner.</summary>
/// <param name="depth">From the camera.</param>
public readonly struct CanvasPlane(Camera camera, float depth)
{
    private static readonly Vector2 Reference = new(800, 450);

    /// <summary>How large the canvas is in the window as it is now.</summary>
    public static Vector2 Size
    {
        get
        {
            var screen = Core.Host.Screen.Size;
            return screen / MathF.Min(screen.X / Reference.X, screen.Y / Reference.Y);
        }
    }

    /// <summary>The length of one unit in the world.</summary>
    public float Unit => camera.HeightAt(depth) / Size.Y;

    /// <summary>A card that faces us, with its upper side up.</summary>
    public Quaternion Facing => Rotation.Look(camera.Transform.Up, -camera.Transform.Forward);

    /// <param name="nearer">Towards the camera, in units: what comes later lies over what was there before.</param>
    public Vector3 At(Vector2 place, float nearer = 0)
    {
        var away = (place - Size / 2) * Unit;
        var view = camera.Transform;
        return view.Position + view.Forward * (depth - nearer * Unit) + view.Right * away.X + view.Up * away.Y;
    }
}

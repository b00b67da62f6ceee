namespace GameScene.Krandel;

/// <summary>
/// Where everything lies, and from where it is seen. Plates and the table go together, so all places are those of the picture: from its middle, to
/// the right and upwards, in the units of the windows where a wide one just holds everything.
/// </summary>
public abstract class Arrangement
{
    /// <summary>From the camera to the throne, straight ahead.</summary>
    private const float Distance = 10.165f;

    /// <summary>Of the picture, as far away as 1.</summary>
    private const float Unit = 0.26794919f / 225;

    /// <summary>Of a card on the velvet.</summary>
    private const float Lying = 0.004f;

    private readonly Vector2 room;
    private readonly Vector3 eye;

    /// <param name="tilt">How far down the camera looks, in degrees.</param>
    /// <param name="throne">How high in the picture the throne is, in its middle.</param>
    /// <param name="room">What has to be seen.</param>
    protected Arrangement(float tilt, float throne, Vector2 room)
    {
        (Tilt, this.room) = (tilt, room);
        eye = TableScene.Throne - ViewOf(0, throne) * Distance;
    }

    public static Arrangement Wide { get; } = new WideArrangement();

    public static Arrangement Tall { get; } = new TallArrangement();

    /// <summary>The one that makes the most of the window as it is now.</summary>
    public static Arrangement OfWindow => ScreenUtility.IsTall ? Tall : Wide;

    /// <summary>The cards still to be drawn.</summary>
    public Vector3 Pile { get; protected init; }

    /// <summary>How many there are.</summary>
    public Vector3 PileNumber { get; protected init; }

    /// <summary>The own hand, over the velvet.</summary>
    public Vector3 Hand { get; protected init; }

    /// <summary>How high it is in the picture.</summary>
    public float HandHeight { get; protected init; }

    /// <summary>The middle of the prizes, before the throne.</summary>
    public float PrizeHeight { get; protected init; }

    /// <summary>Beyond the far edge.</summary>
    public Vector3 MedalSpawn { get; protected init; }

    /// <summary>Where the own seat ends, and where the others do.</summary>
    public (float Low, float High) Edges { get; protected init; }

    protected float Tilt { get; }

    /// <summary>From the player of this device on, as they sit around the table.</summary>
    public abstract SeatPlace[] SeatsOf(int players);

    /// <summary>Where the prizes of so many rounds are stacked; the first is the first to be won.</summary>
    public Vector3 PrizeOf(int round, int rounds) => Below(19 * (round - (rounds + 1) / 2f), PrizeHeight);

    public void Place(Camera camera)
    {
        (camera.Transform.Position, camera.Transform.Rotation) = (eye, Rotation.Look(ViewOf(0, 0)));
        (camera.FieldOfView, camera.NarrowestAspect) = (2 * MathF.Atan(room.Y / 2 * Unit) * 180 / MathF.PI, room.X / room.Y);
    }

    /// <summary>Where the middle of the places is in a picture of that size, and how large they are there.</summary>
    public (Vector2 Middle, float Scale) Seen(Camera camera, Vector2 picture)
    {
        const float Aside = 200;
        var middle = At(0);
        return (middle, (At(Aside).X - middle.X) / Aside);

        Vector2 At(float x) => (camera.WorldToViewport(Below(x, 0)) - new Vector2(0.5f)) * picture;
    }

    /// <summary>How much of a picture of that size is free below and above all seats.</summary>
    public (float Below, float Above) FreeIn(Vector2 picture)
    {
        var scale = MathF.Min(picture.X / room.X, picture.Y / room.Y);
        return (picture.Y / 2 + Edges.Low * scale, picture.Y / 2 - Edges.High * scale);
    }

    /// <summary>The place on the velvet that is seen there, or one that high above it.</summary>
    protected Vector3 Below(float x, float y, float height = Lying)
    {
        var view = ViewOf(x, y);
        return eye + view * ((height - eye.Y) / view.Y);
    }

    private Vector3 ViewOf(float x, float y)
    {
        var (sin, cos) = MathF.SinCos(Tilt * MathF.PI / 180);
        return new Vector3(x * Unit, -sin + y * Unit * cos, cos + y * Unit * sin);
    }
}

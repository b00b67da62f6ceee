namespace GameScene.Ruskle;

/// <summary>The crayon over the paper. Its tip is its place, its end trails behind, and it bobs until somebody takes it.</summary>
/// <param name="key">With which it draws, beside its tip.</param>
public sealed class BrushCursor(KeymapUiElements key) : Component, ILateUpdate
{
    private const float Length = 100;

    /// <summary>Of the way to where its end trails, in a sixtieth of a second.</summary>
    private const float Follows = 0.3f;

    /// <summary>The picture leans to the upper right; a hand turns it no farther than that to either side.</summary>
    private const float Upright = 45;
    private const float MostTurn = 28;

    private const float Bob = 10;
    private const float BobSeconds = 1.6f;

    private static readonly Vector2 Home = new(120, -90);
    private static readonly Vector2 BesideTip = new(-17, 4);

    private Vector2 end;
    private float turn;
    private float waiting;

    /// <summary>None while nobody holds it.</summary>
    public Vector2? Held { get; set; }

    public Vector2 Tip => Held ?? Home;

    /// <summary>Whether a player of this device has to press the key yet.</summary>
    public bool OffersKey
    {
        set => key.Active = value;
    }

    public void Show(Color wax)
    {
        (Held, turn, waiting, end) = (null, 0, 0, Home + Direction(0) * Length);
        OffersKey = false;
        Object.Get<Image>()!.Color = wax;
        Object.Active = true;
        LateUpdate();
    }

    public void LateUpdate()
    {
        waiting += GameTime.DeltaTime;
        var lift = Held == null ? Bob * (0.5f - 0.5f * MathF.Cos(waiting * MathF.Tau / BobSeconds)) : 0;
        var tip = Tip + new Vector2(0, lift);
        if (Held != null)
        {
            var trail = end - tip;
            var wanted = Math.Clamp(Wrap(MathF.Atan2(trail.Y, trail.X) * 180 / MathF.PI - Upright), -MostTurn, MostTurn);
            turn += (wanted - turn) * (1 - MathF.Pow(1 - Follows, GameTime.DeltaTime * 60));
        }
        end = tip + Direction(turn) * Length;
        Transform.LocalPosition = new Vector3(tip, 0);
        key.LayoutRect.LocalPosition = new Vector3(tip + BesideTip, 0);
        Transform.LocalRotation = Rotation.Euler(0, 0, turn);
    }

    private static Vector2 Direction(float turn)
    {
        var (sin, cos) = MathF.SinCos((Upright + turn) * MathF.PI / 180);
        return new Vector2(cos, sin);
    }

    private static float Wrap(float degrees) => degrees - 360 * MathF.Round(degrees / 360);
}

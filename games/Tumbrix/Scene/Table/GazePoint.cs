namespace GameScene.Tumbrix;

/// <summary>How the pile is seen.</summary>
/// <param name="Place">What is looked at; always at the height of the water.</param>
/// <param name="Tilt">How steeply the camera looks down, in degrees.</param>
/// <param name="Distance">From there to the camera.</param>
public readonly record struct Shot(Vector3 Place, float Tilt, float Distance)
{
    public static Shot Mix(Shot from, Shot to, float way) => new(
        Vector3.Lerp(from.Place, to.Place, way), from.Tilt + (to.Tilt - from.Tilt) * way, from.Distance + (to.Distance - from.Distance) * way);
}

/// <summary>
/// The point that the camera looks at, and about which it turns. What is there stands in the lower half of the picture: the pile grows
/// upwards.
/// </summary>
public sealed class GazePoint : Component, ILateUpdate
{
    public const float FieldOfView = 31;

    private Transform eye = null!;
    private Shot shot = new(Vector3.Zero, PilePicture.Side, 4.4f);
    private float turn;
    private bool hasChanged = true;

    /// <summary>Of the picture, one unit away.</summary>
    public static float HalfHeight { get; } = MathF.Tan(FieldOfView * MathF.PI / 360);

    /// <summary>
    /// How much steeper than the camera the way to the point is. From the side the pile needs the room above it, from above as much below.
    /// </summary>
    public static float DegreesBelow(float tilt)
    {
        const float FromSide = 0.34f;
        const float FromAbove = 0.08f;
        var way = Math.Clamp((tilt - PilePicture.Side) / (PilePicture.Above - PilePicture.Side), 0, 1);
        return MathF.Atan((FromSide + (FromAbove - FromSide) * way) * HalfHeight) * 180 / MathF.PI;
    }

    [NotCopied]
    public Shot Shot
    {
        get => shot;
        set => (shot, hasChanged) = (value, true);
    }

    /// <summary>How far the view is turned around the pile, in degrees.</summary>
    [NotCopied]
    public float Turn
    {
        get => turn;
        set => (turn, hasChanged) = (value, true);
    }

    /// <summary>Goes over to another view; whatever moved it before ends.</summary>
    public async Task Move(Shot to, float seconds, CancellationToken token, SkipToken skip)
    {
        var (from, renewed) = (shot, Tween.Renew(this));
        Tween.Run(seconds, Ease.InOutSine, way => Shot = Shot.Mix(from, to, way), renewed, skip).Detach();
        await Tween.Wait(seconds, token, skip);
    }

    /// <summary>At once, as a hand leads it.</summary>
    public void MoveSoon(Vector3 place)
    {
        Tween.Renew(this);
        Shot = shot with { Place = place with { Y = 0 } };
    }

    public async Task TurnTo(float degrees, float seconds, Ease ease, CancellationToken token, SkipToken skip)
    {
        var from = turn;
        await Tween.Run(seconds, ease, way => Turn = from + (degrees - from) * way, token, skip);
    }

    public void LateUpdate()
    {
        if (!hasChanged)
            return;
        hasChanged = false;
        (Transform.LocalPosition, Transform.LocalRotation) = (shot.Place with { Y = 0 }, Rotation.Euler(0, turn, 0));
        eye.LocalRotation = Rotation.Euler(shot.Tilt, 0, 0);
        eye.LocalPosition = Vector3.Transform(new Vector3(0, 0, -shot.Distance), Rotation.Euler(shot.Tilt + DegreesBelow(shot.Tilt), 0, 0));
    }

    protected override void OnEnabled()
    {
        eye = Object.Children[0].Transform;
        hasChanged = true;
        LateUpdate();
    }
}

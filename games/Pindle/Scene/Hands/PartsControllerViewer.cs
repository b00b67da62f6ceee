using VelkSound;

namespace GameScene.Pindle;

/// <summary>
/// The chip that the face maker has chosen, in the hand or just laid: where it is, how it is turned, and what is heard of it. The same on
/// all tables.
/// </summary>
public sealed class PartsControllerViewer : DisposableDisposer
{
    private const float FlipSeconds = 0.3f;
    private const float ReturnSeconds = 0.15f;

    /// <summary>Into its way, while it is carried: in degrees for each unit of the table a second.</summary>
    private const float Lean = 9;
    private const float MostLean = 20;
    private const float SecondsToLean = 0.07f;

    /// <summary>Less than that, in degrees a frame, can't be heard.</summary>
    private const float Still = 0.5f;

    private readonly SerialDisposable turning = new();
    private readonly FaceStack face;
    private readonly Transform chip;
    private readonly Transform eye;
    private readonly bool initFlipped;
    private Vector3 hand;
    private Vector3 handBefore;
    private Quaternion upright;
    private Vector2 lean;
    private double flipStart = double.MinValue;
    private bool isTurning;

    /// <param name="eye">From where the players look at it.</param>
    public PartsControllerViewer(ChipId id, Transform chip, FaceStack face, Transform eye)
    {
        (ChipId, this.chip, this.face, this.eye) = (id, chip, face, eye);
        (Flipped, Rotation) = (ChipPlaces.IsFlipped(chip.LocalRotation), ChipPlaces.DegreesOf(chip.LocalRotation));
        (initFlipped, upright) = (Flipped, chip.LocalRotation);
        turning.AddTo(this);
        Tween.Renew(chip);
        hand = handBefore = Seen(chip.Position, ChipPlaces.Held);
    }

    public ChipId ChipId { get; }

    public Transform ChipObject => chip;

    public bool Flipped { get; private set; }

    /// <summary>In degrees about the upright axis.</summary>
    public float Rotation { get; set; }

    /// <summary>Lying, not held.</summary>
    public bool Released { get; private set; }

    /// <summary>Where it would lie if it were let go.</summary>
    public Vector3 Landing => Seen(hand, ChipPlaces.OnFace);

    private bool FlipAnimating => GameTime.Time < flipStart + FlipSeconds;

    public void Grab()
    {
        SoundHolder.Play(Se.PindlePartsPick);
        Released = false;
    }

    /// <summary>Where it is held.</summary>
    public void SetPosition(Vector3 world) => hand = Seen(world, ChipPlaces.Held);

    /// <summary>Turns the chip over.</summary>
    /// <param name="force">Even while it is still turning over.</param>
    public bool Flip(bool force)
    {
        if (FlipAnimating && !force)
            return false;
        SoundHolder.Play(Se.PindlePartsFlip);
        (flipStart, Flipped) = (GameTime.Time, !Flipped);
        return true;
    }

    public void Update()
    {
        chip.Position = Seen(hand, Released && !FlipAnimating ? face.HeightOf(ChipId) : ChipPlaces.Held);
        LeanInto(hand - handBefore);
        handBefore = hand;
        Turn();
    }

    /// <summary>As it will lie, without any movement.</summary>
    public void FixAnimation()
    {
        flipStart = double.MinValue;
        Update();
        lean = Vector2.Zero;
        Turn();
        Hear(false);
    }

    /// <summary>Lets go: the chip lies on top of the face, or goes back to where it waits.</summary>
    public void Release(bool onBoard)
    {
        SoundHolder.Play(onBoard ? Se.PindlePartsSet : Se.PindlePartsCancel);
        FixAnimation();
        Released = true;
        if (onBoard)
        {
            face.Put(ChipId);
            Update();
            return;
        }
        face.Take(ChipId);
        Return(Tween.Renew(chip)).Detach();
    }

    /// <summary>Back at once, with the side up that was up before.</summary>
    public void ForceRelease()
    {
        (chip.LocalPosition, chip.LocalRotation) = (Vector3.Zero, ChipPlaces.Turned(0, initFlipped));
        face.Take(ChipId);
        Hear(false);
    }

    /// <summary>
    /// The place at that height over the slot which the players see where they see the other one. A chip that is taken up and let go stays
    /// where it was to their eyes.
    /// </summary>
    private Vector3 Seen(Vector3 place, float height)
    {
        var level = chip.Parent!.ToWorld(new Vector3(0, height, 0)).Y;
        return Vector3.Lerp(place, eye.Position, (level - place.Y) / (eye.Position.Y - place.Y));
    }

    private void LeanInto(Vector3 way)
    {
        if (GameTime.DeltaTime <= 0)
            return;
        var wanted = Released ? Vector2.Zero : new Vector2(way.X, way.Z) * (Lean / GameTime.DeltaTime);
        if (wanted.Length() > MostLean)
            wanted *= MostLean / wanted.Length();
        lean = Vector2.Lerp(lean, wanted, MathF.Min(GameTime.DeltaTime / SecondsToLean, 1));
    }

    private void Turn()
    {
        var before = upright;
        var leaning = Ludaro.Engine.Rotation.About(Vector3.UnitX, lean.Y) * Ludaro.Engine.Rotation.About(Vector3.UnitZ, -lean.X);
        if (FlipAnimating)
        {
            var way = (float)((GameTime.Time - flipStart) / FlipSeconds);
            chip.LocalRotation = leaning * ChipPlaces.Turned(Rotation, false)
                * Ludaro.Engine.Rotation.About(Vector3.UnitX, 180 * (Flipped ? way : 1 + way));
            Hear(false);
            return;
        }
        upright = ChipPlaces.Turned(Rotation, Flipped);
        chip.LocalRotation = leaning * upright;
        Hear(MathF.Abs(Quaternion.Dot(before, upright)) < MathF.Cos(Still * MathF.PI / 360));
    }

    private async Task Return(CancellationToken token)
    {
        await Task.WhenAll(
            chip.MoveLocalTo(new Vector3(0, ChipPlaces.Held, 0), ReturnSeconds, Ease.OutQuart, token),
            chip.TurnLocalTo(ChipPlaces.Turned(0, Flipped), ReturnSeconds, Ease.OutQuart, token));
        chip.LocalPosition = Vector3.Zero;
    }

    private void Hear(bool isHeard)
    {
        if (isHeard == isTurning)
            return;
        isTurning = isHeard;
        turning.Disposable = isHeard ? SoundHolder.Get(Se.PindlePartsRotate)?.PlayLoops() : null;
    }
}

using GameScene.StageComponent;

namespace GameScene.Pindle;

/// <summary>What a hand does with the chips, frame by frame.</summary>
internal interface IDrawController
{
    /// <summary>The chip in the hand.</summary>
    ChipId? Held { get; }

    /// <summary>The chip that the hand would take now.</summary>
    ChipId? Pointed { get; }

    void Update();
}

/// <summary>
/// The hands over the face: that of this device's face maker, who moves, turns and lays chips, or that of another one, as it was sent.
/// </summary>
public sealed class PartsController : Component, IUpdate
{
    /// <summary>The most points of a way in a second.</summary>
    public const int SplineSamplingRate = 6;

    public const float RotatePerSeconds = 180;

    private Match match = null!;
    private SceneElements scene = null!;
    private IReadOnlyDictionary<ChipId, Transform> chips = null!;
    private IDrawController? controller;
    private ChipSprings springs = null!;

    internal InGameEditUi Ui { get; private set; } = null!;

    internal FaceStack Face { get; private set; } = null!;

    internal IReadOnlyDictionary<ChipId, Transform> Chips => chips;

    /// <summary>Two corners of the screen's part in which face and chips lie, in pixels.</summary>
    internal (Vector2 Low, Vector2 High) Field
    {
        get
        {
            var (near, far) = (ChipPlaces.Corners.Nearest * ChipPlaces.Scale, ChipPlaces.Corners.Farthest * ChipPlaces.Scale);
            var (low, high) = (scene.MainCamera.WorldToScreen(near), scene.MainCamera.WorldToScreen(far));
            return (low, high with { X = scene.MainCamera.WorldToScreen(near with { X = far.X }).X });
        }
    }

    public void Setup(Match match, SceneElements scene, InGameEditUi ui, IReadOnlyDictionary<ChipId, Transform> chips)
    {
        (this.match, this.scene, Ui, this.chips) = (match, scene, ui, chips);
        (Face, springs) = (new FaceStack(chips), new ChipSprings(chips));
    }

    /// <summary>Shows the hand of whoever makes the face.</summary>
    public void Watch(PlayerId maker) => controller = new DrawControllerOther(this, maker);

    /// <summary>Lets a player of this device make the face. Ends when the player says that it is done.</summary>
    public async Task Make(PlayerId maker, Operator @operator, CancellationToken cancellationToken)
    {
        var hand = new DrawControllerSelf(this, new HandMessages(match.InputEvents, maker), @operator);
        controller = hand;
        try
        {
            await hand.Finished.WaitAsync(cancellationToken);
        }
        finally
        {
            Ui.Hide();
        }
    }

    /// <summary>The time is over: what is in the hand of this device's player falls where it is.</summary>
    public void Let() => (controller as DrawControllerSelf)?.Let();

    /// <summary>Whoever has just come has missed how this device's player laid the chosen chip.</summary>
    public void TellNewcomer() => (controller as DrawControllerSelf)?.TellNewcomer();

    public void Receive(IHandEvent seen) => (controller as DrawControllerOther)?.Receive(seen);

    /// <summary>All chips wait beside the face again.</summary>
    public void Clear()
    {
        controller = null;
        springs.Rest();
        Face.Clear();
    }

    /// <summary>Puts a chip where it counts. The hand of this device knows better: its own words come back late.</summary>
    public void MakeFaceParts(ChipLayout layout)
    {
        if (IsInOwnHand(layout.Id))
            return;
        (controller as DrawControllerOther)?.MoveEnd(layout.Id);
        var chip = chips[layout.Id];
        Tween.Renew(chip);
        (chip.LocalPosition, chip.LocalRotation) = (layout.Position, layout.Rotate);
        Face.Put(layout.Id);
    }

    /// <summary>Puts a chip back beside the face, if it isn't there already.</summary>
    public void MakeFacePartsRelease(ChipId chip)
    {
        if (!Face.Contains(chip) || IsInOwnHand(chip))
            return;
        using var viewer = View(chip);
        viewer.Release(onBoard: false);
    }

    /// <summary>From now on all tables show the face that counts.</summary>
    public void MakeFaceFinish()
    {
        (controller as DrawControllerOther)?.Finish();
        controller = null;
        Ui.Hide();
        foreach (var layout in match.Face)
            MakeFaceParts(layout);
    }

    public void Update()
    {
        controller?.Update();
        springs?.Update(controller?.Pointed, controller?.Held);
    }

    internal PartsControllerViewer View(ChipId chip) => new(chip, chips[chip], Face, scene.MainCamera.Transform);

    internal void ShowTools(CursorNaviType tools, Vector2 cursor, Transform? chosen)
    {
        var (middle, radius) = (scene.FaceBase.Transform.Position, ChipPlaces.FaceRadius * ChipPlaces.Scale);
        var face = scene.MainCamera.WorldToScreen(middle);
        var edge = scene.MainCamera.WorldToScreen(middle + new Vector3(0, 0, -radius));
        Ui.IsFaceEmpty = Face.IsEmpty;
        Ui.Show(tools, cursor, chosen == null ? null : ScreenPlaceOf(chosen), (face, Vector2.Distance(face, edge)), controller?.Pointed != null);
    }

    internal Vector2 ScreenPlaceOf(Transform chip) => scene.MainCamera.WorldToScreen(chip.Position);

    /// <summary>What a pointer or cursor points at, at that height over the table.</summary>
    internal Vector3? PlaceAt(Vector2 screen, float height) => scene.MainCamera.ScreenToRay(screen).MeetLevel(height);

    internal bool IsOnFace(Vector3 place) => scene.IsOnFace(place);

    private bool IsInOwnHand(ChipId chip) => controller is DrawControllerSelf own && own.HasMoved(chip);
}

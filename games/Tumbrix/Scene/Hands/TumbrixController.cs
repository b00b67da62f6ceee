using GameScene.Tumbrix.Window;
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>What somebody does with the pieces of a turn, frame by frame.</summary>
internal interface IPutObjectsController : IDisposable
{
    void Update();
}

/// <summary>
/// The hands over the pile: that of this device's turn player, or that of another one, as it was sent. It also turns the view around the pile, whoever
/// plays.
/// </summary>
public sealed class TumbrixController : Component, IUpdate
{
    /// <summary>Degrees a second.</summary>
    private const float CameraRotateSpeed = 110;

    private Match match = null!;
    private SceneElements scene = null!;
    private ViewPhysicsObjectManager manager = null!;
    private PlacingUi ui = null!;
    private HeldPieces? pieces;
    private IPutObjectsController? controller;

    /// <summary>While something falls, all see the same.</summary>
    public bool CameraControlEnabled { get; set; }

    /// <summary>Somebody elsewhere places, or the game does, as the time is over.</summary>
    public bool IsWatching => controller is PutObjectsControllerOther;

    public static Se SoundOf(PutObjectState step) => step switch
    {
        PutObjectState.PutLumber => Se.TumbrixEditLumberSet,
        PutObjectState.PutHuman => Se.TumbrixEditHumanSet,
        _ => Se.TumbrixEditTreasureSet,
    };

    public void Setup(Match match, SceneElements scene, ViewPhysicsObjectManager manager, PlacingUi ui) =>
        (this.match, this.scene, this.manager, this.ui) = (match, scene, manager, ui);

    /// <summary>Shows the pieces of whoever places now.</summary>
    /// <param name="isSilent">It all happened before.</param>
    public void Watch(StartPutObjects start, Func<bool> isSilent)
    {
        Deactivate();
        pieces = new HeldPieces(scene, manager, start);
        controller = new PutObjectsControllerOther(pieces, isSilent);
    }

    /// <summary>Lets a player of this device place them. Ends when all three are placed.</summary>
    public async Task Place(PlayerId player, Operator @operator, CancellationToken cancellationToken)
    {
        var placements = match.Placements.ToDictionary();
        var plank = placements.TryGetValue(PutObjectState.PutLumber, out var placed)
            ? placed.Posture
            : await MainLoop.Current.OnWorker(() => match.Npc.FindPlace(PutObjectState.PutLumber, placements));
        cancellationToken.ThrowIfCancellationRequested();
        if (pieces == null)
            return;
        controller?.Dispose();
        var own = new PutObjectsControllerSelf(match, player, scene, pieces, ui, @operator, plank);
        controller = own;
        await own.Finished.WaitAsync(cancellationToken);
    }

    /// <summary>The time is over: what is in the hand stays where it is, and the rest finds a place by itself, which is seen like that of others.</summary>
    public IEnumerable<IPutMove> Complete(PlayerId player)
    {
        if (controller is not PutObjectsControllerSelf own)
            return match.Npc.Complete(player, match.Placements);
        var (placed, held) = own.Let();
        own.Dispose();
        controller = new PutObjectsControllerOther(pieces!, isSilent: () => false);
        return match.Npc.Complete(player, placed).Prepend(held).OfType<IPutMove>();
    }

    public void Receive(MoveObject move) => (controller as PutObjectsControllerOther)?.Receive(move);

    public void Receive(IPlacement placement) => (controller as PutObjectsControllerOther)?.Receive(placement);

    /// <summary>The pieces belong to the pile now.</summary>
    public void Deactivate()
    {
        controller?.Dispose();
        pieces?.Dispose();
        (controller, pieces) = (null, null);
    }

    public void Update()
    {
        if (match == null)
            return;
        var canTurn = CameraControlEnabled && WindowManager.Instance.AllowTouchObjectInGame();
        var pads = canTurn ? ReadPads() : default;
        var turning = canTurn ? ui.CameraTurning + pads.Turning : 0;
        if (CameraControlEnabled)
            ui.ShowCameraTurning(turning, pads.IsReady);
        if (turning != 0)
            scene.GazePoint.Turn += Math.Clamp(turning, -1, 1) * CameraRotateSpeed * GameTime.DeltaTime;
        controller?.Update();
    }

    protected override void OnDestroyed() => controller?.Dispose();

    /// <summary>Everybody's second stick, or the keys that turn a piece together with one more, which is held when they are ready for that.</summary>
    private (float Turning, bool IsReady) ReadPads()
    {
        var (turning, isReady) = (0f, false);
        foreach (var one in InputManager.Controllers.CurrentValue)
        {
            // A piece goes where the stick or the pointer leads it in the picture: nobody else turns that meanwhile.
            if (controller is PutObjectsControllerSelf placing && one != placing.Pad)
                continue;
            var pad = one.InGame;
            turning += MathF.Abs(pad.SubVector.X) > 0.1f ? pad.SubVector.X : 0;
            turning += pad.SquarePressing ? (pad.R1Pressing ? 1 : 0) - (pad.L1Pressing ? 1 : 0) : 0;
            isReady |= pad.SquarePressing;
        }
        return (turning, isReady);
    }
}

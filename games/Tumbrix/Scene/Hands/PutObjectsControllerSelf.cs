using GameScene.Tumbrix.Text;
using GameScene.Tumbrix.Window;
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>
/// Lets a player of this device place the pieces of a turn, one after the other. A piece goes with the hand, also over forbidden places;
/// if the time runs out there, it is back at its last good one. Each piece counts once it is put, and can be taken back until the last.
/// </summary>
internal sealed class PutObjectsControllerSelf : IPutObjectsController
{
    /// <summary>The others see the piece move so often.</summary>
    private const double SecondsBetweenPoses = 1.0 / 6;

    /// <summary>The view follows the piece smoothly: so much of the way is left after a sixtieth of a second.</summary>
    private const float LeftBehind = 0.86f;

    private readonly Match match;
    private readonly PlayerId player;
    private readonly SceneElements scene;
    private readonly HeldPieces pieces;
    private readonly PlacingUi ui;
    private readonly PlacingInput input;
    private readonly PlacementTest test;
    private readonly PlacingHand hand;
    private readonly MoveSoundDirector sounds = new();
    private readonly HandSteps steps = new(Core.Host.Presses);
    private readonly TaskCompletionSource finished = new();
    private readonly Dictionary<PutObjectState, IPlacement> sent;
    private PutObjectState step;
    private double lastPose;

    public PutObjectsControllerSelf(
        Match match, PlayerId player, SceneElements scene, HeldPieces pieces, PlacingUi ui, Operator @operator, Posture plank)
    {
        (this.match, this.player, this.scene, this.pieces, this.ui) = (match, player, scene, pieces, ui);
        input = new PlacingInput(scene, ui, @operator);
        test = new PlacementTest(match.Pile);
        hand = new PlacingHand(test);
        sent = match.Placements.ToDictionary();
        SoundHolder.Play(Se.TumbrixEditUiOn);
        foreach (var (done, placement) in sent)
            Put(done, placement.Posture);
        var next = PutObjectState.PutLumber;
        while (sent.ContainsKey(next))
            next++;
        hand.Take(PutObjectState.PutLumber, plank.Position, plank.Rotation, lumber: null);
        Enter(next);
    }

    /// <summary>All three are placed.</summary>
    public Task Finished => finished.Task;

    /// <inheritdoc cref="PlacingInput.Pad"/>
    public Controller? Pad => input.Pad;

    /// <summary>What counts so far. A piece that is still in the hand belongs to it if it may stand where it is, and has yet to be sent.</summary>
    public (IReadOnlyDictionary<PutObjectState, IPlacement> Placed, IPlacement? Held) Let()
    {
        IPlacement? held = null;
        if (hand.Accepted is { } posture && step < PutObjectState.Finished)
        {
            held = Note(posture);
            Put(step, posture);
        }
        Enter(PutObjectState.Finished);
        return (sent, held);
    }

    public void Update()
    {
        if (step == PutObjectState.Finished)
            return;
        var shape = PlacementTest.ShapeOf(step);
        var height = (hand.Accepted?.Position.Y ?? Raft.Top + shape.Half) * TableScene.Scale;
        var wish = input.Read(height);
        hand.Move(wish);
        if (wish.Degrees != 0)
            hand.Turn(wish.Degrees);
        sounds.Update(step, wish.Move.Length(), wish.Degrees != 0);
        var seating = Try();
        if (!wish.IsDragged)
            LeadGaze();
        ui.Show(step, hasPlace: hand.Accepted != null, Reason(seating));
        if (wish.Puts && seating.IsOk && hand.Accepted is { } posture && IsMeant())
            PutDown(posture);
        else if (wish.GoesBack && step > PutObjectState.PutLumber && IsMeant())
            GoBack();
        else
            Pass();
    }

    public void Dispose()
    {
        sounds.Dispose();
        test.Dispose();
        ui.Hide();
    }

    private bool IsMeant()
    {
        if (!steps.Allows(Pad?.ControllerId))
            return false;
        steps.Note();
        return true;
    }

    /// <summary>Tests the place under the hand, and shows what would come of it.</summary>
    private Seating Try()
    {
        var seating = hand.Try();
        pieces.Hold(step, new Posture(seating.Position, hand.Rotation), seating.IsOk);
        return seating;
    }

    private TumbrixText? Reason(Seating seating) => seating switch
    {
        { IsOk: true } => hand.IsBesidePlank ? TumbrixText.ErrorPutObjectsOnPutLumber : null,
        { IsSupported: true } => TumbrixText.ErrorPutObjectsConflict,
        _ when step != PutObjectState.PutLumber => TumbrixText.ErrorPutObjectsOnPutLumber,
        _ => match.Pile.Lumbers.Count > 0 ? TumbrixText.ErrorPutObjectsOnOtherLumber : TumbrixText.ErrorPutObjectsOnBase,
    };

    private void PutDown(Posture posture)
    {
        SoundHolder.Play(TumbrixController.SoundOf(step));
        match.InputEvents.Queue(Note(posture));
        Put(step, posture);
        Enter(step + 1);
    }

    private void Put(PutObjectState done, Posture posture)
    {
        test.Place(done, posture);
        pieces.Put(done, posture);
    }

    private void GoBack()
    {
        SoundHolder.Play(Se.TumbrixEditBackToPrevStep);
        pieces.Hide(step);
        step--;
        test.Take(step);
        var before = sent[step].Posture;
        hand.Take(step, before.Position, before.Rotation, step == PutObjectState.PutLumber ? null : sent[PutObjectState.PutLumber].Posture);
    }

    private void Enter(PutObjectState next)
    {
        step = next;
        if (next == PutObjectState.Finished)
        {
            pieces.LetGo();
            ui.Hide();
            finished.TrySetResult();
            return;
        }
        if (next == PutObjectState.PutLumber)
            return;
        var plank = sent[PutObjectState.PutLumber].Posture;
        var place = next == PutObjectState.PutChest ? OnPlank.ChestPlace(plank, sent[PutObjectState.PutHuman].Position) : plank.Position;
        hand.Take(next, place, Rotation.About(Vector3.UnitY, Core.Host.Random.NextSingle() * 360 - 180), plank);
        for (var turns = 0; turns < 3 && !Try().IsOk; turns++)
            hand.Turn(30);
    }

    /// <summary>What was sent before for the pieces on this one counts no more.</summary>
    private IPlacement Note(Posture posture)
    {
        foreach (var later in sent.Keys.Where(later => later > step).ToArray())
            sent.Remove(later);
        return sent[step] = match.Npc.Create(step, player, match.InputEvents.GetUniqueCommandCode(), posture);
    }

    private void Pass()
    {
        if (hand.Accepted is not { } posture || GameTime.Time - lastPose < SecondsBetweenPoses)
            return;
        lastPose = GameTime.Time;
        match.InputEvents.Queue(new InputViewTemporaryEvent(new MoveObject(step, posture.Position, posture.Rotation, player)));
    }

    private void LeadGaze()
    {
        var (gaze, goal) = (scene.GazePoint, PilePicture.Towards(new Vector3(hand.Cursor.X, 0, hand.Cursor.Y)));
        var left = MathF.Pow(LeftBehind, GameTime.DeltaTime * 60);
        if (Vector3.DistanceSquared(gaze.Shot.Place, goal) > 1e-6f)
            gaze.MoveSoon(Vector3.Lerp(goal, gaze.Shot.Place, left));
    }
}

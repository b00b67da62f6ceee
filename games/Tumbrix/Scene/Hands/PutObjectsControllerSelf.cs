using GameScene.Tumbrix.Text;
using GameScene.Tumbrix.Window;
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>
/// Lets a player of this device place the pieces of a turn, one after the other. A piece stays at its last good place while the hand goes on over a forbidden one.
/// Each piece counts once it is put, and can be taken back until the last.
/// </summary>
internal sealed class PutObjectsControllerSelf : IPutObjectsController
{
    /// <summary>The others see the piece move so often.</summary>
    private const double SecondsBetweenPoses = 1.0 / 6;

    /// <summary>From the middle of the raft.</summary>
    private const float Farthest = 15;

    /// <summary>The view follows the piece part of the way, and gets there smoothly: so much is left after a sixtieth of a second.</summary>
    private const float Follow = 0.4f;
    private const float LeftBehind = 0.86f;

    private readonly Match match;
    private readonly PlayerId player;
    private readonly SceneElements scene;
    private readonly HeldPieces pieces;
    private readonly PlacingUi ui;
    private readonly PlacingInput input;
    private readonly PlacementTest test;
    private readonly MoveSoundDirector sounds = new();
    private readonly TaskCompletionSource finished = new();
    private readonly Dictionary<PutObjectState, IPlacement> sent;
    private PutObjectState step;
    private Vector2 cursor;
    private Quaternion rotation;
    private Posture? accepted;
    private double lastPose;

    public PutObjectsControllerSelf(
        Match match, PlayerId player, SceneElements scene, HeldPieces pieces, PlacingUi ui, Operator @operator, Posture plank)
    {
        (this.match, this.player, this.scene, this.pieces, this.ui) = (match, player, scene, pieces, ui);
        input = new PlacingInput(scene, ui, @operator);
        test = new PlacementTest(match.Pile);
        sent = match.Placements.ToDictionary();
        SoundHolder.Play(Se.TumbrixEditUiOn);
        foreach (var (done, placement) in sent)
            Put(done, placement.Posture);
        var next = PutObjectState.PutLumber;
        while (sent.ContainsKey(next))
            next++;
        (cursor, rotation) = (new Vector2(plank.Position.X, plank.Position.Z), plank.Rotation);
        Enter(next);
    }

    /// <summary>All three are placed.</summary>
    public Task Finished => finished.Task;

    /// <summary>What counts so far; a piece that is still in the hand belongs to it if it may stand where it is.</summary>
    public IReadOnlyDictionary<PutObjectState, IPlacement> Let()
    {
        if (accepted is { } posture && step < PutObjectState.Finished)
        {
            Send(posture);
            Put(step, posture);
        }
        Enter(PutObjectState.Finished);
        return sent;
    }

    public void Update()
    {
        if (step == PutObjectState.Finished)
            return;
        var shape = PlacementTest.ShapeOf(step);
        var height = (accepted?.Position.Y ?? Raft.Top + shape.Half) * TableScene.Scale;
        var wish = input.Read(height);
        cursor = Vector2.Clamp(cursor + wish.Move, new Vector2(-Farthest), new Vector2(Farthest));
        if (wish.Degrees != 0)
            rotation = Quaternion.Normalize(Rotation.About(Vector3.UnitY, wish.Degrees) * rotation);
        sounds.Update(step, wish.Move.Length() > 0.001f, wish.Degrees != 0);
        var seating = Try();
        if (!wish.IsDragged)
            LeadGaze();
        ui.Show(step, canPut: accepted != null, Reason(seating));
        if (wish.Puts && accepted is { } posture)
            PutDown(posture);
        else if (wish.GoesBack && step > PutObjectState.PutLumber)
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

    /// <summary>Tests the place under the hand, and shows what would come of it.</summary>
    private Seating Try()
    {
        var seating = test.PutOnGround(step, new Vector3(cursor.X, 0, cursor.Y), rotation);
        var wanted = new Posture(seating.Position, rotation);
        if (seating.IsOk)
            accepted = wanted;
        pieces.Hold(step, accepted, wanted, seating.IsOk);
        return seating;
    }

    private TumbrixText? Reason(Seating seating) => seating switch
    {
        { IsOk: true } => null,
        { IsSupported: true } => TumbrixText.ErrorPutObjectsConflict,
        _ when step != PutObjectState.PutLumber => TumbrixText.ErrorPutObjectsOnPutLumber,
        _ => match.Pile.Lumbers.Count > 0 ? TumbrixText.ErrorPutObjectsOnOtherLumber : TumbrixText.ErrorPutObjectsOnBase,
    };

    private void PutDown(Posture posture)
    {
        SoundHolder.Play(TumbrixController.SoundOf(step));
        Send(posture);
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
        (cursor, rotation, accepted) = (new Vector2(before.Position.X, before.Position.Z), before.Rotation, before);
    }

    private void Enter(PutObjectState next)
    {
        (step, accepted) = (next, null);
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
        rotation = Rotation.About(Vector3.UnitY, Core.Host.Random.NextSingle() * 360 - 180);
        var place = next == PutObjectState.PutHuman ? plank.Position : BesidePerson(plank);
        cursor = new Vector2(place.X, place.Z);
        for (var turns = 0; turns < 3 && !Try().IsOk; turns++)
            rotation = Rotation.About(Vector3.UnitY, 30) * rotation;
    }

    /// <summary>On the plank, to that side of the person where more of it is left.</summary>
    private Vector3 BesidePerson(Posture plank)
    {
        const float Away = 3;
        var person = Vector3.Transform(sent[PutObjectState.PutHuman].Position - plank.Position, Quaternion.Inverse(plank.Rotation)).X;
        return plank.Position + Vector3.Transform(new Vector3(person + (person > 0 ? -Away : Away), 0, 0), plank.Rotation);
    }

    /// <summary>What was sent before for the same piece, or for those on it, leaves the room: who comes late hears only of the last.</summary>
    private void Send(Posture posture)
    {
        foreach (var before in sent.Values.Where(before => before.Step >= step).ToArray())
        {
            sent.Remove(before.Step);
            if (before.Code != EventCode.InGame)
                match.InputEvents.Delete(before.Code);
        }
        sent[step] = match.Npc.Create(step, player, match.InputEvents.GetUniqueCommandCode(), posture);
        match.InputEvents.Queue(sent[step]);
    }

    private void Pass()
    {
        if (accepted is not { } posture || GameTime.Time - lastPose < SecondsBetweenPoses)
            return;
        lastPose = GameTime.Time;
        match.InputEvents.Queue(new InputViewTemporaryEvent(new MoveObject(step, posture.Position, posture.Rotation, player)));
    }

    private void LeadGaze()
    {
        var (gaze, goal) = (scene.GazePoint, new Vector3(cursor.X, 0, cursor.Y) * (TableScene.Scale * Follow));
        var left = MathF.Pow(LeftBehind, GameTime.DeltaTime * 60);
        if (Vector3.DistanceSquared(gaze.Shot.Place, goal) > 1e-6f)
            gaze.MoveSoon(Vector3.Lerp(goal, gaze.Shot.Place, left));
    }
}

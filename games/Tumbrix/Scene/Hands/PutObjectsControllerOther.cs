/*
 * Replays poses and placements from elsewhere on the held pieces. A received pose only sets the
 * ends of a glide; Update draws the point reached in each frame and feeds the sounds. A placement
 * fixes its piece and moves on a step, where nothing is held until a pose arrives.
 */
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>Shows what the turn player at another device does with the pieces: they glide from pose to pose as these arrive.</summary>
internal sealed class PutObjectsControllerOther(HeldPieces pieces, Func<bool> isSilent) : IPutObjectsController
{
    private const float SecondsBetweenPoses = 0.2f;

    private readonly MoveSoundDirector sounds = new();
    private PutObjectState step = PutObjectState.PutLumber;
    /// <summary>
    /// Null until the step's first pose, which is therefore shown at once, without a glide from the
    /// previous piece.
    /// </summary>
    private Posture? from;
    private Posture to;
    private float since;

    public void Receive(MoveObject move)
    {
        if (move.State != step)
            GoTo(move.State);
        // The right side is evaluated first, so a glide cut short goes on from where the piece is
        // seen.
        var next = new Posture(move.Position, move.Rotation);
        (from, to, since) = (from == null ? next : Now, next, 0);
    }

    /// <summary>It counts there from now on.</summary>
    public void Receive(IPlacement placement)
    {
        if (!isSilent())
            SoundHolder.Play(TumbrixController.SoundOf(placement.Step));
        GoTo(placement.Step + 1);
        pieces.Put(placement.Step, placement.Posture);
    }

    public void Update()
    {
        if (from == null || step == PutObjectState.Finished)
            return;
        var before = Now;
        since += GameTime.DeltaTime;
        var now = Now;
        pieces.Hold(step, now, isAllowed: true);
        sounds.Update(step, Vector3.Distance(before.Position, now.Position), before.Rotation != now.Rotation);
    }

    public void Dispose() => sounds.Dispose();

    private Posture Now
    {
        get
        {
            // After 0.05 seconds a quarter of the way; from 0.2 on it rests at the goal.
            var way = MathF.Min(since / SecondsBetweenPoses, 1);
            return new Posture(Vector3.Lerp(from!.Value.Position, to.Position, way), Quaternion.Slerp(from.Value.Rotation, to.Rotation, way));
        }
    }

    private void GoTo(PutObjectState next)
    {
        if (next < step && !isSilent())
            SoundHolder.Play(Se.TumbrixEditBackToPrevStep);
        // Going back from chest to person hides both, but leaves the plank.
        for (var later = next; later < PutObjectState.Finished; later++)
            pieces.Hide(later);
        pieces.LetGo();
        (step, from) = (next, null);
    }
}

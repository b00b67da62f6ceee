/*
 * Shows the placing of a turn, from the look from above to the fall it may cause. StartPutObjects
 * opens it, ShowMove and ShowPut follow the pieces as they are moved and set down,
 * PutObjectsNotice adds them to the table, still lifted, and PutObjects lowers them and plays the
 * simulated result. The last two belong together: the notice fills lowered and begins the suspense
 * and the wait that PutObjects ends.
 */
using GameScene.Tumbrix.Text;

namespace GameScene.Tumbrix;

/// <content>A plank, a person and a chest find their places, and then gravity decides.</content>
public sealed partial class View
{
    /// <summary>
    /// Kept until the next notice, since a replay runs Lower again, even the one at the game's
    /// result.
    /// </summary>
    private (Transform Piece, Vector3 From)[] lowered = [];

    private async Task StartPutObjects(StartPutObjects start, CancellationToken token)
    {
        Play(Music.Place, 0.5f);
        window.Say(start.TurnPlayer, TumbrixText.NaviPutObjectsSelf, TumbrixText.NaviPutObjectsOthers);
        window.Placing.ShowLifted(components.PictureOf(start.HumanId));
        window.Placing.ShowStep(PutObjectState.PutLumber);
        Hands.Watch(start, () => SkipToken.IsRequested);
        await Look(PilePicture.Above, 0.5f / Pace, token);
        // The sea stands still while pieces are placed; the notice sets it going again.
        water.TimeScale = 0;
        StartClock(start.TurnPlayer);
    }

    private void ShowMove(MoveObject move)
    {
        if (match.IsHere(move.Player) && match.SimulatedSeconds == null)
            return;
        window.Placing.ShowStep(move.State);
        Hands.Receive(move);
    }

    private void ShowPut(IPlacement placement)
    {
        Hands.Receive(placement);
        // The placement carries the step just done, so the one after it is shown.
        if (Hands.IsWatching)
            window.Placing.ShowStep(placement.Step + 1);
    }

    private async Task PutObjectsNotice(PutObjectsNotice notice, CancellationToken token)
    {
        Hands.Deactivate();
        foreach (var piece in notice.New.All)
            manager.Add(piece, notice.TurnPlayer);
        // These positions are the lifted ones: Lower subtracts LiftLumber from them.
        lowered = [.. notice.New.All.Select(piece => (manager.ViewObjects[piece.PhysicsObjectId].Transform, piece.Position))];
        water.TimeScale = 1;
        windows.Time.Hide();
        window.SayNothing();
        window.Placing.ShowStep(PutObjectState.None);
        BeginSuspense(isRisky: true);
        var shot = PilePicture.Of(match.Pile, PilePicture.Side);
        await Task.WhenAll(
            Wait(0.75f / Pace, token),
            scene.GazePoint.Move(shot with { Place = PilePicture.Towards(notice.New.Lumber.Position) }, 0.6f / Pace, token, SkipToken));
        BeginProcessing();
    }

    /// <summary>The plank comes down, with everything on it.</summary>
    private async Task Lower(float speed, bool isHeard, CancellationToken token, SkipToken skip)
    {
        // A replay finds the pieces already lowered, so each run starts from the noted height.
        foreach (var (piece, from) in lowered)
            piece.LocalPosition = from;
        if (!isHeard)
            await Tween.Wait(1, token, skip);
        await Task.WhenAll(lowered.Select(put => put.Piece.MoveLocalTo(
            put.From - new Vector3(0, SimulatorWrapper.LiftLumber, 0), 0.5f / speed, Ease.InOutSine, token, skip)));
    }

    private async Task PutObjects(PutObjects put, CancellationToken token)
    {
        EndProcessing();
        await Lower(Pace, isHeard: true, token, SkipToken);
        await PhysicsAnimation(put.Board, put.TurnPlayer, put.SceneAnimation, put.Result, Lower, hasPlaced: true, token);
        // Comes before ShowFallen, so that KeepsObjects is set by the time RemoveFallen runs.
        Keep(put.SceneAnimation, Lower, put.Board);
        await ShowFallen(put.Board, put.TurnPlayer, put.SceneAnimation, put.Result, token);
        EndSuspense();
    }
}

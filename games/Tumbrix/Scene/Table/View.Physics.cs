/*
 * Shows what gravity does to the pile after a move, and what the fall costs. BeginSuspense notes
 * the view's turn and the water's time and may take the view from the players; EndSuspense hands
 * it back, so a move calls both, in this order. Between them PhysicsAnimation plays the simulated
 * fall and may pass it on to Replay, which starts from the noted values. ShowFallen then takes
 * what fell off the table. Both kinds of move share this code and differ in the PreAnimation they
 * hand in.
 */
using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>What a player does to the pile before gravity decides: a replay shows it too, after a moment in which nothing happens.</summary>
internal delegate Task PreAnimation(float speed, bool isHeard, CancellationToken token, SkipToken skip);

/// <content>A drum roll, the fall, and the fall once more.</content>
public sealed partial class View
{
    /// <summary>
    /// Shared by the water, the pieces and the splashes, so that they stay in step. A PreAnimation
    /// divides by it: a lowering of 0.5 s takes 0.5 / (1/3) = 1.5 s.
    /// </summary>
    private const float ReplaySpeed = 1f / 3;

    /// <summary>Degrees a second, in suspense and in a replay.</summary>
    private const float SlowTurn = 4;
    private const float ReplayTurn = 10;

    /// <summary>
    /// A row pairs the sounds of one splash, live and replayed. With 6 as the id of NextLumber the
    /// first splash takes row (0 + 6) % 4 = 2, the next ones rows 3 and 0.
    /// </summary>
    private static readonly (Se Fall, Se Replay)[] FallSounds =
    [
        (Se.TumbrixJudgeSubmergedA, Se.TumbrixJudgeSubmergedReplayA), (Se.TumbrixJudgeSubmergedB, Se.TumbrixJudgeSubmergedReplayB),
        (Se.TumbrixJudgeSubmergedC, Se.TumbrixJudgeSubmergedReplayC), (Se.TumbrixJudgeSubmergedD, Se.TumbrixJudgeSubmergedReplayD),
    ];

    /// <summary>
    /// Assigning a handle, or null, disposes the one before, so ending a roll twice does no harm.
    /// </summary>
    private readonly SerialDisposable drumRoll = new();
    private readonly SerialDisposable cameraRotation = new();
    /// <summary>
    /// Noted by BeginSuspense even without risk, because a lift without a drum roll may still drop
    /// something and be replayed.
    /// </summary>
    private float cameraDefaultTurn;
    private float waterTime;

    /// <summary>If something may fall, nobody turns the view from now on, but it goes round by itself.</summary>
    private void BeginSuspense(bool isRisky)
    {
        (cameraDefaultTurn, waterTime) = (scene.GazePoint.Turn, water.Time);
        if (!isRisky)
            return;
        HoldView();
        if (SkipToken.IsRequested)
            return;
        sounds.Stop(0.1f);
        drumRoll.Disposable = SoundHolder.Get(Se.TumbrixJudgeDrumroll)?.PlayLoops();
        TurnSlowly(SlowTurn);
    }

    private void EndSuspense()
    {
        drumRoll.Disposable = cameraRotation.Disposable = null;
        // Control that is still enabled was not taken, so the view stays where the player turned
        // it.
        if (Hands.CameraControlEnabled)
            return;
        scene.GazePoint.Turn = cameraDefaultTurn;
        Hands.CameraControlEnabled = window.CameraControlVisible = true;
    }

    private void HoldView() => Hands.CameraControlEnabled = window.CameraControlVisible = false;

    private void TurnSlowly(float speed) => cameraRotation.Disposable =
        Observable.EveryUpdate().Subscribe(_ => scene.GazePoint.Turn += speed * GameTime.DeltaTime);

    private Task TurnBack(CancellationToken token)
    {
        // Otherwise each frame would go on adding to the turn while TurnTo moves it back.
        cameraRotation.Disposable = null;
        return scene.GazePoint.TurnTo(cameraDefaultTurn, 0.3f, Ease.InOutSine, token, SkipToken);
    }

    private async Task PhysicsAnimation(
        Board board, PlayerId player, SceneAnimation animation, SimulationResult result, PreAnimation before, bool hasPlaced, CancellationToken token)
    {
        var fell = 0;
        // After a lift without a drum roll the view is not held yet.
        HoldView();
        await manager.Animation(animation, 1, place =>
        {
            // The first splash ends the suspense; for later ones this does nothing.
            drumRoll.Disposable = null;
            Splash(place, 1, SoundsOfFall(fell++).Fall);
        }, token, SkipToken);
        drumRoll.Disposable = null;
        if (!result.HasDroppedAnyObject)
        {
            await Task.WhenAll(SoundHolder.PlayWait(Se.TumbrixJudgeDrumrollEnd, token, SkipToken), TurnBack(token));
            await window.Success(board, player, hasPlaced, Pace, token, SkipToken);
            return;
        }
        await Wait(1.3f, token);
        // Among several players a fall without chests is told without a replay. Alone, any fall
        // goes on to it.
        if (result.DroppedChests.Count == 0 && !board.IsSolo)
        {
            await TurnBack(token);
            await window.ShowDropped(token, SkipToken);
            if (hasPlaced)
                await window.ShowPlaced(board, player, Pace, token, SkipToken);
            return;
        }
        // No TurnBack on this way: Replay sets the turn itself, and after a skip EndSuspense does.
        await window.ShowDropped(token, SkipToken);
        if (!board.IsSolo)
            window.ShowLeft(board, player, result.DroppedChests);
        if (!SkipToken.IsRequested)
            await Replay(animation, before, enableSkipButton: true, token);
        window.Line.Show(match.Seats[player]);
    }

    /// <summary>The fall once more, slowly and from another side.</summary>
    private async Task Replay(SceneAnimation animation, PreAnimation before, bool enableSkipButton, CancellationToken token)
    {
        // A source of its own: a skip asked for here ends the replay and leaves the view's
        // SkipToken alone.
        var (over, fell, gaze) = (new SkipSource(), 0, scene.GazePoint);
        using var skipping = window.SkipRequest.Subscribe(_ => over.Request());
        var skip = over.Token;
        Play(Music.Replay);
        (water.Time, water.TimeScale) = (waterTime, ReplaySpeed);
        var shot = gaze.Shot;
        (gaze.Turn, gaze.Shot) = (cameraDefaultTurn - 30, PilePicture.OfFall(shot, animation));
        TurnSlowly(ReplayTurn);
        // Has to come before the PreAnimation, which then puts the pieces it moves at their own
        // start; later, this would overwrite them.
        manager.ResetPosition(animation, 0);
        await Task.WhenAll(window.ReplayStart(enableSkipButton, token, skip), before(ReplaySpeed, isHeard: false, token, skip));
        await manager.Animation(animation, ReplaySpeed, place =>
            Splash(place, ReplaySpeed, SoundsOfFall(fell++).Replay), token, skip);
        await Tween.Wait(match.Board.Phase == Phase.GameResult ? 2.5f : 1.5f, token, skip);
        await window.ReplayFinish(token, skip);
        cameraRotation.Disposable = null;
        (gaze.Turn, gaze.Shot, water.TimeScale) = (cameraDefaultTurn, shot, 1);
        sounds.Stop(0.5f);
    }

    /// <summary>Each turn begins with another one, and a replay with the same.</summary>
    private (Se Fall, Se Replay) SoundsOfFall(int number) => FallSounds[(number + match.Board.NextLumber.Id.Value) % FallSounds.Length];

    private void Splash(Vector3 place, float speed, Se sound)
    {
        var splash = components.GetWaterSplash.Instantiate(scene.World);
        splash.Transform.LocalPosition = place;
        splash.Get<WaterSplashObject>()!.PlaySpeed = speed;
        Play(sound);
    }

    /// <summary>What has fallen leaves the table: chests are counted, and people swim.</summary>
    private async Task ShowFallen(Board board, PlayerId player, SceneAnimation? animation, SimulationResult result, CancellationToken token)
    {
        // ToArray reads the places at once, before RemoveFallen takes the pieces away.
        var fellAt = result.DroppedHumans.Select(human => (human, manager.GetHumanObject(human)!.Transform.LocalPosition)).ToArray();
        if (animation != null)
            manager.RemoveFallen(animation);
        if (result.DroppedChests.Count > 0 && !board.IsSolo)
            await window.DropChests(board, player, result.DroppedChests, token, SkipToken);
        window.SyncScore(board, player);
        await Float(fellAt, token);
    }
}

/*
 * Plays the events of the game on the table. The constructor subscribes one handler for each kind
 * of event, and the task a handler returns tells the sender when the showing is over. Until Synced
 * arrives the view is catching up: animations are skipped and the music is mute. The small
 * movement helpers at the end pass the present skip token along, so handlers that use them need
 * not care whether they are catching up.
 */
namespace GameScene.Morvane;

/// <summary>
/// The table of one game: it shows what the flow tells, one event after the other, and the flow waits for it. A member who comes late sees
/// only where everything ended.
/// </summary>
public sealed partial class View : DisposableDisposer
{
    /// <summary>Chips are piled that far apart.</summary>
    private const float ChipHeight = 0.025f;

    /// <summary>The submarine waits there while the sea changes.</summary>
    private const float BoardWaitHeight = 2;

    private readonly Match match;
    private readonly ITypedTaskMessageReceiver<IGameViewEvent> viewEvents;
    private readonly IRoomModel model;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly DiceAnimationAsset diceThrows;
    private readonly IInGameWindow window;
    private readonly ICommonInGameWindow common;
    private readonly TableSounds sounds;
    private readonly Dictionary<PlayerId, IPlayerUi> playerUis = [];
    private readonly Dictionary<PlayerId, HeldChips> heldChips = [];
    private readonly Dictionary<ChipId, SceneObject> chips = [];
    private readonly Dictionary<PlayerId, SceneObject> explorers = [];
    private readonly Dictionary<PlayerId, CircleShadow> shadows = [];
    /// <summary>
    /// The constructor leaves this and the air marker empty, so nothing may touch them before they
    /// have been assigned.
    /// </summary>
    private BoardElements submarine = null!;
    private Transform airMarker = null!;
    private Vector3 cameraHome;
    /// <summary>
    /// True from the start, so that the events before Synced are shown without animation.
    /// </summary>
    private bool catchingUp = true;

    /// <param name="scene">Set up and empty.</param>
    public View(
        Match match, ITypedTaskMessageReceiver<IGameViewEvent> viewEvents, IRoomModel model, SceneElements scene, ComponentAsset components,
        DiceAnimationAsset diceThrows, IInGameWindow window, ICommonInGameWindow common, TableSounds sounds)
    {
        (this.match, this.viewEvents, this.model, this.scene, this.components) = (match, viewEvents, model, scene, components);
        (this.diceThrows, this.window, this.common, this.sounds) = (diceThrows, window, common, sounds);
        On<Setup>(Setup);
        On<RoundStart>(RoundStart);
        On<PutMyExplorer>(PutMyExplorer);
        On<PutMyExplorerAll>(PutMyExplorerAll);
        On<TurnStart>(TurnStart);
        On<ReduceAir>(ReduceAir);
        On<ChangeDirection>(ChangeDirection);
        On<RollDiceAndMove>(RollDiceAndMove);
        On<Search>(Search);
        On<TurnFinish>(TurnFinish);
        On<PointCalculation>(PointCalculation);
        On<ShowGameResult>(ShowGameResult);
        // Lasts until Synced; tied to the view as well, so the music does not stay mute if the
        // view is disposed before that.
        var silence = Sounds.Bgm.TemporaryMute().AddTo(this);
        On<Synced>((_, _) =>
        {
            // From here on the music is heard, and animations started later play in full, unless
            // the debug setting skips them.
            silence.Dispose();
            catchingUp = false;
            return Task.CompletedTask;
        });
        On<DiceRollStart>(DiceRollStart);
        On<DiceRollStop>(DiceRollStop);
    }

    /// <summary>Requested while this member hears of what happened before it came.</summary>
    private SkipToken SkipToken => catchingUp || Debug.DebugSkipAnimation ? SkipToken.Always : default;

    /// <summary>
    /// The subscription ends with the view, and the handler's task goes back to the receiver.
    /// </summary>
    private void On<T>(Func<T, CancellationToken, Task> show)
        where T : IGameViewEvent => viewEvents.Subscribe(show).AddTo(this);

    private bool IsSelf(PlayerId player) => match.MyPlayerIds.Contains(player);

    private Task TurnFinish(TurnFinish finished, CancellationToken token)
    {
        // There may be no turn to end, so null is allowed; clearing the field keeps a second
        // finish from disposing it again.
        turn?.Dispose();
        turn = null;
        window.TurnFinish();
        common.Time.Stop();
        common.TurnFinish();
        return Task.CompletedTask;
    }

    /// <summary>
    /// The skip token is read when the wait begins, so one begun while catching up is skipped even
    /// if Synced comes meanwhile.
    /// </summary>
    private Task Wait(float seconds, CancellationToken token) => Tween.Wait(seconds, token, SkipToken);

    /// <summary>
    /// Moves along all three axes at once; use Glide and Rise where height needs its own time or
    /// ease.
    /// </summary>
    private Task Move(Transform item, Vector3 place, float seconds, Ease ease, CancellationToken token) =>
        item.MoveTo(place, seconds, ease, token, SkipToken);

    private Task Turn(Transform item, Quaternion rotation, float seconds, Ease ease, CancellationToken token) =>
        item.TurnTo(rotation, seconds, ease, token, SkipToken);

    /// <summary>Across the table, not up or down.</summary>
    private Task Glide(Transform item, Vector3 place, float seconds, Ease ease, CancellationToken token) => Task.WhenAll(
        item.MoveAxisTo(0, place.X, seconds, ease, token, SkipToken), item.MoveAxisTo(2, place.Z, seconds, ease, token, SkipToken));

    /// <summary>
    /// Touches only axis 1, the height. Glide touches only axes 0 and 2, so both can run on the
    /// same item at once, for example to make an arc.
    /// </summary>
    private Task Rise(Transform item, float height, float seconds, Ease ease, CancellationToken token) =>
        item.MoveAxisTo(1, height, seconds, ease, token, SkipToken);

    /// <summary>From 0 to 1, for what differs between the members' tables.</summary>
    private static float Chance() => Core.Host.Random.NextSingle();
}

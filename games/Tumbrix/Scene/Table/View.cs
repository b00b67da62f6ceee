/*
 * Turns the events of a match into what is seen and heard on the table. The constructor builds the
 * helpers, ties their lifetimes to the view and binds handlers to event types; those handlers then
 * play the turns. A move arrives as a start, a notice and a result, and BeginProcessing and
 * EndProcessing span the time between the last two. The handlers share the manager of the pieces,
 * the swimmers in floating, and Pace and Look for timing and framing.
 */
using GameScene.Tumbrix.Window;

namespace GameScene.Tumbrix;

/// <summary>The raft in its sea, and what happens on it.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    private readonly Match match;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly TumbrixWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly TableRenderer water;
    private readonly PeoplePointer pointer;
    private readonly ViewPhysicsObjectManager manager;
    /// <summary>
    /// Holds who is in the water. People asks the manager first, and this only for those missing
    /// there.
    /// </summary>
    private readonly FloatingHumans floating;
    /// <summary>
    /// For the windows, darkened by OnPaper where needed; the pieces get the plain choice.
    /// </summary>
    private readonly IReadOnlyDictionary<PlayerId, Color> colors;
    /// <summary>
    /// Holds the timer of a long wait, so that disposing it calls the sign off.
    /// </summary>
    private readonly SerialDisposable processing = new();

    /// <summary>Playing alone is fast at first, and slower the more there is to lose.</summary>
    private float soloPace = 2;

    /// <param name="scene">Set up and empty.</param>
    public View(
        Match match, SceneElements scene, SceneObject table, ComponentAsset components, TumbrixWindows windows, TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components, this.windows, this.sounds) = (match, scene, components, windows, sounds);
        (window, water) = (windows.InGame, table.GetBelow<TableRenderer>()!);
        var choice = PieceColors.Choose(match.Seats, ComponentAsset.ChestColors, Color.Hex("E0A35C"), Color.Hex("128FA6"));
        colors = choice.ToDictionary(seat => seat.Key, seat => OnPaper(ComponentAsset.ChestColors[seat.Value]));
        manager = new ViewPhysicsObjectManager(scene.World, components, choice, match.Seats).AddTo(this);
        floating = new FloatingHumans(manager, components, match.Pile.Raft, match.RandomSeed);
        (Hands, pointer) = (scene.World.Add(new TumbrixController()), scene.World.Add(new PeoplePointer()));
        (pointer.Camera, pointer.People) = (scene.MainCamera, () => People);
        // The hands must not stay active when the view goes.
        Disposable.Create(Hands.Deactivate).AddTo(this);
        processing.AddTo(this);
        drumRoll.AddTo(this);
        cameraRotation.AddTo(this);
        // Handlers only set Selecting, for the choices of others as well, and the view follows
        // from here.
        window.Selecting.Subscribe(LeanTo).AddTo(this);
        // Skips the first value, so only a later change of the window's shape makes the shot anew,
        // with the tilt it has at that moment.
        ScreenUtility.TallChanges.Skip(1).Subscribe(_ => scene.GazePoint.Shot = PilePicture.Of(match.Pile, scene.GazePoint.Shot.Tilt)).AddTo(this);
        AddRaft(match.Pile.Raft);
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<TurnStart>(TurnStart);
        On<StartRemoveHuman>(StartRemoveHuman);
        On<RemoveHumanNotice>(RemoveHumanNotice);
        On<RemoveHuman>(RemoveHuman);
        On<StartPutObjects>(StartPutObjects);
        On<PutObjectsTemp>(put => ShowPut(put.Input));
        On<PutObjectsNotice>(PutObjectsNotice);
        On<PutObjects>(PutObjects);
        On<TurnEnd>(TurnEnd);
        On<ShowGameResult>(ShowGameResult);
        On<RemoveHumanSelecting>(ShowSelecting);
        On<MoveObject>(ShowMove);
        OnSynced<Synced>();
    }

    public TumbrixController Hands { get; }

    /// <summary>Somebody on the table was pressed.</summary>
    public Observable<HumanId> Pointed => pointer.Pressed;

    /// <summary>All five, wherever they are.</summary>
    private IReadOnlyDictionary<HumanId, SceneObject> People => match.Board.Humans.Keys
        .Select(human => (human, Shown: manager.GetHumanObject(human) ?? floating.People.GetValueOrDefault(human)))
        .Where(human => human.Shown != null)
        .ToDictionary(human => human.human, human => human.Shown!);

    /// <summary>A white chest is grey on a white plate.</summary>
    private static Color OnPaper(Color chest) => Color.Mix(chest, Palette.Ink, MathF.Min(MathF.Min(chest.R, chest.G), chest.B) > 0.7f ? 0.35f : 0);

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    /// <summary>
    /// Animations divide their seconds by it: alone, 0.5 s take 0.5 / 2 = 0.25 s at first.
    /// </summary>
    private float Pace => match.Board.IsSolo ? soloPace : 1;

    /// <summary>
    /// The shot is made from the pile as it is at the call, so a pile that changed needs another
    /// look.
    /// </summary>
    private Task Look(float tilt, float seconds, CancellationToken token) =>
        scene.GazePoint.Move(PilePicture.Of(match.Pile, tilt), seconds, token, SkipToken);

    /// <summary>Only a wait that is longer than usual says so.</summary>
    private void BeginProcessing()
    {
        const float Usual = 5;
        // While skipping no timer starts; EndProcessing can be called all the same.
        if (!SkipToken.IsRequested)
            processing.Disposable = Observable.Timer(TimeSpan.FromSeconds(Usual)).Subscribe(_ => window.ShowProcessing(true));
    }

    private void EndProcessing()
    {
        // Without this, a timer still running would show the sign after the result has come.
        processing.Disposable = null;
        window.ShowProcessing(false);
    }
}

using GameScene.Pindle.Window;

namespace GameScene.Pindle;

/// <summary>The table: it shows how a face grows, and takes a picture of it when all have guessed.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    /// <summary>Farther ahead, where only felt is: the cards are dealt there.</summary>
    private static readonly Vector3 Ahead = new(0, 0, 2.5f);

    private readonly Match match;
    private readonly SceneElements scene;
    private readonly Backdrop backdrop;
    private readonly ComponentAsset components;
    private readonly PindleWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly Vector3 farthest;
    private readonly Dictionary<ChipId, Transform> chips = [];
    private readonly Gallery gallery;
    private Transform face = null!;

    /// <summary>Where the camera went when it was last at the table.</summary>
    private (Vector3 Home, Vector3 Aside) look;

    /// <summary>The countdown is another player's: it ends no guess of this device.</summary>
    private readonly ReactiveProperty<bool> isOthersTime = new(false);

    /// <param name="scene">Set up, with the table in its place.</param>
    public View(
        Match match, SceneElements scene, SceneObject table, ComponentAsset components, PindleWindows windows, TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components, this.windows, window, this.sounds) =
            (match, scene, components, windows, windows.InGame, sounds);
        backdrop = table.Find("BG").Get<Backdrop>()!;
        farthest = scene.CameraPivot.Position;
        gallery = new Gallery(components);
        Hands = scene.Root.Add(new PartsController());
        match.Connection.Members.Skip(1).Subscribe(_ => Hands.TellNewcomer()).AddTo(this);
        TimeOver = windows.Time.CountdownFinished.CombineLatest(isOthersTime, (isOver, isOthers) => isOver && !isOthers)
            .ToReadOnlyReactiveProperty();
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<TurnStart>(TurnStart);
        On<MakeFace>(MakeFace);
        On<MakeFaceParts>(made => Hands.MakeFaceParts(made.ChipLayout));
        On<MakeFacePartsRelease>(taken => Hands.MakeFacePartsRelease(taken.Chip));
        On<MakeFaceResult>(MakeFaceResult);
        On<Guess>(Guess);
        On<GuessUpdate>(GuessUpdate);
        On<GuessResult>(GuessResult);
        On<GainPoints>(GainPoints);
        On<SkipRound>((_, token) => window.HideCards(token, SkipToken));
        On<TurnEnd>((round, token) => window.TurnEnd(round.Board, token, SkipToken));
        On<ShowGameResult>(ShowGameResult);
        On<GrabChip>(Hands.Receive);
        On<MoveChip>(Hands.Receive);
        On<FlipChip>(Hands.Receive);
        On<ReleaseChip>(Hands.Receive);
        OnSynced<Synced>();
        OnNewShape(window.ArrangeCards);
        OnNewShape(KeepTableInPicture);
    }

    public PartsController Hands { get; }

    /// <summary>The players of this device have no more time.</summary>
    public ReadOnlyReactiveProperty<bool> TimeOver { get; }

    /// <summary>
    /// From where the table is seen. A tall window has room for it below the seats, where it may be as wide as the window.
    /// </summary>
    private Vector3 CameraHome
    {
        get
        {
            // In units of the canvas: the seats end that far below its upper edge, and the table goes that far up from its middle.
            const float Seats = 240;
            const float Table = 128;
            var room = MathF.Max(TableScene.CanvasWidth / 2 / ScreenUtility.GetAspectRate() - Seats, 1);
            var distance = Math.Clamp(Table / room, TableScene.Nearest, 1);
            return farthest + TableScene.Gaze * (TableScene.CameraDistance * (1 - distance));
        }
    }

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    /// <param name="aside">From where it sees the table in the middle of the picture.</param>
    private Task MoveCameraHome(Vector3 aside, float seconds, Ease ease, CancellationToken token)
    {
        var (camera, from) = (scene.CameraPivot, scene.CameraPivot.Position);
        return Tween.Run(seconds, ease, Go, token, SkipToken);

        // The window can get another shape on the way.
        void Go(float way)
        {
            look = (CameraHome, aside);
            camera.Position = Vector3.Lerp(from, look.Home + aside, way);
        }
    }

    private bool KeepTableInPicture()
    {
        var camera = scene.CameraPivot;
        if (Vector3.Distance(camera.Position, look.Home + look.Aside) > 0.001f)
            return false;
        look.Home = CameraHome;
        camera.Position = look.Home + look.Aside;
        return true;
    }

    private Task MoveCamera(Vector3 place, float seconds, Ease ease, CancellationToken token) =>
        Move(scene.CameraPivot, place, seconds, ease, token);
}

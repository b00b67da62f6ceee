using GameScene.Oskary.Window;
using GameScene.StageComponent;
using VelkCore.Random;

namespace GameScene.Oskary;

/// <summary>
/// The scene of the crime. Only the device whose turn it is shows faces: all others see two backs that slide away and come back.
/// </summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    private static readonly Se[] ChipSets =
        [Se.OskaryChipSet1, Se.OskaryChipSet2, Se.OskaryChipSet3, Se.OskaryChipSet4, Se.OskaryChipSet5];

    private static readonly Se[] SuspectTurns = [Se.OskaryTileTurn1, Se.OskaryTileTurn2, Se.OskaryTileTurn3];

    private readonly Match match;
    private readonly SceneElements scene;
    private readonly SceneObject table;
    private readonly ComponentAsset components;
    private readonly OskaryWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly IReadOnlyDictionary<PlayerId, DetectiveChip> colors;
    private readonly Dictionary<PersonTileId, PersonTileObject> tiles = [];
    private readonly Dictionary<ChipId, DetectiveChipElements> chips = [];
    private readonly Dictionary<PlayerId, Transform> detectives = [];

    /// <summary>Lets pieces lie a little askew, alike on all tables.</summary>
    private readonly SystemRandom random;
    private CancellationTokenSource hovering = new();

    /// <param name="scene">Set up, with the table in its place.</param>
    public View(
        Match match, SceneElements scene, SceneObject table, ComponentAsset components, OskaryWindows windows, TableSounds sounds,
        IReadOnlyDictionary<PlayerId, DetectiveChip> colors)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.table, this.components) = (match, scene, table, components);
        (this.windows, window, this.sounds, this.colors) = (windows, windows.InGame, sounds, colors);
        random = new SystemRandom(new System.Random(unchecked(match.RandomSeed * 1849778543)));
        var picking = scene.Root.Add(new GameObjectSelector { TargetCamera = scene.MainCamera.Object.Get<Camera>()! });
        Selector = new PersonTileSelector(picking, tiles, scene.SuspectPosition[0].Y);
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<RoundStart>(RoundStart);
        On<TurnStart>(TurnStart);
        On<DeclareCriminal>(DeclareCriminal);
        On<TurnEnd>(TurnEnd);
        On<RoundResult>(RoundResult);
        On<ShowGameResult>(ShowGameResult);
        OnSynced<Synced>();
    }

    public PersonTileSelector Selector { get; }

    /// <summary>Where the camera stands while people look for the culprit: farther away for two, who also have the place E before them.</summary>
    private Vector3 Rest => match.Seats.Count == 2 ? new(0, -0.11f, -0.78f) : Vector3.Zero;

    private Quaternion NextJitter() => Rotation.About(Vector3.UnitY, random.NextRange(-1.5f, 1.5f));

    /// <summary>From whose side the table is seen: this device's player, or who begins the round.</summary>
    private Player Own(Board board) => match.MyPlayerIds.Count > 0 ? board.Players[match.MyPlayerIds[0]] : board.PlayerOrder[0];

    /// <summary>Who shares with this device what they look at; nobody where strangers watch.</summary>
    private Player? Seen(Board board) => match.MaySee(Own(board).Id) ? Own(board) : null;

    /// <summary>The own seat lies before the camera, the others follow in the order of play.</summary>
    private Seat SeatOf(Board board, Player player)
    {
        var order = board.PlayerOrder.ToList();
        var number = (order.IndexOf(player) - order.IndexOf(Own(board)) + order.Count) % order.Count;
        return new Seat(scene.SuspectPosition[1], number, order.Count);
    }

    private Task TurnCamera(Vector3 place, CancellationToken token) =>
        scene.MainCamera.MoveLocalTo(place, 1, Ease.InOutQuart, token, SkipToken);

    private void Play(Music music) => sounds.Play((int)music, 0.5f);

    /// <summary>About its own long axis, always to the same side.</summary>
    private Task TurnOver(Transform piece, float seconds, Ease ease, CancellationToken token)
    {
        var (from, jitter) = (piece.LocalRotation, NextJitter());
        return Tween.Run(seconds, ease, way => piece.LocalRotation =
            from * Rotation.About(Vector3.UnitZ, 180 * way) * Quaternion.Slerp(Quaternion.Identity, jitter, way), token, SkipToken);
    }

    private Task ShowEye(PersonTile? marked, CancellationToken token) => Task.WhenAll(
        tiles.Select(tile => tile.Value.SetEyeVisible(tile.Key == marked?.Id, token, SkipToken)).ToArray());

    private void HideMarks()
    {
        foreach (var tile in tiles.Values)
            tile.Watermark.Active = tile.Guilty.Active = false;
    }

    /// <summary>A player's side of the table.</summary>
    private sealed class Seat(Vector3 middle, int number, int players)
    {
        private const float TileRadius = 0.18f * TableScene.Scale;
        private const float ChipRadius = 0.12f * TableScene.Scale;
        private const float FarRadius = 0.5f * TableScene.Scale;

        public Vector3 Tile => At(TileRadius, number);

        public Vector3 Chip => At(ChipRadius, number);

        public Vector3 Far => At(FarRadius, number);

        public Quaternion Facing { get; } = Rotation.About(Vector3.UnitY, 360f * number / players);

        /// <summary>On the way to this seat from the one before it.</summary>
        public Vector3 TileOnTheWay(float way) => At(TileRadius, number - 1 + way);

        private Vector3 At(float radius, float seat)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 - MathF.Tau * seat / players);
            return middle + radius * new Vector3(cos, 0, sin);
        }
    }
}

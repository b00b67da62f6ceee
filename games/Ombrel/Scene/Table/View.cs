/*
 * Turns the events of a match into what is seen and heard at the table. The constructor builds the
 * pool, the spawn effect and the random source, then registers a handler for each kind of event.
 * Setup must come before the other handlers, since trash is null and cups is empty until it has
 * run. SetOrder then ties players to sides of the table for one auction. While the player chooses
 * a bid, the input's selection flows through WarnOfEnd to the trash and back to the window.
 */
using GameScene.Ombrel.Window;
using VelkCore.Random;

namespace GameScene.Ombrel;

/// <summary>The table of the auction. Stones are there only while something happens to them; windows show what everybody owns.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    private readonly Match match;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly OmbrelWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly IReadOnlyDictionary<PlayerId, Color> colors;
    private readonly StoneObjectPool pool;
    private readonly ParticleBurst spawnFx;
    private readonly Dictionary<PlayerId, SceneObject> cups = [];

    /// <summary>Scatters stones.</summary>
    private readonly SystemRandom random;

    /// <summary>Set up with the table.</summary>
    private Trash trash = null!;

    /// <summary>Each player's side of the table in this auction.</summary>
    private Dictionary<PlayerId, PlayerPositionElements> positions = [];

    /// <param name="scene">Set up and empty.</param>
    public View(
        Match match, SceneElements scene, ComponentAsset components, FxAsset fx, OmbrelWindows windows, TableSounds sounds,
        IReadOnlyDictionary<PlayerId, Color> colors)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components) = (match, scene, components);
        (this.windows, window, this.sounds, this.colors) = (windows, windows.InGame, sounds, colors);
        // The same match seed gives the same sequence of scatter. A product too large for its type
        // wraps round instead of throwing, which is enough for a seed.
        random = new SystemRandom(new System.Random(unchecked(match.RandomSeed * 19273)));
        pool = new StoneObjectPool(components, scene.World);
        spawnFx = fx.GetSpawnFx.Instantiate(scene.World).Get<ParticleBurst>()!;
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<RoundStart>(RoundStart);
        On<AuctionStart>(AuctionStart);
        On<Bid>(Bid);
        On<AuctionEnd>(AuctionEnd);
        On<RoundResult>(RoundResult);
        On<ShowGameResult>(ShowGameResult);
        OnSynced<Synced>();
    }

    private void Setup(Setup setup)
    {
        var board = setup.Board;
        var tray = TableTop.Lay(scene, components, board.Players.Count);
        // The trash needs the tray just laid, and a limit of stones that depends on the number of
        // players.
        trash = new Trash(tray, components, Constant.StoneCountForRoundEnd(board.Players.Count));
        window.LabelTrash(new SceneObject("Label", tray).With(new TrayLabel()));
        window.Input.Selecting.Subscribe(WarnOfEnd).AddTo(this);
        foreach (var player in board.Players.Keys)
        {
            var isOwn = match.IsHere(player);
            var cup = (isOwn ? components.GetCupSelfObject : components.GetCupOtherObject).Instantiate(scene.World);
            cup.Find("Colour").Get<MeshRenderer>()!.Color = colors[player];
            Portrait.Add(cup, match.Seats[player], height: 0.17f, distance: 0.23f, size: 0.17f);
            cup.Active = false;
            // Add throws for a player who already has a cup, so Setup can run just once for a
            // view.
            cups.Add(player, cup);
        }
        (windows.Common.Round.Current, windows.Common.Round.HideTotal) = (1, true);
        window.SetPlayer(colors);
        // One badge is made for each side in use, in the order of PlayerPositions. SetOrder picks
        // sides by the same index, so the two must keep the same order.
        window.Counts.Follow([.. scene.PlayerPositions.Take(board.Players.Count).Select(position => position.Point)]);
    }

    private async Task GameStart(GameStart start, CancellationToken token)
    {
        await Wait(0.4f, token);
        await window.ShowPlayers(token, SkipToken);
        await Wait(0.5f, token);
    }

    private async Task RoundStart(RoundStart round, CancellationToken token)
    {
        windows.Common.Round.Current = round.Board.Round;
        sounds.Play((int)Music.Start, 0.5f, loops: false);
        await window.RoundStart(token, SkipToken);
        window.TellTrash();
        // The handler goes on when the trash has been shown, so the headline stays readable until
        // a second after that.
        await trash.Show(round.Board.Trash.Select(stone => stone.Color), token, SkipToken);
        await Wait(1, token);
        window.Headline.Hide();
        // Stands last because the window and the trash must have finished showing this round
        // before they are handed over with the board.
        TableCheck.Run(round.Board, window, trash, pool);
    }

    /// <summary>The caretaker sits at the left, the others follow as they sit at the table.</summary>
    private void SetOrder(IReadOnlyList<Player> order)
    {
        // The index in the order picks the side: the third player gets PlayerPositions[2]. An
        // order longer than the list of positions throws.
        positions = order.Index().ToDictionary(seat => seat.Item.Id, seat => scene.PlayerPositions[seat.Index]);
        window.SetPlayerOrder(order);
    }

    /// <summary>Shows which rows these stones of the own hand would fill.</summary>
    private void WarnOfEnd(IReadOnlyList<StoneId> chosen) => window.TellEnd(trash.Warn([.. chosen.Select(Stone.GetColor)]));

    /// <summary>
    /// The query runs at once into an array, so each stone is rented a single time. The pieces
    /// start at scale zero and stay invisible until the caller scales them up.
    /// </summary>
    private StoneObject[] Rent(IEnumerable<Stone> stones) => [.. stones.Select(stone =>
    {
        var piece = pool.Rent(stone.Color);
        piece.Transform.LocalScale = Vector3.Zero;
        return piece;
    })];

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    /// <summary>
    /// Each call moves the shared random sequence on, so an added call changes the values of later
    /// ones.
    /// </summary>
    private float Scatter(float reach) => random.NextRange(-reach, reach);
}

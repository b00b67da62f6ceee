/*
 * Turns the events of a match into what is seen and heard at the table. The constructor prepares a
 * light for each seat and the start marker, then ties event types to their handlers; the base
 * class is given match.ViewEvents to take them from. Setup has to be handled before any event that
 * touches a card, since it creates the objects that CardOf looks up by id. TurnStart and TurnEnd
 * are a pair around a player's turn and share the lights and the in-game window.
 */
using GameScene.Krandel.Window;

namespace GameScene.Krandel;

/// <summary>The velvet with its cards and medals: it shows each step of the course.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    private readonly Match match;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly KrandelWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly TextSign pileNumber;
    private readonly Dictionary<PlayerId, SeatLight> lights;
    private readonly Dictionary<CardId, CardObject> cards = [];
    private readonly Transform startPlayer;

    /// <summary>As they sit around the table.</summary>
    private readonly PlayerId[] order;

    /// <summary>From whose seat the table is seen. Where nobody sits here, that is whoever acts first in the game.</summary>
    private readonly PlayerId viewPlayer;

    /// <param name="scene">Set up, with the table in it.</param>
    public View(Match match, SceneElements scene, SceneObject table, ComponentAsset components, KrandelWindows windows, TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components, this.sounds) = (match, scene, components, sounds);
        (this.windows, window) = (windows, windows.InGame);
        pileNumber = table.Find("PileNum").Get<TextSign>()!;
        order = match.OrderedPlayers;
        // OrderedPlayers begins with the player from whose seat the table is seen, so it must not
        // be empty.
        viewPlayer = order[0];
        lights = order.ToDictionary(player => player, _ => SeatLight.Create(scene.World));
        startPlayer = components.GetStartPlayer.Instantiate(scene.World).Transform;
        startPlayer.Object.Active = pileNumber.Object.Active = false;
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<RoundStart>(RoundStart);
        On<Action>(Action);
        On<UpdateKrandel>(UpdateKrandel);
        On<TakeCard>(TakeCard);
        On<DiscardCard>(DiscardCard);
        On<BetStart>(BetStart);
        On<Bet>(Bet);
        // A call and a raise are shown the same way: both hand their board and player to BetMade.
        On<BetCall>((call, token) => BetMade(call.Board, call.Player, token));
        On<BetRaise>((raise, token) => BetMade(raise.Board, raise.Player, token));
        On<BetPass>(BetPass);
        On<BetFinish>(BetFinish);
        On<BetOnPlayer>(BetOnPlayer);
        On<UpdateBetOnPlayer>(UpdateBetOnPlayer);
        On<BetOnPlayerFinish>(BetOnPlayerFinish);
        On<RoundResult>(RoundResult);
        On<GameResult>(GameResult);
        OnSynced<Synced>();
        OnNewShape(ArrangeAnew);
    }

    private Transform CardOf(Card card) => cards[card.Id].Transform;

    private void PlayLater(float seconds, Se se) => SoundHolder.PlayDelay(seconds, se, SkipToken);

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    private void Setup(Setup setup)
    {
        var board = setup.Board;
        (windows.Common.Round.Current, windows.Common.Round.Total) = (1, board.GameEndRound);
        // Add throws on an id that is already there, so this can run once per view, and no two
        // cards may share an id.
        foreach (var card in board.AllCards)
            cards.Add(card.Id, components.CreateCard(card.Id, scene.World));
        PutAway();
        window.SetPlayers(board, order);
        Arrange();
        SetupMedals(board);
    }

    /// <summary>The highest number there is decides what a number is worth.</summary>
    private Task GameStart(GameStart start, CancellationToken token) => ShowUntilPressed(
        () => window.ShowMaxNumber(start.Board.AllCards[^1].Value, token, SkipToken));

    private async Task TurnStart(PlayerId player, CancellationToken token)
    {
        lights[player].StartActivePlayer();
        window.TurnStart(player);
        window.Line.Show(match.Seats[player]);
        Play(Se.KrandelInfoPlayerChange);
        windows.Time.Start(match.TimeLimit, match.IsHere(player), SkipToken);
        // The clock has just been started and is held until this method ends, when the pause is
        // disposed, also on cancellation. So the announcement awaited below takes nothing from the
        // player's time.
        using var pause = windows.Time.Pause(token);
        await windows.Common.TurnStart(match.Seats[player], windows.Time, token, SkipToken);
    }

    /// <summary>
    /// Takes back the light and the window's turn, so it needs the same player as TurnStart. The
    /// countdown is left alone here.
    /// </summary>
    private void TurnEnd(PlayerId player)
    {
        lights[player].FinishActivePlayer();
        window.TurnEnd(player);
    }
}

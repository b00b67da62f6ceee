/*
 * Keeps the table in step with the match. The constructor ties each kind of event to its handler,
 * and the handlers animate the pieces and tell the windows what to show. Where a piece belongs is
 * never stored here: places works it out from a board, and Sync brings the pieces there. Skipping
 * and cancelling are separate signals, SkipToken and the token of the handler, and the animations
 * take both.
 */
namespace GameScene.Tessaly;

/// <summary>The planet: a way that grows, the people on it, and the air that they share.</summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    private readonly Match match;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly DiceAnimationAsset[] diceThrows;
    private readonly Window.TessalyWindows windows;
    /// <summary>
    /// The same object as windows.InGame, kept because most handlers speak to this window.
    /// </summary>
    private readonly Window.InGameWindow window;
    private readonly TableSounds sounds;
    private readonly BoardPieces pieces;
    private readonly BoardPlaces places;

    /// <param name="scene">Set up and empty.</param>
    /// <param name="diceThrows">Of two and of three dice.</param>
    public View(
        Match match, SceneElements scene, ComponentAsset components, DiceAnimationAsset[] diceThrows,
        Window.TessalyWindows windows, TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components, this.diceThrows) = (match, scene, components, diceThrows);
        (this.windows, window, this.sounds) = (windows, windows.InGame, sounds);
        // The pieces must exist before the places, which are worked out for them, and both before
        // the subscription below, whose handler uses them.
        pieces = new BoardPieces(match.Board, components, scene.World);
        places = new BoardPlaces(scene, pieces);
        // A new shape of the screen moves the card piles, and no event of the game would put the
        // cards right. AddTo ends the subscription together with the view.
        scene.Shape.Changed.Subscribe(_ => PutCards()).AddTo(this);
        On<Setup>(Setup);
        On<AssignRoleStart>(AssignRoleStart);
        On<AssignRole>((role, token) => AskCrew(role.Board, token));
        On<AssignRoleSelect>(AssignRoleSelect);
        On<DecideOrderStart>(start => window.OfferHelp(match.Seats, start.Board, roleOnly: true));
        On<DecideOrder>((order, token) => AskCrew(order.Board, token));
        On<DecideOrderSelect>(DecideOrderSelect);
        On<DecideOrderEnd>(DecideOrderEnd);
        On<PutMyPlayerObject>(PutMyPlayerObject);
        On<PutMyPlayerObjectAll>(PutMyPlayerObjectAll);
        On<TurnStart>(TurnStart);
        On<MoveRobot>(MoveRobot);
        On<MoveRobotResult>(MoveRobotResult);
        On<RollDice>(roll => Watch(roll.Board, TessalyText.NaviSelectCardOther));
        On<RollDiceResult>(RollDiceResult);
        On<ReRollDice>((roll, token) => OfferReRoll(roll.Board, token));
        On<ReRollDiceResult>(ReRollDiceResult);
        On<TakeAction>(TakeAction);
        On<TakeActionResult>(TakeActionResult);
        On<TakeActionRevert>(TakeActionRevert);
        On<TakeActionEnd>(TakeActionEnd);
        On<ReplenishOxygen>((draw, token) => Offer(draw.Board, TessalyText.ActionReplenishOxygen, TessalyText.ActionTurnEnd, token));
        On<ReplenishOxygenResult>(ReplenishOxygenResult);
        On<TurnEnd>(TurnEnd);
        On<ShowGameResult>(ShowGameResult);
        OnSynced<Synced>();
        // The crew window is there only for a time; a thought that comes without it is dropped.
        On<SelectRole>(thought => windows.Crew?.Consider((int)thought.Role));
        On<SelectOrder>(thought => windows.Crew?.Consider(thought.Order));
        On<DiceRollStart>(DiceRollStart);
        On<DiceRollStop>(DiceRollStop);
        On<TakeActionSelectMenu>(TakeActionSelectMenu);
        On<SelectAbandonSupplyChip>(SelectAbandonSupplyChip);
        On<SelectContainerSharingState>(SelectContainerSharingState);
    }

    protected override (Vector3 Low, Vector3 High) CloseUpArea => (new(-0.7f, 0, -0.35f), new(1.1f, 1, 0.5f));

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    /// <summary>Tells those who don't decide now what is decided.</summary>
    private void Watch(Board board, TessalyText what)
    {
        // Who decides gets the question from the asking windows instead, so nothing is said over
        // it here.
        if (!match.IsHere(board.TurnPlayer.Id))
            window.Guide.Say(window.Text.Get(what));
    }

    /// <summary>Shows those who don't decide now what the turn player chooses from.</summary>
    private Task Offer(Board board, TessalyText first, TessalyText second, CancellationToken token) => window.Options.Show(
        pieces.Explorers[board.TurnPlayer.Id], match.IsHere(board.TurnPlayer.Id), first, second, token, SkipToken);

    /// <summary>Brings everything to its place. What is far away hops, what lies beside it slides.</summary>
    /// <param name="except">Moves in a way of its own.</param>
    private Task Sync(Board board, CancellationToken token, params SceneObject?[] except)
    {
        // A piece that the board gives no place leaves the table, so a caller has to name in
        // except whatever it is moving by itself. Otherwise two animations would pull at the same
        // piece.
        var all = places.Of(board);
        return Task.WhenAll(pieces.All.Except(except).ToArray().Select(
            piece => all.TryGetValue(piece!, out var place) ? Go(piece!, place, token) : Leave(piece!, token)));
    }

    /// <summary>Their piles have moved.</summary>
    private void PutCards()
    {
        // This goes by the current board of the match, as no event brings one. Cards that are
        // hidden or have no place are left alone, and the others jump without animation.
        var all = places.Of(match.Board);
        foreach (var card in pieces.Cards.Values.Where(card => card.Active && all.ContainsKey(card)))
            (card.Transform.Position, card.Transform.Rotation) = (all[card].Position, all[card].Rotation);
    }

    /// <summary>
    /// Ends with the piece visible at its place, and is cheap for one that is there already. Both
    /// parts take the same time, so that the piece lands with its final rotation.
    /// </summary>
    private async Task Go(SceneObject piece, Place place, CancellationToken token)
    {
        const float Seconds = 0.3f;
        const float Near = 0.4f;
        Appear(piece);
        var item = piece.Transform;
        var away = Vector3.Distance(item.Position, place.Position);
        // A rotation and its negative are the same, hence the absolute value of the dot product.
        // 0.9999 lets pass about 1.6 degrees, so rounding alone starts no animation.
        if (away > 0.001f || MathF.Abs(Quaternion.Dot(item.Rotation, place.Rotation)) < 0.9999f)
        {
            await Task.WhenAll(
                away < Near ? Move(item, place.Position, Seconds, Ease.InOutQuart, token)
                : item.ArcTo(place.Position, 0.3f, Seconds, token, SkipToken),
                Turn(item, place.Rotation, Seconds, Ease.InOutQuart, token));
        }
    }

    /// <summary>Comes from where things are that nobody sees.</summary>
    private void Appear(SceneObject piece)
    {
        // A visible piece keeps its position, so that Go starts from where it is seen. A hidden
        // one is moved first and shown afterwards, or else it would flash up at its old place.
        if (piece.Active)
            return;
        piece.Transform.Position = scene.ObjectInitPosition;
        piece.Active = true;
    }

    /// <summary>
    /// The piece stays visible until it has arrived, and only then is it hidden. For a hidden piece
    /// this does nothing, so Sync can call it again and again.
    /// </summary>
    private async Task Leave(SceneObject piece, CancellationToken token)
    {
        if (!piece.Active)
            return;
        await Move(piece.Transform, scene.ObjectInitPosition, 0.5f, Ease.InOutQuart, token);
        piece.Active = false;
    }

    /// <summary>Shows what everybody carries, and who is short of air. Whatever was marked there has been decided.</summary>
    private void ShowHands(Board board)
    {
        foreach (var player in board.Players.Values)
        {
            window.ShowHand(player);
            window.Mark(player.Id, [], []);
        }
        window.Piles.Show(board);
        // One player in danger is enough for the tense music, and it calms down at the first call
        // when nobody is in danger any more.
        sounds.GoOver((int)(board.Players.Values.Any(player => player.IsInDanger) ? Music.Danger : Music.Calm), fadeTime: 1);
    }
}

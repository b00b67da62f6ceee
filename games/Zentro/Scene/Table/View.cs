using GameScene.StageComponent;
using GameScene.Zentro.Window;

namespace GameScene.Zentro;

/// <summary>
/// The table with its cards, chips and coins. The rules only know numbers of coins: the table brings its coins in line with them after each
/// step, by letting those that are too many somewhere fly to where some are missing.
/// </summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    /// <summary>Near, left, far and right; with three players nobody sits opposite.</summary>
    private static readonly int[][] Sides = [[0, 1, 3], [0, 1, 2, 3]];

    private readonly Match match;
    private readonly SceneElements scene;
    private readonly TableElements table;
    private readonly ComponentAsset components;
    private readonly ZentroWindows windows;
    private readonly InGameWindow window;
    private readonly Dictionary<PlayerId, int> sides;
    private readonly Dictionary<CardId, SceneObject> cards = [];
    private readonly Transform[] chips = new Transform[Constant.Companies.Count];
    private Transform unusedMarker = null!;

    /// <summary>What each player has sold and is still there, as it lies before them.</summary>
    private readonly Dictionary<PlayerId, List<CardId>> marketCards = [];

    /// <summary>Cards that were laid face up before their players in this round.</summary>
    private readonly HashSet<CardId> laidCards = [];

    /// <summary>Who has each chip, as the table shows it.</summary>
    private readonly Dictionary<Company, PlayerId> chipOwners = [];

    /// <param name="scene">Set up, with the table in its place.</param>
    public View(Match match, SceneElements scene, TableElements table, ComponentAsset components, ZentroWindows windows)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.table, this.components) = (match, scene, table, components);
        (this.windows, window) = (windows, windows.InGame);
        sides = match.OrderedPlayers.Zip(Sides[match.OrderedPlayers.Length - Constant.MinPlayers]).ToDictionary();
        HoldOwnHand();
        On<Setup>(Setup);
        On<RoundStart>(RoundStart);
        On<TurnStart>(TurnStart);
        On<DrawCardFromPile>(DrawCardFromPile);
        On<TakeCardFromMarket>(TakeCardFromMarket);
        On<PutCardToEstablished>(PutCardToEstablished);
        On<PutCardToMarket>(PutCardToMarket);
        On<TurnFinish>(TurnFinish);
        On<PointCalculation>(CalculatePoint);
        On<ShowRoundResult>(ShowRoundResult);
        On<HideRoundResult>((_, token) => windows.HideRoundResult(token, SkipToken));
        On<ShowGameResult>(ShowGameResult);
        On<SelectCard>(SelectCard);
        On<AreaSelecting>(AreaSelecting);
        On<SelectCardState>(SelectCardState);
        OnSynced<Synced>();
        OnNewShape(MoveOwnHand);
    }

    public IReadOnlyDictionary<CardId, SceneObject> CardObjects => cards;

    /// <summary>Near, left, far or right.</summary>
    private int IndexOfPlayer(PlayerId id) => sides[id];

    private PlayerPositions PositionsOf(PlayerId id) => scene.Players[IndexOfPlayer(id)];

    /// <summary>Where this device's player sees it best.</summary>
    private void HoldOwnHand()
    {
        if (match.MyPlayerIds.Count == 0)
            return;
        scene.OwnHand.LocalPosition = TableScene.PlaceOfOwnHand();
        PositionsOf(match.MyPlayerIds[0]).HoldHandAt(scene.OwnHand);
    }

    /// <summary>The own cards go along with their place, but none that is still on its way.</summary>
    private bool MoveOwnHand()
    {
        if (match.MyPlayerIds.Count == 0 || cards.Count == 0)
            return true;
        var (own, before, closer) = (match.MyPlayerIds[0], scene.OwnHand.Position, scene.Camera.Position - scene.Camera.Parent!.Position);
        var hand = PositionsOf(own).CalcHandPosition(match.Board.PlayerOf(own).Hands)
            .Select(held => (Card: cards[held.Card].Transform, held.Place.Position)).ToArray();
        if (movingHands > 0 || !hand.All(held => IsHeld(held.Card, held.Position)))
            return false;
        HoldOwnHand();
        var way = scene.OwnHand.Position - before;

        // While a round is counted, cards that are still held already belong to those on the table.
        var counted = match.Board.PlayerOf(own).Established.Where(card => !laidCards.Contains(card.Id)).Select(card => cards[card.Id].Transform);
        foreach (var card in hand.Select(held => held.Card).Concat(counted))
        {
            card.Position += way;
            if (!handHomes.ContainsKey(card))
                continue;
            Tween.Renew(card);
            handHomes[card] += way;
            card.Position = OfferedPlace(card);
        }
        return true;

        bool IsHeld(Transform card, Vector3 place) =>
            Vector3.Distance(card.Position, card.Parent == scene.Camera ? place + closer : place) < Raised + InPlace;
    }

    private void Setup(Setup setup)
    {
        var board = setup.Board;
        window.SetPlayer(sides, [.. scene.Players.Select(positions => positions.Count)]);
        (windows.Common.Round.Current, windows.Common.Round.Total) = (board.FinishedRounds + 1, board.Round);
        foreach (var card in board.AllCards)
        {
            var piece = components.GetCard(card.Company).Instantiate(scene.Cards);
            piece.Name = $"Card {card.Id}";
            (piece.Transform.Position, piece.Transform.Rotation) = (new Vector3(0, -10, 0), scene.Pile.Rotation);
            cards.Add(card.Id, piece);
            coinsOnCards.Add(card.Id, []);
        }
        foreach (var company in Constant.Companies)
        {
            var (piece, place) = (components.GetChip(company).Instantiate(scene.Cards), ChipHome(company));
            piece.Name = $"{company}";
            (piece.Transform.Position, piece.Transform.Rotation) = place;
            chips[(int)company] = piece.Transform;
        }
        foreach (var player in board.Players)
            purses.Add(player.Id, new Purse());
        table.FreeSeat.Active = !sides.ContainsValue(2);
        unusedMarker = components.GetUnused.Instantiate(scene.Cards).Transform;
        unusedMarker.Position = scene.UnusedCards.Position + new Vector3(0.1f, MarkerHeight, 0);
    }

    private Place ChipHome(Company company) => Place.Of(scene.InitChip[(int)company]).Askew((int)company, 6);
}

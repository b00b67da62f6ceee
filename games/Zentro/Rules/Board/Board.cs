using GameScene;
using VelkCore.Random;

namespace Game.Zentro;

public enum Phase
{
    TakeCard,
    PutCard,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private readonly SystemRandom random;
    private readonly Player[] players;
    private readonly Card[] allCards = [.. Constant.GetAllCards()];
    private readonly List<Card> pile = [];
    private readonly List<MarketCard> market = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="round">The number of rounds.</param>
    /// <param name="seed">The same on all members.</param>
    public Board(int players, int round, int seed)
    {
        if (round < 1)
            throw new ArgumentException("round");
        if (players is < Constant.MinPlayers or > Constant.MaxPlayers)
            throw new ArgumentException("players");
        this.players = [.. Enumerable.Range(0, players).Select(seat => new Player(new(seat)))];
        (Round, random) = (round, new SystemRandom(new System.Random(seed)));
    }

    /// <summary>By seat.</summary>
    public IReadOnlyList<Player> Players => players;

    /// <summary>How many are played.</summary>
    public int Round { get; }

    public int FinishedRounds { get; private set; }

    /// <summary>Who began the round.</summary>
    public PlayerId StartPlayer { get; private set; }

    public PlayerId TurnPlayer { get; private set; }

    public Phase Phase { get; private set; }

    /// <summary>In the order in which they were dealt: the hands by seat, those set aside, the pile.</summary>
    public IReadOnlyList<Card> AllCards => allCards;

    /// <summary>The top card is the first.</summary>
    public IReadOnlyList<Card> Pile => pile;

    /// <summary>As they were put there.</summary>
    public IReadOnlyList<MarketCard> Market => market;

    /// <summary>None when the turn began with a card from the pile.</summary>
    public Card? LastTakenCardFromMarket { get; private set; }

    public bool InPlay => HasHands && !IsPileUsedUp;

    public bool WaitPointCalculation => HasHands && IsPileUsedUp;

    public bool GameFinished => RoundFinished && FinishedRounds >= Round;

    public bool WaitSetup => RoundFinished && FinishedRounds < Round;

    private bool RoundFinished => !HasHands && IsPileUsedUp;

    private bool HasHands => players.Any(player => player.Hands.Count > 0);

    /// <summary>A turn would begin without a pile.</summary>
    private bool IsPileUsedUp => Phase == Phase.TakeCard && pile.Count == 0;

    public Player PlayerOf(PlayerId id) => players[id.Value];

    public PreconditionCheckErrors? CanDrawCardFromPile(PlayerId player) =>
        Check(player, Phase.TakeCard)
        ?? (pile.Count == 0 ? PreconditionCheckErrors.MissingTarget
            : PlayerOf(player).CapitalChip < PlayerOf(player).CalcMarketTaxFromPile(market) ? PreconditionCheckErrors.ShortChips : null);

    public PreconditionCheckErrors? CanTakeCardFromMarket(PlayerId player, CardId card) =>
        Check(player, Phase.TakeCard)
        ?? (IndexInMarket(card) is not (>= 0 and var index) ? PreconditionCheckErrors.MissingTarget
            : PlayerOf(player).AntiMonopolyChips.Contains(market[index].Card.Company) ? PreconditionCheckErrors.Monopoly : null);

    /// <summary>Any card of the hand.</summary>
    public PreconditionCheckErrors? CanPutCardToEstablished(PlayerId player, CardId card) =>
        Check(player, Phase.PutCard)
        ?? (PlayerOf(player).Hands.Any(held => held.Id == card) ? null : PreconditionCheckErrors.MissingTarget);

    /// <summary>Not of the company that was just taken there.</summary>
    public PreconditionCheckErrors? CanPutCardToMarket(PlayerId player, CardId card) =>
        CanPutCardToEstablished(player, card)
        ?? (PlayerOf(player).Hands.Single(held => held.Id == card).Company == LastTakenCardFromMarket?.Company
            ? PreconditionCheckErrors.LastTakenCompany : null);

    /// <summary>Deals the next round; who came last in the one before begins.</summary>
    public void SetUpRound()
    {
        Require(WaitSetup ? null : PreconditionCheckErrors.NotExpectedPhase);
        PlayerId? last = FinishedRounds > 0 ? GetRoundRanking()[^1] : null;
        allCards.ShuffleInPlace(random);
        var dealt = players.Length * Constant.InitialHands;
        foreach (var (player, hand) in players.Zip(allCards.Take(dealt).Chunk(Constant.InitialHands)))
            player.BeginRound(hand);
        pile.AddRange(allCards.Skip(dealt + Constant.RemovedCards));
        market.Clear();
        withoutChip.UnionWith(players.Select(player => player.Id));
        StartPlayer = TurnPlayer = last ?? new PlayerId(random.NextRange(players.Length));
        LastTakenCardFromMarket = null;
    }

    /// <summary>Costs a coin for each market card, and lays it there.</summary>
    public void DrawCardFromPile(PlayerId id)
    {
        Require(CanDrawCardFromPile(id));
        var player = PlayerOf(id);
        player.CapitalChip -= player.CalcMarketTaxFromPile(market);
        foreach (var (i, entry) in market.ToArray().Index())
        {
            if (player.Taxes(entry))
                market[i] = entry with { Coins = entry.Coins + 1 };
        }
        Take(player, pile[0], fromMarket: null);
        pile.RemoveAt(0);
    }

    /// <summary>With the coins on it.</summary>
    public void TakeCardFromMarket(PlayerId id, CardId card)
    {
        Require(CanTakeCardFromMarket(id, card));
        var (player, index) = (PlayerOf(id), IndexInMarket(card));
        var (taken, coins) = market[index];
        market.RemoveAt(index);
        player.CapitalChip += coins;
        Take(player, taken, fromMarket: taken);
    }

    /// <summary>Who shows more of a company than anybody else gets its chip; with as many, the chip stays where it is.</summary>
    public void PutCardToEstablished(PlayerId id, CardId card)
    {
        Require(CanPutCardToEstablished(id, card));
        var player = PlayerOf(id);
        var played = player.Play(card);
        player.Establish(played);
        var company = played.Company;
        var holder = players.FirstOrDefault(other => other.AntiMonopolyChips.Contains(company));
        if (holder == null || holder.CountEstablished(company) < player.CountEstablished(company))
        {
            holder?.TakeChip(company);
            player.GiveChip(company);
            withoutChip.Remove(id);
        }
        PassTurn();
    }

    public void PutCardToMarket(PlayerId id, CardId card)
    {
        Require(CanPutCardToMarket(id, card));
        market.Add(new MarketCard(PlayerOf(id).Play(card), 0));
        PassTurn();
    }

    private static void Require(PreconditionCheckErrors? error)
    {
        if (error is { } reason)
            throw new ForbiddenMoveException($"{reason}");
    }

    private PreconditionCheckErrors? Check(PlayerId player, Phase phase) =>
        !InPlay ? PreconditionCheckErrors.NotInPlay
        : player != TurnPlayer ? PreconditionCheckErrors.NotMyTurn
        : Phase != phase ? PreconditionCheckErrors.NotExpectedPhase
        : null;

    private int IndexInMarket(CardId card) => market.FindIndex(entry => entry.Card.Id == card);

    private void Take(Player player, Card card, Card? fromMarket)
    {
        player.Receive(card);
        (LastTakenCardFromMarket, Phase) = (fromMarket, Phase.PutCard);
    }

    private void PassTurn() => (TurnPlayer, Phase) = (new PlayerId((TurnPlayer.Value + 1) % players.Length), Phase.TakeCard);
}

using VelkCore.Random;

namespace Game.Ombrel;

public enum Phase
{
    SetUpRound,
    SetUpAuction,
    BidAtAuction,
    AuctionResult,
    RoundResult,
    GameResult,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same bids in the same order.
/// A bid that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private const int StonesPerPlayer = 10;
    private const int StonesInFirstTrash = 3;

    private readonly IRandom random;
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly List<Stone> prizeStones = [];
    private readonly List<Stone> trash = [];
    private readonly List<Stone> stonesInBag = [];
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members.</param>
    /// <param name="pointsForGameEnd">Whoever reaches them ends the game.</param>
    public Board(int players, IRandom random, int pointsForGameEnd)
    {
        if (players < Constant.MinPlayers)
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players > Constant.MaxPlayers");
        ArgumentNullException.ThrowIfNull(random);
        (this.random, PointsForGameEnd) = (random, pointsForGameEnd);
        AllStones = [.. Constant.StoneIds.Select(id => new Stone(id))];
        foreach (var seat in Enumerable.Range(0, players))
            this.players.Add(new(seat), new Player(new(seat)));
        PlayerOrder = this.players.Values.Shuffle(random);
    }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>As they sit around the table for the whole game.</summary>
    public IReadOnlyList<Player> PlayerOrder { get; }

    public int CaretakerIndex { get; private set; }

    /// <summary>Loses every tie.</summary>
    public Player Caretaker => PlayerOrder[CaretakerIndex];

    /// <summary>None before the first auction and after one that nobody won.</summary>
    public int? LastWinnerIndex { get; private set; }

    public Player? LastWinner => LastWinnerIndex is { } index ? PlayerOrder[index] : null;

    public Phase Phase { get; private set; }

    public IReadOnlyList<Stone> AllStones { get; }

    public IReadOnlyList<Stone> PrizeStones => prizeStones;

    /// <summary>In the order in which they came there.</summary>
    public IReadOnlyList<Stone> Trash => trash;

    /// <summary>Drawn from the end.</summary>
    public IReadOnlyList<Stone> StonesInBag => stonesInBag;

    /// <summary>What an auction brings besides its stones.</summary>
    public int PrizePoints => 1;

    public int PointsForGameEnd { get; }

    /// <summary>From 1; 0 before the first.</summary>
    public int Round { get; private set; }

    /// <summary>Goes on over all rounds.</summary>
    public int AuctionCountInRound { get; private set; }

    /// <summary>The first wins a tie, the caretaker comes last.</summary>
    public IReadOnlyList<Player> PlayerAuctionPriorityOrder => [.. OrderFrom(CaretakerIndex).Reverse()];

    /// <summary>As it will be in the next auction.</summary>
    public IReadOnlyList<Player> NextPlayerAuctionPriorityOrder => [.. OrderFrom(LastWinnerIndex ?? CaretakerIndex).Reverse()];

    /// <summary>Deals the next round.</summary>
    public void SetUpRound()
    {
        Require(Phase == Phase.SetUpRound);
        Round++;
        var deck = AllStones.Shuffle(random);
        var (dealt, first) = (0, LastWinner ?? Caretaker);
        foreach (var player in PlayerOrder)
            player.SetUpRound(Deal(player == first ? StonesPerPlayer + 1 : StonesPerPlayer));
        Fill(trash, Deal(StonesInFirstTrash));
        Fill(prizeStones, []);
        Fill(stonesInBag, deck[dealt..]);
        Phase = Phase.SetUpAuction;

        Stone[] Deal(int count) => deck[dealt..(dealt += count)];
    }

    /// <summary>Draws pairs until the prize has two colours or the bag is empty.</summary>
    public void SetUpAuction()
    {
        Require(Phase == Phase.SetUpAuction);
        CaretakerIndex = LastWinnerIndex ?? CaretakerIndex;
        AuctionCountInRound++;
        prizeStones.Clear();
        do
        {
            prizeStones.Add(stonesInBag.PopLastElement());
            if (stonesInBag.Count > 0)
                prizeStones.Add(stonesInBag.PopLastElement());
        }
        while (stonesInBag.Count > 0 && prizeStones.All(stone => stone.Color == prizeStones[0].Color));
        foreach (var player in PlayerOrder)
            player.SetUpAuction();
        Phase = Phase.BidAtAuction;
    }

    /// <summary>A secret bid of any stones but those in a colour of the prize; none is a pass. The last one ends the bidding.</summary>
    public void BidAtAuction(PlayerId player, IReadOnlyList<StoneId>? stones)
    {
        Require(Phase == Phase.BidAtAuction);
        Require(players.TryGetValue(player, out var bidder));
        Require(!bidder.HasBid);
        Require(stones != null);
        var bid = new List<Stone>();
        foreach (var id in stones)
        {
            // A stone counts once.
            var chosen = bidder.Stones.FirstOrDefault(stone => stone.Id == id);
            Require(chosen != null && !bid.Contains(chosen));
            Require(prizeStones.All(stone => stone.Color != chosen.Color));
            bid.Add(chosen);
        }
        bidder.Bid(bid);
        if (players.Values.All(other => other.HasBid))
            Phase = Phase.AuctionResult;
    }

    /// <summary>The most stones win the prize and go into the trash; without a bid the prize goes there.</summary>
    public void AuctionResult()
    {
        Require(Phase == Phase.AuctionResult);
        Player? winner = null;
        foreach (var player in PlayerAuctionPriorityOrder)
        {
            player.RevealStones();
            if (player.Holdings.Count > (winner?.Holdings.Count ?? 0))
                winner = player;
        }
        LastWinnerIndex = winner == null ? null : PlayerOrder.Index().First(seat => seat.Item == winner).Index;
        trash.AddRange(winner?.Holdings ?? prizeStones);
        winner?.WinAuction(prizeStones, PrizePoints);
        var isOver = stonesInBag.Count == 0
            || trash.CountBy(stone => stone.Color).Any(color => color.Value >= Constant.StoneCountForRoundEnd(players.Count));
        Phase = isOver ? Phase.RoundResult : Phase.SetUpAuction;
    }

    private static void Fill(List<Stone> place, IEnumerable<Stone> stones)
    {
        place.Clear();
        place.AddRange(stones);
    }

    private IEnumerable<Player> OrderFrom(int first) => PlayerOrder.Skip(first).Concat(PlayerOrder.Take(first));
}

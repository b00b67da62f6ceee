using VelkCore.Random;

namespace Game.Krandel;

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private readonly IRandom random;
    private readonly Dictionary<PlayerId, Player> players;
    private readonly Pile<Card> krandel = new();
    private readonly Pile<Card> pile = new();
    private Player[] playerOrder;

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members.</param>
    /// <param name="rounds">How many are played.</param>
    public Board(int players, IRandom random, int rounds)
    {
        if (players is < Constant.MinPlayers or > Constant.MaxPlayers)
            throw new ArgumentException($"{players} players");
        (this.random, GameEndRound) = (random, rounds);
        this.players = Enumerable.Range(0, players).ToDictionary(seat => new PlayerId(seat), seat => new Player(new(seat)));
        playerOrder = this.players.Values.Shuffle(random);
        TurnPlayer = playerOrder[0];
        AllCards = [.. Constant.GetCards(players)];
    }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>As they act in this round. Whoever won the round before comes first.</summary>
    public IReadOnlyList<Player> PlayerOrder => playerOrder;

    /// <summary>From the lowest to the highest.</summary>
    public IReadOnlyList<Card> AllCards { get; }

    public int GameEndRound { get; }

    /// <summary>From 1.</summary>
    public int CurrentRound { get; private set; }

    public Phase Phase { get; private set; }

    /// <summary>The Krandel card, and below it those that it has covered in this round.</summary>
    public IReadOnlyPile<Card> Krandel => krandel;

    public IReadOnlyPile<Card> Pile => pile;

    /// <summary>Who acts or bets now.</summary>
    public Player TurnPlayer { get; private set; }

    /// <summary>The bet that all who stay in have to reach.</summary>
    public int CallMedals { get; private set; }

    public int CurrentRoundPrize => Constant.GetPrize(CurrentRound);

    /// <summary>Those whose cards are compared.</summary>
    public IEnumerable<Player> Participants => playerOrder.Where(player => !player.Passed);

    /// <summary>Those who have passed.</summary>
    public IEnumerable<Player> Supporters => playerOrder.Where(player => player.Passed);

    public void SetUpRound()
    {
        Require(Phase == Phase.SetUpRound);
        CurrentRound++;
        if (RoundWinner != null)
            playerOrder = [.. playerOrder.SkipWhile(player => player != RoundWinner), .. playerOrder.TakeWhile(player => player != RoundWinner)];
        pile.Clear();
        pile.Put(AllCards.Shuffle(random));
        krandel.Clear();
        krandel.Put(pile.Pop());
        foreach (var player in playerOrder)
            player.BeginRound(pile.Pop());
        (TurnPlayer, CallMedals, Phase) = (playerOrder[0], 1, Phase.Action);
    }

    /// <summary>The next card of the pile covers the Krandel card.</summary>
    public void UpdateKrandel(PlayerId player)
    {
        RequireTurn(player, Phase.Action);
        krandel.Put(pile.Pop());
        EndAction();
    }

    /// <summary>The player then has to discard one of two cards.</summary>
    public void TakeCard(PlayerId player)
    {
        RequireTurn(player, Phase.Action);
        TurnPlayer.Take(pile.Pop());
        Phase = Phase.Discard;
    }

    public void DiscardCard(PlayerId player, CardId card)
    {
        RequireTurn(player, Phase.Discard);
        Require(TurnPlayer.Hands.Any(held => held.Id == card));
        TurnPlayer.Discard(new Card(card));
        EndAction();
    }

    private void RequireTurn(PlayerId player, Phase phase)
    {
        Require(Phase == phase);
        Require(TurnPlayer.Id == player);
    }

    /// <summary>After everybody has acted, the first begins to bet.</summary>
    private void EndAction()
    {
        var next = Array.IndexOf(playerOrder, TurnPlayer) + 1;
        (TurnPlayer, Phase) = next < playerOrder.Length ? (playerOrder[next], Phase.Action) : (playerOrder[0], Phase.Bet);
    }
}

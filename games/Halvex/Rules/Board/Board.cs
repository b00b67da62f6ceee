using GameScene;
using VelkCore.Random;

namespace Game.Halvex;

public enum Phase
{
    SetUpRound,

    /// <summary>Everybody decides whether to turn the whole hand over.</summary>
    ChangeCardsOrientation,
    Play,
    RoundResult,
    GameResult,
}

public enum RoundEndReason
{
    RunOutOfCards,
    OtherPlayersDidNotShow,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private readonly SystemRandom random;
    private readonly Player[] players;
    private readonly Player[] playerOrder;
    private readonly List<Card> activeSet = [];
    private readonly HashSet<(PlayerId, GameAchievement)> achievementEvents = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="rounds">How many are played.</param>
    /// <param name="seed">The same on all members.</param>
    /// <param name="additionalParameters">"Halvex:Deck" and "Halvex:Hands" change how many cards there are, for trying things out.</param>
    public Board(int players, int rounds, int seed, IReadOnlyDictionary<string, string>? additionalParameters = null)
    {
        if (players < Constant.MinPlayers)
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players > Constant.MaxPlayers");
        GameEndRound = rounds;
        random = new SystemRandom(new System.Random(seed));
        this.players = [.. Enumerable.Range(0, players).Select(seat => new Player(new(seat)))];
        playerOrder = this.players.Shuffle(random);
        AllCards = Constant.CreateCards(players, Read("Halvex:Deck", 1, Card.Count) ?? Card.Count);
        fixedHands = Read("Halvex:Hands", 1, AllCards.Count / players);
        if (AllCards.Count < players * HandSize)
            throw new ArgumentException("Halvex:Deck");
        ActiveSetOwnerIndex = players - 1;

        int? Read(string name, int least, int most) =>
            additionalParameters?.TryGetValue(name, out var text) != true ? null
            : int.TryParse(text, out var value) && value >= least && value <= most ? value
            : throw new ArgumentException(name);
    }

    /// <summary>By seat.</summary>
    public IReadOnlyList<Player> Players => players;

    /// <summary>As they sit around the table; all indexes of players count in it.</summary>
    public IReadOnlyList<Player> PlayerOrder => playerOrder;

    public IReadOnlyList<Card> AllCards { get; }

    /// <summary>The number of the last round.</summary>
    public int GameEndRound { get; }

    public int CurrentRound { get; private set; }

    /// <summary>So many turns of this round are over.</summary>
    public int Turn { get; private set; }

    public Phase Phase { get; private set; }

    /// <summary>What has to be beaten, as it was shown; empty at the start of a round.</summary>
    public IReadOnlyList<Card> ActiveSet => activeSet;

    /// <summary>The first and the last card, or the only one.</summary>
    public IReadOnlyList<Card> SelectableCardsInActiveSet => activeSet.Count == 1 ? [activeSet[0]] : [activeSet[0], activeSet[^1]];

    public Segment ActiveSetSegment => SegmentCollection.SingleSegment(ValuesOf(activeSet));

    public SetStrength ActiveSetStrength => ActiveSetSegment.Strength;

    public int ActiveSetOwnerIndex { get; private set; }

    public Player ActiveSetOwner => playerOrder[ActiveSetOwnerIndex];

    public int TurnPlayerIndex { get; private set; }

    public Player TurnPlayer => playerOrder[TurnPlayerIndex];

    public int StartPlayerIndex { get; private set; }

    public Player StartPlayer => playerOrder[StartPlayerIndex];

    public RoundEndReason RoundEndReason { get; private set; }

    /// <summary>If nobody shows in this turn, the round is over.</summary>
    public bool IsLastChance => Phase == Phase.Play && activeSet.Count > 0 && ActiveSetOwnerIndex == NextIndex(TurnPlayerIndex);

    public static int[] ValuesOf(IEnumerable<Card> cards) => [.. cards.Select(card => card.Value)];

    public Player PlayerOf(PlayerId id) => players[id.Value];

    /// <summary>Keeps the hand or turns all its cards over; their order stays.</summary>
    public void ChangeCardsOrientation(PlayerId id, bool changeOrientation)
    {
        var player = PlayerOf(id);
        Require(Phase == Phase.ChangeCardsOrientation, "Invalid phase.");
        Require(!player.WasHandOrientationDecided, $"player[{id}].WasHandOrientationDecided");
        foreach (var card in changeOrientation ? player.Hand : [])
            card.Orientation = card.ReversedOrientation;
        player.WasHandOrientationDecided = true;
        if (players.All(other => other.WasHandOrientationDecided))
            Phase = Phase.Play;
    }

    private static void Require(bool isAllowed, string refusal)
    {
        if (!isAllowed)
            throw new ForbiddenMoveException(refusal);
    }

    private int NextIndex(int player) => (player + 1) % playerOrder.Length;
}

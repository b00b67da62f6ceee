using VelkCore.Random;

namespace Game.Oskary;

public enum Phase
{
    RoundSetUp,
    DeclareCriminal,
    RoundResult,
    GameResult,
}

public enum GameEndReason
{
    NoDetectiveChips,
    TooMuchIneptChips,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed class Board
{
    private readonly IRandom random;
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly List<Chip>[] declarations = [[], [], []];
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members.</param>
    public Board(int players, IRandom random)
    {
        if (players < Constant.MinPlayers)
            throw new ArgumentException("players < Constant.MinPlayers");
        AllTiles = Constant.GetTiles(players);
        this.random = random;
        PlayerOrder = [.. Enumerable.Range(0, players).Select(seat => new PlayerId(seat)).Shuffle(random).Select(id => new Player(id))];
        foreach (var player in PlayerOrder)
            this.players.Add(player.Id, player);
        (Suspects, DeadBody) = ([.. AllTiles.Take(Constant.Suspects)], AllTiles[Constant.Suspects]);
    }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>In the order in which they play in this round.</summary>
    public IReadOnlyList<Player> PlayerOrder { get; private set; }

    public int TurnPlayerIndex { get; private set; }

    public Player TurnPlayer => PlayerOrder[TurnPlayerIndex];

    public Phase Phase { get; private set; }

    /// <summary>From 1; 0 before the first.</summary>
    public int Round { get; private set; }

    public IReadOnlyList<PersonTile> AllTiles { get; }

    public IReadOnlyList<PersonTile> Suspects { get; private set; }

    public PersonTile DeadBody { get; private set; }

    /// <summary>The innocent people of this round.</summary>
    public IReadOnlyList<PersonTile> Alibis { get; private set; } = [];

    /// <summary>The one that both of two players know.</summary>
    public PersonTile? SharedAlibi { get; private set; }

    /// <summary>The chips on each suspect, in the order in which they were placed.</summary>
    public IReadOnlyList<IReadOnlyList<Chip>> Declarations => declarations;

    public GameEndReason GameEndReason { get; private set; }

    /// <summary>The suspect that the turn player may not look at.</summary>
    public int NextUnseenIndex => TurnPlayer.UnseenIndex;

    /// <summary>The highest suspect, or the lowest if there is a reverser among them.</summary>
    public static int GetCriminalIndex(IReadOnlyList<PersonTile> suspects)
    {
        var sign = suspects.Any(suspect => suspect.IsReverser) ? -1 : 1;
        var criminal = -1;
        for (var i = 0; i < suspects.Count; i++)
        {
            if (!suspects[i].IsInnocent && (criminal < 0 || sign * suspects[i].Value > sign * suspects[criminal].Value))
                criminal = i;
        }
        return criminal >= 0 ? criminal : throw new ArgumentException("Nobody among the suspects can be the criminal.");
    }

    /// <summary>Deals the next round.</summary>
    public void SetUp()
    {
        Require(Phase == Phase.RoundSetUp);
        if (Round > 0)
            Reorder();
        var shuffled = AllTiles.Shuffle(random);
        (DeadBody, Suspects, Alibis) = (shuffled[0], shuffled[1..4], shuffled[4..]);
        HandOutAlibis();
        foreach (var declaration in declarations)
            declaration.Clear();
        (TurnPlayerIndex, Phase) = (0, Phase.DeclareCriminal);
        TurnPlayerCheckSuspects(2);
        Round++;
    }

    /// <summary>The turn player accuses a suspect, seen or not, with a chip.</summary>
    public void DeclareCriminal(PlayerId player, int declareIndex)
    {
        Require(Phase == Phase.DeclareCriminal);
        Require(player == TurnPlayer.Id);
        Require(declareIndex is >= 0 and < Constant.Suspects);
        declarations[declareIndex].Add(TurnPlayer.PopDetectiveChip(declareIndex));
        TurnPlayerIndex = (TurnPlayerIndex + 1) % PlayerOrder.Count;
        if (TurnPlayerIndex == 0)
            Phase = Phase.RoundResult;
        else
            TurnPlayerCheckSuspects(declareIndex);
    }

    /// <summary>Each pile on an innocent person goes to whoever put the last chip there.</summary>
    public void RoundResult()
    {
        Require(Phase == Phase.RoundResult);
        var criminal = GetCriminalIndex(Suspects);
        foreach (var (suspect, pile) in declarations.Index())
        {
            if (suspect == criminal || pile.Count == 0)
                continue;
            foreach (var chip in pile)
                chip.Flip = true;
            players[pile[^1].Owner].DetectionFailed(pile);
        }
        foreach (var chip in declarations[criminal])
            players[chip.Owner].CorrectAnsweredCount++;
        if (Round >= Constant.MaxRound)
            End(GameEndReason.NoDetectiveChips);
        else if (players.Values.Any(player => player.IneptChips.Count > Constant.MaxIneptChips))
            End(GameEndReason.TooMuchIneptChips);
        else
            Phase = Phase.RoundSetUp;
    }

    /// <summary>The fewest chips are first; equals share a rank, and the next follows without a gap.</summary>
    public IReadOnlyList<(int Rank, Player Player)> GetRanking() =>
    [
        .. PlayerOrder.GroupBy(player => player.IneptChips.Count).OrderBy(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player => (place + 1, player))),
    ];

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId playerId) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((playerId, achievement)))];

    /// <summary>One cycle through all players: nobody keeps a place.</summary>
    private void Reorder()
    {
        Player[] order = [.. PlayerOrder];
        for (var i = 0; i < order.Length - 1; i++)
        {
            var j = random.NextRange(i + 1, order.Length);
            (order[i], order[j]) = (order[j], order[i]);
        }
        PlayerOrder = order;
    }

    /// <summary>Neighbours in the order of play know one person in common.</summary>
    private void HandOutAlibis()
    {
        var count = PlayerOrder.Count;
        SharedAlibi = count == 2 ? Alibis[2] : null;
        for (var i = 0; i < count; i++)
        {
            if (SharedAlibi != null)
                PlayerOrder[i].BeginRound(Alibis[i], SharedAlibi);
            else
                PlayerOrder[count - 1 - i].BeginRound(Alibis[i], Alibis[(i + 1) % count]);
        }
    }

    private void TurnPlayerCheckSuspects(int unseenIndex) =>
        TurnPlayer.SetSeenSuspects(unseenIndex, Suspects[(unseenIndex + 1) % 3], Suspects[(unseenIndex + 2) % 3]);

    private void End(GameEndReason reason)
    {
        (Phase, GameEndReason) = (Phase.GameResult, reason);
        foreach (var (rank, player) in GetRanking())
        {
            if (players.Count > 4 && rank == 1 && player.IneptChips.Count == 0)
                achievementEvents.Add((player.Id, GameAchievement.Oskary1));
            if (reason == GameEndReason.NoDetectiveChips && player.CorrectAnsweredCount >= Constant.MaxRound)
                achievementEvents.Add((player.Id, GameAchievement.Oskary2));
            if (rank == 1 && player.CorrectAnsweredCount == 0)
                achievementEvents.Add((player.Id, GameAchievement.Oskary3));
        }
    }
}

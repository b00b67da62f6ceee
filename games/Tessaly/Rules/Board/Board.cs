using VelkCore.Random;

namespace Game.Tessaly;

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same setup and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private readonly int missionCorrection;
    private readonly IRandom random;
    private readonly Stack<CollectedChipId> stockedCollectedChips = Fill(Constant.SupplyChips.Count, id => new CollectedChipId(id));
    private readonly Stack<OgsChipId> stockedOgsChips = Fill(Constant.OgsChips, id => new OgsChipId(id));
    private readonly Stack<RoutePieceId> stockedRoutePieces = Fill(Constant.RoutePieces, id => new RoutePieceId(id));
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly List<MagneticStormCard> remainStormCards = [];
    private readonly List<Card> drawPile = [];
    private readonly List<Card> discardPile = [];
    private List<Player> playerOrder;

    /// <param name="missionCorrection">So many more supplies than usual have to be brought home, or fewer.</param>
    public Board(int playerCount, int missionCorrection, IRandom random)
    {
        if (playerCount is < Constant.MinPlayers or > Constant.MaxPlayers)
            throw new ArgumentException($"This game isn't for {playerCount}.", nameof(playerCount));
        (this.missionCorrection, this.random) = (missionCorrection, random);
        Space last = BaseSpace;
        foreach (var area in Constant.SupplyChips.GroupBy(chip => chip.Area))
        {
            foreach (var chip in area.Shuffle(random))
                last = Link(last, new SupplySpace(new SupplyChip(chip)));
        }
        Link(last, RoverSpace);
        Robot = new Robot(BaseSpace);
        for (var seat = 0; seat < playerCount; seat++)
            players.Add(new PlayerId(seat), new Player(new PlayerId(seat), BaseSpace));
        playerOrder = [.. players.Values];
        TurnPlayer = playerOrder[0];
        BeginTurn(TurnPlayer);
    }

    public Phase Phase { get; private set; }

    public int TurnCount { get; private set; }

    public Player TurnPlayer { get; private set; }

    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    public IReadOnlyList<Player> PlayerOrder => playerOrder;

    public BaseSpace BaseSpace { get; } = new();

    public RoverSpace RoverSpace { get; } = new();

    /// <summary>From the base to the rover.</summary>
    public IEnumerable<Space> Track
    {
        get
        {
            for (Space? space = BaseSpace; space != null; space = space.Forward)
                yield return space;
        }
    }

    public Robot Robot { get; }

    /// <summary>Without an engineer nobody moves it.</summary>
    public bool RobotExists => players.Values.Any(player => player.Role == Role.Engineer);

    /// <summary>The next one is the first.</summary>
    public IReadOnlyCollection<CollectedChipId> StockedCollectedChips => stockedCollectedChips;

    public IReadOnlyCollection<OgsChipId> StockedOgsChips => stockedOgsChips;

    public IReadOnlyCollection<RoutePieceId> StockedRoutePieces => stockedRoutePieces;

    /// <summary>So many supplies can still be put back onto the track.</summary>
    public int RemainsAbandonCount { get; private set; } = Constant.MaxAbandoned;

    /// <summary>The storms that are still to come into play.</summary>
    public IReadOnlyList<MagneticStormCard> RemainStormCards => remainStormCards;

    /// <summary>The last card is on top.</summary>
    public IReadOnlyList<Card> DrawPile => drawPile;

    /// <inheritdoc cref="DrawPile"/>
    public IReadOnlyList<Card> DiscardPile => discardPile;

    public bool PileShuffledAtLastTimeReplenished { get; private set; }

    public bool IsEndingPhase => Phase is Phase.EndGameBecauseOxygenIsShort or Phase.EndGameBecauseEveryoneReturned;

    /// <summary>So many undamaged supplies have to be home in the end.</summary>
    public int MissionConditionUndamagedSupplies => Constant.GetMissionCondition(players.Count) + missionCorrection;

    /// <summary>How hard the mission is, in stars.</summary>
    public int Level => missionCorrection + 3;

    public int UndamagedSupplies => players.Values.Sum(player => player.SupplyChips.Count(chip => chip.Undamaged));

    public bool CompletedMission =>
        Phase == Phase.EndGameBecauseEveryoneReturned && UndamagedSupplies >= MissionConditionUndamagedSupplies;

    private static Stack<T> Fill<T>(int count, Func<int, T> create) => new(Enumerable.Range(0, count).Select(create));

    private static Space Link(Space backward, Space forward)
    {
        (backward.Forward, forward.Backward) = (forward, backward);
        return forward;
    }

    /// <summary>Puts a new space beside another.</summary>
    private static void InsertSpace(Space beside, bool forward, Space added)
    {
        var other = beside.Next(forward)!;
        Link(forward ? beside : other, added);
        Link(added, forward ? other : beside);
    }

    private static void RemoveSpace(Space removed) => Link(removed.Backward!, removed.Forward!);

    private static void ReplaceSpace(Space before, Space after)
    {
        Link(before.Backward!, after);
        Link(after, before.Forward!);
    }
}

/*
 * Runs a game as a state machine over Phase, Air, Round and PointCalculated. SetupRound opens a
 * round; turns then pass through ReduceAir, ChangeDirection, RollDiceAndMove and Search until
 * InPlay turns false, and CalculatePoint must follow before the next SetupRound. A position is an
 * index into boardChips, with -1 for the submarine. The moves check their preconditions with
 * Require before they touch the state. The layout depends on the seed and the dice come in as
 * arguments, so the same calls lead to the same board.
 */
using VelkCore.Collections;
using VelkCore.Random;

namespace Game.Morvane;

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same setup and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed class Board : IReadOnlyBoard
{
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly List<IReadOnlyList<Chip>> boardChips;
    private readonly List<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];

    public Board(int playerCount, int seed, bool useExtensionDice, IReadOnlyDictionary<string, string>? additionalParameters = null)
    {
        for (var i = 0; i < playerCount; i++)
            players.Add(new PlayerId(i), new Player(new PlayerId(i)));
        (UseExtensionDice, AdditionalParameters) = (useExtensionDice, additionalParameters ?? new Dictionary<string, string>());
        // Chips are shuffled only within their level and the levels stay in ascending order, so
        // deeper spaces hold higher levels. Each space starts with a stack of one chip. Another
        // seed or another order of draws would give this member a different track.
        var random = new SystemRandom(new System.Random(seed));
        boardChips =
        [
            .. Constant.Chips.GroupBy(chip => chip.Level).OrderBy(level => level.Key)
                .SelectMany(level => level.Shuffle(random)).Select(chip => new Singleton<Chip>(chip)),
        ];
    }

    public int Air { get; private set; }

    public IReadOnlyList<IReadOnlyList<Chip>> BoardChips => boardChips;

    public Phase Phase { get; private set; }

    public int Round { get; private set; }

    /// <summary>
    /// Starts as true so that the board counts as a finished round before the first one; otherwise
    /// WaitSetup would be false and SetupRound would throw.
    /// </summary>
    public bool PointCalculated { get; private set; } = true;

    public bool UseExtensionDice { get; }

    public IReadOnlyDictionary<string, string> AdditionalParameters { get; }

    public PlayerId TurnPlayer { get; private set; }

    public PlayerId RoundStartPlayer { get; private set; }

    /// <summary>
    /// Air is only looked at between turns. If it drops to 0 in ReduceAir, the phase has already
    /// moved on, so that diver still finishes the turn, and the round ends when PassTurn sets the
    /// phase back.
    /// </summary>
    public bool InPlay => Phase != Phase.ReduceAir || (Air > 0 && players.Values.Any(player => !player.Returned));

    public bool WaitPointCalculation => !InPlay && !PointCalculated;

    public bool RoundFinished => !InPlay && PointCalculated;

    public bool GameFinished => Round >= Constant.Rounds && RoundFinished;

    public bool WaitSetup => RoundFinished && !GameFinished;

    public IReadOnlyDictionary<PlayerId, IReadOnlyPlayer> Players => new OutDictionary<PlayerId, IReadOnlyPlayer, Player>(players);

    public IReadOnlyList<IReadOnlyList<IReadOnlyPlayer>> Ranking =>
        [.. players.Values.GroupBy(player => player.GetScore()).OrderByDescending(rank => rank.Key).Select(rank => rank.ToArray())];

    /// <summary>Begins the next round: everybody is in the submarine, and the one who was deepest begins.</summary>
    public void SetupRound()
    {
        Require(WaitSetup);
        // Must be read before the loop below resets the positions; CalculatePoint leaves them in
        // place for this. If everybody is at -1, TurnPlayer stays as the last round left it.
        var deepest = players.Values.MaxBy(player => player.Position)!;
        if (deepest.Position >= 0)
            TurnPlayer = deepest.Id;
        RoundStartPlayer = TurnPlayer;
        foreach (var player in players.Values)
        {
            (player.Position, player.LookForward) = (-1, true);
            player.TakenChips.Clear();
        }
        (PointCalculated, Phase, Air) = (false, Phase.ReduceAir, Constant.AirTankCapacity);
        Round++;
    }

    /// <summary>Each carried stack costs air.</summary>
    public void ReduceAir(PlayerId id)
    {
        Require(IsTurn(id, Phase.ReduceAir));
        Phase = Phase.ChangeDirection;
        // Counts stacks, not chips: a pile of three costs one air. With 2 air and three stacks the
        // result is 0, not -1.
        Air = Math.Max(0, Air - players[id].TakenChips.Count);
    }

    /// <summary>
    /// Going on needs a free space further down. The search in MayHead begins at the diver's own
    /// space, which the diver occupies, so on the last space only turning back is allowed. Once
    /// turned, false is the only valid answer.
    /// </summary>
    public bool CanChangeDirection(PlayerId id, bool changeDirection) =>
        IsTurn(id, Phase.ChangeDirection) && MayHead(players[id], changeDirection);

    /// <summary>Keeps going, or turns back for the rest of the round.</summary>
    public void ChangeDirection(PlayerId id, bool changeDirection)
    {
        Require(CanChangeDirection(id, changeDirection));
        if (changeDirection)
            players[id].LookForward = false;
        Phase = Phase.RollDiceAndMove;
    }

    public int CalculateDiceValue(PlayerId id, IReadOnlyList<int> dice)
    {
        var player = players[id];
        // Ahead means in the direction of travel: deeper on the way down, shallower on the way
        // back, where divers at -1 count too.
        var ahead = players.Values.Count(other => player.LookForward ? other.Position > player.Position : other.Position < player.Position);
        return Dice.Value(dice, UseExtensionDice, ahead);
    }

    /// <summary>Carried stacks slow a diver down; other divers are jumped over.</summary>
    public void RollDiceAndMove(PlayerId id, IReadOnlyList<int> dice)
    {
        Require(IsTurn(id, Phase.RollDiceAndMove));
        Require(Dice.IsRoll(dice));
        var player = players[id];
        // The number of steps may be zero or negative, and the diver then stays put: a roll worth
        // 3 with four stacks gives -1. The turn still goes on to Search.
        Move(player, CalculateDiceValue(id, dice) - player.TakenChips.Count);
        if (player.Returned)
            PassTurn();
        else
            Phase = Phase.Search;
    }

    /// <summary>
    /// With null it tells whether the diver is out on the track at all; passing null to Search just
    /// ends the turn.
    /// </summary>
    public bool CanSearch(PlayerId id, SearchOperation? operation) =>
        IsTurn(id, Phase.Search) && MaySearch(players[id], operation);

    public void Search(PlayerId id, SearchOperation? operation)
    {
        Require(CanSearch(id, operation));
        var player = players[id];
        if (operation is SearchOperation.TakeChip)
        {
            // The whole stack changes hands and a blank takes its place. The space itself remains
            // until the round is counted, so positions and distances don't shift in the middle of
            // a round.
            player.TakenChips.Add(boardChips[player.Position]);
            boardChips[player.Position] = [];
        }
        else if (operation is SearchOperation.DropChip drop)
        {
            var held = HeldStack(player, drop);
            boardChips[player.Position] = player.TakenChips[held];
            player.TakenChips.RemoveAt(held);
        }
        PassTurn();
    }

    /// <summary>Those who are home keep what they carry; the chips of the others sink to the end of the track in piles of three.</summary>
    public void CalculatePoint()
    {
        Require(WaitPointCalculation);
        foreach (var player in players.Values)
        {
            if (player.Position >= 0)
            {
                achievementEvents.Add((player.Id, GameAchievement.Morvane2));
                continue;
            }
            Chip[] brought = [.. player.TakenChips.SelectMany(stack => stack)];
            player.PointChips.AddRange(brought);
            if (brought.Length >= 5)
                achievementEvents.Add((player.Id, GameAchievement.Morvane3));
        }
        // The deepest diver's chips come first, and piles run across divers: 4 chips from one and
        // 3 from the next become piles of 3, 3 and 1. AddRange reads the whole query at once, so
        // this has to happen before the carried stacks are cleared.
        boardChips.AddRange(players.Values
            .Where(player => player.Position >= 0)
            .OrderByDescending(player => player.Position)
            .SelectMany(player => player.TakenChips).SelectMany(stack => stack)
            .Chunk(3));
        foreach (var player in players.Values)
            player.TakenChips.Clear();
        // Spaces emptied during the round disappear here, which shortens the track for the next
        // one. Positions are not adjusted and may no longer match a space until SetupRound resets
        // them.
        boardChips.RemoveAll(stack => stack.Count == 0);
        PointCalculated = true;
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId id)
    {
        var earned = new List<GameAchievement>();
        if (players[id].PointChips.Sum(chip => chip.Point) >= 30)
            earned.Add(GameAchievement.Morvane1);
        // At most one such event is added per player and round, so with three rounds this means
        // being left outside in each of them.
        if (achievementEvents.Count(happened => happened == (id, GameAchievement.Morvane2)) >= 3)
            earned.Add(GameAchievement.Morvane2);
        if (achievementEvents.Contains((id, GameAchievement.Morvane3)))
            earned.Add(GameAchievement.Morvane3);
        return earned;
    }

    public int[] SampleRollDice() => Dice.Roll();

    public int[] SampleRollDiceForNpc() => Dice.RollForNpc(UseExtensionDice);

    private static bool IsActive(Player player) => player.Position >= 0 || player.LookForward;

    /// <summary>
    /// Finds the first carried stack with the same chips in the same order, or -1. A missing chip
    /// list is compared as an empty stack, which nobody carries because TakeChip requires a filled
    /// space.
    /// </summary>
    private static int HeldStack(Player player, SearchOperation.DropChip drop) =>
        player.TakenChips.FindIndex(stack => stack.SequenceEqual(drop.Chip ?? []));

    private bool IsTurn(PlayerId id, Phase expected) => InPlay && id == TurnPlayer && Phase == expected;

    /// <summary>Nobody turns back twice or from the submarine, and nobody goes on where no space is free.</summary>
    private bool MayHead(Player player, bool changeDirection) => changeDirection
        ? player.LookForward && player.Position >= 0
        : !player.LookForward || Enumerable.Range(player.Position, boardChips.Count - player.Position).Any(space => !IsOccupied(space));

    private bool IsOccupied(int space) => players.Values.Any(player => player.Position == space);

    private bool MaySearch(Player player, SearchOperation? operation) => operation switch
    {
        SearchOperation.NoOperation => true,
        SearchOperation.TakeChip => player.Position >= 0 && boardChips[player.Position].Count > 0,
        SearchOperation.DropChip drop =>
            player.Position >= 0 && boardChips[player.Position].Count == 0 && HeldStack(player, drop) >= 0,
        _ => player.Position >= 0,
    };

    /// <summary>
    /// Each step lands on the next free space, and occupied ones cost nothing: from 2 with two
    /// steps and somebody on 3, the diver goes to 4 and then 5. Steps past the end of the track are
    /// lost, and reaching -1 ends the move. The submarine is never treated as occupied, so it holds
    /// any number of divers.
    /// </summary>
    private void Move(Player player, int steps)
    {
        var direction = player.LookForward ? 1 : -1;
        for (; steps > 0; steps--)
        {
            var next = player.Position + direction;
            while (next >= 0 && next < boardChips.Count && IsOccupied(next))
                next += direction;
            if (next >= boardChips.Count)
                return;
            player.Position = Math.Max(next, -1);
            if (next < 0)
                return;
        }
    }

    /// <summary>To the next diver who is still out there; once there is none, the round is over.</summary>
    private void PassTurn()
    {
        Phase = Phase.ReduceAir;
        // The last try comes back to the same player, so a single remaining diver keeps taking
        // turns. If nobody is active, TurnPlayer is left unchanged.
        for (var i = 1; i <= players.Count; i++)
        {
            var next = new PlayerId((TurnPlayer.Value + i) % players.Count);
            if (!IsActive(players[next]))
                continue;
            TurnPlayer = next;
            return;
        }
    }
}

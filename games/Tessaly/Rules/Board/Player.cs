namespace Game.Tessaly;

/// <summary>An explorer. Only the board changes it.</summary>
public sealed class Player
{
    private readonly List<TakenAction> taken = [];
    private bool ridingStatusFixed;

    internal Player(PlayerId id, Space position)
    {
        (Id, Position, Piece) = (id, position, new PlayerPiece(this));
        position.AddPiece(Piece);
    }

    public PlayerId Id { get; }

    public PlayerPiece Piece { get; }

    public Space Position { get; internal set; }

    /// <summary>None until it is chosen.</summary>
    public Role? Role { get; internal set; }

    public int AssignRolePassCount { get; internal set; }

    /// <summary>The place in the order of play that the player wanted, from 0.</summary>
    public int DecidedOrder { get; internal set; }

    public IReadOnlyList<OxygenCard> OxygenCards { get; internal set; } = [];

    public IReadOnlyList<SupplyChip> SupplyChips { get; internal set; } = [];

    /// <summary>Left in this turn.</summary>
    public int ActionPoint { get; internal set; }

    public int ActionPointsAtTurnStarting { get; internal set; }

    /// <summary>Looks towards the rover.</summary>
    public bool IsFacingForward { get; internal set; } = true;

    public Card? LastDrawnCard { get; internal set; }

    public IReadOnlyList<int> LastRolledDice { get; internal set; } = [];

    public OxygenCard? LastConsumedOxygen { get; internal set; }

    public Statistics Statistics { get; internal set; } = new();

    /// <summary>What the player has done in this turn, the latest at the end.</summary>
    public IEnumerable<ActionCommand> Commands => taken.Select(action => action.Command);

    public bool ReturnStatusFixed { get; private set; }

    public bool HasMoved => taken.Any(action => action.Command is MoveCommand);

    public bool RodeRoverThisTurn => HasMoved && Position is RoverSpace;

    public bool ReturnedThisTurn => HasMoved && Position is BaseSpace;

    public bool IsRidingRover => ridingStatusFixed || RodeRoverThisTurn;

    /// <summary>Home for good, or about to be.</summary>
    public bool IsReturned => ReturnStatusFixed || ReturnedThisTurn;

    public int ContainerCapacity => Constant.GetContainerCapacity(Role);

    public int UsedContainerCapacity => OxygenCards.Count + SupplyChips.Count;

    public int AvailableCapacity => ContainerCapacity - UsedContainerCapacity;

    /// <summary>The next turn would be the end of the game.</summary>
    public bool IsInDanger => !ReturnStatusFixed && OxygenCards.Count == 0;

    internal IReadOnlyList<TakenAction> Taken => taken;

    internal void Push(TakenAction action) => taken.Add(action);

    internal TakenAction Pop()
    {
        var last = taken[^1];
        taken.RemoveAt(taken.Count - 1);
        return last;
    }

    /// <summary>What was done can't be taken back any more.</summary>
    internal void Commit()
    {
        ridingStatusFixed |= RodeRoverThisTurn;
        ReturnStatusFixed |= ReturnedThisTurn;
        taken.Clear();
    }
}

/// <summary>An action of this turn, and how the board was before it.</summary>
/// <param name="ActionPoint">Of the player.</param>
/// <param name="TakeBack">Undoes it, when everything after it has been undone.</param>
internal sealed record TakenAction(ActionCommand Command, int ActionPoint, Statistics Statistics, Action TakeBack);

/*
 * Judges actions for the turn player without changing the board: a null obstacle means the action
 * is possible. Candidates makes sample commands of one kind, FindObstacle(ActionCommand) tests one
 * of them, and FindObstacle(ActionType) merges the answers into a single reason. The phase is
 * looked at only in CanTakeAction and GetAvailable, so a null from FindObstacle alone doesn't mean
 * that it is time to act.
 */
namespace Game.Tessaly;

/// <content>What the turn player can do, and why not.</content>
public sealed partial class Board
{
    /// <summary>
    /// False steps towards the base, so candidates built from this list come out base first.
    /// </summary>
    private static readonly bool[] BothWays = [false, true];

    /// <summary>
    /// FindObstacle judges for TurnPlayer and knows nothing of the id, so the turn check has to
    /// hold as well.
    /// </summary>
    public bool CanTakeAction(PlayerId id, ActionCommand command) => IsTurn(id, Phase.TakeAction) && FindObstacle(command) == null;

    /// <summary>What the turn player could do of this kind, towards the base first. Where cards or supplies are to be chosen it shows one.</summary>
    public IReadOnlyList<ActionCommand> GetAvailable(ActionType type) =>
        [.. Phase == Phase.TakeAction ? Candidates(type).Where(command => FindObstacle(command) == null) : []];

    /// <summary>Why nothing of this kind is possible; none when something is.</summary>
    public Obstacle? FindObstacle(ActionType type)
    {
        var obstacles = Candidates(type).Select(FindObstacle).ToArray();
        // Max takes the reason declared last in Obstacle. At the base with two points and a
        // stocked generator, a Rookie gets NoFreeSpace backward and TooFewPoints forward, so
        // TooFewPoints is told. Max of an empty array is null, so the switch answers only when
        // there was no candidate.
        return obstacles.Contains(null) ? null : obstacles.Max() ?? type switch
        {
            ActionType.Move => TurnPlayer.ActionPoint == 0 ? Obstacle.TooFewPoints : Obstacle.NoFreeSpace,
            ActionType.ContainerSharing => IsKeptApartByBase() ? Obstacle.AtBase : Obstacle.NobodyBeside,
            ActionType.GatherSupply => TurnPlayer.IsRidingRover ? Obstacle.Riding : Obstacle.NothingToGather,
            ActionType.AbandonSupply => Obstacle.NothingCarried,
            ActionType.FaceUpSupplyChip => Obstacle.NothingFaceDown,
            _ => Obstacle.NoFreeSpace,
        };
    }

    /// <summary>
    /// Moves come already filtered by points, and gathering is offered only beside a supply space.
    /// Either list can therefore be empty, which is what the fallback reasons in
    /// FindObstacle(ActionType) are for.
    /// </summary>
    private IEnumerable<ActionCommand> Candidates(ActionType type) => type switch
    {
        ActionType.Move => TurnPlayer.GetAvailableMoveSteps().Select(way => new MoveCommand(way.Step)),
        ActionType.ActivateOgs => BothWays.Select(forward => new ActivateOgs(forward)),
        ActionType.DevelopRoute => BothWays.Select(forward => new DevelopRoute(forward)),
        ActionType.ContainerSharing => players.Values.Where(other => IsBeside(other)).Select(ShareOne),
        ActionType.GatherSupply => BothWays.Where(forward => TurnPlayer.Position.Next(forward) is SupplySpace)
            .Select(forward => new GatherSupply(forward, ((SupplySpace)TurnPlayer.Position.Next(forward)!).Chip.Id)),
        ActionType.AbandonSupply => TurnPlayer.SupplyChips.Take(1)
            .SelectMany(chip => BothWays.Select(forward => new AbandonSupply(forward, chip.Id))),
        ActionType.FaceUpSupplyChip => TurnPlayer.SupplyChips.Where(chip => !chip.IsFacedUp).Select(chip => new FaceUpSupplyChip(chip.Id)),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// A move's price depends on its way, and Costs.CostOf throws for moves. First throws when the
    /// step can't be reached, so the command must have passed FindObstacle before.
    /// </summary>
    private int CostOf(ActionCommand command) => command is MoveCommand move
        ? TurnPlayer.GetAvailableMoveSteps().First(way => way.Step == move.Step).Cost
        : TurnPlayer.CostOf(command.Type);

    /// <summary>Why the turn player can't do it; none when it is possible.</summary>
    public Obstacle? FindObstacle(ActionCommand command)
    {
        // The list of steps has already weighed points and stopping places, so moves skip the
        // price check below.
        if (command is MoveCommand move)
            return TurnPlayer.GetAvailableMoveSteps().Any(way => way.Step == move.Step) ? null : Obstacle.TooFewPoints;
        // The first matching arm wins, so a missing place or an empty stock is told before riding.
        var obstacle = command switch
        {
            ActivateOgs generator when TurnPlayer.Position.Next(generator.Forward) == null => Obstacle.NoFreeSpace,
            ActivateOgs when stockedOgsChips.Count == 0 => Obstacle.NoneLeft,
            DevelopRoute when stockedRoutePieces.Count == 0 => Obstacle.NoneLeft,
            DevelopRoute route when !TakesRoute(TurnPlayer.Position.Next(route.Forward)) => Obstacle.NoFreeSpace,
            ActivateOgs or DevelopRoute when TurnPlayer.IsRidingRover => Obstacle.Riding,
            ContainerSharing sharing => FindObstacle(sharing),
            GatherSupply when stockedCollectedChips.Count == 0 => Obstacle.NoneLeft,
            GatherSupply gathering => FindObstacle(gathering),
            AbandonSupply dropping => FindObstacle(dropping),
            FaceUpSupplyChip look => FindObstacle(look),
            _ => null as Obstacle?,
        };
        // Price comes last: TooFewPoints means that nothing else stands in the way. With two
        // points a Veteran can gather for 2, while others need 3.
        return obstacle ?? (TurnPlayer.CostOf(command.Type) > TurnPlayer.ActionPoint ? Obstacle.TooFewPoints : null);
    }

    /// <summary>
    /// Null, beyond the end of the track, fails the pattern too.
    /// </summary>
    private bool TakesRoute(Space? space) => space is { Pieces.Count: 0 } && space != BaseSpace && space != RoverSpace;

    /// <summary>
    /// Null counts as no supply space. The chip's id must match the one lying there, so a command
    /// naming another chip is refused.
    /// </summary>
    private Obstacle? FindObstacle(GatherSupply gathering) => TurnPlayer.Position.Next(gathering.Forward) switch
    {
        not SupplySpace => Obstacle.NothingToGather,
        SupplySpace place when place.Chip.Id != gathering.Chip => Obstacle.Never,
        { Pieces.Count: > 0 } => Obstacle.NothingToGather,
        _ when TurnPlayer.IsRidingRover => Obstacle.Riding,
        _ => TurnPlayer.AvailableCapacity < 1 ? Obstacle.ContainerFull : null,
    };

    /// <summary>
    /// With no chips in hand All is true, which gives NothingCarried.
    /// </summary>
    private Obstacle? FindObstacle(AbandonSupply dropping) =>
        RemainsAbandonCount < 1 ? Obstacle.DroppedTooOften
        : TurnPlayer.Position.Next(dropping.Forward) == null ? Obstacle.NoFreeSpace
        : TurnPlayer.SupplyChips.All(chip => chip.Id != dropping.Chip) ? Obstacle.NothingCarried : null;

    /// <summary>
    /// The limit rests on TurnPlayer.Commands: one earlier command of this kind in it bars the
    /// next.
    /// </summary>
    private Obstacle? FindObstacle(FaceUpSupplyChip look) =>
        TurnPlayer.Role != Role.Inspector ? Obstacle.Never
        : TurnPlayer.Commands.Any(command => command is FaceUpSupplyChip) ? Obstacle.OnceATurn
        : TurnPlayer.SupplyChips.Any(chip => chip.Id == look.Chip && !chip.IsFacedUp) ? null : Obstacle.NothingFaceDown;
}

namespace GameScene.Tessaly;

/// <summary>
/// Plays like somebody who knows the game: tries what can be done in a turn on the board itself, as everything can be taken back, and keeps
/// what promises most for all. Nobody can talk things over here, so they know which supplies are damaged.
/// </summary>
internal sealed class SimulatedExplorer(Board board)
{
    /// <summary>So many of the best ideas are followed.</summary>
    private const int Ideas = 4;
    private const int ActionsAhead = 4;

    private readonly CrewOutlook outlook = new(board);

    private Player Player => board.TurnPlayer;

    /// <summary>None when the turn should end here.</summary>
    public ActionCommand? NextAction() => Search(ActionsAhead).First;

    public Role? ChooseRole() => Preferred.First(role => board.CanAssignRole(Player.Id, role));

    /// <summary>Large cards for long ways, small ones near home.</summary>
    public CardId ChooseCard() => Player.OxygenCards.MaxBy(card => card.Oxygen)!.Id;

    public bool DrawsAgain() => Player.AvailableCapacity > 0;

    public bool RollsAgain() => Player.LastRolledDice.Sum() < Player.LastRolledDice.Count * 2;

    private static IEnumerable<Role> Preferred =>
    [
        Role.Carrier, Role.Mechanic, Role.Veteran, Role.Athlete, Role.FlightSurgeon, Role.Rookie, Role.MoodMaker, Role.Inventor,
        Role.Engineer, Role.Inspector, Role.Trainee,
    ];

    private (ActionCommand? First, float Value) Search(int depth)
    {
        (ActionCommand? First, float Value) best = (null, outlook.Judge());
        if (depth == 0 || Player.ActionPoint == 0)
            return best;
        var ideas = Candidates().Where(command => board.CanTakeAction(Player.Id, command)).ToArray()
            .Select(command => (Command: command, Value: Try(command, outlook.Judge)))
            .OrderByDescending(idea => idea.Value).Take(Ideas).ToArray();
        foreach (var (command, _) in ideas)
        {
            var value = Try(command, () => Search(depth - 1).Value);
            if (value > best.Value + 0.01f)
                best = (command, value);
        }
        return best;
    }

    private float Try(ActionCommand command, Func<float> judge)
    {
        board.TakeAction(Player.Id, command);
        var value = judge();
        board.RevertAction(Player.Id);
        return value;
    }

    private IEnumerable<ActionCommand> Candidates()
    {
        foreach (var type in (ActionType[])[ActionType.Move, ActionType.GatherSupply, ActionType.ActivateOgs, ActionType.DevelopRoute])
        {
            foreach (var command in board.GetAvailable(type))
                yield return command;
        }
        foreach (var probe in board.GetAvailable(ActionType.ContainerSharing).Cast<ContainerSharing>())
        {
            if (Player.OxygenCards.Count > 0)
                yield return new ContainerSharing(probe.Target, [Player.OxygenCards[0].Id], [], [], []);
            if (board.Players[probe.Target].OxygenCards is [var card, ..])
                yield return new ContainerSharing(probe.Target, [], [card.Id], [], []);
        }
        if (Player.SupplyChips.FirstOrDefault(chip => !chip.Undamaged) is { } useless)
        {
            foreach (var forward in new[] { true, false })
                yield return new AbandonSupply(forward, useless.Id);
        }
    }
}

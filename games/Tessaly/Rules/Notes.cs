/*
 * Listens to the match's events and appends a few words for each to one writer. The constructor
 * registers the handlers; a turn's start opens a new line, and the later events of the turn add to
 * it without a break, so the text relies on events coming in the flow's order. The final result
 * adds a summary.
 */
namespace GameScene.Tessaly;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    private readonly TextWriter notes;

    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        this.notes = notes;
        On<AssignRoleSelect>(chosen => notes.WriteLine($"{Name(chosen.Input.Player)}: {chosen.Input.Role?.ToString() ?? "later"}"));
        // Turn 7 with robot step 2 and dice 1 and 3 becomes "  7 name   robot 2, rolls 1+3": the
        // number is padded to three places, the name to six.
        On<TurnStart>(turn => notes.Write($"\n{turn.Board.TurnCount,3} {Name(turn.Board.TurnPlayer.Id),-6}"));
        On<MoveRobotResult>(robot => notes.Write($" robot {robot.Input.Step},"));
        On<RollDiceResult>(roll => notes.Write($" rolls {string.Join('+', roll.Board.TurnPlayer.LastRolledDice)}"));
        // A declined roll leaves no trace in the line.
        On<ReRollDiceResult>(roll => notes.Write(roll.Input.ReRoll ? $", again {string.Join('+', roll.Board.TurnPlayer.LastRolledDice)}" : ""));
        On<TakeActionResult>(action => notes.Write($", {Describe(action.Command)}"));
        On<TakeActionRevert>(_ => notes.Write(", back"));
        // Looks the player up by the input's seat, as the turn player may have changed after the
        // last draw.
        On<ReplenishOxygenResult>(draw => notes.Write(draw.Input.Draw ? $", draws {Describe(draw.Board.Players[draw.Input.Player])}" : ""));
        On<ShowGameResult>(result => Tell(result.Board));
    }

    private static string Describe(ActionCommand command) => command switch
    {
        MoveCommand move => $"moves {move.Step}",
        ContainerSharing sharing => $"shares with {sharing.Target}",
        GatherSupply gathering => $"gathers {gathering.Chip}",
        _ => $"{command.Type}",
    };

    /// <summary>
    /// Whatever isn't an oxygen card counts as a storm here.
    /// </summary>
    private static string Describe(Player player) => player.LastDrawnCard is OxygenCard card ? $"{card.Oxygen}" : "a storm";

    private void Tell(Board board)
    {
        notes.WriteLine($"\n\n{(board.CompletedMission ? "Mission accomplished!" : "Mission failed")}");
        // The phase at the end is also the reason for it: short oxygen or everyone returned.
        notes.WriteLine($"{board.Phase}: {board.UndamagedSupplies} of {board.MissionConditionUndamagedSupplies}");
        foreach (var player in board.PlayerOrder)
        {
            // Counts the spaces before the player's own, so the first space of the track is 0.
            var place = board.Track.TakeWhile(space => space != player.Position).Count();
            var brought = player.IsReturned ? $"{player.SupplyChips.Count(chip => chip.Undamaged)}" : $"–, at {place}";
            notes.WriteLine($"{Name(player.Id)}: {brought}, {player.Role} with {string.Join(' ', player.SupplyChips)}");
        }
    }
}

/*
 * Listens to the events of a match and writes a line or more to the given writer for each kind it
 * knows. The constructor registers the handlers, which share the turn counter and the writer. What
 * fell into the water is added by Fallen to both lifts and placements.
 */
namespace GameScene.Tumbrix;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    private int turns;

    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<TurnStart>(turn => notes.WriteLine($"\n{++turns}. {Name(turn.TurnPlayer)}"));
        On<RemoveHuman>(lift => notes.WriteLine(
            $"    lifts {lift.RemoveHumanId}{(lift.SceneAnimation == null ? " from the water" : "")}{Fallen(lift.Result)}"));
        On<PutObjects>(put => notes.WriteLine(
            $"    puts a plank at {put.New.Lumber.Position:F1}{Fallen(put.Result)}, {put.SceneAnimation.Seconds:F1} s"));
        // Unplaced chests, then penalty chests after a minus if there are some: 3 and 1 give
        // "3-1", 3 and none give "3".
        On<TurnEnd>(turn => notes.WriteLine("    " + string.Join("  ", turn.Board.PlayerOrder.Select(player =>
            $"{Name(player.Id)} {player.UnplacedOwnedChests}{(player.PenaltyChests.Count > 0 ? $"-{player.PenaltyChests.Count}" : "")}"))));
        On<ShowGameResult>(end =>
        {
            notes.WriteLine($"\n{end.Board.GameEndReason}, {end.Record.MaxChestCount} chests, {end.Record.MaxAreaSize:F0} large");
            foreach (var (rank, player) in end.Board.GetRanking())
                notes.WriteLine($"{rank}. {Name(player.Id)}: {player.PenaltyChests.Count}");
        });
    }

    private static string Fallen(ISimulationResult result) => result.HasDroppedAnyObject
        ? $"; {result.DroppedLumbers.Count} planks, {result.DroppedHumans.Count} people and {result.DroppedChests.Count} chests fall"
        : "";
}

/*
 * Listens to the flow's view events and writes each as a piece of text. The pieces of a turn join
 * into one line, in the order in which the flow publishes them, and the end of the turn breaks it.
 * The handlers read the live board, so what they write is its state at the moment of the event.
 */
namespace GameScene.Morvane;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    private readonly TextWriter notes;

    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        this.notes = notes;
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.Round}, {Name(round.Board.RoundStartPlayer)} begins"));
        On<ReduceAir>(turn => notes.Write($"{turn.Board.Air,3} {Name(turn.Player),-6}"));
        On<ChangeDirection>(turn => notes.Write(turn.Input.ChangeDirection ? "turns back, " : ""));
        On<RollDiceAndMove>(turn => notes.Write($"rolls {turn.DiceNumber} to {Place(turn.Board.PlayerOf(turn.Player).Position)}"));
        // Stacks are kept in the order of picking up, so the last one is the one just taken.
        On<Search>(turn => notes.Write(turn.Input.Operation switch
        {
            SearchOperation.TakeChip => $", takes {Stack(turn.Board.PlayerOf(turn.Player).TakenChips[^1])}",
            SearchOperation.DropChip drop => $", puts down {Stack(drop.Chip)}",
            _ => "",
        }));
        On<TurnFinish>(_ => notes.WriteLine());
        On<PointCalculation>(Count);
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (place, equals) in result.Board.Ranking.Index())
            {
                foreach (var player in equals)
                    notes.WriteLine($"{place + 1}. {Name(player.Id)}: {player.GetScore().Point}");
            }
        });
    }

    /// <summary>
    /// Positions count from 0 and the text from 1: position 0 reads "space 1", and -1 is the
    /// submarine.
    /// </summary>
    private static string Place(int position) => position < 0 ? "the submarine" : $"space {position + 1}";

    private static string Stack(IEnumerable<Chip> stack) => string.Join("+", stack.Select(chip => $"{chip.Level}"));

    private void Count(PointCalculation round)
    {
        foreach (var player in round.Board.Players.Values)
        {
            // What was carried comes from the event's copy, while the score comes from the board
            // after the calculation. The length counts stacks, not chips: one stack of three chips
            // is written as 1.
            var (returned, chips) = round.TakenChips[player.Id];
            notes.WriteLine($"    {Name(player.Id),-6} {(returned ? "is back with" : "loses")} {chips.Length}, has {player.GetScore().Point}");
        }
    }
}

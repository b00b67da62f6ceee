/*
 * Listens to four of the flow's events and turns each into lines of text. It keeps no state of its
 * own but reads the live board inside each handler, so the lines are right only while the board
 * stands as it did when the event was published.
 */
namespace GameScene.Oskary;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<RoundStart>(round => notes.WriteLine(
            $"\nRound {round.Board.Round}: {round.Board.DeadBody} is dead, suspects {string.Join(' ', round.Board.Suspects)}"));
        On<DeclareCriminal>(turn =>
        {
            // Alibis and seen suspects are read from the player, while the accused tile is found
            // through the declared index.
            var player = turn.Board.Players[turn.Player];
            notes.WriteLine(
                $"    {Name(player.Id),-6} knows {string.Join(' ', player.Alibis)}, sees {string.Join(' ', player.SeenSuspects)}, "
                + $"accuses {turn.Board.Suspects[turn.Input.DeclareIndex]}");
        });
        On<RoundResult>(round =>
        {
            notes.WriteLine($"It was {round.Board.Suspects[Board.GetCriminalIndex(round.Board.Suspects)]}");
            // BeginRound empties LastTakenIneptChips, so this lists just those who took a pile in
            // this round's result.
            foreach (var player in round.Board.PlayerOrder.Where(player => player.LastTakenIneptChips.Count > 0))
                notes.WriteLine($"    {Name(player.Id),-6} takes {player.LastTakenIneptChips.Count}, has {player.IneptChips.Count}");
        });
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (rank, player) in result.Board.GetRanking())
                notes.WriteLine($"{rank}. {Name(player.Id)}: {player.IneptChips.Count}");
        });
    }
}

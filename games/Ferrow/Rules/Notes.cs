/*
 * Subscribes to four kinds of view events in its constructor and writes each to the given writer
 * as it arrives, reading names, scores and patterns from the event's own board, so that it keeps
 * no state itself.
 */
namespace GameScene.Ferrow;

/// <summary>Writes a game down, round by round.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.Rounds}: {string.Join(' ', round.Board.CurrentTheme.Patterns)}"));
        // Milliseconds become seconds, so 42350 is written as 42.35, set to the right in seven
        // columns.
        On<Finish>(finish => notes.WriteLine($"    {finish.Time / 1000.0,7:0.00} {Name(finish.Player),-6} {finish.Type}"));
        On<RoundResult>(round => notes.WriteLine(
            $"    {string.Join(", ", round.Board.PlayerOrder.Select(player => $"{Name(player.Id)} {player.Score}"))}"));
        On<GameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (rank, player) in result.Board.GetGameRanking())
            {
                notes.WriteLine(
                    $"{rank}. {Name(player.Id)}: {player.Score} points, {player.WonThemes.Count} won, {player.WrongThemes.Count} wrong, "
                    + $"{player.AverageTime / 1000.0:0.00} s");
            }
        });
    }
}

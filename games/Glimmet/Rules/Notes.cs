/*
 * Listens to the flow's view events and writes text for each to the given writer. The handlers
 * read the board as an event arrives, so the scores after a round are running totals, and ranks
 * come only with the final result.
 */
namespace GameScene.Glimmet;

/// <summary>Writes a game down, round by round.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<FinishMakeDifferences>(made =>
        {
            // Make stores the lines before this event is published, so their sizes are there to
            // read.
            var player = made.Board.Players[made.Player];
            var sizes = player.Differences.Select(difference => difference.DifferenceSize);
            notes.WriteLine($"{Name(made.Player)} hides lines in {Illustration.Get(player.IllustId).Name}: {string.Join(", ", sizes)}");
        });
        On<SpotDifferencesSynced>(round => notes.WriteLine($"\nAll search for the lines of {Name(round.MainPlayer.Id)}"));
        On<Answer>(answer => notes.WriteLine(
            $"    {Name(answer.Input.Player),-6} {(answer.Correct ? "finds one" : "is wrong")} after {answer.Challenge.Timestamp / 1000.0:0.0} s"));
        On<SpotDifferencesResult>(result => notes.WriteLine(
            "    " + string.Join(", ", result.Board.PlayerOrder.Select(player => $"{Name(player.Id)} {player.Score}"))));
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (rank, player) in result.Board.GetGameRanking())
                notes.WriteLine($"{rank}. {Name(player.Id)}: {player.Score}");
        });
    }
}

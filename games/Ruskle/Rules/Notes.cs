/*
 * Subscribes to the flow's view events and writes one line or so for each. The events carry the
 * live board, so a handler sees it as it stands after the move.
 */
namespace GameScene.Ruskle;

/// <summary>Writes a game down, step by step.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<ChooseCategoryUpdate>(vote => notes.WriteLine($"{Name(vote.Input.Player)} would like to draw {vote.Input.Category}"));
        On<DrawStart>(start => notes.WriteLine(
            $"\nThe word is {start.Board.Category}/{start.Board.Title}, and {Name(start.Board.Ruskle.Id)} doesn't know it"));
        On<DrawResult>(drawn => notes.WriteLine($"{Name(drawn.Player)} draws {drawn.Stroke.Points!.Count} points"));
        On<VoteUpdate>(vote => notes.WriteLine($"{Name(vote.Input.Player)} suspects {(vote.Input.To is { } suspect ? Name(suspect) : "nobody")}"));
        On<VoteResult>(vote => notes.WriteLine(vote.Board.RuskleDetected ? "The impostor is caught" : "The impostor has fooled everybody"));
        // WonRuskle is settled by now: an impostor who wasn't caught keeps the win even with a
        // wrong answer or none.
        On<AnswerTitleResult>(answer => notes.WriteLine(
            $"{Name(answer.Input.Player)} says {answer.Input.Title}: {(answer.Board.WonRuskle == true ? "the impostor wins" : "the artists win")}"));
    }
}

/*
 * Turns the events of the flow into lines of text. The constructor ties a handler to each event it
 * writes about, and all write to the same writer, so the lines stand in the order in which the
 * handlers run.
 */
namespace GameScene.Pindle;

/// <summary>Writes a game down, round by round.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<TurnStart>(round => notes.WriteLine(
            $"\nRound {round.Board.Round}: {Name(round.Board.FaceMaker.Id)} shows {Card(round.Board.CorrectCard)}\n"
            + $"    out of {string.Join(", ", round.Board.Options.Select(Card))}"));
        On<MakeFaceResult>(made => notes.WriteLine(
            $"    with {string.Join(' ', match.Face.Select(chip => Constant.FaceParts[chip.Id]))}{(made.Skip ? "nothing" : "")}"));
        On<GuessUpdate>(guess => notes.WriteLine(
            $"    {Name(guess.Input.Player),-6} guesses {guess.Input.Card} after {guess.Input.Time} ms"));
        On<GainPoints>(scored =>
        {
            foreach (var player in scored.Board.PlayerOrder)
                notes.WriteLine($"    {Name(player.Id),-6} +{player.LastGainPoint} = {player.Point}");
        });
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            // Equal points share a place, and the next group gets the next number: 12, 9, 9 and 5
            // points give the places 1, 2, 2 and 3.
            foreach (var (place, equals) in result.Board.PlayerOrder.GroupBy(player => player.Point).OrderByDescending(equals => equals.Key).Index())
            {
                foreach (var player in equals)
                    notes.WriteLine($"{place + 1}. {Name(player.Id)}: {player.Point}");
            }
        });
    }

    /// <summary>
    /// Emotions is a flags enum, so card 54 is written as 54 (Joy, Trust).
    /// </summary>
    private static string Card(CardId card) => $"{card} ({Constant.CardEmotions[card]})";
}

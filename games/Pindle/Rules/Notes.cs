namespace GameScene.Pindle;

/// <summary>Writes a game down, round by round.</summary>
internal sealed class Notes : DisposableDisposer
{
    private readonly Match match;

    public Notes(Match match, TextWriter notes)
    {
        this.match = match;
        On<TurnStart>(round => notes.WriteLine(
            $"\nRound {round.Board.Round}: {Name(round.Board.FaceMaker)} shows {Card(round.Board.CorrectCard)}\n"
            + $"    out of {string.Join(", ", round.Board.Options.Select(Card))}"));
        On<MakeFaceResult>(made => notes.WriteLine(
            $"    with {string.Join(' ', match.Face.Select(chip => Constant.FaceParts[chip.Id]))}{(made.Skip ? "nothing" : "")}"));
        On<GuessUpdate>(guess => notes.WriteLine(
            $"    {Name(guess.Board.Players[guess.Input.Player]),-6} guesses {guess.Input.Card} after {guess.Input.Time} ms"));
        On<GainPoints>(scored =>
        {
            foreach (var player in scored.Board.PlayerOrder)
                notes.WriteLine($"    {Name(player),-6} +{player.LastGainPoint} = {player.Point}");
        });

        void On<T>(Action<T> note)
            where T : IGameViewEvent => match.ViewEvents.Subscribe<T>((happened, _) =>
            {
                note(happened);
                return Task.CompletedTask;
            }).AddTo(this);
    }

    private static string Card(CardId card) => $"{card} ({Constant.CardEmotions[card]})";

    private string Name(Player player) => match.Seats[player.Id].Name.ToString();
}

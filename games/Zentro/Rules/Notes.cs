namespace GameScene.Zentro;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : DisposableDisposer
{
    private readonly Match match;

    public Notes(Match match, TextWriter notes)
    {
        this.match = match;
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.FinishedRounds + 1}, {Name(round.Board.StartPlayer)} begins"));
        On<DrawCardFromPile>(turn => notes.Write($"{turn.Board.Pile.Count,3} {Name(turn.Input.Player),-6} draws {Last(turn.Board.TurnPlayer)}"));
        On<TakeCardFromMarket>(turn => notes.Write($"{turn.Board.Pile.Count,3} {Name(turn.Input.Player),-6} takes {Last(turn.Board.TurnPlayer)}"));
        On<PutCardToMarket>(turn => Put(turn.Input.Card, "sells"));
        On<PutCardToEstablished>(turn => Put(turn.Input.Card, "plays"));
        On<PointCalculation>(round =>
        {
            foreach (var (company, winner, losers) in round.Board.GetTradeDetail().Values.OrderBy(trade => trade.Company))
                notes.WriteLine($"    {company}: {(winner is { } most ? $"{Name(most)} gets {losers.Values.Sum()}" : "a tie")}");
            foreach (var player in round.Board.GetRoundRanking().Select(round.Board.PlayerOf))
                notes.WriteLine($"    {Name(player.Id),-6} {player.CalcScore(),3} coins, {player.RoundPoint[^1]} points");
        });
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (place, player) in result.Board.GetGameRanking().Index())
                notes.WriteLine($"{place + 1}. {Name(player)}: {result.Board.PlayerOf(player).RoundPoint.Sum()}");
        });

        void Put(CardId card, string action)
        {
            var coins = string.Join(' ', match.Board.Players.Select(player => player.CapitalChip));
            notes.WriteLine($", {action} {match.Board.AllCards.Single(played => played.Id == card).Company}; coins {coins}");
        }

        void On<T>(Action<T> note)
            where T : IGameViewEvent => match.ViewEvents.Subscribe<T>((happened, _) =>
            {
                note(happened);
                return Task.CompletedTask;
            }).AddTo(this);
    }

    private Company Last(PlayerId player) => match.Board.PlayerOf(player).Hands[^1].Company;

    private string Name(PlayerId id) => match.Seats[id].Name.ToString();
}

/*
 * Turns the events of a match into text, one line for each turn. Drawing or taking writes the
 * start of the line and putting down a card ends it, so the handlers rely on the events coming in
 * that order.
 */
namespace GameScene.Zentro;

/// <summary>Writes a game down, turn by turn.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.FinishedRounds + 1}, {Name(round.Board.StartPlayer)} begins"));
        // The number in front is what is left in the pile after the draw.
        On<DrawCardFromPile>(turn => notes.Write($"{turn.Board.Pile.Count,3} {Name(turn.Input.Player),-6} draws {Last(turn.Board)}"));
        On<TakeCardFromMarket>(turn => notes.Write($"{turn.Board.Pile.Count,3} {Name(turn.Input.Player),-6} takes {Last(turn.Board)}"));
        On<PutCardToMarket>(turn => Put(turn.Input.Card, "sells"));
        On<PutCardToEstablished>(turn => Put(turn.Input.Card, "plays"));
        On<PointCalculation>(round =>
        {
            foreach (var (company, winner, losers) in round.Board.GetTradeDetail().Values.OrderBy(trade => trade.Company))
                notes.WriteLine($"    {company}: {(winner is { } most ? $"{Name(most)} gets {losers.Values.Sum()}" : "a tie")}");
            // The last entry of RoundPoint is this round's, as the scoring is done before the
            // event.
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
            // The card has already left the hand, so its company is looked up among all cards by
            // id.
            notes.WriteLine($", {action} {match.Board.AllCards.Single(played => played.Id == card).Company}; coins {coins}");
        }
    }

    /// <summary>
    /// A received card is added at the end of the hand, so the last one is the card just drawn or
    /// taken, as long as none has been put down since.
    /// </summary>
    private static Company Last(Board board) => board.PlayerOf(board.TurnPlayer).Hands[^1].Company;
}

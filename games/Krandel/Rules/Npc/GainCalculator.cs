namespace GameScene.Krandel;

/// <summary>What a bet is worth to a player, seen against what it gives to the others.</summary>
public sealed class GainCalculator(Board board, Player player)
{
    private readonly int others = board.Players.Count - 1;
    private readonly int othersNotPassed = board.Participants.Count(other => other != player);
    private readonly int othersAlreadyBet = board.PlayerOrder.Where(other => other != player).Sum(other => other.Bet);
    private readonly int othersYetTakeTurn = board.Participants.Count(other => other != player && other.Bet == 0);

    /// <param name="bet">On the table, with what lies there already.</param>
    /// <param name="allIn">The player has no more than that.</param>
    /// <param name="winRate">Against all who are still in.</param>
    /// <param name="raised">How much further the others would have to go.</param>
    public double Calculate(int bet, bool allIn, double winRate, int raised)
    {
        var folds = !allIn && !player.AllIn && bet < board.CallMedals;

        // The higher the bet, the fewer of those who haven't decided yet come along.
        var most = Math.Max(bet, board.CallMedals);
        var joining = othersYetTakeTurn / (most + 1.0);
        var opponents = othersNotPassed + joining;
        var fromOthers = othersAlreadyBet + most * joining;
        var pot = fromOthers + raised + bet + board.CurrentRoundPrize;
        var wins = folds ? 0 : Math.Pow(winRate, opponents / othersNotPassed);
        var gain = pot * wins - bet;
        var lost = pot * (1 - wins) - fromOthers;

        // With several in the showdown, those who have passed win by supporting.
        var inShowdown = folds ? opponents : opponents + 1;
        if (inShowdown >= 2)
        {
            var support = 2 / inShowdown - 1;
            lost += support * (others - opponents);
            gain += folds ? support : 0;
        }
        return gain - lost / others;
    }
}

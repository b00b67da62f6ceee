/*
 * Registers handlers for five events in its constructor, and each writes its lines to the given
 * writer. It keeps no state of its own: the figures come from the board that the event carries,
 * read when the handler runs.
 */
namespace GameScene.Ombrel;

/// <summary>Writes a game down, auction by auction.</summary>
internal sealed class Notes : Notes<IGameInputEvent, IGameViewEvent>
{
    public Notes(Match match, TextWriter notes)
        : base(match)
    {
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.Round}, in the trash: {Colors(round.Board.Trash)}"));
        On<AuctionStart>(auction => notes.WriteLine(
            $"Prize: {Colors(auction.Board.PrizeStones)}; {Name(auction.Board.Caretaker.Id)} loses ties"));
        On<AuctionEnd>(auction =>
        {
            // Reversed, the order starts with the caretaker, who loses ties. Of several equal
            // highest bids, the one written last is therefore the winner's.
            foreach (var player in auction.Board.PlayerAuctionPriorityOrder.Reverse())
            {
                var wins = player == auction.Board.LastWinner ? " and wins" : "";
                // Holdings keeps the bid after the stones have been paid, until the next auction
                // or round is set up.
                notes.WriteLine($"    {Name(player.Id),-6} bids {player.Holdings.Count}{wins}: {Colors(player.Holdings)}");
            }
        });
        On<RoundResult>(round =>
        {
            // Scoring leaves the hands as they are, so this gives the same values as those just
            // scored.
            var values = round.Board.CalculateStoneValues();
            notes.WriteLine($"Commonest: {string.Join(' ', values.ColorRanking)}");
            foreach (var player in round.Board.PlayerOrder)
            {
                // The total already contains both numbers before the arrow, as wins bring their
                // points at once.
                notes.WriteLine(
                    $"    {Name(player.Id),-6} {values.ScoreOf(player),3} + {player.RoundAuctionWins} -> {player.Point}: "
                    + Colors(player.Stones));
            }
        });
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (rank, player) in result.Board.GetRanking())
                notes.WriteLine($"{rank}. {Name(player.Id)}: {player.Point}");
        });
    }

    private static string Colors(IEnumerable<Stone> stones) => string.Join(' ', stones.Select(stone => stone.Color).SortStone());
}

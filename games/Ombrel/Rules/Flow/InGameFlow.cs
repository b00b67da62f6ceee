/*
 * Leads the board through its phases and publishes a view event after each step: rounds until
 * GameResult, and within each round auctions until RoundResult. The board itself sets the next
 * phase and throws when a step comes out of turn, so the order of calls here has to match it. When
 * the game is over, the result is recorded before the flow waits for everyone to close it.
 */
namespace GameScene.Ombrel;

/// <summary>One game from the first round to the closed result.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private const int MostSimulated = 6;

    private readonly Board board = match.Board;

    /// <summary>One bid of each size that people make; there are thousands.</summary>
    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat)
    {
        // Must match the colour rule in BidAtAuction, which throws for a stone in a colour of the
        // prize.
        StoneId[] allowed = [.. board.Players[seat].Stones
            .Where(stone => board.PrizeStones.All(prize => prize.Color != stone.Color)).Select(stone => stone.Id)];
        // Count 0 is the pass, the only choice when no stone is allowed. With 8 allowed stones
        // there are 7 choices, of 0 to 6 stones, each taken from the end of the list.
        return Enumerable.Range(0, Math.Min(allowed.Length, MostSimulated) + 1).Select(count => new InputBid(seat, allowed[^count..]));
    }

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        while (board.Phase != Phase.GameResult)
        {
            board.SetUpRound();
            await Publish(new RoundStart(board));
            while (board.Phase != Phase.RoundResult)
                await FlowAuction();
            board.RoundResult();
            await Publish(new RoundResult(board));
        }
        match.Decide<OmbrelPlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    private async Task FlowAuction()
    {
        board.SetUpAuction();
        await Publish(new AuctionStart(board));
        // The last missing bid moves the board on to AuctionResult; before that, the call after
        // this one would throw.
        await WaitForAll<InputBid>(
            [.. board.Players.Keys], bid => board.BidAtAuction(bid.Player, bid.Stones),
            bid => Publish(new Bid(bid.Player, board, bid)));
        board.AuctionResult();
        await Publish(new AuctionEnd(board));
    }
}

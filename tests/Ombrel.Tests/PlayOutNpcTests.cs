/*
 * Checks the bids of PlayOutNpc.Think against hands that StackedDeck deals letter by letter. The
 * board is driven directly through SetUpAuction, BidAtAuction and AuctionResult, without a match
 * or a table.
 */
using Game.Ombrel;
using GameScene.Ombrel;

namespace Ludaro.Ombrel.Tests;

public sealed class PlayOutNpcTests
{
    /// <summary>Three auctions of three computers. An independent calculation came to the same bids.</summary>
    [Fact]
    public void ComputersKeepWhatWillBeCommonAndSpendTheRest()
    {
        var board = StackedDeck.Deal(["GGRRROOYgBB", "GRROYYYggB", "GGOOOYgBBB"], trash: "RgB", prizes: "GgRYOB");
        var bids = new List<string>();
        while (board.AuctionCountInRound < 3)
        {
            board.SetUpAuction();
            foreach (var player in board.PlayerOrder)
            {
                // Each bid is placed before the next player thinks, so later players decide on a
                // board that already holds the earlier bids.
                var bid = PlayOutNpc.Think(player.Id, board);
                board.BidAtAuction(player.Id, bid.Stones);
                bids.Add(string.Concat(player.Holdings.Select(stone => "GROYgB"[(int)stone.Color])));
            }
            board.AuctionResult();
        }
        // Three bids for each auction, in playing order; the empty string is a pass.
        Assert.Equal(["RRRBB", "RROB", "YBBB", "OOgg", "OggB", "gBBB", "", "RRgg", "RYY"], bids);
    }

    [Fact]
    public void WhoHoldsOnlyColorsOfThePrizePasses()
    {
        var board = StackedDeck.Deal(["RRRRRRBBBBB", "GGGGGGGGGG"], trash: "ggg", prizes: "RB");
        board.SetUpAuction();
        Assert.Empty(PlayOutNpc.Think(board.PlayerOrder[0].Id, board).Stones);
    }
}

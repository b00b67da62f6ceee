/*
 * Makes a bid without stones for the given seat, and throws unless the board is in the auction
 * phase and that seat has yet to bid.
 */
namespace GameScene.Ombrel;

/// <summary>Passes, for somebody who doesn't answer.</summary>
public static class QuickActionNpc
{
    public static InputBid Action(PlayerId id, Board board)
    {
        if (board.Phase != Phase.BidAtAuction)
            throw new InvalidOperationException("board.Phase != Phase.BidAtAuction");
        if (board.Players[id].HasBid)
            throw new InvalidOperationException("board.Players[id].HasBid");
        return new InputBid(id, []);
    }
}

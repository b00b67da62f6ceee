/*
 * Keys for the translator of this game's lines; some are given values, as Deal is the smallest
 * number of stones and AuctionWon the winner's name.
 */
namespace GameScene.Ombrel.Text;

/// <summary>What the game says to its bidders.</summary>
public enum OmbrelText
{
    GameDescription,
    NaviAuctionSelf,
    NaviAuctionOther,
    WarningStones,
    WarningStonesAuction,
    ButtonOk,
    ButtonPass,
    TextStoneSelectorTotal,
    TextStoneTrashTotal,
    AuctionWon,
    TieWon,
    MovesLeft,
    TieRule,
    MostWon,
    NobodyBid,
    Deal,
    DealMore,
    TrashBegins,
    TrashEnds,
    EverybodyBids,
    BarredColor,
    ResultReason,
    BidEndsRound,
    TieOfColors,
    You,
    TieLastWinner,
    TieNearer,
}

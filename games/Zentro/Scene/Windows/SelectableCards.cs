namespace GameScene.Zentro;

public static class SelectableCards
{
    /// <summary>What the turn player can take: the top of the pile, unless it costs too much, and cards of the market.</summary>
    public static IReadOnlyList<CardId> Of(Board board) =>
    [
        .. board.CanDrawCardFromPile(board.TurnPlayer) == null ? new[] { board.Pile[0].Id } : [],
        .. board.Market.Select(entry => entry.Card.Id).Where(card => board.CanTakeCardFromMarket(board.TurnPlayer, card) == null),
    ];
}

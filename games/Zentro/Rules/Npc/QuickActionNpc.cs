/*
 * Picks an allowed move by asking the board's own checks about each possible input, so the rules
 * are not repeated here.
 */
using VelkCore.Random;

namespace GameScene.Zentro;

/// <summary>The move of somebody who doesn't answer: any that is allowed.</summary>
public static class QuickActionNpc
{
    /// <summary>
    /// Throws unless the board is in play and it is this seat's turn; otherwise the list is made in
    /// full before one entry is sampled.
    /// </summary>
    public static IGameInputEvent Action(PlayerId id, Board board) => board.InPlay && board.TurnPlayer == id
        ? ListMoves(id, board).ToArray().Sample()
        : throw new InvalidOperationException("!board.InPlay || board.TurnPlayer != id");

    /// <summary>Everything that the rules allow the player now.</summary>
    public static IEnumerable<IGameInputEvent> ListMoves(PlayerId id, Board board)
    {
        // A check answers null when the move is allowed.
        if (board.CanDrawCardFromPile(id) == null)
            yield return new InputDrawCardFromPile(id);
        foreach (var (card, _) in board.Market.Where(entry => board.CanTakeCardFromMarket(id, entry.Card.Id) == null))
            yield return new InputTakeCardFromMarket(id, card.Id);
        // Each card counts by itself: two cards of one company give two entries here, where
        // PlayOutNpc.ListAvailableMoves has one.
        foreach (var card in board.PlayerOf(id).Hands.Where(card => board.CanPutCardToEstablished(id, card.Id) == null))
            yield return new InputPutCardToEstablished(id, card.Id);
        foreach (var card in board.PlayerOf(id).Hands.Where(card => board.CanPutCardToMarket(id, card.Id) == null))
            yield return new InputPutCardToMarket(id, card.Id);
    }
}

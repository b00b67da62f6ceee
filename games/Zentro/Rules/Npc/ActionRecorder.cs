namespace GameScene.Zentro;

/// <summary>What is known of the cards, to everybody or to one player.</summary>
/// <param name="Hands">Of each seat, a slot for each card.</param>
/// <param name="UnrevealedCard">What any one unknown card is likely to be.</param>
/// <param name="UnrevealedSet">All unknown cards: in hands, in the pile, and set aside.</param>
public sealed record EstimatedInformation(IReadOnlyList<IReadOnlyList<Cards>> Hands, Cards UnrevealedCard, Cards UnrevealedSet);

/// <summary>
/// Watches one round as everybody at the table can: a card from the market is known in whoever's hand it is, a card from the pile only when it
/// is played.
/// </summary>
public sealed class ActionRecorder
{
    /// <summary>A slot that is empty is a card that only its holder knows.</summary>
    private readonly List<Cards>[] hands;
    private Cards unrevealed;

    /// <param name="board">As it has been dealt.</param>
    public ActionRecorder(Board board)
    {
        hands = [.. board.Players.Select(player => player.Hands.Select(_ => default(Cards)).ToList())];
        unrevealed = Cards.Deck - Cards.Of(board.Market.Select(entry => entry.Card).Concat(board.Players.SelectMany(player => player.Established)));
    }

    /// <param name="board">After the move.</param>
    public void Apply(Board board, IGameInputEvent move)
    {
        switch (move)
        {
            case InputDrawCardFromPile draw:
                hands[draw.Player.Value].Add(default);
                break;
            case InputTakeCardFromMarket take:
                hands[take.Player.Value].Add(Find(board.PlayerOf(take.Player).Hands, take.Card));
                break;
            case InputPutCardToEstablished put:
                Play(put.Player, Find(board.PlayerOf(put.Player).Established, put.Card));
                break;
            case InputPutCardToMarket put:
                Play(put.Player, Find(board.Market.Select(entry => entry.Card), put.Card));
                break;
            default:
                throw new ArgumentOutOfRangeException("command", move, null);
        }
    }

    /// <summary>What everybody knows.</summary>
    public EstimatedInformation Estimate() => new(hands, unrevealed.Average(), unrevealed);

    /// <summary>What a player knows who sees the own hand. Unknown cards count as what they are likely to be.</summary>
    public EstimatedInformation Estimate(PlayerId viewer, IEnumerable<Card> hand)
    {
        var (known, left) = (hands[viewer.Value].ToList(), unrevealed);
        foreach (var card in hand.Select(card => Cards.One(card.Company)))
        {
            if (!known.Remove(card))
                left -= card;
        }
        var likely = left.Average();
        return new([.. hands.Select(slots => slots.Select(slot => slot == default ? likely : slot).ToArray())], likely, left);
    }

    private static Cards Find(IEnumerable<Card> cards, CardId id) => Cards.One(cards.Single(card => card.Id == id).Company);

    /// <summary>It is rather a card that was seen than another of the same company.</summary>
    private void Play(PlayerId player, Cards card)
    {
        var hand = hands[player.Value];
        if (hand.Remove(card))
            return;
        unrevealed -= card;
        hand.Remove(default);
    }
}

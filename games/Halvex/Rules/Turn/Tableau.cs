namespace GameScene.Halvex;

/// <summary>All that lies on the table at one moment, also while somebody tries something out.</summary>
/// <param name="Owner">Whose set lies there.</param>
/// <param name="Offered">The ends of the set, for somebody who takes one.</param>
/// <param name="LaidChip">The place in the set where the owner's next chip lies, while a card is on its way into a hand.</param>
public sealed record Tableau(
    IReadOnlyList<HandState> Hands, IReadOnlyList<CardWithOrientation> ActiveSet, PlayerId Owner, bool IsOffered = false,
    int? LaidChip = null)
{
    public SetStrength ActiveStrength => StrengthOf(ActiveSet);

    public static Tableau Of(Board board) => new(
        [.. board.Players.Select(player => new HandState(
            Of(player.Hand), player.HalvexChips, [.. player.ScoreCards.Select(card => card.Id)], player.CanUseHalvexAndShow))],
        Of(board.ActiveSet), board.ActiveSetOwner.Id);

    public static SetStrength StrengthOf(IEnumerable<CardWithOrientation> cards) =>
        SegmentCollection.SingleSet([.. cards.Select(card => card.Value)]).Strength;

    public HandState HandOf(PlayerId player) => Hands[player.Value];

    public Tableau With(PlayerId player, Func<HandState, HandState> change) =>
        this with { Hands = [.. Hands.Select((hand, seat) => seat == player.Value ? change(hand) : hand)] };

    /// <summary>Nobody has more chips than before.</summary>
    public Tableau WithChipsOf(Tableau before) =>
        this with { Hands = [.. Hands.Zip(before.Hands, (hand, had) => hand with { Chips = Math.Min(hand.Chips, had.Chips) })] };

    private static CardWithOrientation[] Of(IEnumerable<Card> cards) =>
        [.. cards.Select(card => new CardWithOrientation(card.Id, card.Orientation))];
}

/// <summary>What belongs to one player in this round.</summary>
/// <param name="Marked">Cards that stand out: the taken one, or those that are to be shown.</param>
public sealed record HandState(
    IReadOnlyList<CardWithOrientation> Cards, int Chips, IReadOnlyList<CardId> Won, bool CanUseHalvexAndShow, Range Marked = default)
{
    public int Score => Chips + Won.Count;

    public IReadOnlyList<CardWithOrientation> MarkedCards => [.. Cards.Take(Marked)];

    public bool IsMarked(int card) => card >= Marked.Start.Value && card < Marked.End.Value;
}

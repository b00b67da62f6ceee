namespace GameScene.Zentro;

/// <summary>One side of the table, and where everything of its player lies there.</summary>
public sealed class PlayerPositions(SceneObject root)
{
    private const float MarketPitch = 0.6f;

    /// <summary>More than three cards are drawn together.</summary>
    private const float MarketWidth = 2 * MarketPitch;

    public Transform Hand { get; } = root.Find("Hand").Transform;

    public Transform Established { get; } = root.Find("Established").Transform;

    public Transform Market { get; } = root.Find("Market").Transform;

    /// <summary>Where the player's cards of a company are counted.</summary>
    public SceneObject Count { get; } = root.Find("Count");

    /// <summary>The middle of the heap.</summary>
    public Transform Coin { get; } = root.Find("Coin").Transform;

    public void HoldHandAt(Transform place) =>
        (Hand.Position, Hand.Rotation, Hand.LocalScale) = (place.Position, place.Rotation, place.LocalScale);

    /// <summary>A fan; the first card of the hand lies on top, at its right end.</summary>
    public IReadOnlyList<(CardId Card, Place Place)> CalcHandPosition(IReadOnlyList<Card> hand) =>
    [
        .. hand.Reverse().Select((card, i) =>
        {
            var place = Hand.ToWorld(new Vector3(-0.1f * hand.Count + 0.2f * i, 0.03f * i, 0));
            var fan = -5.5f + 8.5f * i / hand.Count;
            return (card.Id, new Place(place, Rotation.Euler(Rotation.ToEuler(Hand.Rotation) + new Vector3(0, fan, 0))));
        }),
    ];

    /// <summary>What this player sold, in a row.</summary>
    public IReadOnlyList<(CardId Card, Place Place)> CalcMarketPosition(IReadOnlyList<CardId> cards)
    {
        var pitch = MathF.Min(MarketPitch, MarketWidth / Math.Max(cards.Count - 1, 1));
        var middle = (cards.Count - 1) / 2f;
        return
        [
            .. cards.Select((card, i) => (card, new Place(
                Market.ToWorld(new Vector3(pitch * (i - middle), 0.002f * i, 0)), Established.Rotation))),
        ];
    }

    /// <summary>A column for each company; each further card covers most of the one before.</summary>
    public IReadOnlyList<(CardId Card, Place Place)> CalcEstablishedPosition(IReadOnlyList<Card> cards)
    {
        Company[] columns = [.. cards.Select(card => card.Company).Distinct().Order()];
        var pitch = 0.6f * columns.Length switch { > 5 => 0.85f, 5 => 0.93f, _ => 1 };
        var counts = new int[Constant.Companies.Count];
        return [.. cards.Select(card =>
        {
            var (column, row) = (Array.IndexOf(columns, card.Company), counts[(int)card.Company]++);
            var place = new Vector3(pitch * (column - (columns.Length - 1) / 2f), 0.004f * row, -0.1f * row);
            return (card.Id, new Place(Established.ToWorld(place), Established.Rotation));
        })];
    }

    /// <summary>Each chip lies at the head of its company's column.</summary>
    public IReadOnlyList<(Company Company, Place Place)> CalcAntiMonopolyChipPosition(Player player, IReadOnlyList<Card> cards)
    {
        var places = CalcEstablishedPosition(cards);
        return [.. player.AntiMonopolyChips.Order().Select(company =>
        {
            var (_, head) = places[cards.Index().First(card => card.Item.Company == company).Index];
            return (company, head with { Position = head.Position + Vector3.Transform(new Vector3(0, 0, 0.65f), head.Rotation) });
        })];
    }
}

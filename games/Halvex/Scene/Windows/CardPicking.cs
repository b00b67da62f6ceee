namespace GameScene.Halvex;

/// <summary>Lets the player of this device touch cards, or go to them with a controller.</summary>
public sealed class CardPicking(GameObjectSelector picking, IReadOnlyDictionary<CardId, SceneObject> cards)
{
    private static readonly Color Barred = new(0.45f, 0.45f, 0.5f);
    private static readonly Color Apart = new(0.74f, 0.74f, 0.76f);

    /// <summary>One of a few that stand apart, from left to right.</summary>
    /// <param name="focus">Where a controller begins.</param>
    public async Task<CardId> Choose(IReadOnlyList<CardId> offered, int focus, CancellationToken cancellationToken)
    {
        var (index, _) = await picking.Choose(
            offered.Select(card => cards[card]), focus, GameObjectSelector.GamepadType.LeftRight, Se.HalvexSelectingFieldCards,
            cancellationToken, inRow: true);
        return offered[index];
    }

    /// <summary>A whole hand. It has no frames but the one under a controller's focus.</summary>
    public Offer Offer(IEnumerable<CardId> hand)
    {
        var offer = picking.Offer(hand.Select(card => cards[card]));
        foreach (var highlight in offer.Highlights)
        {
            // Frames that grow would cover the neighbours.
            highlight.IsAnimatesSelectable = highlight.IsAnimatesSelecting = false;
            highlight.None();
        }
        return offer;
    }

    /// <summary>Tells of each card that is pressed, and of the others that the finger then goes over.</summary>
    public static IDisposable Follow(Offer hand, Action<int> pressed, Action<int> crossed)
    {
        var last = -1;
        return Disposable.Combine(
            hand.Touched.Where(card => card >= 0).Subscribe(card => pressed(last = card)),
            hand.Crossed.Where(card => card != last).Subscribe(card => crossed(last = card)));
    }

    public SceneObject Find(CardId card) => cards[card];

    /// <summary>Only those that can't be chosen now are dark. Those that go together with the chosen ones are brighter than the others.</summary>
    public void Light(CardId card, bool isTogether, bool isPossible) =>
        cards[card].Get<MeshRenderer>()!.Color = isTogether ? Color.White : isPossible ? Apart : Barred;
}

/*
 * Tells which moves are open to a player, with the conditions that Halvex and Show demand in a
 * turn. Each question about a player is false outside the play phase or another's turn.
 */
namespace Game.Halvex;

/// <content>What a player could do now. Asking changes nothing.</content>
public sealed partial class Board
{
    public static SetStrength CalculateSetStrength(IEnumerable<Card> cards) => SegmentCollection.SingleSet(ValuesOf(cards)).Strength;

    public bool CanHalvex(PlayerId id) => IsTurnOf(id) && activeSet.Count > 0 && PlayerOf(id).LastHalvexCommand == null;

    /// <summary>
    /// Only a greater strength counts; an equal set doesn't beat the one on the table.
    /// </summary>
    public bool CanShow(PlayerId id) =>
        IsTurnOf(id) && SegmentCollection.ExtractSegments(ValuesOf(PlayerOf(id).Hand)).Any(segment => segment.Strength > ActiveSetStrength);

    public bool CanHalvexAndShow(PlayerId id) =>
        IsTurnOf(id) && PlayerOf(id).CanUseHalvexAndShow && CanHalvexAndShow(PlayerOf(id).Hand, activeSet);

    /// <summary>Whether some end of the set, put somewhere into the hand, makes a set that beats what is left.</summary>
    public static bool CanHalvexAndShow(IReadOnlyList<Card> hand, IReadOnlyList<Card> activeSet)
    {
        // Taking a lone card leaves nothing to beat; from an empty table nothing can be taken.
        if (activeSet.Count < 2)
            return activeSet.Count == 1;
        var (set, values) = (SegmentCollection.SingleSet(ValuesOf(activeSet)), ValuesOf(hand));
        // Tries each end, either way up, at each gap: a hand of 3 has 4 gaps, so at most 2 * 2 * 4
        // = 16 hands.
        return new[] { 0, activeSet.Count - 1 }.Any(end => new[] { activeSet[end].Value, activeSet[end].ReversedValue }.Any(
            value => Enumerable.Range(0, values.Length + 1).Any(
                place => SegmentCollection.ExtractSegments([.. values[..place], value, .. values[place..]])
                    .Any(segment => segment.Strength > set.RemovedSet(end).Strength))));
    }

    private bool IsTurnOf(PlayerId id) => Phase == Phase.Play && TurnPlayer.Id == id;
}

/*
 * Estimates the hands of all seats as amounts per colour: the seat's own exactly, the others' from
 * their revealed stones and a share of the unseen ones. The constructor fixes this base once.
 * ResetDiff then lays one supposed win over it, and the bag, trash and revealed sums include that
 * win until the next call.
 */
namespace GameScene.Ombrel;

/// <summary>What one seat can know of all hands, and what would change if it won with some bid.</summary>
internal sealed class Augur
{
    private readonly StoneVector trash;
    private readonly StoneVector[] estimatedBags;
    private readonly StoneVector estimatedBagSum;
    private readonly StoneVector ownRevealed;
    private readonly StoneVector revealedByOthers;

    public Augur(Board board, PlayerId id)
    {
        var me = board.Players[id];
        (SelfIndex, trash, Prize) = (id.Value, StoneVector.Of(board.Trash), StoneVector.Of(board.PrizeStones));
        var others = board.Players.Values.Where(player => player != me).ToArray();
        // Pools the bag with the hidden stones of the others. While bids are open, the seat can
        // work this out from the stones it sees, but not how the pool is divided.
        var unseen = others.Aggregate(
            StoneVector.Of(board.StonesInBag),
            (sum, player) => sum + StoneVector.Of(player.Stocked) - StoneVector.Of(player.Revealed));

        // Who has seen everything has nothing left to guess.
        var total = Math.Max(1, unseen.Sum);
        // Each hidden stone of another player is spread over the colours by their share in the
        // unseen pool, so the amounts of a hand add up to its size.
        estimatedBags = [.. board.Players.Values.Select(player =>
        {
            var revealed = StoneVector.Of(player.Revealed);
            var hidden = player.Stones.Count - revealed.Sum;
            return player == me
                ? StoneVector.Of(player.Stocked)
                : StoneVector.Of(color => revealed[color] + unseen[color] / total * hidden);
        })];
        estimatedBagSum = estimatedBags.Aggregate((sum, bag) => sum + bag);
        ownRevealed = StoneVector.Of(me.Revealed);
        revealedByOthers = others.Aggregate(default(StoneVector), (sum, player) => sum + StoneVector.Of(player.Revealed));
    }

    public int Players => estimatedBags.Length;

    /// <summary>
    /// The bags are listed by seat, so the seat's number is also its index there.
    /// </summary>
    public int SelfIndex { get; }

    public StoneVector Prize { get; }

    /// <summary>What the seat would win.</summary>
    public StoneVector MyGainDiff { get; private set; }

    /// <summary>What it would pay.</summary>
    public StoneVector MyTrashDiff { get; private set; }

    public StoneVector MyBag => GetEstimatedBag(SelfIndex);

    /// <summary>
    /// Only the own bag changes with a supposed win, so the sum shifts by the same difference.
    /// </summary>
    public StoneVector EstimatedBagSum => estimatedBagSum + MyGainDiff - MyTrashDiff;

    public StoneVector Trash => trash + MyTrashDiff;

    public StoneVector RevealedSum
    {
        get
        {
            // Agrees with WinAuction: paid stones use up revealed ones, but no colour falls below
            // 0. With 1 Red revealed and 3 paid, 0 remain; -2 would wrongly lower what the others
            // have shown.
            var own = ownRevealed - MyTrashDiff;
            return revealedByOthers + MyGainDiff + StoneVector.Of(color => Math.Max(own[color], 0));
        }
    }

    /// <summary>
    /// Replaces the earlier supposition instead of adding to it, so bids can be tried one after
    /// another. Two default vectors restore the base.
    /// </summary>
    public void ResetDiff(StoneVector gain, StoneVector trash) => (MyGainDiff, MyTrashDiff) = (gain, trash);

    public StoneVector GetEstimatedBag(int player) =>
        player == SelfIndex ? estimatedBags[player] + MyGainDiff - MyTrashDiff : estimatedBags[player];
}

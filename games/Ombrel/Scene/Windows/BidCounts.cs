/*
 * Reveals the bids of an auction as numbers beside the piles and remembers the highest so far.
 * Follow makes the badges, SetOrder gives them to players, then Show is awaited for one player
 * after another. Show reads and replaces the highest, so its calls must not overlap. Focus
 * stresses the winner's badge, and Hide clears everything for the next auction.
 */
namespace GameScene.Ombrel.Window;

/// <summary>The numbers beside the piles of a revealed auction. Only the highest stays.</summary>
public sealed class BidCounts(CountUiElements source)
{
    private const float Highlighted = 1.2f;

    /// <summary>
    /// The index is the side of the table, as in the points given to Follow.
    /// </summary>
    private CountUiElements[] badges = [];
    private Dictionary<PlayerId, CountUiElements> places = [];

    /// <summary>
    /// Null until a count above zero has been shown, and again after Hide.
    /// </summary>
    private (CountUiElements Badge, int Count)? highest;

    /// <summary>One for each side of the table.</summary>
    public void Follow(IReadOnlyList<SceneObject> points) => badges = [.. points.Select(point =>
    {
        var badge = source.Duplicate();
        badge.Root.Active = false;
        badge.LayoutRect.Follow3dObject(point);
        return badge;
    })];

    /// <summary>
    /// Follow must have run with at least as many points as there are players here, or the index
    /// throws.
    /// </summary>
    public void SetOrder(IReadOnlyList<PlayerId> order) =>
        places = order.Index().ToDictionary(place => place.Item, place => badges[place.Index]);

    /// <summary>Who wins a tie is shown last, and takes the place of the one before.</summary>
    public async Task Show(PlayerId player, int count, CancellationToken token, SkipToken skip)
    {
        var badge = places[player];
        (badge.Value.Text, badge.Value.Color, badge.Root.Active) = ($"{count}", Palette.Paper, true);
        SoundHolder.Play(Se.OmbrelCupDisplayNumJewels, skip);
        badge.Root.Transform.LocalScale = new Vector3(1.3f);
        await badge.Root.Transform.ScaleTo(1, 0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(0.5f, token, skip);
        // A comparison with null is false, so the first count above zero stays. An equal count is
        // not less and wins: with 3, 2, 3 the first 3 stays, the 2 pops out and the last 3
        // replaces the first.
        if (count == 0 || count < highest?.Count)
        {
            SoundHolder.Play(count == 0 ? Se.OmbrelCupDisplayNumZero : Se.OmbrelYouLose, skip);
            await badge.Root.PopOut(0.4f, token, skip);
            return;
        }
        // Has to be read before the next line overwrites it.
        var beaten = highest?.Badge;
        highest = (badge, count);
        SoundHolder.Play(Se.OmbrelYouWin, skip);
        await Task.WhenAll(
            beaten == null ? Task.CompletedTask : Task.WhenAll(
                beaten.Value.ToColor(Palette.Paper, 0.3f, Ease.OutQuart, token, skip), beaten.Root.PopOut(0.4f, token, skip)),
            badge.Value.ToColor(Palette.Mine, 0.3f, Ease.OutQuart, token, skip),
            badge.Root.Transform.ScaleTo(Highlighted, 0.3f, Ease.OutQuart, token, skip));
    }

    /// <summary>The winner's number beats twice; without a winner there is only the sound.</summary>
    public async Task Focus(PlayerId? winner, CancellationToken token, SkipToken skip)
    {
        SoundHolder.Play(winner != null ? Se.OmbrelPraiseWinners : Se.OmbrelPraiseDraw, skip);
        for (var beat = 0; beat < 2 && winner != null; beat++)
        {
            // Each beat goes from 1.2 to 1.6 and back, so the badge ends at the size Show left it.
            await places[winner.Value].Root.Transform.ScaleTo(1.6f, 0.5f, Ease.OutSine, token, skip);
            await places[winner.Value].Root.Transform.ScaleTo(Highlighted, 0.5f, Ease.OutSine, token, skip);
        }
    }

    public async Task Hide(CancellationToken token, SkipToken skip)
    {
        // The scale stays at zero afterwards; Show sets it anew before a badge is seen again.
        await Task.WhenAll(badges.Select(badge => badge.Root.Transform.ScaleTo(0, 0.4f, Ease.InQuart, token, skip)));
        foreach (var badge in badges)
            badge.Root.Active = false;
        highest = null;
    }
}

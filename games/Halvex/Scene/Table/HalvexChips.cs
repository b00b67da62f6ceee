/*
 * Moves chips until they match a given look of the table. Arrange compares the counts in a Tableau
 * with the chips held here and sends what is too much or missing between three places: waiting in
 * the towers, laid before the set, and owned by a player. Only the chip called own stays outside
 * these and merely turns over. TableLayout says where chips go outside the towers, and Hop takes
 * them there.
 */
namespace GameScene.Halvex;

/// <summary>
/// Whoever has a card taken from their set gets a chip for it: it hops from the towers beside the pedestal to where the card was, and then
/// to its owner. The last one that came is the first to go back.
/// </summary>
public sealed class HalvexChips
{
    private const int Towers = 4;
    private const int AtFirst = 28;
    private const float Seconds = 0.5f;

    private readonly ComponentAsset components;
    private readonly SceneObject root;
    private readonly TableLayout layout;
    private readonly Func<SkipToken> skipToken;
    private readonly Transform own;
    /// <summary>
    /// The index is the place in the towers, so chips come and go at the end only, and no tower
    /// loses one from below.
    /// </summary>
    private readonly List<Transform> waiting;
    private readonly Stack<Transform> laid = [];
    private readonly Dictionary<PlayerId, Stack<Transform>> owned = [];

    public HalvexChips(ComponentAsset components, SceneObject world, TableLayout layout, Func<SkipToken> skipToken)
    {
        (this.components, root, this.layout, this.skipToken) = (components, new SceneObject("Chips", world), layout, skipToken);
        own = components.CreateChip(ChipFaces.HalvexAndShow, root).Transform;
        own.Position = TableScene.OwnChip;
        waiting = [.. Enumerable.Range(0, AtFirst).Select(Create)];
    }

    public void PutAway() => root.Active = false;

    /// <summary>Lets chips go until everybody has as many as there.</summary>
    public Task Arrange(Tableau look, IReadOnlyList<PlayerId> players)
    {
        var moving = new List<Task>();
        foreach (var player in players)
        {
            var chips = owned.TryGetValue(player, out var held) ? held : owned[player] = [];
            while (chips.Count > look.HandOf(player).Chips)
                GiveBack(chips.Pop());
            while (chips.Count < look.HandOf(player).Chips)
            {
                // The chip before the set goes first: once the card is inserted, LaidChip is null
                // and the owner has one more, so that same chip hops on to its owner. For this
                // reason laid is emptied only after the loop.
                chips.Push(laid.TryPop(out var next) ? next : TakeWaiting());
                moving.Add(Earn(chips, layout.Earned(player, chips.Count - 1)));
            }
        }
        // Opposite quaternions are the same rotation, hence the absolute value. For a chip that
        // must turn over it is near 0; above 0.999, within about 5 degrees, the chip counts as
        // turned already.
        if (MathF.Abs(Quaternion.Dot(own.Rotation, layout.OwnChip(look).Rotation)) < 0.999f)
            moving.Add(Hop(own, layout.OwnChip(look)));
        while (laid.Count > (look.LaidChip == null ? 0 : 1))
            GiveBack(laid.Pop());
        if (look.LaidChip is { } place && laid.Count == 0)
        {
            laid.Push(TakeWaiting());
            moving.Add(Hop(laid.Peek(), layout.InPlaceOfCard(look, place)));
        }
        return Task.WhenAll(moving);

        void GiveBack(Transform chip)
        {
            waiting.Add(chip);
            moving.Add(Hop(chip, Home(waiting.Count - 1)));
        }
    }

    /// <summary>Heard when it arrives, unless it has been taken back.</summary>
    private async Task Earn(Stack<Transform> chips, Pose pose)
    {
        var chip = chips.Peek();
        await Hop(chip, pose);
        // Hop also returns when it was cut short, and the chip may have gone back meanwhile, so
        // the stack is asked again.
        if (chips.Contains(chip))
            SoundHolder.Play(Se.HalvexPointGainInGame, skipToken());
    }

    /// <summary>The window has another shape.</summary>
    public void PutInPlace()
    {
        foreach (var (player, chips) in owned)
        {
            // A stack runs from its top, so it is reversed: the chip earned first gets index 0, as
            // in Arrange.
            foreach (var (i, chip) in chips.Reverse().Index())
                layout.Earned(player, i).Take(chip);
        }
    }

    private static Pose Home(int i)
    {
        // Fills the towers level by level: chip 6 gives level 1 and tower 2, which is one step
        // away and none aside.
        var (level, tower) = int.DivRem(i, Towers);
        var (away, aside) = int.DivRem(tower, 2);
        var place = TableScene.Chips + TableScene.At(0.37f * aside, 0.038f * level, 0.37f * away);
        return new Pose(place, Rotation.About(Vector3.UnitY, 40 * i), 1);
    }

    private Transform Create(int place)
    {
        var chip = components.CreateChip(ChipFaces.Halvex, root).Transform;
        Home(place).Take(chip);
        return chip;
    }

    /// <summary>Should they run out, there is another one.</summary>
    private Transform TakeWaiting()
    {
        if (waiting.Count == 0)
            return Create(0);
        var chip = waiting[^1];
        waiting.RemoveAt(waiting.Count - 1);
        return chip;
    }

    private async Task Hop(Transform chip, Pose pose)
    {
        // Renew ends the hop before this one. Its cancellation is swallowed below, so whoever
        // waits for the older hop still gets to the end.
        var (token, skip) = (Tween.Renew(chip), skipToken());
        try
        {
            await Task.WhenAll(
                chip.ArcTo(pose.Position, lift: 0.6f, Seconds, token, skip),
                chip.TurnTo(pose.Rotation, Seconds, Ease.InOutQuart, token, skip),
                chip.ScaleTo(pose.Scale, Seconds, Ease.InQuart, token, skip));
        }
        catch (OperationCanceledException)
        {
        }
    }
}

/*
 * Keeps the stones of one player as buttons from a pool and lays them out in two lanes. Arrange
 * computes the places without touching the screen; Add and Remove use it, store the new Order and
 * animate towards it. Offer, Withdraw and the Mark methods change just the look of stones and
 * whether they can be pressed. Order and stones describe the same hand, except while Remove is
 * animating, so calls of Add and Remove should follow one another.
 */
namespace GameScene.Ombrel.Window;

/// <summary>One stone's place in the hand.</summary>
public readonly record struct StonePlace(StoneId Id, StoneColor Color, Vector2 Offset, float Scale);

/// <summary>The stones of the player whose side this device shows: two lanes, sorted by colour.</summary>
public sealed class Hand
{
    /// <summary>
    /// Room for 12.5 steps of 20 at full size, which is why shrinking begins with the thirteenth
    /// stone.
    /// </summary>
    private const float Height = 250;
    private const float Step = 20;
    private const float Lane = 30;

    private static readonly Color Dimmed = new(0.55f, 0.55f, 0.55f);

    private readonly OwnedStonesUiElements ui;
    private readonly Pictures pictures;
    private readonly UiObjectPool<OwnedStonesElementUiElements> pool;
    private readonly Dictionary<StoneId, (StoneColor Color, IDisposableAsset<OwnedStonesElementUiElements> Button)> stones = [];
    /// <summary>
    /// Place of the first stone, read from the template. The offsets of Arrange are added to it.
    /// </summary>
    private readonly Vector2 home;

    public Hand(OwnedStonesUiElements ui, Pictures pictures)
    {
        (this.ui, this.pictures, home) = (ui, pictures, ui.Element.LayoutRect.AnchoredPosition);
        ui.Element.Overeager.Add(new TuningBlink());
        pool = new(ui.Element);
    }

    /// <summary>From the upper end.</summary>
    public IReadOnlyList<StoneId> Order { get; private set; } = [];

    public OwnedStonesUiElements Ui => ui;

    public OwnedStonesElementUiElements this[StoneId id] => stones[id].Button.Value;

    /// <summary>New stones come behind those of their colour. More than twelve are made smaller.</summary>
    /// <param name="before">How those lay that were there before.</param>
    public static StonePlace[] Arrange(IReadOnlyCollection<(StoneId Id, StoneColor Color)> stones, IReadOnlyList<StoneId> before)
    {
        // New stones are missing here and get the highest value below, which puts them last within
        // their colour. The sort is stable, so they keep the order in which they were given.
        var places = before.Index().ToDictionary(place => place.Item, place => place.Index);
        // Twelve stones give 250 / 240, capped to 1. Sixteen give 250 / 320 = 0.78, and the last
        // lies 234 below the first. With no stones the float division gives infinity, which is
        // capped to 1 as well.
        var scale = Math.Min(Height / (stones.Count * Step), 1);
        return [.. stones.OrderBy(stone => stone.Color.SortOrder()).ThenBy(stone => places.GetValueOrDefault(stone.Id, int.MaxValue))
            .Select((stone, i) => new StonePlace(stone.Id, stone.Color, new(i % 2 * Lane, -Step * i * scale), scale))];
    }

    public int Count(StoneColor color) => stones.Values.Count(stone => stone.Color == color);

    /// <param name="delay">From one stone to the next.</param>
    public Task Add(IReadOnlyList<Stone> added, float delay, CancellationToken token, SkipToken skip)
    {
        var before = stones.Select(stone => (stone.Key, stone.Value.Color));
        var places = Arrange([.. before, .. added.Select(stone => (stone.Id, stone.Color))], Order);
        Order = [.. places.Select(place => place.Id)];
        // With no delay the stones appear together, and just this one plays the sound. The added
        // stones must be new to the hand, or First finds nothing and throws.
        var firstNew = added.Count > 0 ? places.First(place => !stones.ContainsKey(place.Id)).Id : default;
        // ToArray starts the moves now. Appear runs up to its first wait before the next stone is
        // looked at, so its entry is in the dictionary when the loop below asks for it.
        var moves = places.Select((place, i) =>
            stones.ContainsKey(place.Id) ? Slide(place, i * delay, 0.4f, token, skip) : Appear(place, i * delay)).ToArray();
        // Going through the order leaves the last stone in front, so each overlaps the one before
        // it.
        foreach (var id in Order)
            this[id].LayoutRect.MoveToFront();
        return Task.WhenAll(moves);

        async Task Appear(StonePlace place, float after)
        {
            var button = pool.Rent();
            stones.Add(place.Id, (place.Color, button));
            var (stone, rect) = (button.Value, button.Value.LayoutRect);
            (stone.Graphic.Picture, stone.Active.Picture) = (pictures.Stone(place.Color), pictures.Focus(place.Color));
            (stone.Graphic.MultipleColor, rect.AnchoredPosition, rect.LocalScale) = (Color.White, home + place.Offset, Vector3.Zero);
            stone.Root.GetOrAdd<Active>().Scale = place.Scale;
            await Tween.Wait(after, token, skip);
            if (place.Id == firstNew || delay > 0.001f)
                SoundHolder.Play(Se.OmbrelJewels1St, skip);
            await rect.ScaleTo(place.Scale, 0.4f, Ease.OutBack, token, skip);
        }
    }

    public async Task Remove(IReadOnlyList<Stone> removed, CancellationToken token, SkipToken skip)
    {
        // An id that isn't in the hand throws when its button is looked up below.
        var ids = removed.Select(stone => stone.Id).ToHashSet();
        var places = Arrange([.. stones.Where(stone => !ids.Contains(stone.Key)).Select(stone => (stone.Key, stone.Value.Color))], Order);
        // The removed stones leave Order at once but stay in the dictionary until they have
        // shrunk, since the animation still needs their buttons.
        Order = [.. places.Select(place => place.Id)];
        await Task.WhenAll([
            .. places.Select(place => Slide(place, 0, 1, token, skip)),
            .. ids.Select(id => this[id].LayoutRect.ScaleTo(0, 1, Ease.InOutQuart, token, skip))]);
        foreach (var id in ids)
        {
            stones[id].Button.Dispose();
            stones.Remove(id);
        }
    }

    /// <summary>Shows which stones may be bid.</summary>
    public void Offer(IReadOnlyCollection<StoneColor> colors, bool canChoose)
    {
        // A stone of a barred colour gets its second button switched on, so pressing it brings an
        // explanation. When the player can't choose, neither button reacts, but the dimming still
        // shows which colours are allowed.
        foreach (var (color, button) in stones.Values)
        {
            var isAllowed = colors.Contains(color);
            button.Value.Button.Interactable = isAllowed && canChoose;
            button.Value.Barred.SetActive(!isAllowed && canChoose);
            button.Value.Graphic.MultipleColor = isAllowed ? Color.White : Dimmed;
        }
    }

    /// <summary>
    /// Undoes Offer: nothing can be pressed, and the dimmed stones get their full colour back.
    /// </summary>
    public void Withdraw()
    {
        foreach (var (_, button) in stones.Values)
        {
            button.Value.Button.Interactable = false;
            button.Value.Barred.SetActive(false);
            button.Value.Graphic.MultipleColor = Color.White;
        }
    }

    public void MarkOvereager(StoneColor color, bool isOvereager)
    {
        foreach (var stone in stones.Values.Where(stone => stone.Color == color))
            stone.Button.Value.Overeager.Active = isOvereager;
    }

    public void MarkSelected(IEnumerable<StoneId> selected)
    {
        // Clearing first means that the given stones are the whole selection, not an addition to
        // it. They must be in the hand.
        foreach (var id in Order)
            this[id].Selected.Active = false;
        foreach (var id in selected)
            this[id].Selected.Active = true;
    }

    /// <summary>
    /// The stone must already be in the dictionary. The target is counted from home and not from
    /// where the stone is now, so repeated moves don't add up.
    /// </summary>
    private async Task Slide(StonePlace place, float after, float seconds, CancellationToken token, SkipToken skip)
    {
        var stone = this[place.Id];
        stone.Root.GetOrAdd<Active>().Scale = place.Scale;
        await Tween.Wait(after, token, skip);
        await Task.WhenAll(
            stone.LayoutRect.SlideTo(home + place.Offset, seconds, Ease.InOutQuart, token, skip),
            stone.LayoutRect.ScaleTo(place.Scale, seconds, Ease.InOutQuart, token, skip));
    }
}

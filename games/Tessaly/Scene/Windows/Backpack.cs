namespace GameScene.Tessaly;

/// <summary>What somebody carries, at the seat: oxygen from the left, supplies from the right.</summary>
internal sealed class Backpack(ExplorerUiElements ui)
{
    private const float Seconds = 0.3f;

    private readonly Dictionary<Held, HeldThingUiElements> things = [];

    /// <summary>New things pop up, all slide to their places, and those that are gone shrink away.</summary>
    /// <param name="isOpen">Everybody sees now which supplies are damaged.</param>
    public void Show(Player player, bool isOpen)
    {
        ui.Hand.Active = true;
        ui.LastSlot.Active = player.ContainerCapacity == 6;
        ui.Hand.Rect.Size = ui.Hand.Rect.Size with { X = player.ContainerCapacity * ExplorerLayout.Slot + 3 };
        ui.Danger.Active = player.IsInDanger;
        foreach (var (i, card) in player.OxygenCards.Index())
            Put(card.Id, i).Show(card);
        foreach (var (i, chip) in player.SupplyChips.Index())
            Put(chip.Id, player.ContainerCapacity - 1 - i).Show(chip, isOpen || chip.IsFacedUp);
        var held = player.OxygenCards.Select(card => (Held)card.Id).Concat(player.SupplyChips.Select(chip => (Held)chip.Id)).ToHashSet();
        TakeOut(things.Keys.Where(thing => !held.Contains(thing)), default).Detach();
    }

    /// <summary>They shrink away; ends when they are gone.</summary>
    public Task TakeOut(IEnumerable<Held> gone, SkipToken skipToken) => Task.WhenAll(
        gone.ToArray().Select(held => things.Remove(held, out var thing) ? Remove(thing.Root, skipToken) : Task.CompletedTask));

    public void Mark(IEnumerable<Held> chosen)
    {
        foreach (var (thing, element) in things)
            element.Chosen.Active = chosen.Contains(thing);
    }

    /// <summary>From now on everybody sees whether it is damaged.</summary>
    public void Open(SupplyChip chip) => things[chip.Id].Show(chip, isOpen: true);

    private HeldThingUiElements Put(Held held, int slot)
    {
        var place = new Vector2(2 + (slot + 0.5f) * ExplorerLayout.Slot - 0.75f, 0);
        if (things.TryGetValue(held, out var thing))
        {
            thing.Rect.SlideTo(place, Seconds, Ease.OutQuart, Tween.Renew(thing.Rect)).Detach();
            return thing;
        }
        things[held] = thing = ui.Thing.Duplicate();
        (thing.Rect.AnchoredPosition, thing.Rect.LocalScale, thing.Root.Active) = (place, Vector3.Zero, true);
        thing.Rect.ScaleTo(1, Seconds, Ease.OutBack, thing.Root.Lifetime).Detach();
        return thing;
    }

    private static async Task Remove(SceneObject thing, SkipToken skipToken)
    {
        await thing.Transform.ScaleTo(0, Seconds, Ease.InBack, thing.Lifetime, skipToken);
        thing.Destroy();
    }
}

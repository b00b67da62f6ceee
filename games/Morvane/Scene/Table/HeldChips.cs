/*
 * Shows the same stacks of chips twice, in two rows that differ only in template and layout. Each
 * row remembers one icon for each chip id, so Update can tell new chips from known and lost ones
 * and animate each kind differently. The animations are detached: Update returns at once, while
 * icons still move.
 */
namespace GameScene.Morvane;

/// <summary>What a player carries, as small pictures at the panel and under the name over the explorer.</summary>
public sealed class HeldChips(DiverUi ui)
{
    private readonly Row panel = new(ui.PanelChip, new RowLayout(LargeSpacing: 12, SmallSpacing: 8));
    private readonly Row name = new(ui.NameChip, new RowLayout(LargeSpacing: 6, SmallSpacing: 4, new Vector3(5, 3, 0), AlignToCenter: true));

    /// <summary>New ones pop up, all slide to their places, and those that are gone shrink away.</summary>
    public void Update(IReadOnlyPlayer player)
    {
        // Only this width is handed on; that of the name row serves to centre it.
        ui.PanelChipsWidth = panel.Update(player.TakenChips);
        name.Update(player.TakenChips);
    }

    public RectTransform[] IconsAtName(IReadOnlyList<Chip> stack) => name.IconsOf(stack);

    /// <param name="LargeSpacing">After each stack.</param>
    /// <param name="SmallSpacing">For each chip.</param>
    /// <param name="Offset">From the template.</param>
    private sealed record RowLayout(float LargeSpacing, float SmallSpacing, Vector3 Offset = default, bool AlignToCenter = false);

    private sealed class Row(RectTransform template, RowLayout layout)
    {
        private const float Seconds = 0.3f;

        /// <summary>
        /// An icon leaves this list as soon as its chip is gone, though it still shrinks on screen.
        /// A chip that comes back meanwhile gets a new icon.
        /// </summary>
        private readonly Dictionary<ChipId, RectTransform> icons = [];

        /// <summary>
        /// In the order of the stack. Chips without an icon are left out, so there may be fewer
        /// icons than chips.
        /// </summary>
        public RectTransform[] IconsOf(IReadOnlyList<Chip> stack) =>
            [.. stack.Where(chip => icons.ContainsKey(chip.Id)).Select(chip => icons[chip.Id])];

        /// <returns>The width of the row.</returns>
        public float Update(IReadOnlyList<IReadOnlyList<Chip>> stacks)
        {
            // Stacks of 2 and 1 in the panel give 2 * 8 + 12 + 8 + 12 = 48, with icons at 0, 8 and
            // 28. The gap after the last stack counts too, so a centred row sits slightly left. No
            // stacks give 0.
            var width = stacks.Sum(stack => stack.Count * layout.SmallSpacing + layout.LargeSpacing);
            var start = template.LocalPosition + layout.Offset - new Vector3(layout.AlignToCenter ? width / 2 : 0, 0, 0);
            var x = 0f;
            foreach (var stack in stacks)
            {
                foreach (var chip in stack)
                {
                    Show(chip, start + new Vector3(x, 0, 0));
                    x += layout.SmallSpacing;
                }
                x += layout.LargeSpacing;
            }
            // Copied to an array first, because the loop removes from the dictionary that the
            // query reads.
            foreach (var gone in icons.Keys.Except(stacks.SelectMany(stack => stack).Select(chip => chip.Id)).ToArray())
            {
                icons.Remove(gone, out var icon);
                Remove(icon!).Detach();
            }
            return width;
        }

        private static async Task Remove(RectTransform icon)
        {
            await icon.ScaleTo(0, Seconds, Ease.OutQuart, icon.Object.Lifetime);
            icon.Object.Destroy();
        }

        private void Show(Chip chip, Vector3 place)
        {
            // A new icon begins at its final place with no size, so it only pops up; a known one
            // keeps its place and slides from there.
            if (!icons.TryGetValue(chip.Id, out var icon))
            {
                // The copy is a sibling of the template, so both share the local coordinates in
                // which the places are reckoned.
                var added = template.Object.Instantiate(template.Object.Parent);
                icons[chip.Id] = icon = added.Rect;
                added.Active = true;
                (icon.LocalPosition, icon.LocalScale) = (place, Vector3.Zero);
                icon.ScaleTo(1, Seconds, Ease.OutBack, added.Lifetime).Detach();
            }
            // Set on each update: one of the four pictures is visible, or none if the level is not
            // from 1 to 4.
            for (var level = 1; level <= 4; level++)
                icon.Object.Find($"./Level{level}").Active = level == chip.Level;

            // Earlier chips lie over later ones.
            icon.MoveToBack();
            icon.MoveLocalTo(place, Seconds, Ease.OutQuart, icon.Object.Lifetime).Detach();
        }
    }
}

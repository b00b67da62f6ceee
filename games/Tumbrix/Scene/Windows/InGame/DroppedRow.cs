namespace GameScene.Tumbrix.Window;

/// <summary>Fallen chests side by side: the row closes up when some of them go, and a line says whose they are.</summary>
internal sealed class DroppedRow
{
    private const float Seconds = 0.3f;

    /// <summary>Between two chests, and at least between those of the turn player and the others.</summary>
    private const float Gap = 6;
    private const float GroupGap = 12;

    private readonly DroppedUiElements ui;
    private readonly DroppedItemUiElements[] items;
    private readonly int mine;
    private readonly HashSet<int> shown = [];

    /// <param name="colors">Of their owners.</param>
    /// <param name="mine">So many of the first belong to the turn player.</param>
    public DroppedRow(DroppedUiElements ui, IReadOnlyList<Color> colors, int mine)
    {
        (this.ui, this.mine) = (ui, mine);
        using var edit = ui.Items.Edit();
        items = [.. colors.Select(color =>
        {
            var item = edit.Create();
            (item.Image.Color, item.Root.Active) = (color, false);
            return item;
        })];
        ui.Mine.Root.Active = ui.Others.Root.Active = false;
    }

    /// <param name="isShown">By the number of the chest.</param>
    public void Show(Func<int, bool> isShown, SkipToken skipToken)
    {
        int[] visible = [.. Enumerable.Range(0, items.Length).Where(isShown)];
        foreach (var gone in shown.Except(visible).ToArray())
        {
            shown.Remove(gone);
            items[gone].Root.PopOut(Seconds, Tween.Renew(items[gone]), skipToken).Detach();
        }
        (int Item, float X)[] places = [.. Arrange([.. visible.Where(IsMine)]), .. Arrange([.. visible.Where(item => !IsMine(item))])];
        foreach (var (item, x) in places)
        {
            var rect = items[item].LayoutRect;
            if (shown.Add(item))
            {
                rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
                items[item].Root.PopIn(Seconds, Ease.OutBack, Tween.Renew(items[item]), skipToken).Detach();
            }
            else
            {
                rect.SlideTo(rect.AnchoredPosition with { X = x }, Seconds, Ease.OutQuart, Tween.Renew(rect), skipToken).Detach();
            }
        }
        Span(ui.Mine, [.. places.Where(place => IsMine(place.Item)).Select(place => place.X)]);
        Span(ui.Others, [.. places.Where(place => !IsMine(place.Item)).Select(place => place.X)]);
    }

    private bool IsMine(int item) => item < mine;

    /// <summary>In the middle of the row, or of one half where there are both kinds. Too many lie over each other.</summary>
    private IEnumerable<(int Item, float X)> Arrange(int[] group)
    {
        if (group.Length == 0)
            return [];
        var hasBoth = mine > 0 && mine < items.Length;
        var width = hasBoth ? ui.Width / 2 : ui.Width;
        var step = MathF.Min(OutcomeLayout.ItemSize + Gap, (width - GroupGap - OutcomeLayout.ItemSize) / Math.Max(group.Length - 1, 1));
        var first = (width - step * (group.Length - 1)) / 2 + (hasBoth && !IsMine(group[0]) ? width : 0);
        return group.Select((item, i) => (item, first + i * step));
    }

    /// <summary>Stretches a label below its chests.</summary>
    private void Span(DroppedLabelUiElements label, float[] places)
    {
        label.Root.Active = places.Length > 0;
        if (places.Length == 0)
            return;
        var middle = (places[0] + places[^1] - ui.Width) / 2;
        label.LayoutRect.AnchoredPosition = label.LayoutRect.AnchoredPosition with { X = middle };
        label.Line.Size = label.Line.Size with { X = places[^1] - places[0] + OutcomeLayout.ItemSize };
    }
}

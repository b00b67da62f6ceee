namespace GameScene.Tumbrix.Window;

/// <summary>Fallen chests side by side: the row closes up when some of them go, and a line says whose they are.</summary>
internal sealed class DroppedRow
{
    private const float Seconds = 0.3f;

    /// <summary>Between two chests, and between those of the turn player and the others.</summary>
    private const float Gap = 6;
    private const float GroupGap = 26;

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
        var places = Arrange(visible);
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
        Span(ui.Mine, [.. places.Where(place => place.Item < mine).Select(place => place.X)]);
        Span(ui.Others, [.. places.Where(place => place.Item >= mine).Select(place => place.X)]);
    }

    /// <summary>In the middle of the row; too many lie over each other.</summary>
    private (int Item, float X)[] Arrange(int[] visible)
    {
        var hasBoth = visible.Any(item => item < mine) && visible.Any(item => item >= mine);
        var room = ui.Width - OutcomeLayout.ItemSize - (hasBoth ? GroupGap - Gap : 0);
        var step = MathF.Min(OutcomeLayout.ItemSize + Gap, room / Math.Max(visible.Length - 1, 1));
        var width = step * (visible.Length - 1) + (hasBoth ? GroupGap - Gap : 0);
        var left = (ui.Width - OutcomeLayout.ItemSize - width) / 2;
        return [.. visible.Select((item, i) => (item, left + i * step + (hasBoth && item >= mine ? GroupGap - Gap : 0)))];
    }

    /// <summary>Stretches a label below its chests.</summary>
    private void Span(DroppedLabelUiElements label, float[] places)
    {
        label.Root.Active = places.Length > 0;
        if (places.Length == 0)
            return;
        var middle = (places[0] + places[^1] + OutcomeLayout.ItemSize - ui.Width) / 2;
        label.LayoutRect.AnchoredPosition = label.LayoutRect.AnchoredPosition with { X = middle };
        label.Line.Size = label.Line.Size with { X = places[^1] - places[0] + OutcomeLayout.ItemSize };
    }
}

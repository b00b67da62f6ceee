/*
 * Runs the panel that counts revealed stones by colour and ranks the colours by number. The
 * constructor builds a cell for each colour and a fixed row of scores, and notes where the cells
 * stand. Show resets the panel and slides it in; Update takes the whole list of revealed stones,
 * not just the new ones, and counts up the difference from the kept counts. TellTie reads what the
 * last Update left there.
 */
namespace GameScene.Ombrel.Window;

/// <summary>Counts the stones of all hands as the cups are lifted. The commonest colour moves to the left, where it brings most.</summary>
public sealed class ResultCounter
{
    private const float Way = 640;

    /// <summary>
    /// Indexed by place from the left, not by colour. Gold is not ranked and has its own fixed
    /// score.
    /// </summary>
    private static readonly int[] Worth = [3, 2, -1, -1, -1];

    private readonly ResultCounterUiElements ui;
    private readonly Dictionary<StoneColor, ResultCounterElementUiElements> cells = [];
    private readonly StoneColorDictionary<int> counts = new();
    private readonly List<ResultCounterScoreUiElements> scores = [];
    private readonly Vector2 home;
    private readonly Vector2[] places;

    /// <param name="tie">Stands above the order that decides between colours of which there are equally many.</param>
    public ResultCounter(ResultCounterUiElements ui, Pictures pictures, string tie)
    {
        ui.TieText.Text = tie;
        foreach (var (picture, color) in ui.TieOrder.Zip(Constant.ColorsWithoutGold))
            picture.Picture = pictures.Stone(color);
        (this.ui, home) = (ui, ui.LayoutRect.AnchoredPosition);
        ui.Gold.Picture = pictures.Stone(StoneColor.Gold);
        ui.GoldScore.SetScoreTextWithColor(1);
        using (var edit = ui.Elements.Edit())
        {
            foreach (var color in Constant.ColorsWithoutGold)
                cells.Add(color, edit.Create());
        }
        foreach (var (color, cell) in cells)
            cell.Graphic.Picture = pictures.Stone(color);
        // Cells later slide between these spots by rank, so they are read once, before anything
        // moves.
        places = [.. cells.Values.Select(cell => cell.LayoutRect.AnchoredPosition)];
        using var edited = ui.Score.Edit();
        foreach (var worth in Worth)
        {
            scores.Add(edited.Create());
            scores[^1].Score.SetScoreTextWithColor(worth);
        }
    }

    public async Task Show(CancellationToken token, SkipToken skip)
    {
        foreach (var color in Constant.ColorsWithoutGold)
            counts[color] = 0;
        // Hide leaves the tie note as it is, so one from an earlier round is taken away here.
        ui.Tie.Active = false;
        SoundHolder.Play(Se.OmbrelResultDisplayWindow, skip);
        // An empty list sets each cell to 0, hides the scores and puts the cells back in their
        // first order, all before the root is switched on.
        await Update([], token, SkipToken.Always);
        ui.Root.Active = true;
        ui.LayoutRect.AnchoredPosition = home - new Vector2(Way, 0);
        await ui.LayoutRect.SlideTo(home, 0.6f, Ease.OutQuart, token, skip);
    }

    /// <param name="stones">All that have been revealed so far.</param>
    public async Task Update(IReadOnlyList<StoneColor> stones, CancellationToken token, SkipToken skip)
    {
        // Colours count in step, and each step is heard once.
        var heard = -1;
        await Task.WhenAll(cells.Select(cell => CountUp(cell.Key, cell.Value)).ToArray());
        await Tween.Wait(0.3f, token, skip);

        // A place brings nothing while nobody has a stone for it.
        foreach (var (place, score) in scores.Index())
            score.Score.SetActive(place < counts.Count(color => color.Value > 0));
        // The sort is stable, so equal colours keep the order of ColorsWithoutGold, the same that
        // the tie note shows. Counts of 2, 4, 4 go to places 2, 0, 1.
        await Task.WhenAll(Constant.ColorsWithoutGold.OrderByDescending(color => counts[color])
            .Select((color, place) => cells[color].LayoutRect.SlideTo(places[place], 0.8f, Ease.InOutQuart, token, skip)).ToArray());

        async Task CountUp(StoneColor color, ResultCounterElementUiElements cell)
        {
            var (shown, target) = (counts[color], stones.Count(stone => stone == color));
            counts[color] = target;
            for (var step = 0; shown + step < target; step++)
            {
                cell.Count.Text = $"{shown + step + 1}";
                // The colours run side by side and share this number: if one gains 3 stones and
                // another 1, the first step sounds once for both.
                if (heard < step)
                    SoundHolder.Play(Se.OmbrelResultAddJewels, skip);
                heard = step;
                cell.Root.Transform.LocalScale = new Vector3(1.3f);
                await cell.Root.Transform.ScaleTo(1, 0.3f, Ease.OutBack, token, skip);
            }
            cell.Count.Text = $"{target}";
        }
    }

    /// <summary>Why one colour brings more than another of which there are as many.</summary>
    public Task TellTie(CancellationToken token, SkipToken skip)
    {
        int[] ranked = [.. Constant.ColorsWithoutGold.Select(color => counts[color]).OrderDescending()];
        // Compares neighbours in rank. 4, 4, 2 tells the tie, as the places bring 3 and 2; 5, 3,
        // 2, 2 does not, as both bring -1. Colours without stones don't count as equal.
        var decides = ranked.Zip(ranked.Skip(1), Worth.Zip(Worth.Skip(1))).Any(pair =>
            pair.First > 0 && pair.First == pair.Second && pair.Third.First != pair.Third.Second);
        return decides ? ui.Tie.PopIn(0.4f, Ease.OutBack, token, skip) : Task.CompletedTask;
    }

    public async Task Hide(CancellationToken token, SkipToken skip)
    {
        await ui.LayoutRect.SlideTo(home - new Vector2(Way, 0), 0.6f, Ease.OutQuart, token, skip);
        (ui.LayoutRect.AnchoredPosition, ui.Root.Active) = (home, false);
    }
}

/*
 * Keeps the discarded stones of a round, both as counts and as pictures in a grid with one line
 * for each colour. The constructor makes all the places in advance, so adding a stone only reveals
 * the next one in its line. Show slides the panel in and adds the first stones, Add takes further
 * ones, and Hide empties it for the next round. A count never goes above stoneMax, the number of
 * places in a line.
 */
namespace GameScene.Ombrel.Window;

/// <summary>Counts the discarded stones. A full line ends the round.</summary>
public sealed class Trash
{
    private readonly TrashUiElements ui;
    private readonly int stoneMax;
    private readonly Dictionary<StoneColor, TrashLineUiElements> lines = [];
    private readonly StoneColorDictionary<int> counts = new();

    /// <param name="stoneMax">So many of a colour end the round.</param>
    public Trash(TrashUiElements ui, Pictures pictures, string endText, int stoneMax)
    {
        (this.ui, this.stoneMax) = (ui, stoneMax);
        ui.EndText.Text = endText;
        // Moves the line left by one step for each stone that stoneMax lies below MostInTrash. The
        // move is relative, so a second Trash on the same elements would shift it again.
        ui.EndLine.LayoutRect.AnchoredPosition -= new Vector2(InGameLayout.TrashStep * (InGameLayout.MostInTrash - stoneMax), 0);
        using (var edit = ui.Grid.Edit())
        {
            foreach (var color in Constant.Colors.SortStone())
                lines.Add(color, edit.Create());
        }
        foreach (var (color, line) in lines)
        {
            using var places = line.Grid.Edit();
            for (var number = 0; number < stoneMax; number++)
            {
                var place = places.Create();
                // Both get the same picture: Clear hides only the stone, and the room stays to
                // show the colour.
                place.Stone.Picture = place.Room.Picture = pictures.Stone(color);
            }
        }
        Clear();
    }

    /// <summary>
    /// A live view: it changes while Add runs and is all zero after Hide.
    /// </summary>
    public IReadOnlyDictionary<StoneColor, int> Counts => counts;

    /// <summary>One stone after the other. Every full colour says so, each time.</summary>
    public async Task Add(IEnumerable<StoneColor> added, CancellationToken token, SkipToken skip)
    {
        foreach (var color in added.SortStone().ToArray())
        {
            // Surplus stones are dropped, as there is no place for them. With a stoneMax of 5 and
            // 4 lying there, the first of two more takes index 4 and the second is passed over.
            if (counts[color] >= stoneMax)
                continue;
            var stone = lines[color].Grid.Elements[counts[color]++].Stone;
            SoundHolder.Play(Se.OmbrelJewelsAddToDump, skip);
            await stone.Object.PopIn(0.4f, Ease.OutBack, token, skip);
        }
        // Looks at all colours, not just the added ones, so a line that was full before pulses
        // again.
        StoneColor[] full = [.. Constant.Colors.Where(color => counts[color] >= stoneMax)];
        if (full.Length > 0)
        {
            await Task.WhenAll([
                SoundHolder.PlayWait(Se.OmbrelDumpIsFull, token, skip),
                .. full.Select(color => Pulse(lines[color].Grid.Elements[^1].Stone))]);
        }

        async Task Pulse(VelkImage last)
        {
            for (var beat = 0; beat < 2; beat++)
            {
                await last.Transform.ScaleTo(1.4f, 0.3f, Ease.OutSine, token, skip);
                await last.Transform.ScaleTo(1, 0.3f, Ease.OutSine, token, skip);
            }
        }
    }

    public void Clear()
    {
        foreach (var (color, line) in lines)
        {
            counts[color] = 0;
            foreach (var place in line.Grid.Elements)
                place.Stone.SetActive(false);
        }
    }

    /// <summary>Comes in from the left, and a little further, so that everybody looks at what is added.</summary>
    public async Task Show(IEnumerable<StoneColor> first, CancellationToken token, SkipToken skip)
    {
        ui.Root.Active = true;
        PutAt(ui.HideX);
        await SlideTo(ui.DefaultX, 0.5f, Ease.OutQuart, token, skip);
        await Tween.Wait(0.3f, token, skip);
        await SlideTo(ui.DefaultX + 30, 0.4f, Ease.OutQuart, token, skip);
        await Tween.Wait(0.3f, token, skip);
        await Add(first, token, skip);
        await Tween.Wait(0.5f, token, skip);
        await SlideTo(ui.DefaultX, 0.3f, Ease.OutQuart, token, skip);
    }

    public async Task Hide(CancellationToken token, SkipToken skip)
    {
        await SlideTo(ui.HideX, 0.5f, Ease.InQuart, token, skip);
        ui.Root.Active = false;
        // Only after the panel is switched off, so that nobody sees the stones vanish.
        Clear();
    }

    private void PutAt(float x) => ui.LayoutRect.AnchoredPosition = ui.LayoutRect.AnchoredPosition with { X = x };

    private Task SlideTo(float x, float seconds, Ease ease, CancellationToken token, SkipToken skip) =>
        ui.LayoutRect.SlideTo(ui.LayoutRect.AnchoredPosition with { X = x }, seconds, ease, token, skip);
}

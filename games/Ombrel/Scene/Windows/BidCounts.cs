namespace GameScene.Ombrel.Window;

/// <summary>The numbers beside the piles of a revealed auction. The highest and who has passed stay, the others go.</summary>
/// <param name="pass">Stands where nothing was bid.</param>
public sealed class BidCounts(CountUiElements source, string pass)
{
    private const float Highlighted = 1.2f;

    private CountUiElements[] badges = [];
    private Dictionary<PlayerId, CountUiElements> places = [];

    /// <summary>All who have bid most: who of them wins is said at the end.</summary>
    private readonly List<CountUiElements> leading = [];

    private int most;

    /// <summary>One for each side of the table.</summary>
    public void Follow(IReadOnlyList<SceneObject> points) => badges = [.. points.Select(point =>
    {
        var badge = source.Duplicate();
        badge.Root.Active = false;
        badge.LayoutRect.Follow3dObject(point);
        return badge;
    })];

    public void SetOrder(IReadOnlyList<PlayerId> order) =>
        places = order.Index().ToDictionary(place => place.Item, place => badges[place.Index]);

    public async Task Show(PlayerId player, int count, CancellationToken token, SkipToken skip)
    {
        var badge = places[player];
        badge.Fill(count == 0 ? pass : $"{count}", isNumber: count > 0);
        SoundHolder.Play(Se.OmbrelCupDisplayNumJewels, skip);
        badge.Root.Transform.LocalScale = new Vector3(1.3f);
        await badge.Root.Transform.ScaleTo(1, 0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(0.5f, token, skip);
        if (count == 0)
        {
            SoundHolder.Play(Se.OmbrelCupDisplayNumZero, skip);
            return;
        }
        if (count < most)
        {
            SoundHolder.Play(Se.OmbrelYouLose, skip);
            await badge.Root.PopOut(0.4f, token, skip);
            return;
        }
        CountUiElements[] beaten = count > most ? [.. leading] : [];
        leading.RemoveAll(beaten.Contains);
        leading.Add(badge);
        most = count;
        SoundHolder.Play(Se.OmbrelYouWin, skip);
        await Task.WhenAll([
            .. beaten.Select(before => before.Value.ToColor(Palette.Paper, 0.3f, Ease.OutQuart, token, skip)),
            .. beaten.Select(before => before.Root.PopOut(0.4f, token, skip)),
            badge.Value.ToColor(Palette.Mine, 0.3f, Ease.OutQuart, token, skip),
            badge.Root.Transform.ScaleTo(Highlighted, 0.3f, Ease.OutQuart, token, skip)]);
    }

    /// <summary>The winner's number beats twice, and those of equals turn pale; without a winner there is only the sound.</summary>
    public async Task Focus(PlayerId? winner, CancellationToken token, SkipToken skip)
    {
        SoundHolder.Play(winner != null ? Se.OmbrelPraiseWinners : Se.OmbrelPraiseDraw, skip);
        foreach (var equal in leading.Where(badge => winner != null && badge != places[winner.Value]))
            equal.Value.Color = Palette.Paper;
        for (var beat = 0; beat < 2 && winner != null; beat++)
        {
            await places[winner.Value].Root.Transform.ScaleTo(1.6f, 0.5f, Ease.OutSine, token, skip);
            await places[winner.Value].Root.Transform.ScaleTo(Highlighted, 0.5f, Ease.OutSine, token, skip);
        }
    }

    public async Task Hide(CancellationToken token, SkipToken skip)
    {
        await Task.WhenAll(badges.Select(badge => badge.Root.Transform.ScaleTo(0, 0.4f, Ease.InQuart, token, skip)));
        foreach (var badge in badges)
            badge.Root.Active = false;
        leading.Clear();
        most = 0;
    }
}

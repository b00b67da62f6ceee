namespace GameScene.Ferrow;

/// <summary>What happens at a player's seat when the player is done, and step by step when the round is counted.</summary>
public abstract class PlayerPanel(PlayerUiElements ui, ICategoryTranslator<FerrowText> text)
{
    /// <summary>So many points before the end a player is about to win.</summary>
    private const int Close = 3;

    private static readonly Color CloseColor = Color.Hex("E07B00");

    public SceneObject Root => ui.Root;

    /// <summary>Of those who lead.</summary>
    public SceneObject Crown => ui.Crown;

    protected PlayerUiElements Ui => ui;

    public abstract Task Finish(FinishType type, CancellationToken token, SkipToken skip);

    /// <summary>Shows the time, and who was first.</summary>
    public async Task StartRoundResult(bool win, bool playSound, long time, CancellationToken token, SkipToken skip)
    {
        var root = ui.Time.Root;
        ui.Time.Set(time);
        ui.RoundCrown.Active = false;
        await root.PopIn(0.4f, Ease.OutBack, token, skip);
        if (!win)
            return;
        await Tween.Wait(0.5f, token, skip);
        await root.Transform.ScaleTo(1.3f, 0.3f, Ease.OutExpo, token, skip);
        if (playSound)
            SoundHolder.Play(Se.FerrowPlayerTimeEmp1St, skip);
        await Land(ui.RoundCrown, 3, 0.5f, token, skip);
        await Tween.Wait(0.3f, token, skip);
        await root.Transform.ScaleTo(1, 0.4f, Ease.InQuart, token, skip);
    }

    public async Task ShowRoundScore(int roundScore, bool win, bool playSound, CancellationToken token, SkipToken skip)
    {
        ui.ScoreDelta.Text = $"+{roundScore}";
        if (!win)
            await Tween.Wait(0.6f, token, skip);
        if (playSound)
            SoundHolder.Play(win ? Se.FerrowPlayerPtDisplay1St : Se.FerrowPlayerPtDisplayOthers, skip);
        await Land(ui.ScoreDeltaRoot, win ? 2 : 0, 0.4f, token, skip);
    }

    /// <param name="remaining">What is missing to the end of the game.</param>
    public async Task ApplyRoundScore(int newScore, int remaining, bool playSound, CancellationToken token, SkipToken skip)
    {
        await ui.ScoreDeltaRoot.PopOut(0.4f, token, skip);
        (ui.Score.Text, ui.Score.Color) = ($"{newScore}", remaining <= Close ? CloseColor : Palette.Ink);
        if (playSound)
            SoundHolder.Play(Se.FerrowPlayerPtAdd, skip);
        var score = ui.Score.LayoutRect;
        score.LocalScale = new Vector3(2);
        await score.ScaleTo(1.4f, 0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(0.1f, token, skip);
        await score.ScaleTo(1, 0.4f, Ease.OutQuart, token, skip);
    }

    /// <summary>Tells all who may win the next round.</summary>
    public async Task ShowRemainingScore(int remaining, bool hasWinner, bool playSound, CancellationToken token, SkipToken skip)
    {
        if (remaining is < 1 or > Close || hasWinner)
        {
            await Tween.Wait(0.5f, token, skip);
            return;
        }
        ui.ScoreClose.Text = text.Get(remaining == 1 ? FerrowText.RemainingScore1 : FerrowText.RemainingScore2, remaining);
        if (playSound)
            SoundHolder.Play(Se.FerrowPlayerReach, skip);
        var label = ui.ScoreCloseRoot;
        (label.Active, label.Transform.LocalScale) = (true, Vector3.Zero);
        await label.Transform.ScaleTo(1.2f, 0.3f, Ease.OutQuart, token, skip);
        for (var pulse = 0; pulse < 2; pulse++)
        {
            await label.Transform.ScaleTo(1, 0.6f, Ease.OutSine, token, skip);
            await label.Transform.ScaleTo(1.2f, 0.6f, Ease.OutSine, token, skip);
        }
        await label.Transform.ScaleTo(0, 0.3f, Ease.OutQuart, token, skip);
        label.Active = false;
    }

    public virtual Task FinishRoundResult(CancellationToken token, SkipToken skip) => Task.WhenAll(
        new[] { ui.Check.Root, ui.Time.Root }.Where(shown => shown.Active).Select(shown => shown.PopOut(0.4f, token, skip)).ToArray());

    /// <summary>Comes from a larger size, or from nothing.</summary>
    protected static Task Land(SceneObject item, float from, float seconds, CancellationToken token, SkipToken skip)
    {
        (item.Active, item.Transform.LocalScale) = (true, new Vector3(from));
        return item.Transform.ScaleTo(1, seconds, Ease.OutBack, token, skip);
    }
}

/// <summary>A seat at the edge of the window: whoever is right is celebrated there.</summary>
/// <param name="fx">Flies over the seat.</param>
/// <param name="isSelf">The player sits at this device, and sees the own tiles on the table.</param>
public sealed class OnlinePlayerPanel(PlayerUiElements ui, ICategoryTranslator<FerrowText> text, SeatFireworks fx, bool isLeft, bool isSelf)
    : PlayerPanel(ui, text)
{
    private readonly ReusableCancellationToken sparkling = new();

    public override async Task Finish(FinishType type, CancellationToken token, SkipToken skip)
    {
        Ui.Check.Set(type);
        if (type == FinishType.Correct && !skip.IsRequested)
        {
            fx.Flash(Ui.LayoutRect, isLeft, Root.Lifetime).Detach();
            fx.Burst(Ui.LayoutRect, isLeft, Root.Lifetime).Detach();
            if (!isSelf)
            {
                var ended = CancellationTokenSource.CreateLinkedTokenSource(sparkling.Token, Root.Lifetime);
                fx.Sparkle(Ui.Tiles.LayoutRect, ended.Token).Detach();
            }
        }
        await Land(Ui.Check.Root, 0, 0.4f, token, skip);
    }

    public override async Task FinishRoundResult(CancellationToken token, SkipToken skip)
    {
        await base.FinishRoundResult(token, skip);
        sparkling.Cancel();
    }
}

/// <summary>A card beside the player's square on the table.</summary>
/// <param name="square">What appears over the tiles.</param>
public sealed class OfflinePlayerPanel(PlayerUiElements ui, ICategoryTranslator<FerrowText> text, SquareUiElements square)
    : PlayerPanel(ui, text)
{
    /// <summary>A large mark over the tiles makes room at once, so that all can see them, and a small one stays at the card.</summary>
    public override async Task Finish(FinishType type, CancellationToken token, SkipToken skip)
    {
        square.Result.Set(type);
        await Land(square.Result.Root, 0, 0.4f, token, skip);
        await Tween.Wait(0.2f, token, skip);
        Ui.Check.Set(type);
        Ui.Check.Root.Transform.LocalScale = Vector3.Zero;
        await Task.WhenAll(square.Result.Root.PopOut(0.4f, token, skip), Appear());

        async Task Appear()
        {
            await Tween.Wait(0.2f, token, skip);
            await Land(Ui.Check.Root, 0, 0.4f, token, skip);
        }
    }
}

using Ui.Text;

namespace GameScene.Ombrel.Window;

/// <content>The end of a round, and of the game.</content>
public sealed partial class InGameWindow
{
    public Task RoundResultWillStart(CancellationToken token, SkipToken skip)
    {
        foreach (var color in Constant.Colors)
            Hand.MarkOvereager(color, isOvereager: false);
        ui.StoneWarningRoot.Object.Active = ui.TrashLimit.Root.Active = false;

        // What stones bring is told by the cards now.
        return Task.WhenAll(
            ShowCrowns([], token, skip),
            ui.GameDescriptionRoot.FadeTo(0, 0.2f, Ease.OutQuart, token, skip));
    }

    public Task RoundResultStart(CancellationToken token, SkipToken skip)
    {
        SoundHolder.Play(Se.OmbrelCallResultStart, skip);
        return ui.PhaseTitle.Show(commonText.Get(UiText.CommonInGameTextRoundResult, board.Round), token, skip);
    }

    /// <summary>The coins are counted on the card.</summary>
    public Task ShowScoreDelta(Player player, StoneValues values, CancellationToken token, SkipToken skip)
    {
        var panel = panels[player.Id];
        panel.CoinsCountRoot.Active = false;
        return cards[player.Id].Show(player, values, panel.LayoutRect, token, skip);
    }

    public void UpdateScore(Player player) => panels[player.Id].Score.Text = $"{player.Point}";

    public Task HideScoreDelta(PlayerId player, CancellationToken token, SkipToken skip) => cards[player].Hide(token, skip);

    /// <summary>Crowns those who lead, unless the game is over.</summary>
    public async Task RoundResultEnd(CancellationToken token, SkipToken skip)
    {
        if (board.Phase != Phase.GameResult)
        {
            var most = board.Players.Values.Max(player => player.Point);
            await ShowCrowns([.. board.Players.Values.Where(player => player.Point == most).Select(player => player.Id)], token, skip);
        }
        await Task.WhenAll([
            .. panels.Values.Select(panel => panel.StonesCountRoot.PopOut(0.4f, token, skip)),
            Counter.Hide(token, skip), ui.PhaseTitle.Hide(token, skip)]);
    }

    /// <summary>
    /// The result names everybody. Of the plates only the portraits stay, for those who go on talking, where they are in other games.
    /// </summary>
    public async Task StartGameResult(CancellationToken token, SkipToken skip)
    {
        Seats.LetGo();
        var hand = ui.OwnedStones.LayoutRect;
        await Task.WhenAll([
            hand.SlideTo(hand.AnchoredPosition + HandSide.Away, 0.5f, Ease.InQuart, token, skip),
            ui.GameDescriptionRoot.FadeTo(0, 0.3f, Ease.OutQuart, token, skip),
            .. ui.Players.Elements.Select(panel => panel.LayoutRect.SlideTo(
                panel.LayoutRect.AnchoredPosition - new Vector2(0, SeatsFromBelow), 0.5f, Ease.InQuart, token, skip))]);
        ui.GameDescriptionRoot.Object.Active = ui.OwnedStones.Root.Active = false;
    }

    private Task ShowCrowns(IReadOnlyCollection<PlayerId> leaders, CancellationToken token, SkipToken skip) =>
        UiAnimation.CrownAnimation(panels.Select(panel => (panel.Value.Crown, leaders.Contains(panel.Key))), token, skip);
}

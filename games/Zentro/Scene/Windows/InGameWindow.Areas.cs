namespace GameScene.Zentro.Window;

public enum SelectAreaResult
{
    Market,
    Established,
}

/// <content>Asks the player of this device where a card goes.</content>
public sealed partial class InGameWindow
{
    private SelectAreaResult focusedArea;

    /// <summary>The next question begins with the own cards.</summary>
    public void ResetSelectArea() => focusedArea = SelectAreaResult.Established;

    /// <summary>Only areas that the rules allow have a button. A controller moves up and down between them.</summary>
    /// <returns>None to choose a card once more.</returns>
    public async Task<SelectAreaResult?> OnSelectArea(Board board, PlayerId player, CardId card, CancellationToken cancellationToken)
    {
        var chosen = new TaskCompletionSource<SelectAreaResult?>();
        (ActiveTextButtonUiElements Button, SelectAreaResult Area)[] areas =
            [(Ui.MarketButton, SelectAreaResult.Market), (Ui.EstablishedButton, SelectAreaResult.Established)];
        Ui.MarketButton.SetActive(board.CanPutCardToMarket(player, card) == null);
        Ui.EstablishedButton.SetActive(board.CanPutCardToEstablished(player, card) == null);
        foreach (var (button, area) in areas)
            button.Button.OnClickEvent(Model, Se.Submit, () => chosen.TrySetResult(area));
        using var focus = Receiver.Selecting.Subscribe(selecting =>
        {
            foreach (var (button, area) in areas)
            {
                button.Active = selecting != null && selecting == button.Button;
                button.Root.SetActiveAnimation(button.Active);
                if (button.Active)
                    focusedArea = area;
            }
        });
        Receiver.CustomEvent[UiControlInput.Cancel] = _ =>
        {
            SoundHolder.Play(Se.Cancel);
            chosen.TrySetResult(null);
            return UiEventType.Used;
        };
        try
        {
            Receiver.Set(new VerticalSelector([.. areas.Select(area => area.Button.Button)], (int)focusedArea, DirectionalSelectorOption.None), null);
            return await chosen.Task.WaitAsync(cancellationToken);
        }
        finally
        {
            Receiver.CustomEvent.Remove(UiControlInput.Cancel);
            CloseAreas(areas.Select(area => area.Button));
        }
    }

    /// <summary>When the game is left, the window may have gone before.</summary>
    private void CloseAreas(IEnumerable<ActiveTextButtonUiElements> buttons)
    {
        if (Ui.Root.IsDestroyed)
            return;
        foreach (var button in buttons)
        {
            button.SetActive(false);
            button.ClearClickEvents();
        }
        Receiver.Set(new NullSelector(), null);
    }
}

namespace Ui.Window;

/// <summary>The host's way to the rules of the next game. They take the place of the lobby's buttons.</summary>
internal sealed class LobbyOptions : DisposableDisposer
{
    private readonly ILobbyModel model;
    private readonly SceneObject lobby;
    private readonly Func<Task> hideButtons;
    private readonly Func<Task> showButtons;
    private Window<LobbyOptionWindow>? opened;

    /// <param name="game">What is seen of the shelf; the rules close when that changes.</param>
    public LobbyOptions(
        ILobbyModel model, LobbyUiElements ui, ICategoryTranslator<UiText> texts, Observable<Unit> game, Func<Task> hideButtons,
        Func<Task> showButtons)
    {
        (this.model, lobby, this.hideButtons, this.showButtons) = (model, ui.Root, hideButtons, showButtons);
        ui.Option.Text = texts.Get(UiText.MenuGameOptions);
        ui.Option.OnClickEvent(model, Se.Submit, Open);
        model.IsHost.Subscribe(ui.Option.SetActive).AddTo(this);
        game.Subscribe(_ => opened?.CloseImmediate()).AddTo(this);
    }

    private async Task Open()
    {
        if (!RoomRule.Get(model.RoomType.CurrentValue).HostGameRuleChangeable)
        {
            await MenuDialog.Tell(model, MessageDialogText.ErrorCannotChangeRuleAnyone);
            return;
        }
        await hideButtons();
        try
        {
            lobby.Lifetime.ThrowIfCancellationRequested();
            opened = await WindowManager.Instance.OpenAsync(model, new LobbyOptionWindow(model), WindowLayer.Options);
            using (model.ReduceDisableInputs())
                await opened.OnCloseAsync(lobby.Lifetime);
        }
        finally
        {
            opened?.CloseImmediate();
            opened = null;
            if (!lobby.IsDestroyed)
                await showButtons();
        }
    }
}

namespace Ui.Window;

/// <summary>The host's way to the rules of the next game. They take the place of the lobby's buttons.</summary>
internal sealed class LobbyOptions : DisposableDisposer
{
    private readonly ILobbyModel model;
    private readonly SceneObject lobby;
    private readonly MenuMovement buttons;
    private Window<LobbyOptionWindow>? opened;

    /// <param name="game">What is seen of the shelf; the rules close when that changes.</param>
    public LobbyOptions(
        ILobbyModel model, LobbyUiElements ui, ICategoryTranslator<UiText> texts, Observable<Unit> game, MenuMovement buttons)
    {
        (this.model, lobby, this.buttons) = (model, ui.Root, buttons);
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
        await buttons.Hide();
        try
        {
            lobby.Lifetime.ThrowIfCancellationRequested();
            opened = await model.OpenWhenPossible(new LobbyOptionWindow(model), WindowLayer.Options);
            using (model.ReduceDisableInputs())
                await opened.OnCloseAsync(lobby.Lifetime);
        }
        finally
        {
            opened?.CloseImmediate();
            opened = null;
            if (!lobby.IsDestroyed)
                await buttons.Show();
        }
    }
}

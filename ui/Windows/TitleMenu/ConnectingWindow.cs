namespace Ui.Window.TitleMenu;

/// <summary>Lets the player give up while the program looks for others. It stands where menus have their way back.</summary>
/// <param name="model">One of its own, as everything else has to wait.</param>
/// <param name="giveUp">Ends the attempt, and with it this window.</param>
public sealed class ConnectingWindow(IModel model, Action giveUp) : DisposableDisposer, IWindowView<ConnectingUiElements, UiText>
{
    public Task<IEventReceiver?> LoadAsync(IWindow window, ConnectingUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Cancel.Text = translator.Get(UiText.ButtonCancel);
        ui.Cancel.Set(UiControlInput.Cancel);
        ui.Cancel.OnClickEvent(model, Se.Cancel, () =>
        {
            giveUp();
            return Task.CompletedTask;
        }).AddTo(this);
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(model, window, new NullSelector(), ui.Cancel.Button));
    }
}

/*
 * Leads from the public game to the list of all tables. LoadAsync builds the buttons and the
 * movement, which the window's own opening and closing animations use, so it has to run before
 * them. OpenTableList fetches the rooms, hides this menu, opens the list above it and shows the
 * menu again once the list is closed. The operation subject is handed on to the list.
 */
namespace Ui.Window.TitleMenu;

/// <summary>Other ways to play with anyone: for now the list of all tables of a game.</summary>
public sealed class OnlinePublicMenuWindow(ITitleModel model, Subject<IOutGameMenuOperation> operation, GameTitle gameTitle)
    : DisposableDisposer, IWindowView<OnlinePublicMenuUiElements, UiText>, IWindowCustomAnimation
{
    private MenuMovement movement = null!;
    private IWindow? publicTableListWindow;

    public Task<IEventReceiver?> LoadAsync(IWindow window, OnlinePublicMenuUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        ui.TableList.Text = translator.Get(UiText.ButtonTableList);
        ui.TableList.OnClickEvent(model, Se.Submit, () => OpenTableList(window.Root.Lifetime)).AddTo(this);
        ui.TableListDescription.Text = translator.Get(UiText.DescriptionTableList);
        var parts = new AnimationUiElements([ui.TableList.Root, ui.TableListDescription.Object, ui.Back.Root]);
        movement = new MenuMovement(model, () => parts);
        CommonUiAnimation.ResetButtons(parts);
        // Triangle goes back just like the back button, as it is also the key that opens this
        // window from the public matching menu.
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(
            model, window, new VerticalSelector([ui.TableList.Button]), ui.Back.Button,
            new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Triangle] = ui.Back.Button }));
    }

    public Task OpenAnimation(SceneObject root) => movement.Show();

    public Task CloseAnimation(SceneObject root) => movement.Hide();

    public override void Dispose()
    {
        // The list is a window of its own and has to be closed with this one. It is null if no
        // list was opened; the field isn't cleared after the list has closed.
        publicTableListWindow?.CloseImmediate();
        base.Dispose();
    }

    /// <summary>Ends when the player has left the list.</summary>
    private async Task OpenTableList(CancellationToken token)
    {
        // Fetched before anything moves, so that a failure leaves the menu in view.
        var fetched = await TableListUtil.FetchRoom(model, PlayMode.Online);
        if (!fetched.IsSuccess)
        {
            // Null means that the player gave up the attempt, so there is no message to wait for.
            if (await OnlineFailure.Open(model, fetched, TableListUtil.GetFetchErrorMessage(PlayMode.Online)) is not { } dialog)
                return;
            using (model.ReduceDisableInputs())
                await dialog.OnCloseAsync(token);
            return;
        }
        // Waits for the menu to be gone before the list opens; Show at the end brings it back.
        await movement.Hide();
        var list = await model.OpenWhenPossible(
            new PublicTableListWindow(model, operation, gameTitle, fetched.Value.Rooms, fetched.Value.Region), WindowLayer.Options);
        publicTableListWindow = list;
        using (model.ReduceDisableInputs())
            await list.OnCloseAsync(token);
        await movement.Show();
    }
}

/*
 * Lists the online rooms of one game inside a window that slides in and out through a menu
 * movement. LoadAsync labels the controls, wires the back button to close the window, and hands
 * the filtered rooms to the shared table list setup together with the operation subject. It also
 * builds the movement that both animation methods use, so it has to run before either of them.
 */
namespace Ui.Window.TitleMenu;

/// <summary>The tables at which anyone may play a game, and a way to open another one.</summary>
public sealed class PublicTableListWindow(
    IModel model, Subject<IOutGameMenuOperation> operation, GameTitle gameTitle, RoomInfo[] roomInfos, string? region)
    : DisposableDisposer, IWindowView<TableListUiElements, UiText>, IWindowCustomAnimation
{
    private MenuMovement movement = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, TableListUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Title.Text = translator.Get(UiText.ButtonTableList);
        ui.Note.SetActive(false);
        ui.TableListMask.Insets = new(-200, 0, 0, 0);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        ui.Reload.SetActive(false);
        var receiver = new MenuEventReceiver(model, window);
        // Only rooms whose session property names this game pass; with none matching, the list
        // starts as an empty array.
        var rooms = new ReactiveProperty<RoomInfo[]>([.. roomInfos.Where(room => room.SessionProperty.GameTitle == gameTitle)]);
        TableListUtil.SetupTableList(model, operation, gameTitle, PlayMode.Online, rooms, ui, receiver, translator, region).AddTo(this);
        var parts = AnimationUiElements.Create(ui.Title, ui.Back, ui.TableList);
        movement = new MenuMovement(model, () => parts);
        CommonUiAnimation.ResetButtons(parts);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    public Task OpenAnimation(SceneObject root) => movement.Show();

    public Task CloseAnimation(SceneObject root) => movement.Hide();
}

/*
 * Lists the rooms found nearby, at first those that came with the state. The rooms property
 * connects the parts: Load gives it to TableListUtil for display, and Reload puts new results into
 * it. What is chosen in the list arrives through a subject and is passed on to Answer. A search
 * that fails ends with a message and the way back to the previous menu.
 */
using System.Numerics;

namespace Ui.Window.TitleMenu;

/// <summary>The tables that were found nearby. They can be looked for again, and a new one can be opened.</summary>
public sealed class LocalTableListWindow(ITitleModel model, LocalTableListState state) : TitleMenuWindow<TableListUiElements>(model)
{
    private const float ReloadWay = -100;
    private const float ReloadDelay = 0.2f;
    private const float ReloadSeconds = 0.4f;

    private readonly ReactiveProperty<RoomInfo[]> rooms = new(state.RoomInfos);

    protected override (AnimationUiElements Moving, MenuEventReceiver Receiver) Load(
        IWindow window, TableListUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Title.Text = translator.Get(UiText.ModeLocal);
        ui.Note.SetActive(false);
        ui.TableListMask.Insets = new(-200, 0, 0, 0);
        SetUpBack(ui.Back, translator);
        ui.Reload.OnClickEvent(Model, Se.Submit, () => Reload(window)).AddTo(this);
        ui.Reload.Set(UiControlInput.Square);

        // Made before the list, because SetupTableList takes the receiver as an argument. Square
        // presses the reload button.
        var receiver = new MenuEventReceiver(
            Model, window, new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = ui.Reload.Button });
        // Carries choices from the list to Answer. It is subscribed to before the list gets it,
        // since a subject doesn't repeat earlier values to a late subscriber.
        var chosen = new Subject<IOutGameMenuOperation>().AddTo(this);
        chosen.Subscribe(operation => Answer(operation)).AddTo(this);
        TableListUtil.SetupTableList(Model, chosen, default, PlayMode.Local, rooms, ui, receiver, translator, region: null).AddTo(this);
        return (WithReload(AnimationUiElements.Create(ui.Title, ui.Back, ui.TableList), ui.Reload.Root.Rect), receiver);
    }

    /// <summary>The button comes from below, after the others, and leaves there.</summary>
    private static AnimationUiElements WithReload(AnimationUiElements moving, RectTransform reload)
    {
        // Read once at load, before ResetExtra moves the button; read after that, the home would
        // be the hidden place. With a home at Y 40, away is at Y -60.
        var home = reload.AnchoredPosition;
        var away = home + new Vector2(0, ReloadWay);
        moving.ResetExtra = () => reload.AnchoredPosition = away;
        // Arrives 0.6 seconds after the start: a wait of 0.2, then a slide of 0.4. Leaving has no
        // wait.
        moving.ShowExtra = async (skip, token) =>
        {
            await Tween.Wait(ReloadDelay, token, skip);
            await reload.SlideTo(home, ReloadSeconds, Ease.OutQuart, token, skip);
        };
        moving.HideExtra = (skip, token) => reload.SlideTo(away, ReloadSeconds, Ease.InQuart, token, skip);
        return moving;
    }

    /// <summary>Goes back when they can't be found any more.</summary>
    private async Task Reload(IWindow window)
    {
        var found = await TableListUtil.FetchRoom(Model, PlayMode.Local);
        if (found.IsSuccess)
        {
            // Setting the value is enough, as the list was set up with this property.
            rooms.Value = found.Value.Rooms;
            return;
        }
        var dialog = await MessageDialogWindow.Open(Model, DialogType.CloseOnly, MessageDialogText.ErrorFindLocalRoom, found);
        // The message has to be closed before the menu is popped below, so that the player can
        // read it first. The wait also ends with the lifetime of this window.
        using (Model.ReduceDisableInputs())
            await dialog.OnCloseAsync(window.Root.Lifetime);
        await Answer(new PopOperation());
    }
}

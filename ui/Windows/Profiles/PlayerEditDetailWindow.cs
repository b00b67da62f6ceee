/*
 * Edits one guest and hands the outcome over through Result. LoadAsync fills the controls from the
 * given profile; the icon is held in selectedIcon and the name in the input field until
 * SaveAndCloseWindow puts them into a copy of the profile. The back button and a press on a
 * history row both end there, so going back keeps the changes. The caller opens the window and
 * then awaits Result.
 */
namespace Ui.Window;

/// <summary>One guest: a name to write, an icon to choose, or both from somebody who played here before.</summary>
public sealed class PlayerEditDetailWindow(
    ITitleModel model, int localIndex, string title, EditableGuestProfile profile, GuestHistory[] history)
    : DisposableDisposer, IWindowView<PlayerEditDetailUiElements, UiText>
{
    /// <summary>Room that is kept between the focused row and the edge of its list.</summary>
    private const float RowSpace = 30;

    private readonly TaskCompletionSource<EditableGuestProfile> result = new();
    private readonly ReactiveProperty<IconId> selectedIcon = new(profile.Icon);

    /// <summary>Cancelled when the window goes without the players.</summary>
    public Task<EditableGuestProfile> Result => result.Task;

    public Task<IEventReceiver?> LoadAsync(IWindow window, PlayerEditDetailUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Title.Text = title;
        selectedIcon.Subscribe(icon => ui.Icon.Icon = UserIcon.Get(icon, profile.Color)).AddTo(this);
        Static.Repository.GetObservable(Tag<ControllerMap>.Type).Subscribe(_ => ui.Indicator.SetLocalIndex(localIndex)).AddTo(this);
        SetUpName(ui.Name, translator);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => SaveAndCloseWindow(window, ui.Name.Text, selectedIcon.Value)).AddTo(this);
        ui.ChangeIconButton.Text = translator.Get(UiText.PlayerEditChangeIcon);
        ui.ChangeIconButton.OnClickEvent(model, Se.Submit, ChangeIcon).AddTo(this);
        ui.ChangeNameButton.Text = translator.Get(UiText.PlayerEditChangeName);
        ui.ChangeNameButton.OnClickEvent(model, Se.Submit, ui.Name.Select).AddTo(this);
        ui.NoHistoryText.Text = translator.Get(UiText.PlayerEditNoHistory);
        ui.NoHistoryText.SetActive(history.Length == 0);
        ShowHistory(window, ui);
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui));
    }

    /// <summary>
    /// After a regular close the result is already set, and TrySetCanceled then does nothing.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        result.TrySetCanceled();
    }

    /// <summary>A guest is never without a name.</summary>
    private void SetUpName(VelkInputField field, ICategoryTranslator<UiText> translator)
    {
        OptionsEditNameWindow.SetInputFieldOptionsForNameEdit(field, translator);
        field.Text = profile.Name.Value ?? "";
        // Leaving or submitting a blank field puts back the name that the profile came with, not
        // the last one typed.
        field.OnEndEdit.Merge(field.OnSubmit).Where(_ => string.IsNullOrWhiteSpace(field.Text))
            .Subscribe(_ => field.Text = profile.Name.Value ?? "").AddTo(this);
    }

    private void ShowHistory(IWindow window, PlayerEditDetailUiElements ui)
    {
        using var rows = ui.History.Edit();
        // The history comes oldest first, so reversing it puts the latest guest on top.
        foreach (var guest in history.Reverse())
        {
            rows.Add(row =>
            {
                row.Name.Text = guest.Name.ToString();
                // Shown in this guest's colour and not the remembered one, since a press takes
                // over only name and icon.
                row.Icon.Icon = UserIcon.Get(guest.Icon, profile.Color);
                row.Button.OnClickEvent(model, Se.Submit, () => SaveAndCloseWindow(window, guest.Name.Value, guest.Icon));
            });
        }
    }

    /// <summary>The guests of earlier days stand beside the buttons.</summary>
    private MenuEventReceiver CreateReceiver(IWindow window, PlayerEditDetailUiElements ui)
    {
        var (icon, name) = (ui.ChangeIconButton, ui.ChangeNameButton);
        var guests = new VerticalListSelector<PlayerEditDetailUiElements.GuestHistoryUiElements>(ui.History, (0, 0), RowSpace);
        var sides = new HorizontalSelector([new VerticalSelector([icon.Button, name.Button]), guests]);
        var receiver = new MenuEventReceiver(model, window, sides, ui.Back.Button);
        // Left leads from a row of the history to index 0, the column with the two buttons.
        receiver.CustomEvent[UiControlInput.Left] = _ =>
        {
            sides.SelectingIndex.Value = 0;
            return UiEventType.Used;
        };
        FieldTyping.Follow(model, receiver, ui.Name, name.Button, this);
        // While a name is being written the focus counts as null, so neither button is marked and
        // the cursor is hidden. With a history row focused and nobody writing, both buttons are
        // unmarked and the cursor shows; a focused button shows its own mark instead.
        receiver.Selecting.CombineLatest(InputManager.IsFocusingOnInputField, (focused, writing) => writing ? null : focused)
            .Subscribe(focused =>
            {
                (icon.Active, name.Active) = (focused == icon.Button, focused == name.Button);
                receiver.ShowCursor.Value = !InputManager.IsFocusingOnInputField.CurrentValue && !icon.Active && !name.Active;
            }).AddTo(this);
        return receiver;
    }

    private async Task ChangeIcon()
    {
        var icons = new UserIconSelectWindow(model, selectedIcon.Value, profile.Color);
        await model.OpenWhenPossible(icons, WindowLayer.Options);
        // A cancelled choice throws here before the assignment, so the icon stays as it was.
        using (model.ReduceDisableInputs())
            selectedIcon.Value = await icons.Result;
    }

    private async Task SaveAndCloseWindow(IWindow window, string? name, IconId icon)
    {
        // The colour stays in either case. A blank name keeps the profile's one: blank with a new
        // icon changes the icon alone.
        var changed = profile with { Icon = icon };
        result.TrySetResult(string.IsNullOrWhiteSpace(name) ? changed : changed with { Name = UserName.Create(name) });
        await window.Close(model);
    }
}

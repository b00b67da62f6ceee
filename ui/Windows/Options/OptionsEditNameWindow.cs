/*
 * Edits the name in one field with an OK button below it. Submit and cancel in the field are
 * passed on as presses of the OK and back buttons, so typing and pressing take the same path.
 * Confirm cleans the text, refuses a blank one, and otherwise saves the profile and closes. Going
 * back stores nothing.
 */
namespace Ui.Window;

/// <summary>The player's name. A keyboard writes it at once, over the old one.</summary>
public sealed class OptionsEditNameWindow(IModel model) : OptionsWindowBase(model)
{
    public override ListType OptionListType => ListType.Element;

    /// <summary>The same limits wherever a name is written.</summary>
    public static void SetInputFieldOptionsForNameEdit(VelkInputField field, ICategoryTranslator<UiText> translator)
    {
        (field.CharacterOtherSpecialLength, field.CharacterAlphabetSpecialLength) = (1, 1);
        field.CharacterSpecialLengthLimit = UserName.MaxLength;
        field.BestFit = true;
        // Adds a mask only if there is none, so the method can be called again on the same field.
        field.Object.GetOrAdd<Mask>();
        field.TextComponent?.VerticalAlignment = VerticalAlignment.Middle;
        if (field.PlaceholderComponent is not { } placeholder)
            return;
        placeholder.VerticalAlignment = VerticalAlignment.Middle;
        placeholder.Text = translator.Get(UiText.NameInputPlaceholder);
    }

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        SetFrame(window, translator, translator.Get(UiText.MenuEditName));
        ui.ElementList.View.Enabled = false;
        var profile = UserProfile.Get();
        // Set by the row's callback, which has to have run by the end of the using block; the code
        // below uses the field without a check.
        VelkInputField field = null!;
        using (var rows = ui.ElementList.Edit())
        {
            rows.Add(row =>
            {
                row.Show(OptionsElementType.InputField);
                field = row.InputField;
                field.Text = profile.Name.ToString();
                SetInputFieldOptionsForNameEdit(field, translator);
            });
            rows.AddButton(Model, translator.Get(UiText.ButtonOk), Confirm);
        }
        var receiver = CreateReceiver(window, ui.ElementList);
        FieldTyping.Follow(Model, receiver, field, field, this);
        // OK is found by its place as the last row, so a row added after it would get the press
        // instead.
        var ok = ui.ElementList.InSight.Last().Row.Button.Button;
        // Without a keyboard the end of typing confirms nothing, and the player presses OK.
        field.OnSubmit.Where(_ => FieldTyping.HasKeyboard).Subscribe(_ => FieldTyping.Press(ok, UiControlInput.Submit)).AddTo(this);
        field.OnCancel.Subscribe(_ => FieldTyping.Press(ui.Back.Button, UiControlInput.Cancel)).AddTo(this);
        if (FieldTyping.HasKeyboard)
            field.Raw.Select();
        return Task.FromResult<IEventReceiver?>(receiver);

        async Task Confirm()
        {
            // Tags go before the test for a blank name, so a text of nothing but tags is refused
            // as well.
            var name = StringUtility.RemoveTags(field.Text);
            if (string.IsNullOrWhiteSpace(name))
            {
                // Emptied, as spaces or tags would otherwise stay in the field. The page remains
                // open for another try.
                field.Text = "";
                AlertWindow.Open(Model, AlertText.NameMissing);
                return;
            }
            await (profile with { Name = UserName.Create(name) }).Save();
            AlertWindow.Open(Model, AlertText.OptionsEditName);
            await window.Close(Model);
        }
    }
}

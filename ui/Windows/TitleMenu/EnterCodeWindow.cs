/*
 * Offers two ways to a table with friends: making one, or joining one by its code. Load wires the
 * buttons and the input field, and the play mode in the state decides in Create and Join what a
 * press leads to. Just BleMode and Online lead anywhere; with another mode both presses do
 * nothing.
 */
using VelkMultiplay;

namespace Ui.Window.TitleMenu;

/// <summary>Playing with friends who sit elsewhere: a table for them, or the code of theirs.</summary>
public sealed class EnterCodeWindow(ITitleModel model, EnterCodeState state) : TitleMenuWindow<EnterCodeUiElements>(model)
{
    private const int CodeLength = 6;

    protected override (AnimationUiElements Moving, MenuEventReceiver Receiver) Load(
        IWindow window, EnterCodeUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.TitleCreate.Text = translator.Get(UiText.MenuCreateTable);
        ui.Create.Text = translator.Get(UiText.ButtonCreate);
        ui.Create.OnClickEvent(Model, Se.Submit, Create).AddTo(this);
        ui.TitleFind.Text = translator.Get(UiText.MenuFindTable);
        // Letters and other characters count as one each, so the limit of 6 means six characters.
        // The field starts empty.
        var code = ui.CoreInputField;
        (code.Validation, code.CharacterSpecialLengthLimit) = (TextValidation.CodeOnly, CodeLength);
        (code.CharacterAlphabetSpecialLength, code.CharacterOtherSpecialLength, code.Text) = (1, 1, "");
        ui.Enter.Text = translator.Get(UiText.ButtonJoinRoom);
        // The code is read from the field when the button is pressed, not when it is wired.
        ui.Enter.OnClickEvent(Model, Se.Submit, () => Join(new RoomId(code.Text))).AddTo(this);
        ui.Note.Text = PlatformMessage.GetInfoFindTableDescription(translator, state.PlayMode);
        ui.Note.SetActive(true);
        SetUpBack(ui.Back, translator);
        var receiver = new MenuEventReceiver(
            Model, window, new VerticalSelector([ui.Create.Button, code, ui.Enter.Button]), ui.Back.Button);
        FieldTyping.Follow(Model, receiver, code, code, this);
        // Submitting the text presses the join button, so that both ways run the same handler.
        // This is limited to the case that FieldTyping reports a keyboard.
        code.OnSubmit.Where(_ => FieldTyping.HasKeyboard).Subscribe(_ => FieldTyping.Press(ui.Enter.Button, UiControlInput.Submit)).AddTo(this);
        return (
            new AnimationUiElements([
                ui.TitleCreate.Root, ui.Create.Root, ui.TitleFind.Root, code.Object, ui.Enter.Root, ui.Note.Object, ui.Back.Root]), receiver);
    }

    /// <summary>
    /// A BLE room has no settings here and is asked for at once, while an online table goes through
    /// the screen for its settings first.
    /// </summary>
    private Task Create() => state.PlayMode switch
    {
        PlayMode.BleMode => Answer(new CreateBleLocalRoomOperation()),
        PlayMode.Online => Open(new CreateTableState()),
        _ => Task.CompletedTask,
    };

    /// <summary>Whoever goes to another table doesn't want to come back to the last one.</summary>
    private Task Join(RoomId room)
    {
        // Removed before the operation is answered, so the last lobby is forgotten even if joining
        // then fails.
        Static.Repository.Remove(Tag<LastJoinedLobbyV3>.Type);
        return state.PlayMode switch
        {
            PlayMode.BleMode => Answer(new JoinBleLocalRoomOperation(room)),
            PlayMode.Online => Answer(new JoinOnlineRoomOperation(room, JoinByCode: true, null, CallbackScreen.OnlineWithFriend)),
            _ => Task.CompletedTask,
        };
    }
}

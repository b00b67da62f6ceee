/*
 * Runs the chat of a room, from the folded button to the sending of texts and emotes. LoadAsync
 * builds the parts and connects them: ChatLog and ChatEmotes fill the lists, ChatNews shows the
 * badges, ChatTyping watches the keyboard, and all the opening and closing goes through
 * OpenOrClose. Whether the chat is open is read from ui.ChatRoot.Active, while mode tells which of
 * the two layouts is shown. Texts and emotes both leave through Send.
 */
using System.Numerics;

namespace Ui.Window;

/// <summary>
/// The mode outlasts closing: the chat opens again in the layout it was left in.
/// </summary>
public enum ChatMode
{
    /// <summary>The log, a field to write in, and emotes.</summary>
    Main,

    /// <summary>Only emotes; the chat closes after each.</summary>
    Mini,
}

/// <summary>The chat of a room: folded up behind a button until somebody wants to say something.</summary>
public sealed class ChatWindow(ILobbyModel model, ReadOnlyReactiveProperty<GameTitleInfo> selectingInfo)
    : DisposableDisposer, IWindowView<ChatUiElements, UiText>
{
    /// <summary>The small buttons can be hit a little beside them.</summary>
    private static readonly Vector4 WiderButton = new(-5, 0, -5, 0);

    private readonly ReactiveProperty<ChatMode> mode = new(ChatMode.Mini);
    /// <summary>
    /// Set by LoadAsync, which has to run before GameStart.
    /// </summary>
    private UiGroup rootCanvasGroup = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, ChatUiElements ui, ICategoryTranslator<UiText> translator)
    {
        rootCanvasGroup = window.Root.Get<UiGroup>()!;
        // Stands before the check for the chat, so the window fades away for a closely viewed box
        // even when the chat is turned off.
        selectingInfo.DistinctUntilChanged().SubscribeToTask(rootCanvasGroup.OpenBoxDetailUiAnimation).AddTo(this);
        // The chat starts folded up. OpenOrClose takes ChatRoot.Active for the open state, so
        // these have to agree from the start.
        window.Barrier!.Active = ui.ChatRoot.Active = ui.WindowBase.Active = ui.EmoteListMask.Enabled = false;
        // Without a chat only the trigger is left to hide; nothing is subscribed and no receiver
        // is given.
        if (!model.ChatSystemEnabled)
        {
            ui.Trigger.SetActive(false);
            return Task.FromResult<IEventReceiver?>(null);
        }
        var emotes = new ChatEmotes(ui.EmoteList);
        // Stores an order that closing the chat hasn't stored yet, when the window goes away while
        // the chat is open.
        Disposable.Create(() => emotes.Save().Detach()).AddTo(this);
        var receiver = new ChatEventReceiver(model, ui, emotes.Count);
        // Single throws unless exactly one cursor window is there, so that one has to be open
        // before the chat loads.
        var cursor = WindowManager.Instance.Windows.CurrentValue.Select(open => open.Window).OfType<Window<CursorWindow>>().Single().View;
        emotes.Show(model, SendEmote);
        var log = new ChatLog(ui.Main.MessageList);
        model.Chat.Subscribe(log.Add).AddTo(this);
        model.MutedUsers.Subscribe(log.Remove).AddTo(this);
        SetUpField(ui.Main);
        SetUpButtons();
        ChatNews.Follow(model, mode, ui, this);
        if (model.TextChatEnabled)
            ChatTyping.Follow(model, window, mode, ui.Main.InputField, ShowKeys, this);
        // The current mode arrives at once, so this also chooses the first layout.
        mode.Subscribe(now =>
        {
            (ui.Main.Root.Active, ui.Mini.Root.Active) = (now == ChatMode.Main, now == ChatMode.Mini);
            // Mini has neither log nor field, so the selection moves to an emote.
            if (now == ChatMode.Mini)
                receiver.Selecting.Value = ChatEventReceiver.Targets.EmoteTop;
        }).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);

        void SetUpButtons()
        {
            ui.Trigger.Set(UiControlInput.Triangle);
            ui.Trigger.OnClickEvent(model, Se.Submit, OpenOrClose);
            window.Barrier.SetupButton().OnClickEvent(model, Se.Cancel, ui.Trigger.Select);
            ui.Main.InputField.OnCancel.Subscribe(_ => FieldTyping.Press(ui.Trigger.Button, UiControlInput.Cancel));
            ui.Main.SendButton.OnClickEvent(model, () => SendText(ui.Main.InputField));
            SetUpSmall(ui.Main.ModeChange, UiControlInput.Square, () => mode.Value = ChatMode.Mini);
            SetUpSmall(ui.Mini.ModeChange, UiControlInput.Square, () =>
            {
                mode.Value = ChatMode.Main;
                BeginToWrite(ui.Main.InputField).Detach();
            });
            ui.YourTurn.Text = translator.Get(UiText.InGameYourTurn);
            ui.YourTurn.OnClickEvent(model, Se.Submit, OpenOrClose);
            SetUpSmall(ui.Mute, UiControlInput.Start, () => ChatMuteWindow.Open(model));
            // Without text chat there is no way from Mini to Main, and the chat keeps to emotes.
            ui.Mini.ModeChange.SetActive(model.TextChatEnabled);
        }

        // While keys go into a text, the small buttons lose their key pictures, and the trigger
        // shows Cancel in place of Triangle.
        void ShowKeys(bool shown)
        {
            ui.Main.ModeChange.Active = ui.Mini.ModeChange.Active = ui.Mute.Active = shown;
            ui.Trigger.Set(shown ? UiControlInput.Triangle : UiControlInput.Cancel);
        }

        void SetUpSmall(KeymapButtonUiElements button, UiControlInput key, Action action)
        {
            button.Set(key);
            button.OnClickEvent(model, Se.Submit, action);
            button.Button.RaycastPadding = WiderButton;
        }

        // Reads the old state first and derives the rest from it: panel, base and barrier become
        // the opposite, and the window cursor is active for the chat's sake only while the chat is
        // closed.
        async Task OpenOrClose()
        {
            var wasOpen = ui.ChatRoot.Active;
            model.SetChatWindowState(!wasOpen);
            ui.ChatRoot.Active = ui.WindowBase.Active = window.Barrier!.Active = !wasOpen;
            cursor.ActiveForChat.Value = wasOpen;

            // The second half of a double press doesn't undo the first.
            ui.Trigger.Button.Since = Core.Host.Loop.Time.Elapsed;
            if (wasOpen)
            {
                await emotes.Save();
                receiver.Hide();
            }
            else
            {
                // Filled anew at each opening. An emote sent while the chat is open doesn't move
                // under the player's finger, but stands in front the next time.
                emotes.Show(model, SendEmote);
                await BeginToWrite(ui.Main.InputField);
            }
        }

        // The emote moves to the front before OpenOrClose, because closing saves the order.
        async Task SendEmote(int emote)
        {
            Send(new EmoteChatBody(emote));
            emotes.MoveToFront(emote);
            if (mode.Value == ChatMode.Mini)
                await OpenOrClose();
        }
    }

    /// <summary>A game begins: the chat is there at once.</summary>
    public void GameStart() => rootCanvasGroup.Alpha = 1;

    private static void SetUpField(ChatMainUiElements ui)
    {
        var field = ui.InputField;
        (field.CharacterAlphabetSpecialLength, field.CharacterOtherSpecialLength) = (1, 1);
        // Both kinds of characters count as one above, so the limit is a plain number of
        // characters.
        field.CharacterSpecialLengthLimit = ReceivedChat.MaxLength;
        field.TextComponent!.SpriteAsset = null;
        field.OnSubmit.Subscribe(_ =>
        {
            // Goes through the send button, so Enter and a click take the same path to SendText.
            // The field is then selected again for the next text.
            FieldTyping.Press(ui.SendButton, UiControlInput.Submit);
            BeginToWrite(field).Detach();
        });
    }

    /// <summary>Who has a keyboard can type at once, also the next text, only not the letter of the key that brought the field.</summary>
    private static async Task BeginToWrite(VelkInputField field)
    {
        await Frame.Next();
        if (InputManager.ModeKeymap.CurrentValue != InputModeKeymap.Gamepad)
            field.Select();
    }

    /// <summary>What was refused stays in the field.</summary>
    private void SendText(VelkInputField field)
    {
        // Tags go first, so a text of nothing but tags counts as blank and isn't sent.
        var text = StringUtility.RemoveTags(field.Text);
        if (!string.IsNullOrWhiteSpace(text) && Send(new TextChatBody(text)))
            field.Text = "";
    }

    /// <summary>
    /// Tells by sound or by alert how it went; SendText empties its field only on true.
    /// </summary>
    private bool Send(IChatBody body)
    {
        var isSent = model.SendChat(body);
        if (isSent)
            SoundHolder.Play(Se.CommonChatSend);
        else
            AlertWindow.Open(model, AlertText.ChatLimit);
        return isSent;
    }
}

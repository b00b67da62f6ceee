/*
 * Lists the other members with a button each, which switches them between heard and muted. The
 * rows keep no state of their own: Toggle writes model.MutedUsers, and the subscription made in
 * Fill brings each row in line with it. The chat log listens to the same property and drops the
 * messages of those who are muted.
 */
namespace Ui.Window;

/// <summary>The other members of the room; a press on one turns what they say off or on.</summary>
public sealed class ChatMuteWindow(ILobbyModel model) : DisposableDisposer, IWindowView<ChatMuteUiElements, UiText>
{
    private const float CursorShift = -55;
    private const float ExtraSpace = 30;

    /// <summary>Nobody waits for it.</summary>
    public static void Open(ILobbyModel model) =>
        model.OpenWhenPossible(new ChatMuteWindow(model), WindowLayer.Menu).Detach();

    public Task<IEventReceiver?> LoadAsync(IWindow window, ChatMuteUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Title.Text = translator.Get(UiText.WordMute);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model));
        using (var rows = ui.PlayerList.Edit())
        {
            // The player's own entry is left out. The members are read once, while the window
            // loads.
            foreach (var member in model.Members.CurrentValue.Where(member => member.Profile.UserId != model.UserId))
                rows.Add(row => Fill(row, member.Profile));
        }
        var selector = new VerticalListSelector<ChatMutePlayerUiElements>(ui.PlayerList, (0, 0), ExtraSpace);
        // Start opens this window from the chat, and here it is mapped to the back button.
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(
            model, window, selector, ui.Back.Button,
            new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Start] = ui.Back.Button }));
    }

    private void Fill(ChatMutePlayerUiElements row, UserProfile member)
    {
        row.Name.Text = member.Name.ToString();
        row.Icon.Icon = UserIcon.Get(member.Icon, member.Color);
        row.Button.Object.GetOrAdd<CursorPosition>().X = CursorShift;
        row.Button.OnClickEvent(model, Se.Submit, () => Toggle(member.UserId)).AddTo(row);
        // The current value comes at once, so the row is right from the beginning. Exactly one of
        // the two pictures is shown.
        model.MutedUsers.Subscribe(muted =>
            (row.Live.Active, row.Mute.Active) = (!muted.Contains(member.UserId), muted.Contains(member.UserId))).AddTo(row);
    }

    private void Toggle(UserId member)
    {
        var muted = model.MutedUsers.Value;
        // Assigns a new collection instead of changing the old one, as only the assignment tells
        // the subscribers. With A and B muted, pressing A leaves B, and pressing C gives A, B, C.
        model.MutedUsers.Value = muted.Contains(member) ? [.. muted.Where(other => other != member)] : [.. muted, member];
    }
}

/*
 * Fills and wires the lobby buttons that do not depend on being host. SetUp runs once while the
 * window loads: it sets the texts, then hands the code and the invitation to their own methods.
 * Only the room type is followed afterwards, until the disposer ends it; the rest reads the model
 * when a button is pressed.
 */
namespace Ui.Window;

/// <summary>What everybody in the lobby can do: see and copy the room's code, read the manual, leave.</summary>
internal sealed class LobbyMenu(ILobbyModel model, LobbyUiElements ui, ICategoryTranslator<UiText> texts, IDisposer disposer)
{
    private bool CanInvite => model.PlayMode == PlayMode.Online && PlatformUtil.EnableClipboard(PlatformUtil.GetPlatform());

    public void SetUp(ReadOnlyReactiveProperty<GameTitle> selectingGame, ITransition transition)
    {
        ui.MenuTitle.Text = texts.Get(UiText.MenuLobby);
        SetUpCode();
        ui.HowToPlay.Text = texts.Get(UiText.MenuHowToPlay);
        // The game is read at the press, so the manual opens for whatever the shelf shows at that
        // moment.
        ui.HowToPlay.OnClickEvent(model, Se.Submit, () => model.OpenWhenPossible(
            new ManualWindow(model, selectingGame.CurrentValue, forDebug: false), WindowLayer.Menu));
        ui.Visibility.Interactable = false;
        model.RoomType.Subscribe(type => ui.Visibility.Text = texts.Get(GetVisibility(type))).AddTo(disposer);
        SetUpInvite();
        ui.Leave.Text = texts.Get(UiText.ButtonLeaveRoom);
        ui.Leave.Set(UiControlInput.Cancel);
        ui.Leave.OnClickEvent(model, Se.Submit, () => Leave(transition));
    }

    private void SetUpCode()
    {
        Update();
        ui.Code.SetActive(model.PlayMode is PlayMode.Online or PlayMode.BleMode);
        ui.Code.OnClickEvent(model, Se.Submit, () =>
        {
            // This flag is static and RoomCode reads it, so the button and its eye have to be
            // written again after each change.
            RoomIdVisibility.Show = !RoomIdVisibility.Show;
            Update();
        });

        void Update() => RoomCode.UpdateCodeText(model, ui.Code, ui.CodeVisible, ui.CodeInvisible, texts);
    }

    /// <summary>Where nobody can be invited, the buttons below move up.</summary>
    private void SetUpInvite()
    {
        ui.Invite.Text = texts.Get(UiText.MenuCopyCode);
        ui.Invite.OnClickEvent(model, Se.Submit, () =>
        {
            Core.Clipboard = $"{model.RoomId}";
            return MenuDialog.Tell(model, MessageDialogText.MessageCodeCopy);
        });
        ui.Invite.SetActive(CanInvite);
        if (CanInvite)
            return;
        // Start must take Option's place before Option moves; the other way round both would end
        // up where Invite stands.
        ui.Start.LayoutRect.AnchoredPosition = ui.Option.LayoutRect.AnchoredPosition;
        ui.Option.LayoutRect.AnchoredPosition = ui.Invite.LayoutRect.AnchoredPosition;
    }

    /// <summary>
    /// The room type counts only online, and the arm with the condition has to stand before the
    /// plain online one.
    /// </summary>
    private UiText GetVisibility(RoomType type) => model.PlayMode switch
    {
        PlayMode.Offline => UiText.ModeOffline,
        PlayMode.Online when type == RoomType.WithAnyone => UiText.RoomPublic,
        PlayMode.Online => UiText.RoomPrivate,
        _ => UiText.ModeLocal,
    };

    private async Task Leave(ITransition transition)
    {
        // Nearby everything goes through the host, and nobody can take its place.
        var closesRoom = model.PlayMode == PlayMode.BleMode && model.IsHost.CurrentValue && model.Members.CurrentValue.Length > 1;
        // A nearby host is warned about closing the room only if there are at least two members;
        // alone, the host gets the ordinary question.
        if (!await MenuDialog.Ask(
            model, DialogType.YesNo, closesRoom ? MessageDialogText.ConfirmCloseRoom : MessageDialogText.ConfirmLeaveRoom))
            return;
        // The room is left only after the closing transition has ended; a refusal above leaves
        // everything as it was.
        await transition.Close(model);
        await model.LeaveRoom();
    }
}

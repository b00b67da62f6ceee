/*
 * Offers the room code, the manual, the options, muting and the way out during a game. LoadAsync
 * wires the buttons and decides by CanQuit whether the exit ends the game or only leaves the room.
 * Quit and Leave both ask through Confirm first and run the game's own termination before they go.
 * ManualWindowIsOpen tells observers whether the manual opened from here is still there.
 */
namespace Ui.Window;

/// <summary>The menu of a running game: who is here, how to play, settings, and the ways out.</summary>
/// <param name="normalTermination">What the game does before it is ended or left.</param>
public sealed class InGameMenuWindow(ILobbyModel model, ITransition transition, Func<Task>? normalTermination)
    : DisposableDisposer, IWindowView<InGameMenuUiElements, UiText>
{
    private readonly ReactiveProperty<bool> manualWindowIsOpen = new(false);

    public ReadOnlyReactiveProperty<bool> ManualWindowIsOpen => manualWindowIsOpen;

    /// <summary>The host ends the game for everybody, except in a public room where others play too.</summary>
    private bool CanQuit => model.IsHost.CurrentValue
        && (model.RoomType.CurrentValue != RoomType.WithAnyone || InterruptionBalloon.IsAlone(model));

    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameMenuUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Code.SetActive(model.PlayMode is PlayMode.Online or PlayMode.BleMode);
        UpdateCode();
        ui.Code.OnClickEvent(model, Se.Submit, () =>
        {
            // The visibility is static and outlasts this window, so the text has to be written
            // again after each change.
            RoomIdVisibility.Show = !RoomIdVisibility.Show;
            UpdateCode();
        });
        ui.HowToPlay.Text = translator.Get(UiText.MenuHowToPlay);
        ui.HowToPlay.OnClickEvent(model, Se.Submit, OpenManual);
        ui.Option.Text = translator.Get(UiText.MenuConfig);
        ui.Option.OnClickEvent(model, Se.Submit, () => model.OpenWhenPossible(
            new OptionsGameConfigWindow(model, changeableChatState: false, barrier: true), WindowLayer.Menu));
        ui.Exit.Text = translator.Get(
            !CanQuit ? UiText.ButtonLeaveRoom
            : Static.Repository.Exists(Tag<EnableDemoMode>.Type) ? UiText.ButtonQuitDemo
            : UiText.ButtonQuitGame);
        // Read during loading like the label above, so that the text and the action agree.
        ui.Exit.OnClickEvent(model, Se.Submit, CanQuit ? Quit : Leave);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model));
        ui.MuteText.Text = translator.Get(UiText.WordMute);
        ui.Mute.SetActive(model.ChatSystemEnabled);
        ui.Mute.Set(UiControlInput.Start);
        ui.Mute.OnClickEvent(model, Se.Submit, () => ChatMuteWindow.Open(model));
        // Brings the rows up to date whenever the list of players changes, and ends with this
        // window.
        model.LobbyPlayerList.Subscribe(players => InGamePlayerRows.Show(ui, model, players, translator)).AddTo(this);

        var selector = new VerticalSelector(
            [ui.Code.Button, ui.HowToPlay.Button, ui.Option.Button, ui.Exit.Button], 1, DirectionalSelectorOption.None);

        // Without another use the key that has opened the menu closes it.
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(
            model, window, selector, ui.Back.Button,
            new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Start] = model.ChatSystemEnabled ? ui.Mute.Button : ui.Back.Button }));

        void UpdateCode() => RoomCode.UpdateCodeText(model, ui.Code, ui.CodeVisible, ui.CodeInvisible, translator);
    }

    private async Task OpenManual()
    {
        // Set before the wait, so that observers know of the manual while it is still opening.
        manualWindowIsOpen.Value = true;
        try
        {
            var manual = await model.OpenWhenPossible(
                new ManualWindow(model, model.GameRule.CurrentValue.Title, forDebug: false), WindowLayer.Menu);
            // The manual outlives this method, so the flag is cleared only when its window is
            // destroyed.
            manual.Root.Destroyed += () => manualWindowIsOpen.Value = false;
        }
        catch
        {
            // If opening fails there is no window whose destruction could clear the flag.
            manualWindowIsOpen.Value = false;
            throw;
        }
    }

    private async Task Quit()
    {
        // Null means that the player did not agree; nothing has been changed up to here.
        if (await Confirm(model.IsGameDecided ? MessageDialogText.ConfirmQuitDecidedGame : MessageDialogText.ConfirmQuitGame) is not { } dialog)
            return;
        Static.Repository.Remove(Tag<EnableDemoMode>.Type);
        // The game's own ending has to finish before the room is told to quit, and here it runs
        // while the dialog is still closing.
        await Terminate();
        await dialog.WaitClose();
        await model.QuitGame();
    }

    private async Task Leave()
    {
        if (await Confirm(MessageDialogText.ConfirmLeaveRoomInGame) is not { } dialog)
            return;
        // Unlike in Quit, the dialog is gone before the game's termination begins. The room is
        // left last, after the transition has closed.
        await dialog.WaitClose();
        await Terminate();
        await transition.Close(model);
        await model.LeaveRoom();
    }

    /// <summary>The dialog when the player is sure; nobody else answers in their place.</summary>
    private async Task<MessageDialogWindow?> Confirm(MessageDialogText question)
    {
        // Taken before the dialog opens, because a later press could replace the latest one and
        // the question would go to somebody else.
        var asker = Core.Host.Presses.Latest?.With;
        Core.Host.Presses.NoteAsking();
        var dialog = await MessageDialogWindow.Open(model, DialogType.YesNo, question);
        // Lasts until the answer is there; both usings end when the method returns.
        using var calling = AskedPlayers.CallTo(dialog, asker);
        using var free = model.ReduceDisableInputs();
        // Any answer but Ok gives null. On Ok the dialog is handed back, so that the caller can
        // wait for it to close at the right moment.
        return await dialog.View.Result == DialogResult.Ok ? dialog.View : null;
    }

    /// <summary>
    /// A game that needs no termination passes null, and the callers go straight on.
    /// </summary>
    private Task Terminate() => normalTermination?.Invoke() ?? Task.CompletedTask;
}

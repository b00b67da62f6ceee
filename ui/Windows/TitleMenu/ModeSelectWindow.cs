/*
 * Offers online, offline and, where supported, local play as the first choice of the title menu.
 * The base class builds the rows from Choices and focuses the one that Start names. SetUpBack is
 * replaced here, so that the back button asks whether to quit instead of going back.
 */
namespace Ui.Window.TitleMenu;

/// <summary>The first menu: with whom to play. The way back from here leads out of the program.</summary>
public sealed class ModeSelectWindow(ITitleModel model, ModeSelectState state) : ChoiceMenuWindow(model)
{
    protected override UiText Title => UiText.MenuModeSelect;

    /// <summary>
    /// The numbers have to match the order of the rows in Choices. Without a local row, 2 is
    /// clamped by the base class to the last row, 1.
    /// </summary>
    protected override int Start => state.DefaultPlaymode switch
    {
        PlayMode.Offline => 1,
        PlayMode.Local or PlayMode.BleMode => 2,
        _ => 0,
    };

    protected override IEnumerable<(string Label, Func<Task> Press)> Choices(ICategoryTranslator<UiText> translator)
    {
        yield return (translator.Get(UiText.ModeOnline), () => Open(new ModeSelectOnlineState()));
        yield return (translator.Get(UiText.ModeOffline), () => Open(new ModeSelectOfflineState()));
        // At most one local row appears. If both kinds are supported, the first wins and searches
        // for rooms; BLE opens the screen for the code.
        if (Model.LocalSupported)
            yield return (translator.Get(UiText.ModeLocal), () => Answer(new FindLocalRoomOperation()));
        else if (Model.BleLocalSupported)
            yield return (translator.Get(UiText.ModeLocal), () => Open(new EnterCodeState(PlayMode.BleMode)));
    }

    protected override void SetUpBack(KeymapTextButtonUiElements back, ICategoryTranslator<UiText> translator)
    {
        back.Text = translator.Get(UiText.ButtonGameQuit);
        back.Set(UiControlInput.Cancel);
        // The button is shown only where the platform lets a program quit.
        back.SetActive(PlatformUtil.AllowQuit(PlatformUtil.GetPlatform()));
        back.OnClickEvent(Model, Se.Cancel, Quit).AddTo(this);
    }

    private async Task Quit()
    {
        var question = await IStandardWindows.Current.OpenMessage(Model, DialogType.YesNo, MessageDialogText.ConfirmGameQuit);
        DialogResult answer;
        // The question needs the player's input while this press is still being handled. Any
        // answer but Ok leaves the menu as it was.
        using (Model.ReduceDisableInputs())
            answer = await question.Result;
        if (answer == DialogResult.Ok)
            Core.Host.Quit();
    }
}

/*
 * Lets the player pick the mode in which to see the record of one game. PlayModeAll decides which
 * modes are offered and in what order, ModeToText names them, and a click opens
 * OptionsRecordDetailWindow for the game and the mode.
 */
namespace Ui.Window;

/// <summary>The ways to play one game, to look at their play records.</summary>
public sealed class OptionsRecordModeWindow(ITitleModel model, GameTitle gameTitle) : OptionsWindowBase(model)
{
    private readonly ITitleModel titleModel = model;

    public override ListType OptionListType => ListType.Element;

    /// <summary>
    /// Both local modes share one text. The detail window takes the mode's name from here too, so
    /// button and title agree.
    /// </summary>
    public static UiText ModeToText(RecordMode mode) => mode switch
    {
        RecordMode.Online => UiText.ModeOnline,
        RecordMode.Offline => UiText.ModeOffline,
        RecordMode.Local or RecordMode.BleLocal => UiText.ModeLocal,
        RecordMode.TimeAttack => UiText.ModeTimeAttack,
        RecordMode.SinglePlay => UiText.ModeSinglePlay,
        _ => throw new ArgumentException($"unknown {mode}"),
    };

    public IEnumerable<RecordMode> PlayModeAll(GameTitle title)
    {
        // A special mode comes first, and just for the game whose record PlayRecordText can read
        // in that mode. Tumbrix without local play lists SinglePlay, Online, Offline.
        if (title == GameTitle.Ferrow)
            yield return RecordMode.TimeAttack;
        if (title == GameTitle.Tumbrix)
            yield return RecordMode.SinglePlay;
        yield return RecordMode.Online;
        yield return RecordMode.Offline;
        if (titleModel.LocalSupported)
            yield return RecordMode.Local;
        if (titleModel.BleLocalSupported)
            yield return RecordMode.BleLocal;
    }

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        SetFrame(window, translator, translator.Get(UiText.MenuRecord));
        using (var rows = ui.ElementList.Edit())
        {
            foreach (var mode in PlayModeAll(gameTitle))
            {
                rows.AddButton(
                    Model, translator.Get(ModeToText(mode)), () => Open(window, new OptionsRecordDetailWindow(Model, gameTitle, mode)));
            }
        }
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.ElementList));
    }
}

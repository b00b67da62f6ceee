/*
 * Shows the play record of one game in one mode as lines of text. On loading, the frame title
 * joins the translated names of the game and the mode, and PlayRecordText supplies the rows.
 * ToPlayMode has no case for TimeAttack and SinglePlay and throws for them, so PlayRecordText
 * deals with those two before it calls it.
 */
namespace Ui.Window;

/// <summary>The play record of one game, played in one way.</summary>
public sealed class OptionsRecordDetailWindow(IModel model, GameTitle title, RecordMode mode) : OptionsWindowBase(model)
{
    private const float ScrollStep = 100;

    public override ListType OptionListType => ListType.Element;

    /// <summary>Under what the games of a mode are kept.</summary>
    public static PlayMode ToPlayMode(RecordMode mode) => mode switch
    {
        RecordMode.Online => PlayMode.Online,
        RecordMode.Offline => PlayMode.Offline,
        RecordMode.Local => PlayMode.Local,
        RecordMode.BleLocal => PlayMode.BleMode,
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var game = translator.GetTranslator<GameTitle>().Get(title);
        SetFrame(window, translator, $"{game} {translator.Get(OptionsRecordModeWindow.ModeToText(mode))}");
        using (var rows = ui.ElementList.Edit())
        {
            foreach (var line in new PlayRecordText(translator, title).GetLines(mode))
                rows.AddText(line);
        }
        // The rows are text without buttons, so the selector scrolls the list by ScrollStep and
        // the back button is handed over separately.
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(
            Model, window, new ScrollListSelector<OptionsElementUiElements>(ui.ElementList, ScrollStep), ui.Back.Button));
    }
}

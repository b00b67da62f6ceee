/*
 * Lists a button for each game in MainMaster.GameAll, in that order. A click opens
 * OptionsRecordModeWindow for the game, which leads on to the record itself.
 */
using Master;

namespace Ui.Window;

/// <summary>The games, to look at their play records.</summary>
public sealed class OptionsRecordGameWindow(ITitleModel model) : OptionsWindowBase(model)
{
    /// <summary>
    /// The mode window needs an ITitleModel, because it asks which kinds of local play are
    /// supported.
    /// </summary>
    private readonly ITitleModel titleModel = model;

    public override ListType OptionListType => ListType.Element;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        SetFrame(window, translator, translator.Get(UiText.MenuRecord));
        var names = translator.GetTranslator<GameTitle>();
        using (var rows = ui.ElementList.Edit())
        {
            foreach (var game in MainMaster.GameAll)
                rows.AddButton(Model, names.Get(game.Title), () => Open(window, new OptionsRecordModeWindow(titleModel, game.Title)));
        }
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.ElementList));
    }
}

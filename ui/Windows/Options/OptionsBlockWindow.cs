/*
 * Offers two buttons, and both open an OptionsBlockListWindow: one with the people met lately, to
 * block them, and one with those already blocked. This page keeps no state and stores nothing, as
 * the opened list saves its own changes.
 */
namespace Ui.Window;

/// <summary>The way to the people met lately and to those who are blocked.</summary>
public sealed class OptionsBlockWindow(IModel model) : OptionsWindowBase(model)
{
    public override ListType OptionListType => ListType.Element;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        SetFrame(window, translator, translator.Get(UiText.MenuBlock));
        ui.ElementList.View.Enabled = false;
        using (var rows = ui.ElementList.Edit())
        {
            Add(OptionsBlockListWindow.List.PlayedTogether, UiText.MenuAddBlock, UiText.MenuAddBlockDescription);
            Add(OptionsBlockListWindow.List.Blocked, UiText.MenuBlockList, UiText.MenuBlockListDescription);

            // The title serves twice, as the text of the button and as the heading of the page it
            // opens.
            void Add(OptionsBlockListWindow.List list, UiText title, UiText description) => rows.AddButton(
                Model, translator.Get(title), () => Open(window, new OptionsBlockListWindow(Model, list, title, description)));
        }
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.ElementList));
    }
}

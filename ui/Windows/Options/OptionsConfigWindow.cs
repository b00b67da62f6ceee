namespace Ui.Window;

/// <summary>
/// All choices of one setting. The callback gets the chosen one, or nothing when the player goes back, and has done its work before
/// the page closes.
/// </summary>
public sealed class OptionsConfigWindow(
    IModel model, UiText title, OptionButtonItem[] options, int current, bool enableSe, bool background, Func<int?, Task> callback)
    : OptionsWindowBase(model)
{
    /// <summary>More choices than these don't fit without scrolling.</summary>
    private const int RowsInSight = 5;

    public override ListType OptionListType => ListType.Element;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Base.Active = background;
        SetFrame(window, translator, translator.Get(title), () => callback(null));
        ui.ElementList.View.Enabled = options.Length > RowsInSight;
        using (var rows = ui.ElementList.Edit())
        {
            for (var i = 0; i < options.Length; i++)
            {
                var index = i;
                rows.AddButton(
                    Model, options[i].Text, () => Choose(index), enableSe ? Se.Submit : Se.None, i == current, options[i].NewBadge);
            }
        }
        ui.ElementList.ScrollTo(current, ListPlace.Middle);
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.ElementList, Math.Max(current, 0)));

        async Task Choose(int index)
        {
            await callback(index);
            await window.Close(Model);
        }
    }
}

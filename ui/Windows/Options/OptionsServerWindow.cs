/*
 * Shows one button for each region of the online service, with the stored one marked as current.
 * The base class calls DoLoadAsync, which loads the preferences once; a press runs the local
 * function Choose, which works on that same loaded object.
 */
namespace Ui.Window;

/// <summary>The regions of the online service. The next connection uses the chosen one.</summary>
public sealed class OptionsServerWindow(ITitleModel model) : OptionsWindowBase(model)
{
    private readonly ITitleModel titleModel = model;

    public override ListType OptionListType => ListType.Element;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        SetFrame(window, translator, translator.Get(UiText.MenuServer));
        ui.Note.SetActive(true);
        ui.Note.Text = translator.Get(UiText.MenuServerDescription);
        ui.ElementList.View.Enabled = false;
        var preferences = Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type, () => ZaboPreferences.Default);
        using (var rows = ui.ElementList.Edit())
        {
            foreach (var region in OnlineServerRegion.All())
            {
                var label = OnlineServerRegionText.GetName(translator, region);
                rows.AddButton(Model, label, () => Choose(region), current: region == preferences.ServerSelect);
            }
        }
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.ElementList));

        async Task Choose(string? region)
        {
            // The order counts: the connections are ended before the region changes, and the page
            // closes only once the commit has completed. When disconnecting throws, neither the
            // preferences nor the page change.
            await titleModel.DisconnectAll();
            preferences.ServerSelect = region;
            await Static.Repository.Commit(Command.Save(preferences));
            await window.Close(Model);
        }
    }
}

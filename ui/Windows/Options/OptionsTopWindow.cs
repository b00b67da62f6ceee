/*
 * Builds the menu from which the other pages of the options are opened. DoLoadAsync turns each
 * pair from Entries into a button, so the platform and the settings decide there which rows exist.
 * Pages derived from OptionsWindowBase go through Open, which moves this page away and brings it
 * back; text lists and the choice of an icon are opened through the model instead. The receiver
 * made while loading is used again by CloseAnimation, so loading has to come first.
 */
using Master.Definition;
using PlatformEvent;
using Ui.Window.TextList;

namespace Ui.Window;

/// <summary>The menu of the options.</summary>
public sealed class OptionsTopWindow(ITitleModel model) : OptionsWindowBase(model)
{
    private readonly ITitleModel titleModel = model;
    private MenuEventReceiver receiver = null!;

    public override ListType OptionListType => ListType.Element;

    public override Task CloseAnimation(SceneObject root)
    {
        receiver.ShowCursor.Value = false;
        return base.CloseAnimation(root);
    }

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        // LoadAsync of the base class switches the sheet off before it calls this method. Switched
        // on here, it makes OpenAnimation and CloseAnimation of the base fade the sheet as well as
        // move the buttons.
        ui.Base.Active = true;
        SetFrame(window, translator, translator.Get(UiText.MenuOptions));
        using (var rows = ui.ElementList.Edit())
        {
            foreach (var (label, press) in Entries(window, PlatformUtil.GetPlatform()))
                rows.AddButton(Model, translator.Get(label), press);
        }
        receiver = CreateReceiver(window, ui.ElementList);
        receiver.Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Start] = ui.Back.Button });
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>
    /// Runs lazily while the rows are added: the order of the yields is the order of the rows, and
    /// an entry whose condition fails leaves no gap.
    /// </summary>
    private IEnumerable<(UiText Label, Func<Task> Press)> Entries(IWindow window, Platform platform)
    {
        if (PlatformUtil.EnableEditName(platform))
            yield return (UiText.MenuEditName, () => Open(window, new OptionsEditNameWindow(Model)));
        yield return (UiText.MenuEditIcon, ChangeIcon);
        yield return (UiText.MenuEditColor, () => Open(window, new OptionsEditColorWindow(Model)));
        yield return (UiText.MenuRecord, () => Open(window, new OptionsRecordGameWindow(titleModel)));
        if (Achievements.EnableOpenAchievements)
            yield return (UiText.MenuAchievements, OpenAchievements);
        // Only the label depends on the platform; the page behind it is the same.
        yield return (platform == Platform.Switch ? UiText.MenuConfig : UiText.MenuGameConfig, () =>
            Open(window, new OptionsGameConfigWindow(Model, titleModel.IsFreeCommunicationAvailable, barrier: false)));
        if (platform != Platform.Switch)
            yield return (UiText.MenuGraphicsConfig, () => Open(window, new OptionsGraphicsConfigWindow(titleModel)));
        yield return (UiText.MenuBlock, () => Open(window, new OptionsBlockWindow(Model)));
        yield return (UiText.MenuLanguage, () => Open(window, new OptionsLanguageWindow(titleModel)));
        yield return (UiText.MenuServer, () => Open(window, new OptionsServerWindow(titleModel)));
        if (PlatformUtil.FreeOpenUrl(platform))
        {
            if (WebsiteSettings.Official != null)
                yield return (UiText.MenuOfficialWebsite, () => OpenPage(titleModel.OpenOfficialWebsite));
            if (WebsiteSettings.Twitter != null)
                yield return (UiText.MenuTwitter, () => OpenPage(titleModel.OpenTwitterPage));
        }
        if (PlatformUtil.EnableMenuOpenContact(platform) && WebsiteSettings.Contact != null)
            yield return (UiText.MenuContact, () => OpenPage(titleModel.OpenContactPage));
        yield return (UiText.MenuStaffCredits, () => OpenText(TextListWindow.Credits(Model)));
        yield return (UiText.MenuLicense, () => OpenText(TextListWindow.License(Model)));
    }

    private static Task OpenAchievements()
    {
        Achievements.OpenAchievements();
        return Task.CompletedTask;
    }

    /// <summary>Lets the click be heard before another program takes the screen.</summary>
    private static async Task OpenPage(Action open)
    {
        await Frame.Delay(0.2);
        open();
    }

    private Task OpenText(TextListWindow text) => Model.OpenWhenPossible(text, WindowLayer.Options);

    private async Task ChangeIcon()
    {
        var profile = UserProfile.Get();
        var icons = new UserIconSelectWindow(titleModel, profile.Icon, UserColor.Get(profile.Color));
        await Model.OpenWhenPossible(icons, WindowLayer.Options);
        try
        {
            using var free = Model.ReduceDisableInputs();
            await icons.Result;
        }
        catch (OperationCanceledException)
        {
            // The program ends with the window open: what is marked counts.
        }
        // Reached after a normal return and after a cancelled wait alike, hence Marked and not the
        // awaited value. It is compared with the profile read before the window opened: marking
        // another icon and then the first one again saves nothing.
        if (icons.Marked != profile.Icon)
            await (profile with { Icon = icons.Marked }).Save();
    }
}

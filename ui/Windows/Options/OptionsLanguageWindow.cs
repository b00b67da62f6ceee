/*
 * Lists the languages with the system's own at the top and marks the stored one. A press asks
 * first and, if the player agrees, hands the language to the title model. The page itself stores
 * nothing, so a refusal leaves all as it was.
 */
namespace Ui.Window;

/// <summary>The languages. Another one begins the menus anew.</summary>
public sealed class OptionsLanguageWindow(ITitleModel model) : OptionsWindowBase(model)
{
    /// <summary>
    /// Null stands for following the system. The order here is the order of the rows.
    /// </summary>
    private static readonly (Language? Language, UiText Label)[] Languages =
    [
        (null, UiText.LanguageSystem),
        (Language.German, UiText.LanguageDe),
        (Language.English, UiText.LanguageEn),
        (Language.Spanish, UiText.LanguageEs),
        (Language.French, UiText.LanguageFr),
        (Language.Italian, UiText.LanguageIt),
        (Language.Japanese, UiText.LanguageJa),
        (Language.Korean, UiText.LanguageKo),
        (Language.Portuguese, UiText.LanguagePt),
        (Language.SimplifiedChinese, UiText.LanguageZhCn),
        (Language.TraditionalChinese, UiText.LanguageZhTw),
    ];

    /// <summary>
    /// Kept under its own type, since ChangeLanguage is called on the title model.
    /// </summary>
    private readonly ITitleModel titleModel = model;

    public override ListType OptionListType => ListType.Element;

    protected override Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator)
    {
        SetFrame(window, translator, translator.Get(UiText.MenuLanguage));
        // Without stored preferences this is null, which equals the first entry, so the system row
        // is marked.
        var chosen = Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type)?.Language;
        using (var rows = ui.ElementList.Edit())
        {
            foreach (var (language, key) in Languages)
            {
                var label = translator.Get(key);
                rows.AddButton(Model, label, () => Choose(language, label), current: language == chosen);
            }
        }
        return Task.FromResult<IEventReceiver?>(CreateReceiver(window, ui.ElementList));
    }

    /// <summary>
    /// The label is the name shown in the row, and the question repeats it. The marked language is
    /// asked about like the others.
    /// </summary>
    private async Task Choose(Language? language, string label)
    {
        if (await Ask(MessageDialogText.ConfirmChangeLanguage, label))
            await titleModel.ChangeLanguage(language);
    }
}

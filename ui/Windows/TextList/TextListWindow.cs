/*
 * Shows a list of text elements in a window that scrolls and is left by its back button. Credits
 * and License differ just in the elements they pass in. LoadAsync sets up the list, lets the
 * elements write their rows in turn, and then gives the list to a selector that moves it by
 * ScrollStep.
 */
namespace Ui.Window.TextList;

/// <summary>A long text to scroll through.</summary>
public sealed class TextListWindow(IModel model, IReadOnlyList<ITextListElement> elements)
    : DisposableDisposer, IWindowView<TextListUiElements, UiText>
{
    private const float WheelStep = 80;
    private const float ScrollStep = 200;

    /// <summary>Who made the program and its games.</summary>
    public static TextListWindow Credits(IModel model) => new(model, CreditsText.Create());

    /// <summary>Under what terms others let us use their work.</summary>
    public static TextListWindow License(IModel model) => new(model, LicenseText.Create());

    public Task<IEventReceiver?> LoadAsync(IWindow window, TextListUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        var list = ui.ElementList;
        list.View.WheelStep = WheelStep;
        list.Spares = 2;
        (list.Original.Text.RichBestFit, list.Original.Text.FastBestFit) = (false, false);
        // The using block ends the edit before the list is handed to the selector below. An empty
        // sequence of elements leaves a window without rows.
        using (var lines = list.Edit())
        {
            foreach (var element in elements)
                element.Add(lines);
        }
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(
            model, window, new ScrollListSelector<TextLineUiElements>(list, ScrollStep), ui.Back.Button));
    }
}

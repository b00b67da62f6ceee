/*
 * Adds a label to the common button, with text and colour that can only be set here.
 */
namespace Ui.UiElements;

public class TextButtonUiElements(UiMapper mapper) : ButtonUiElements(mapper), ITextButtonUiElements
{
    public VelkText TextObject { get; } = mapper.Get<VelkText>("./Text");

    public string Text
    {
        set => TextObject.Text = value;
    }

    public Color TextColor
    {
        set => TextObject.Color = value;
    }
}

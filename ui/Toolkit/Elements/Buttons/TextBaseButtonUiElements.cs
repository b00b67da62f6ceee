/*
 * Passes label text and plate colour straight on to the "Text" and "Base" found under the button;
 * both can only be set here.
 */
namespace Ui.UiElements;

/// <summary>A text button whose plate takes other colours.</summary>
public sealed class TextBaseButtonUiElements(UiMapper mapper) : ButtonUiElements(mapper), ITextButtonUiElements
{
    public VelkText TextObject { get; } = mapper.Get<VelkText>("./Text");
    public VelkImage BaseObject { get; } = mapper.Get<VelkImage>("./Base");

    public string Text
    {
        set => TextObject.Text = value;
    }

    public Color BaseColor
    {
        set => BaseObject.Color = value;
    }
}

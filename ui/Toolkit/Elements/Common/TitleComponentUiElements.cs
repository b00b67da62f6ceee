/*
 * Wraps a window's title so that its text can be set but not read through Text.
 */
namespace Ui.UiElements;

/// <summary>The title of a window.</summary>
public sealed class TitleComponentUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText TitleText { get; } = mapper.Get<VelkText>("./Text");

    public string Text
    {
        set => TitleText.Text = value;
    }
}

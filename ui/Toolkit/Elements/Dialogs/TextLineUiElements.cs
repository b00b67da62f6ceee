/*
 * Maps one row of a list whose own object is the text.
 */
namespace Ui.UiElements;

/// <summary>One line.</summary>
public sealed class TextLineUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>();
}

/*
 * Finds the title and the buttons of the window for a new table by the names CreateTableLayout
 * gave them. The lookups run once, during construction, so the window must be built first.
 */
namespace Ui.UiElements;

/// <summary>What a new table shall be like.</summary>
public sealed class CreateTableUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Create Table";

    public TitleComponentUiElements Title { get; } = mapper.Child<TitleComponentUiElements>("Title");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public TextButtonUiElements Create { get; } = mapper.Child<TextButtonUiElements>("Create Button");
    public TextButtonUiElements TextChat { get; } = mapper.Child<TextButtonUiElements>("Text Chat Button");
    public TextButtonUiElements MaxPlayers { get; } = mapper.Child<TextButtonUiElements>("Max Players Button");
}

/*
 * Holds the two halves of the window for playing with friends, one to create a table and one to
 * enter a code, as EnterCodeLayout builds them. The parts are found by name during construction.
 */
namespace Ui.UiElements;

/// <summary>Playing with friends: a table for them, or the code of theirs.</summary>
public sealed class EnterCodeUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Enter Code";

    /// <summary>
    /// SetupForZabo hands the field on, so it has run before anyone can read this property.
    /// </summary>
    public VelkInputField CoreInputField { get; } = mapper.Get<VelkInputField>("Code InputField").SetupForZabo();
    public TextButtonUiElements Create { get; } = mapper.Child<TextButtonUiElements>("Create Button");
    public TextButtonUiElements Enter { get; } = mapper.Child<TextButtonUiElements>("Enter Button");
    public TitleComponentUiElements TitleCreate { get; } = mapper.Child<TitleComponentUiElements>("Create Title");
    public TitleComponentUiElements TitleFind { get; } = mapper.Child<TitleComponentUiElements>("Find Title");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public VelkText Note { get; } = mapper.Get<VelkText>("Note");
}

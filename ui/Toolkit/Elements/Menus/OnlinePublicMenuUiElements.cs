/*
 * Finds, during construction, the button, its description and the way back that
 * OnlinePublicMenuLayout made, so the names in both must agree.
 */
namespace Ui.UiElements;

/// <summary>Other ways to play with anyone.</summary>
public sealed class OnlinePublicMenuUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Online Public Menu";

    public TextButtonUiElements TableList { get; } = mapper.Child<TextButtonUiElements>("Table List Button");
    public VelkText TableListDescription { get; } = mapper.Get<VelkText>("Table List Text");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
}

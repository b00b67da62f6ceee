namespace Ui.UiElements;

/// <summary>Who is playing, above all menus.</summary>
public sealed class TitleHeaderUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Header";

    public ProfileUiElements Profile { get; } = mapper.Child<ProfileUiElements>("Profile");
}

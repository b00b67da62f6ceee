namespace Ui.UiElements;

/// <summary>The way out while the program looks for others.</summary>
public sealed class ConnectingUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Connecting";

    public KeymapTextButtonUiElements Cancel { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
}

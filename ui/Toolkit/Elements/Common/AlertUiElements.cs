namespace Ui.UiElements;

/// <summary>A line that comes and goes.</summary>
public sealed class AlertUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Alert";

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

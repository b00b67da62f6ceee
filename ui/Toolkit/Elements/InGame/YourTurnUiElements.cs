namespace Ui.UiElements;

/// <summary>Tells a player that it is their turn.</summary>
public sealed class YourTurnUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public IndicatorUiElements Indicator { get; } = mapper.Child<IndicatorUiElements>("Indicator");
}

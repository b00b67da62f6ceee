namespace Ui.UiElements;

/// <summary>Tells a player that it is their turn.</summary>
public sealed class YourTurnUiElements : ElementSet
{
    public VelkText Text { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public IndicatorUiElements Indicator { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Indicator = mapper.Child<IndicatorUiElements>("Indicator");
    }
}

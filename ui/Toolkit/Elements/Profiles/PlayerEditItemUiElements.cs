namespace Ui.UiElements;

/// <summary>A player; a press changes name and avatar.</summary>
public sealed class PlayerEditItemUiElements : ElementSet
{
    public VelkButton Button { get; private set; } = null!;
    public VelkText Title { get; private set; } = null!;
    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public IndicatorUiElements Indicator { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>();
        Title = mapper.Get<VelkText>("Name");
        Name = mapper.Get<VelkText>("Player Name/Text");
        Icon = mapper.Child<UserIconUiElements>("./Avatar/Avatar");
        Indicator = mapper.Child<IndicatorUiElements>("Indicator");
    }
}

/*
 * Binds one player card as PlayerEditLayout makes it.
 */
namespace Ui.UiElements;

/// <summary>A player; a press changes name and avatar.</summary>
public sealed class PlayerEditItemUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>
    /// Without a path the button is taken from the card itself, which Press has made one.
    /// </summary>
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public VelkText Title { get; } = mapper.Get<VelkText>("Name");
    public VelkText Name { get; } = mapper.Get<VelkText>("Player Name/Text");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("./Avatar/Avatar");
    public IndicatorUiElements Indicator { get; } = mapper.Child<IndicatorUiElements>("Indicator");
}

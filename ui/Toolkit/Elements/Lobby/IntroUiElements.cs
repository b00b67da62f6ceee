namespace Ui.UiElements;

/// <summary>Whose turn it is on a shared device.</summary>
public sealed class IntroUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "MRV Intro";

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public IndicatorUiElements Indicator { get; } = mapper.Child<IndicatorUiElements>("Indicator");

    /// <summary>Where the name stands when the lights are shown.</summary>
    public float DefaultTextY { get; } = mapper.Get("Text").Rect.LocalPosition.Y;
}

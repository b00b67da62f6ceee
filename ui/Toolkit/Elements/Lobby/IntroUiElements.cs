namespace Ui.UiElements;

/// <summary>Whose turn it is on a shared device.</summary>
public sealed class IntroUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "MRV Intro";

    public string Address => StaticAddress;

    public VelkText Text { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public IndicatorUiElements Indicator { get; private set; } = null!;

    /// <summary>Where the name stands when the lights are shown.</summary>
    public float DefaultTextY { get; private set; }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Indicator = mapper.Child<IndicatorUiElements>("Indicator");
        DefaultTextY = Text.LayoutRect.LocalPosition.Y;
    }
}

namespace GameScene.Pindle;

/// <summary>Begins a round: who makes the face, and who guesses.</summary>
public sealed class RoundNaviUiElements : ElementSet
{
    public SceneObject RoundRoot { get; private set; } = null!;
    public VelkText RoundText { get; private set; } = null!;
    public SceneObject MakerInfoRoot { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public IndicatorUiElements Indicator { get; private set; } = null!;
    public VelkText MakerText { get; private set; } = null!;
    public VelkText NameText { get; private set; } = null!;
    public SceneObject ResponderInfoRoot { get; private set; } = null!;
    public VelkText ResponderText { get; private set; } = null!;
    public UiLayout<UserIconUiElements> Responders { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        (RoundRoot, RoundText) = (mapper.Get("Round"), mapper.Get<VelkText>("Round/Text"));
        MakerInfoRoot = mapper.Get("Maker Info");
        Icon = mapper.Child<UserIconUiElements>("Maker Info/Avatar");
        Indicator = mapper.Child<IndicatorUiElements>("Indicator");
        (MakerText, NameText) = (mapper.Get<VelkText>("Maker Info/Role"), mapper.Get<VelkText>("Maker Info/Name"));
        (ResponderInfoRoot, ResponderText) = (mapper.Get("Responder Info"), mapper.Get<VelkText>("Responder Info/Role"));
        Responders = mapper.Layout<UserIconUiElements>(
            "Responders/Player", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Responders"), Constant.MaxPlayers - 1));
    }
}

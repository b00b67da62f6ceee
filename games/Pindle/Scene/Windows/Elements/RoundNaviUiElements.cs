/*
 * Holds the parts of the announcement that opens a round: its number, the face maker and those who
 * guess. Each is found by its path below the mapper's root, and whoever shows the announcement
 * fills and switches them.
 */
namespace GameScene.Pindle;

/// <summary>Begins a round: who makes the face, and who guesses.</summary>
public sealed class RoundNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject RoundRoot { get; } = mapper.Get("Round");
    public VelkText RoundText { get; } = mapper.Get<VelkText>("Round/Text");
    public SceneObject MakerInfoRoot { get; } = mapper.Get("Maker Info");
    /// <summary>
    /// The same object as MakerInfoRoot, here as a Panel. Icon, role and name lie below it and
    /// vanish with it; Indicator doesn't.
    /// </summary>
    public Panel MakerPlate { get; } = mapper.Get<Panel>("Maker Info");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Maker Info/Avatar");
    public IndicatorUiElements Indicator { get; } = mapper.Child<IndicatorUiElements>("Indicator");
    public VelkText MakerText { get; } = mapper.Get<VelkText>("Maker Info/Role");
    public VelkText NameText { get; } = mapper.Get<VelkText>("Maker Info/Name");
    public SceneObject ResponderInfoRoot { get; } = mapper.Get("Responder Info");
    public VelkText ResponderText { get; } = mapper.Get<VelkText>("Responder Info/Role");
    /// <summary>
    /// One place fewer than MaxPlayers, as the face maker doesn't guess. The row lies outside
    /// Responder Info, so hiding ResponderInfoRoot leaves it visible.
    /// </summary>
    public UiLayout<UserIconUiElements> Responders { get; } = mapper.Layout<UserIconUiElements>(
            "Responders/Player", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Responders"), Constant.MaxPlayers - 1));
}

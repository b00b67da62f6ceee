/*
 * Gives the code of the pause menu typed access to the objects that InGameMenuLayout and its
 * helpers build. The lookups run while the set is constructed, so the layout has to be built
 * first.
 */
namespace Ui.UiElements;

/// <summary>The menu of a running game.</summary>
public sealed class InGameMenuUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Pause";

    public TextButtonUiElements Code { get; } = mapper.Child<TextButtonUiElements>("Code Button");
    /// <summary>
    /// AddEye builds both pictures and hides neither, and nor does this set; its user has to choose
    /// which one is seen.
    /// </summary>
    public VelkImage CodeVisible { get; } = mapper.Get<VelkImage>("Code Button/Visibility/Visible");
    public VelkImage CodeInvisible { get; } = mapper.Get<VelkImage>("Code Button/Visibility/Invisible");
    public TextButtonUiElements HowToPlay { get; } = mapper.Child<TextButtonUiElements>("How To Play Button");
    public TextButtonUiElements Option { get; } = mapper.Child<TextButtonUiElements>("Option Button");
    public TextButtonUiElements Exit { get; } = mapper.Child<TextButtonUiElements>("Exit Button");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    /// <summary>
    /// The path names the one row that PlayerListLayout builds, which serves as the pattern for the
    /// seats.
    /// </summary>
    public UiLayout<PlayerUiElements> PlayerList { get; } = mapper.Layout<PlayerUiElements>(
        "Players/Grid/Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Players/Grid"), 8));
    public VelkText PlayerNum { get; } = mapper.Get<VelkText>("Players/Num");
    public KeymapButtonUiElements Mute { get; } = mapper.Child<KeymapButtonUiElements>("Mute Button");
    public VelkText MuteText { get; } = mapper.Get<VelkText>("Mute Button/Text");
}

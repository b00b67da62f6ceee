/*
 * Binds the window of one player as PlayerEditDetailLayout builds it, with a nested class for the
 * buttons of earlier guests. Paths start at a name such as "Player" or "History" and leave out the
 * sheet and the well around them.
 */
namespace Ui.UiElements;

/// <summary>One player: name, avatar, and those who played here before.</summary>
public sealed class PlayerEditDetailUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Name Select";

    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public ActiveTextButtonUiElements ChangeIconButton { get; } = mapper.Child<ActiveTextButtonUiElements>("Change Icon Button");
    public ActiveTextButtonUiElements ChangeNameButton { get; } = mapper.Child<ActiveTextButtonUiElements>("Change Name Button");
    /// <summary>
    /// The names cross over: the object "Name" is the small heading, while the property Name below
    /// is the field one writes in.
    /// </summary>
    public VelkText Title { get; } = mapper.Get<VelkText>("Player/Name");
    public VelkInputField Name { get; } = mapper.Get<VelkInputField>("Player/InputField").SetupForZabo();
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Player/Avatar");
    public IndicatorUiElements Indicator { get; } = mapper.Child<IndicatorUiElements>("Player/Indicator");
    public VelkText NoHistoryText { get; } = mapper.Get<VelkText>("History/No Entry");
    public UiList<GuestHistoryUiElements> History { get; } = mapper.List<GuestHistoryUiElements>(
        "History/Scroll", "History/Scroll/Player Button");

    /// <summary>Somebody who played here before.</summary>
    public sealed class GuestHistoryUiElements(UiMapper mapper) : ButtonRowElementSet(mapper)
    {
        /// <summary>
        /// The row puts its text on a cover called "Name", so the path needs both steps.
        /// </summary>
        public VelkText Name { get; } = mapper.Get<VelkText>("Name/Text");
        public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    }
}

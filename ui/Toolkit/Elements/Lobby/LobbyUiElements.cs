/*
 * Gives the lobby's code typed access to the objects that LobbyLayout and PlayerListLayout build.
 * Paths are resolved during construction, so the window has to be laid out before the set is made.
 * Several properties point at the same object or at parts of one another: a root serves to show or
 * move a whole group, while the others reach the text, picture or button inside it.
 */
namespace Ui.UiElements;

/// <summary>A room between two games.</summary>
public sealed class LobbyUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Lobby";

    /// <summary>
    /// The same object as MenuTitle, here as a plain scene object.
    /// </summary>
    public SceneObject MenuTitleRoot { get; } = mapper.Get("Menu/Title");
    public TitleComponentUiElements MenuTitle { get; } = mapper.Child<TitleComponentUiElements>("Menu/Title");
    public TextButtonUiElements Start { get; } = mapper.Child<TextButtonUiElements>("Button Stack/Enter Button");
    /// <summary>
    /// The background inside Start, reachable on its own so that it can be changed apart from the
    /// button.
    /// </summary>
    public VelkImage StartBase { get; } = mapper.Get<VelkImage>("Button Stack/Enter Button/Base");

    /// <summary>In the place of the start, for those who can't.</summary>
    public VelkText WaitForHost { get; } = mapper.Get<VelkText>("Button Stack/Wait For Host");
    public TextButtonUiElements Option { get; } = mapper.Child<TextButtonUiElements>("Button Stack/Option Button");
    public SceneObject OptionNewBadge { get; } = mapper.Get("Button Stack/Option Button/New Badge");
    public TextButtonUiElements Invite { get; } = mapper.Child<TextButtonUiElements>("Button Stack/Invite Button");
    public TextButtonUiElements HowToPlay { get; } = mapper.Child<TextButtonUiElements>("Button Stack/How To Play Button");
    public TextButtonUiElements Code { get; } = mapper.Child<TextButtonUiElements>("Button Stack/Code Button");
    /// <summary>
    /// Both eyes exist at once and neither is hidden here, so whoever updates the code button has
    /// to show one and hide the other.
    /// </summary>
    public VelkImage CodeVisible { get; } = mapper.Get<VelkImage>("Button Stack/Code Button/Visibility/Visible");
    public VelkImage CodeInvisible { get; } = mapper.Get<VelkImage>("Button Stack/Code Button/Visibility/Invisible");
    public TextButtonUiElements Visibility { get; } = mapper.Child<TextButtonUiElements>("Button Stack/Visiblity Button");
    public KeymapTextButtonUiElements Leave { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    /// <summary>
    /// The same grid whose LayoutGroup is given to PlayerList below.
    /// </summary>
    public RectTransform PlayerListRoot { get; } = mapper.Get<RectTransform>("Players/Grid");
    public UiLayout<PlayerUiElements> PlayerList { get; } = mapper.Layout<PlayerUiElements>(
        "Players/Grid/Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Players/Grid"), 8));
    public VelkText GameRule { get; } = mapper.Get<VelkText>("Game/Settings");
    public SceneObject NpcRoot { get; } = mapper.Get("Players/NPC");
    /// <summary>
    /// This path gives only the button's name, although the button is built under Players/NPC.
    /// Hiding NpcRoot therefore hides this button as well.
    /// </summary>
    public ActiveButtonUiElements AddNpcButton { get; } = mapper.Child<ActiveButtonUiElements>("Add NPC Button");
    public ActiveButtonUiElements RemoveNpcButton { get; } = mapper.Child<ActiveButtonUiElements>("Remove NPC Button");
    public VelkText PlayerNum { get; } = mapper.Get<VelkText>("Players/Num");
    /// <summary>
    /// Parent of the buttons and of WaitForHost, so hiding it takes them all away but leaves the
    /// menu title and the back button.
    /// </summary>
    public SceneObject ButtonRoot { get; } = mapper.Get("Button Stack");
    public VelkText GameTitle { get; } = mapper.Get<VelkText>("Game/Title/Text");
    public VelkText NpcTitle { get; } = mapper.Get<VelkText>("Players/NPC/Text");
    public SceneObject GameContainer { get; } = mapper.Get("Content/Game");
    public GameStartAttentionUiElements GameStartAttention { get; } = mapper.Child<GameStartAttentionUiElements>("Game Start Attention");
    public WaitingPlayerUiElements PlayerWaiting { get; } = mapper.Child<WaitingPlayerUiElements>("In Progress");
}

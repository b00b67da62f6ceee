namespace Ui.UiElements;

/// <summary>A room between two games.</summary>
public sealed class LobbyUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Lobby";

    public string Address => StaticAddress;

    public SceneObject MenuTitleRoot { get; private set; } = null!;
    public TitleComponentUiElements MenuTitle { get; private set; } = null!;
    public TextButtonUiElements Start { get; private set; } = null!;
    public VelkImage StartBase { get; private set; } = null!;

    /// <summary>In the place of the start, for those who can't.</summary>
    public VelkText WaitForHost { get; private set; } = null!;
    public TextButtonUiElements Option { get; private set; } = null!;
    public SceneObject OptionNewBadge { get; private set; } = null!;
    public TextButtonUiElements Invite { get; private set; } = null!;
    public TextButtonUiElements HowToPlay { get; private set; } = null!;
    public TextButtonUiElements Code { get; private set; } = null!;
    public VelkImage CodeVisible { get; private set; } = null!;
    public VelkImage CodeInvisible { get; private set; } = null!;
    public TextButtonUiElements Visibility { get; private set; } = null!;
    public KeymapTextButtonUiElements Leave { get; private set; } = null!;
    public RectTransform PlayerListRoot { get; private set; } = null!;
    public UiLayout<PlayerUiElements> PlayerList { get; private set; } = null!;
    public VelkText GameRule { get; private set; } = null!;
    public SceneObject NpcRoot { get; private set; } = null!;
    public ActiveButtonUiElements AddNpcButton { get; private set; } = null!;
    public ActiveButtonUiElements RemoveNpcButton { get; private set; } = null!;
    public VelkText PlayerNum { get; private set; } = null!;
    public SceneObject ButtonRoot { get; private set; } = null!;
    public VelkText GameTitle { get; private set; } = null!;
    public VelkText NpcTitle { get; private set; } = null!;
    public SceneObject GameContainer { get; private set; } = null!;
    public GameStartAttentionUiElements GameStartAttention { get; private set; } = null!;
    public WaitingPlayerUiElements PlayerWaiting { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        MenuTitleRoot = mapper.Get("Menu/Title");
        MenuTitle = mapper.Child<TitleComponentUiElements>("Menu/Title");
        Start = mapper.Child<TextButtonUiElements>("Button Stack/Enter Button");
        StartBase = mapper.Get<VelkImage>("Button Stack/Enter Button/Base");
        WaitForHost = mapper.Get<VelkText>("Button Stack/Wait For Host");
        Option = mapper.Child<TextButtonUiElements>("Button Stack/Option Button");
        OptionNewBadge = mapper.Get("Button Stack/Option Button/New Badge");
        Invite = mapper.Child<TextButtonUiElements>("Button Stack/Invite Button");
        HowToPlay = mapper.Child<TextButtonUiElements>("Button Stack/How To Play Button");
        Code = mapper.Child<TextButtonUiElements>("Button Stack/Code Button");
        CodeVisible = mapper.Get<VelkImage>("Button Stack/Code Button/Visibility/Visible");
        CodeInvisible = mapper.Get<VelkImage>("Button Stack/Code Button/Visibility/Invisible");
        Visibility = mapper.Child<TextButtonUiElements>("Button Stack/Visiblity Button");
        Leave = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        PlayerListRoot = mapper.Get<RectTransform>("Players/Grid");
        PlayerList = mapper.Layout<PlayerUiElements>(
            "Players/Grid/Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Players/Grid"), 8));
        GameRule = mapper.Get<VelkText>("Game/Settings");
        NpcRoot = mapper.Get("Players/NPC");
        AddNpcButton = mapper.Child<ActiveButtonUiElements>("Add NPC Button");
        RemoveNpcButton = mapper.Child<ActiveButtonUiElements>("Remove NPC Button");
        PlayerNum = mapper.Get<VelkText>("Players/Num");
        ButtonRoot = mapper.Get("Button Stack");
        GameTitle = mapper.Get<VelkText>("Game/Title/Text");
        NpcTitle = mapper.Get<VelkText>("Players/NPC/Text");
        GameContainer = mapper.Get("Content/Game");
        GameStartAttention = mapper.Child<GameStartAttentionUiElements>("Game Start Attention");
        PlayerWaiting = mapper.Child<WaitingPlayerUiElements>("In Progress");
    }
}

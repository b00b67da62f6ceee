namespace Ui.UiElements;

/// <summary>The menu of a running game.</summary>
public sealed class InGameMenuUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Pause";

    public string Address => StaticAddress;

    public TextButtonUiElements Code { get; private set; } = null!;
    public VelkImage CodeVisible { get; private set; } = null!;
    public VelkImage CodeInvisible { get; private set; } = null!;
    public TextButtonUiElements HowToPlay { get; private set; } = null!;
    public TextButtonUiElements Option { get; private set; } = null!;
    public TextButtonUiElements Exit { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiLayout<PlayerUiElements> PlayerList { get; private set; } = null!;
    public VelkText PlayerNum { get; private set; } = null!;
    public KeymapButtonUiElements Mute { get; private set; } = null!;
    public VelkText MuteText { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Code = mapper.Child<TextButtonUiElements>("Code Button");
        CodeVisible = mapper.Get<VelkImage>("Code Button/Visibility/Visible");
        CodeInvisible = mapper.Get<VelkImage>("Code Button/Visibility/Invisible");
        HowToPlay = mapper.Child<TextButtonUiElements>("How To Play Button");
        Option = mapper.Child<TextButtonUiElements>("Option Button");
        Exit = mapper.Child<TextButtonUiElements>("Exit Button");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        PlayerList = mapper.Layout<PlayerUiElements>(
            "Players/Grid/Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Players/Grid"), 8));
        PlayerNum = mapper.Get<VelkText>("Players/Num");
        Mute = mapper.Child<KeymapButtonUiElements>("Mute Button");
        MuteText = mapper.Get<VelkText>("Mute Button/Text");
    }
}

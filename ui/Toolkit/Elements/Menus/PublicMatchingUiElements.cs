namespace Ui.UiElements;

/// <summary>Playing the game that stands in front with anyone.</summary>
public sealed class PublicMatchingUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Matching";

    public string Address => StaticAddress;

    public TitleComponentUiElements Title { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public TextBaseButtonUiElements Join { get; private set; } = null!;
    public TextButtonUiElements HowToPlay { get; private set; } = null!;
    public SceneObject Line { get; private set; } = null!;
    public TextButtonUiElements MultipleSelect { get; private set; } = null!;
    public KeymapUiElements AdvancedMenuKeymap { get; private set; } = null!;
    public VelkButton AdvancedMenu { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Child<TitleComponentUiElements>("Title");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Join = mapper.Child<TextBaseButtonUiElements>("Join Button");
        HowToPlay = mapper.Child<TextButtonUiElements>("How To Play Button");
        Line = mapper.Get("Button Stack/Line");
        MultipleSelect = mapper.Child<TextButtonUiElements>("Multiple Select Button");
        AdvancedMenuKeymap = mapper.Child<KeymapUiElements>("Advanced Menu/Keymap");
        AdvancedMenu = mapper.Get<VelkButton>("Advanced Menu Button");
    }
}

namespace GameScene.Pindle;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Pindle In Game";

    public AudiencesPivotRightUiElements Audiences { get; } = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
    public UiLayout<LeftPlayerUiElements> PlayersLeft { get; } = mapper.Layout<LeftPlayerUiElements>(
        "Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
    public UiLayout<RightPlayerUiElements> PlayersRight { get; } = mapper.Layout<RightPlayerUiElements>(
        "Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));
    public SceneObject Dark { get; } = mapper.Get("Dark");
    public UiLayout<CardUiElements> Cards { get; } = mapper.Layout<CardUiElements>(
        "Cards/Card", new HorizontalLayouter(mapper.Get<LayoutGroup>("Cards")));

    /// <summary>Over the card that the face is to show.</summary>
    public RectTransform TitleMarker { get; } = mapper.Get("Title Marker").Rect;
    public VelkText TitleMarkerText { get; } = mapper.Get<VelkText>("Title Marker/Text");

    public SecretCardUiElements OwnCard { get; } = mapper.Child<SecretCardUiElements>("Own Card");
    public EditUiElements Edit { get; } = mapper.Child<EditUiElements>("Edit UI");
    public SelfOtherNaviUiElements Navi { get; } = mapper.Child<SelfOtherNaviUiElements>("Navi");

    /// <summary>The face of whoever <see cref="Navi"/> calls, where several share this device.</summary>
    public UserIconUiElements Called { get; } = mapper.Child<UserIconUiElements>("Called");

    public PhaseTitleUiElements PhaseTitle { get; } = mapper.Child<PhaseTitleUiElements>("Phase Title");

    /// <summary>Says whose controller counts or what the clock has done, below all that is said of the phase.</summary>
    public PhaseDescUiElements Notice { get; } = mapper.Child<PhaseDescUiElements>("Notice");

    /// <summary>For as long as the face maker looks at the own card.</summary>
    public NaviUiElements LookAway { get; } = mapper.Child<NaviUiElements>("Look Away");

    public DescriptionUiElements PhaseDescription { get; } = mapper.Child<DescriptionUiElements>("Phase Desc");
    public AnswerUiElements AnswerResult { get; } = mapper.Child<AnswerUiElements>("Answer Result");

    /// <summary>The phrase beside a photographed face.</summary>
    public SceneObject ResultTextRoot { get; } = mapper.Get("Result Text");
    public VelkText ResultText { get; } = mapper.Get<VelkText>("Result Text/Text");

    /// <summary>Below the faces that are shown at the end.</summary>
    public UiLayout<GalleryCardUiElements> Gallery { get; } = mapper.Layout<GalleryCardUiElements>("Gallery/Card", new VerticalLayouter(0));

    public RoundNaviUiElements RoundNavi { get; } = mapper.Child<RoundNaviUiElements>("Round Navi");

    /// <summary>Calls one of several players of this device.</summary>
    public AvatarNaviUiElements PlayerNavi { get; } = mapper.Child<AvatarNaviUiElements>("Player Navi");

    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");
}

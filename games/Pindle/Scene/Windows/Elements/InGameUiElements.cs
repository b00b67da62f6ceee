namespace GameScene.Pindle;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Pindle In Game";

    public string Address => StaticAddress;

    public AudiencesPivotRightUiElements Audiences { get; private set; } = null!;
    public UiLayout<LeftPlayerUiElements> PlayersLeft { get; private set; } = null!;
    public UiLayout<RightPlayerUiElements> PlayersRight { get; private set; } = null!;
    public SceneObject Dark { get; private set; } = null!;
    public UiLayout<CardUiElements> Cards { get; private set; } = null!;

    /// <summary>Over the card that the face is to show.</summary>
    public RectTransform TitleMarker { get; private set; } = null!;
    public VelkText TitleMarkerText { get; private set; } = null!;

    public OwnCardUiElements OwnCard { get; private set; } = null!;
    public EditUiElements Edit { get; private set; } = null!;
    public SelfOtherNaviUiElements Navi { get; private set; } = null!;
    public PhaseTitleUiElements PhaseTitle { get; private set; } = null!;
    public DescriptionUiElements PhaseDescription { get; private set; } = null!;
    public AnswerUiElements AnswerResult { get; private set; } = null!;

    /// <summary>The phrase beside a photographed face.</summary>
    public SceneObject ResultTextRoot { get; private set; } = null!;
    public VelkText ResultText { get; private set; } = null!;

    /// <summary>Below the faces that are shown at the end.</summary>
    public UiLayout<GalleryCardUiElements> Gallery { get; private set; } = null!;

    public RoundNaviUiElements RoundNavi { get; private set; } = null!;

    /// <summary>Calls one of several players of this device.</summary>
    public AvatarNaviUiElements PlayerNavi { get; private set; } = null!;

    public KeymapTextButtonUiElements Ok { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Audiences = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
        PlayersLeft = mapper.Layout<LeftPlayerUiElements>(
            "Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
        PlayersRight = mapper.Layout<RightPlayerUiElements>(
            "Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));
        Dark = mapper.Get("Dark");
        Cards = mapper.Layout<CardUiElements>("Cards/Card", new HorizontalLayouter(mapper.Get<LayoutGroup>("Cards")));
        (TitleMarker, TitleMarkerText) = (mapper.Get("Title Marker").Rect, mapper.Get<VelkText>("Title Marker/Text"));
        Edit = mapper.Child<EditUiElements>("Edit UI");
        OwnCard = mapper.Child<OwnCardUiElements>("Own Card");
        Navi = mapper.Child<SelfOtherNaviUiElements>("Navi");
        PhaseTitle = mapper.Child<PhaseTitleUiElements>("Phase Title");
        PhaseDescription = mapper.Child<DescriptionUiElements>("Phase Desc");
        AnswerResult = mapper.Child<AnswerUiElements>("Answer Result");
        (ResultTextRoot, ResultText) = (mapper.Get("Result Text"), mapper.Get<VelkText>("Result Text/Text"));
        Gallery = mapper.Layout<GalleryCardUiElements>("Gallery/Card", new VerticalLayouter(0));
        RoundNavi = mapper.Child<RoundNaviUiElements>("Round Navi");
        PlayerNavi = mapper.Child<AvatarNaviUiElements>("Player Navi");
        Ok = mapper.Child<KeymapTextButtonUiElements>("OK Button");
    }
}

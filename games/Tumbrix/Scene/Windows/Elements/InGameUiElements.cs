/*
 * Binds the nodes of the in-game layout to typed properties, which InGameWindow then shows, hides
 * and fills. The initializers look each node up by its path once, while the object is constructed,
 * so a node renamed in the layout has to be renamed here too. They run before the base
 * constructor, and therefore use only the mapper and nothing inherited.
 */
namespace GameScene.Tumbrix;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : TableUiElements(mapper), IWindowUiElements
{
    /// <summary>
    /// TumbrixGame.Provide registers InGameLayout.Make under this same key, so both change
    /// together.
    /// </summary>
    public static string Address => "Tumbrix In Game";

    public UiLayout<LeftPlayerUiElements> PlayersLeft { get; } = mapper.Layout<LeftPlayerUiElements>(
        "Players Left/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Left")));
    /// <summary>
    /// Its entries differ from those on the left in one thing: they negate Forward, so that they
    /// face the other way.
    /// </summary>
    public UiLayout<RightPlayerUiElements> PlayersRight { get; } = mapper.Layout<RightPlayerUiElements>(
        "Players Right/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players Right")));

    /// <summary>What the turn player does now.</summary>
    public SelfOtherNaviUiElements Navi { get; } = mapper.Child<SelfOtherNaviUiElements>("Navi");

    /// <summary>
    /// A pattern for copies: InGameWindow.AddSymbols duplicates it once for each human and writes
    /// the letter on the copy.
    /// </summary>
    public HumanSymbolUiElements HumanSymbol { get; } = mapper.Child<HumanSymbolUiElements>("3D Scene Symbol");
    /// <summary>
    /// Shown together with Ok while a player of this device chooses; EndChoice hides both.
    /// </summary>
    public HumanSelectorUiElements HumanSelector { get; } = mapper.Child<HumanSelectorUiElements>("Pawn Selector");
    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");
    public CameraControlUiElements CameraControl { get; } = mapper.Child<CameraControlUiElements>("Camera Buttons");
    public ObjectControlUiElements ObjectControl { get; } = mapper.Child<ObjectControlUiElements>("Control");
    public StepsUiElements Steps { get; } = mapper.Child<StepsUiElements>("Control Steps");

    /// <summary>Why something isn't allowed, or how it is done.</summary>
    public WarningUiElements Warning { get; } = mapper.Child<WarningUiElements>("Warn");

    public ShoutUiElements DroppedDescription { get; } = mapper.Child<ShoutUiElements>("Dropped Desc");
    public ShoutUiElements Safe { get; } = mapper.Child<ShoutUiElements>("Safe");
    public ShoutUiElements Replay { get; } = mapper.Child<ShoutUiElements>("Replay");
    public KeymapTextButtonUiElements Skip { get; } = mapper.Child<KeymapTextButtonUiElements>("Skip Button");
    public PlacedChestsCounterUiElements PlacedChestsCounter { get; } = mapper.Child<PlacedChestsCounterUiElements>("Put Coffers");
    public CounterUiElements Counter { get; } = mapper.Child<CounterUiElements>("Counter");
    /// <summary>
    /// Has all that Counter has, and the penalties besides.
    /// </summary>
    public CounterMinusUiElements CounterMinus { get; } = mapper.Child<CounterMinusUiElements>("Counter With Minus");
    public DroppedUiElements Dropped { get; } = mapper.Child<DroppedUiElements>("./Dropped");
    public DescriptionUiElements Description { get; } = mapper.Child<DescriptionUiElements>("Desc");
    public ShoutUiElements SoloDescription { get; } = mapper.Child<ShoutUiElements>("Solo Desc");
    public SceneObject Spinner { get; } = mapper.Get("Spinner");
}

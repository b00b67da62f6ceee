/*
 * Binds what lies over the table during play, from seats and action bar to piles, notices and
 * place buttons. InGameWindow hands these elements to helpers such as Guide, Piles and Trays,
 * which switch them on and fill them. Many parts start hidden, so a part that is filled but not
 * activated stays unseen. Repeated parts, such as seats, actions and dots, are created from a
 * template through a layout's Edit.
 */
namespace GameScene.Tessaly;

/// <summary>What lies over the table for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : TableUiElements(mapper), IWindowUiElements
{
    public static string Address => "Tessaly In Game";

    /// <summary>
    /// InGameWindow creates Constant.MaxPlayers seats at the start and switches them all off;
    /// SetPlayer then hands them out in order, so the position in this list is the order of
    /// arrival.
    /// </summary>
    public UiLayout<ExplorerUiElements> Players { get; } = mapper.Layout<ExplorerUiElements>(
        "Players/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players")));
    /// <summary>
    /// Shared by two Answers objects of InGameWindow, the usual one and the quick one.
    /// </summary>
    public AnswersUiElements Answers { get; } = mapper.Child<AnswersUiElements>("./Answers");
    public GuideUiElements Guide { get; } = mapper.Child<GuideUiElements>("./Bar/Guide").Hidden();
    public UiLayout<ActionButtonUiElements> Actions { get; } = mapper.Layout<ActionButtonUiElements>(
        "./Bar/Actions/Action", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("./Bar/Actions"), ActionMenu.Most));
    public TrayUiElements OwnTray { get; } = mapper.Child<TrayUiElements>("./Bar/Own Tray").Hidden();
    public TrayUiElements OtherTray { get; } = mapper.Child<TrayUiElements>("./Bar/Other Tray").Hidden();
    public TextButtonUiElements Swap { get; } = mapper.Child<TextButtonUiElements>("./Bar/Swap").Hidden();

    /// <summary>Over a space itself.</summary>
    public SpotUiElements Spot { get; } = mapper.Child<SpotUiElements>("./Spot").Hidden();
    public PlaceUiElements Place { get; } = mapper.Child<PlaceUiElements>("./Place").Hidden();

    /// <summary>Between two spaces, below the way: above is a face.</summary>
    public PlaceUiElements Gap { get; } = mapper.Child<PlaceUiElements>("./Gap").Hidden();

    /// <summary>Smaller: there can be many of them.</summary>
    public PlaceUiElements Move { get; } = mapper.Child<PlaceUiElements>("./Move").Hidden();
    /// <summary>
    /// The order counts, since the piles are told apart by index: 0 is the draw pile, 1 the discard
    /// pile, 2 the storm pile. InGameWindow passes their positions to Piles.Put in the same order.
    /// </summary>
    public PileUiElements[] Piles { get; } =
        [.. new[] { "Draw Pile", "Discard Pile", "Storm Pile" }.Select(name => mapper.Child<PileUiElements>($"./{name}").Hidden())];

    /// <summary>Over whose turn it is.</summary>
    public SceneObject TurnMark { get; } = mapper.Get("./Turn Mark").Hidden();

    /// <summary>Two bubbles over whose turn it is.</summary>
    public SceneObject OptionRoot { get; } = mapper.Get("./Options").Hidden();
    public SceneObject OptionPair { get; } = mapper.Get("./Options/Pair");

    /// <summary>What both take together.</summary>
    public SceneObject OptionRoom { get; } = mapper.Get("./Options/Pair/Room");

    /// <summary>They stay in it.</summary>
    public RectTransform OptionArea { get; } = mapper.Get("./Option Area").Rect;
    /// <summary>
    /// Index 0 is First and 1 is Second. Each bubble is hidden on its own as well as through
    /// OptionRoot, so both have to be switched on before it shows.
    /// </summary>
    public ChoicePatternAlphaUiElements[] Options { get; } =
        [.. new[] { "First", "Second" }.Select(name => mapper.Child<ChoicePatternAlphaUiElements>($"./Options/Pair/{name}").Hidden())];

    /// <summary>What was rolled.</summary>
    public VelkText Dice { get; } = mapper.Get<VelkText>("./Dice").Hidden();

    /// <summary>Of good supplies, at the end.</summary>
    public VelkText Count { get; } = mapper.Get<VelkText>("./Count").Hidden();
    public DescriptionUiElements Notice { get; } = mapper.Child<DescriptionUiElements>("./Bar/Notice");
    /// <summary>
    /// ShowTable takes the position set in the layout as the place to slide to, and starts 80 above
    /// it.
    /// </summary>
    public MissionUiElements Mission { get; } = mapper.Child<MissionUiElements>("./Mission").Hidden();
    /// <summary>
    /// Seen while help is offered and the chat is closed, as both answer to keys.
    /// </summary>
    public KeymapButtonUiElements Help { get; } = mapper.Child<KeymapButtonUiElements>("./Help").Hidden();
}

/// <summary>What is asked, and the points that are left.</summary>
public sealed class GuideUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Points { get; } = mapper.Get("./Points");
    public VelkText Left { get; } = mapper.Get<VelkText>("Points/Left");
    public VelkText Total { get; } = mapper.Get<VelkText>("Points/Total");
    /// <summary>
    /// Guide creates one dot for each point the turn began with. With 2 of 4 left and a cost of 1,
    /// dot 0 is still free, dot 1 would be spent, and dots 2 and 3 are gone.
    /// </summary>
    public UiLayout<DotUiElements> Dots { get; } = mapper.Layout<DotUiElements>("Points/Dot", new OneLine());
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
    /// <summary>
    /// Guide.Arrange makes the text narrower while this is active, so it has to run again after a
    /// switch; Say and ShowPoints call it themselves.
    /// </summary>
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("./Back Button").Hidden();

    /// <summary>As many as there are, they fit in one line.</summary>
    private sealed class OneLine : ILayouter
    {
        private const float Width = 77;
        private const float Widest = 12.5f;

        public void Layout(UiMapper original, IReadOnlyList<UiMapper> elements)
        {
            // Up to 6 dots keep the widest step, as 77 / 6 is over 12.5; 7 dots get 77 / 7 = 11
            // each. A count of zero is treated as one, and the loop then places nothing.
            var step = MathF.Min(Widest, Width / Math.Max(elements.Count, 1));
            foreach (var (i, element) in elements.Index())
            {
                // Counted from the template's own position, so moving the template moves the whole
                // row.
                element.Root.Rect.AnchoredPosition = original.Root.Rect.AnchoredPosition + new Vector2(i * step, 0);
                // Takes 84% of the step and leaves the rest as a gap: 10.5 at the widest step,
                // 9.24 with 7 dots.
                element.Root.Rect.Size = new(step * 0.84f);
            }
        }
    }
}

public sealed class DotUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Image { get; } = mapper.Get<VelkImage>();
}

public sealed class PileUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkText Storms { get; } = mapper.Get<VelkText>("Storms");
    public VelkText Cards { get; } = mapper.Get<VelkText>("Cards");
}

/// <summary>What somebody carries, to be pressed.</summary>
public sealed class TrayUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>
    /// Found by the end of its name rather than by a fixed path, so the prefix may differ between
    /// trays. First throws if no child matches.
    /// </summary>
    public UserIconUiElements Icon { get; } = new(new UiMapper(mapper.Root.Children.First(child => child.Name.EndsWith("Avatar"))));
    public UiLayout<HeldThingUiElements> Things { get; } = mapper.Layout<HeldThingUiElements>("./Thing", new HorizontalLayouter(spacing: 3));
}

public sealed class ActionButtonUiElements(UiMapper mapper) : ButtonUiElements(mapper)
{
    public Panel Base { get; } = mapper.Get<Panel>("./Base");
    public VelkImage Sign { get; } = mapper.Get<VelkImage>("Sign");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public SceneObject Cost { get; } = mapper.Get("Cost");

    /// <summary>The player's role is good at it.</summary>
    public SceneObject Star { get; } = mapper.Get("Star");
    public VelkText Number { get; } = mapper.Get<VelkText>("Cost/Number");
    public SceneObject Active { get; } = mapper.Get("Active");
}

/// <summary>Unseen: something to press over a thing on the table.</summary>
public sealed class SpotUiElements(UiMapper mapper) : ButtonUiElements(mapper);

/// <summary>Something that can be done on the track.</summary>
public sealed class PlaceUiElements(UiMapper mapper) : ButtonUiElements(mapper)
{
    public Panel Base { get; } = mapper.Get<Panel>("./Base");
    public VelkImage Tip { get; } = mapper.Get<VelkImage>("Tip");
    public VelkText Cost { get; } = mapper.Get<VelkText>("Cost");
    public VelkImage Sign { get; } = mapper.Get<VelkImage>("Sign");
}

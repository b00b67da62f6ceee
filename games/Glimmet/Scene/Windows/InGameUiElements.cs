/*
 * Binds the scene objects of the in-game window to typed properties, so that the window code works
 * with them instead of path strings. The lookups of the properties run once, while each object is
 * constructed, and their paths must match the names in the scene. InGameWindow reaches everything
 * through InGameUiElements and mostly switches parts on and off as the game goes on. The smaller
 * sets group what is changed together; two of them, MainPlayerUiElements and LineIndicator, also
 * have methods that lay out and colour their own parts.
 */
namespace GameScene.Glimmet;

/// <summary>What lies over the desk for the whole game.</summary>
public sealed class InGameUiElements(UiMapper mapper) : TableUiElements(mapper), IWindowUiElements
{
    public static string Address => "Glimmet In Game";

    public UiLayout<PlayerUiElements> Players { get; } = mapper.Layout<PlayerUiElements>(
        "Players/Player", new HorizontalLayouter(mapper.Get<LayoutGroup>("Players")));

    /// <summary>
    /// The objects in the scene are numbered from 1, the array from 0: "Option 1" is Options[0],
    /// and ChoosePicture answers with that index. They start hidden and are shown only while a
    /// picture is being chosen.
    /// </summary>
    public OptionUiElements[] Options { get; } =
    [
        .. Enumerable.Range(1, Constant.IllustOptions)
            .Select(number => mapper.Child<OptionUiElements>($"Pictures/Option {number}/Choose").Hidden()),
    ];

    public EditUiElements Edit { get; } = mapper.Child<EditUiElements>("./Edit").Hidden();
    public MainPlayerUiElements MainPlayer { get; } = mapper.Child<MainPlayerUiElements>("Creator");
    /// <summary>
    /// Lies under the same "Creator" object as MainPlayer, so it can be seen only while that root
    /// is active.
    /// </summary>
    public LineIndicator Indicator { get; } = mapper.Child<LineIndicator>("Creator/Lines");
    public SpotUiElements Spot { get; } = mapper.Child<SpotUiElements>("./Spot");
    public ReadyUiElements Ready { get; } = mapper.Child<ReadyUiElements>("Ready");

    /// <summary>The program's name, for a photograph.</summary>
    public SceneObject Logo { get; } = mapper.Get("./Logo").Hidden();

    public SceneObject Complete { get; } = mapper.Get("./Complete");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Corner/Back Button");
    public VelkText CompleteText { get; } = mapper.Get<VelkText>("Complete/Text");

    /// <summary>Where the picture of a board lies.</summary>
    public PicturePlace Place(string name) => Mapper.Get<PicturePlace>($"Pictures/{name}");
}

/// <summary>A picture that can be chosen.</summary>
public sealed class OptionUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
}

/// <summary>Calls somebody of this device.</summary>
public sealed class ReadyUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
    public VelkText Hint { get; } = mapper.Get<VelkText>("./Hint");
    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");
}

/// <summary>Whose lines are searched, and how much of this half of the time is left.</summary>
public sealed class MainPlayerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkImage Fill { get; } = mapper.Get<VelkImage>("Gauge/Fill");
    /// <summary>
    /// Copied at construction, so it keeps the width from the scene even when Fill is resized
    /// later.
    /// </summary>
    public float FillWidth { get; } = mapper.Get<VelkImage>("Gauge/Fill").LayoutRect.Size.X;

    /// <summary>
    /// The player gives only the picture and its colour; the text is whatever the caller has
    /// already translated.
    /// </summary>
    public void Show(IPlayer player, string words)
    {
        (Icon.Icon, Name.Text) = (UserIcon.Get(player.Icon, player.Color), words);
        Root.Active = true;
    }

    /// <summary>Nobody searches.</summary>
    public void ShowNameOnly()
    {
        // Show doesn't switch these two on again, as it activates only the root.
        Mapper.Get("Gauge").Active = Mapper.Get("./Lines").Active = false;
        // The plate shrinks to end 10 units after the name: a name at 40 that is 100 wide gives
        // 150.
        Root.Rect.Size = Root.Rect.Size with { X = Name.LayoutRect.AnchoredPosition.X + Name.LayoutRect.Size.X + 10 };
        Name.LayoutRect.AnchoredPosition = Name.LayoutRect.AnchoredPosition with { Y = (Name.LayoutRect.Size.Y - Root.Rect.Size.Y) / 2 };
    }
}

/// <summary>A dot for each line. Those with a colour are done; the number tells how many aren't.</summary>
public sealed class LineIndicator(UiMapper mapper) : ElementSet(mapper)
{
    private readonly UiLayout<LineIndicatorDotUiElements> dots = mapper.Layout<LineIndicatorDotUiElements>(
        "Dots/Dot", new HorizontalLayouter(mapper.Get<LayoutGroup>("Dots")));

    /// <summary>
    /// Optional: without a direct child of this name it stays null, and Show drops the words.
    /// </summary>
    private readonly VelkText? text = mapper.Root.Children.FirstOrDefault(child => child.Name == "Text")?.Get<VelkText>();

    public void Show(int lines, string words, params IReadOnlyList<Color> done)
    {
        // Dots are created only when their number changes; otherwise the existing ones are just
        // coloured again. The edit ends with this block, before the loop below goes through the
        // dots.
        if (dots.Elements.Count != lines)
        {
            using var edit = dots.Edit();
            for (var line = 0; line < lines; line++)
                edit.Create();
            var (row, group) = (Mapper.Get("Dots").Rect, Mapper.Get<LayoutGroup>("Dots"));
            // Counts each dot as wide as the row is high, with no spacing after the last: 5 dots,
            // height 10 and spacing 4 give 66.
            row.Size = row.Size with { X = lines * (row.Size.Y + group.Spacing) - group.Spacing };
        }
        // Colours fill the dots from the first one on: with 5 lines and 2 colours, dots 0 and 1
        // take them and 2 to 4 get the neutral one. Surplus colours are ignored.
        foreach (var (line, dot) in dots.Elements.Index())
            dot.Image.Color = line < done.Count ? done[line] : ViewConstant.ThemeColorDots;
        text?.Text = words;
    }
}

public sealed class LineIndicatorDotUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Image { get; } = mapper.Get<VelkImage>();
}

namespace GameScene;

/// <summary>The players by their places, and who is done with looking. Each game's result has an address of its own.</summary>
public abstract class ResultUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>Who has won, over the winner's piece.</summary>
    public VelkText Winner { get; } = mapper.Get<VelkText>("Winner");

    /// <summary>Where a layout has it: see <see cref="ResultLayout.AddReason"/>.</summary>
    public VelkText? WinnerReason { get; } = mapper.Root.FindAll("Winner/Reason/Text").FirstOrDefault()?.Get<VelkText>();

    public UiLayout<ResultPlayerUiElements> Players { get; } = mapper.Layout<ResultPlayerUiElements>(
        "Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Result"), ResultLayout.MostRows));
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
}

public sealed class ResultPlayerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform RectTransform => LayoutRect;

    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Score { get; } = mapper.Get<VelkText>("Score");
    public VelkText Rank { get; } = mapper.Get<VelkText>("Rank");
    public SceneObject Self { get; } = mapper.Get("./Self");
    public ResultCheckUiElements Check { get; } = mapper.Child<ResultCheckUiElements>("OK");
    public SceneObject Crown { get; } = mapper.Get("Rank 1st");

    /// <summary>What the player says while the plates at the seats are gone.</summary>
    public ChatBalloonUiElements ChatBalloon { get; } = mapper.Child<ChatBalloonUiElements>("Chat Message").Hidden();
}

public sealed class ResultCheckUiElements(UiMapper mapper) : ElementSet(mapper);

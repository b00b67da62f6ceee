namespace GameScene;

/// <summary>The players by their places, and who is done with looking. Each game's result has an address of its own.</summary>
public abstract class ResultUiElements : ElementSet, IWindowUiElements
{
    public abstract string Address { get; }

    /// <summary>Who has won, over the winner's piece.</summary>
    public VelkText Winner { get; private set; } = null!;

    public UiLayout<ResultPlayerUiElements> Players { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Winner = mapper.Get<VelkText>("Winner");
        Players = mapper.Layout<ResultPlayerUiElements>(
            "Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Result"), ResultLayout.MostRows));
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    }
}

public sealed class ResultPlayerUiElements : ElementSet
{
    public RectTransform RectTransform => LayoutRect;

    public VelkText Name { get; private set; } = null!;
    public UserIconUiElements Icon { get; private set; } = null!;
    public VelkText Score { get; private set; } = null!;
    public VelkText Rank { get; private set; } = null!;
    public SceneObject Self { get; private set; } = null!;
    public ResultCheckUiElements Check { get; private set; } = null!;
    public SceneObject Crown { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("Name");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Score = mapper.Get<VelkText>("Score");
        Rank = mapper.Get<VelkText>("Rank");
        Self = mapper.Get("./Self");
        Check = mapper.Child<ResultCheckUiElements>("OK");
        Crown = mapper.Get("Rank 1st");
    }
}

public sealed class ResultCheckUiElements : ElementSet;

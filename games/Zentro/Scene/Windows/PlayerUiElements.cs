namespace GameScene.Zentro;

/// <summary>A seat at its side of the table, with the player's coins, and the points of all rounds once there are any.</summary>
public class PlayerUiElements : SeatUiElements
{
    public PlayerUiElements(UiMapper mapper)
        : base(mapper)
    {
        (RoundScore, Points) = (mapper.Get("Round Score"), mapper.Get<VelkText>("Round Score/Points"));
        Choice = mapper.Child<NaviUiElements>("Choice");
        Choice.SetupNaviComponent(enableAnimation: true);
        RoundScore.Active = false;
    }

    public SceneObject RoundScore { get; }

    public VelkText Points { get; }

    /// <summary>What the others see of a player who is choosing.</summary>
    public NaviUiElements Choice { get; }

    /// <summary>Steps towards the table in its turn.</summary>
    public void Face(int side) => Forward = InGameLayout.Forward[side];
}

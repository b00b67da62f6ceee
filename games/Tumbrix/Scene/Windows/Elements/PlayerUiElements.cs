namespace GameScene.Tumbrix;

/// <summary>A seat, with the chests that its player still has to place, and those of others that the player knocked down.</summary>
public abstract class PlayerUiElements(UiMapper mapper) : SeatUiElements(mapper)
{
    public VelkImage MyChestIcon { get; } = mapper.Get<VelkImage>("Chest");

    public VelkText OwnedChests => Score;

    /// <summary>With the limit.</summary>
    public VelkText PenaltyChests { get; } = mapper.Get<VelkText>("Minus");

    public SceneObject PenaltySign { get; } = mapper.Get("Minus Sign");
}

public sealed class LeftPlayerUiElements(UiMapper mapper) : PlayerUiElements(mapper);

public sealed class RightPlayerUiElements : PlayerUiElements
{
    public RightPlayerUiElements(UiMapper mapper)
        : base(mapper) => Forward = -Forward;
}

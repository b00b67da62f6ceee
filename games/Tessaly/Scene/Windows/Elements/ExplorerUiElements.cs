namespace GameScene.Tessaly;

/// <summary>A seat with its player's role and backpack.</summary>
public sealed class ExplorerUiElements : SeatUiElements
{
    public ExplorerUiElements(UiMapper mapper)
        : base(mapper)
    {
        Role = mapper.Get<VelkText>("Role");
        Hand = mapper.Get("Hand");
        Danger = mapper.Get("Hand/Danger");
        LastSlot = mapper.Get("Hand/Slot5");
        Thing = mapper.Child<HeldThingUiElements>("Hand/Thing").Hidden();
        (Hand.Active, Score.Object.Active) = (false, false);
    }

    public VelkText Role { get; }

    public SceneObject Hand { get; }

    /// <summary>The next turn would be the end.</summary>
    public SceneObject Danger { get; }

    /// <summary>Only porters have it.</summary>
    public SceneObject LastSlot { get; }

    /// <summary>What all carried things are copied from.</summary>
    public HeldThingUiElements Thing { get; }
}

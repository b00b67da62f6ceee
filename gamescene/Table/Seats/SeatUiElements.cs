namespace GameScene;

/// <summary>The plate of a seat: who plays there, their points and what they say. A game adds what else belongs to its players.</summary>
public class SeatUiElements : ElementSet
{
    public SeatUiElements(UiMapper mapper)
        : base(mapper)
    {
        Base = mapper.Get("Detail/Base");
        Name = mapper.Get<VelkText>("Name");
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Score = mapper.Get<VelkText>("Score");
        Self = mapper.Get("Detail/Self");
        SelfText = mapper.Get<VelkText>("Detail/Self/Text");
        Crown = mapper.Get("Rank 1st");
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
    }

    public SceneObject Base { get; }
    public VelkText Name { get; }
    public UserIconUiElements Icon { get; }
    public VelkText Score { get; }
    public SceneObject Self { get; }
    public VelkText SelfText { get; }
    public SceneObject Crown { get; }
    public ChatBalloonUiElements ChatBalloon { get; }

    /// <summary>Where the plate goes when its player decides: towards the table.</summary>
    public Vector2 Forward { get; protected set; } = new(SeatLayout.StepForward, 0);

    /// <summary>How large it is there. Plates that stand side by side have no room to grow.</summary>
    public float ForwardScale { get; protected set; } = SeatLayout.Forward;
}

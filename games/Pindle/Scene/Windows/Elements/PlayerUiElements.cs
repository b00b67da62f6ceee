namespace GameScene.Pindle;

/// <summary>A seat, with what its player does in this round.</summary>
public abstract class PlayerUiElements(UiMapper mapper) : SeatUiElements(mapper)
{
    /// <summary>Makes the face.</summary>
    public PlayerBalloonUiElements Maker { get; } = mapper.Child<PlayerBalloonUiElements>("Maker");

    public PlayerBalloonUiElements Responder { get; } = mapper.Child<PlayerBalloonUiElements>("Responder");

    /// <summary>Has not yet chosen a card.</summary>
    public PlayerBalloonUiElements Choice { get; } = mapper.Child<PlayerBalloonUiElements>("Choice");
}

public sealed class LeftPlayerUiElements(UiMapper mapper) : PlayerUiElements(mapper);

public sealed class RightPlayerUiElements : PlayerUiElements
{
    public RightPlayerUiElements(UiMapper mapper)
        : base(mapper) => Forward = -Forward;
}

/// <summary>Name and points stand in the middle of their plate when nothing is below them.</summary>
internal sealed class NamePlace(PlayerUiElements seat) : Component, IUpdate
{
    private readonly float nameHeight = seat.Name.LayoutRect.AnchoredPosition.Y;
    private readonly float scoreHeight = seat.Score.LayoutRect.AnchoredPosition.Y;

    public void Update()
    {
        var hasRole = seat.Maker.Root.Active || seat.Responder.Root.Active || seat.Choice.Root.Active;
        Put(seat.Name.LayoutRect, hasRole ? nameHeight : null);
        Put(seat.Score.LayoutRect, hasRole || seat.Self.Active ? scoreHeight : null);
    }

    private void Put(RectTransform text, float? height) => text.AnchoredPosition =
        text.AnchoredPosition with { Y = height ?? (text.Size.Y - seat.LayoutRect.Size.Y) / 2 };
}

/// <summary>A word on a small plate.</summary>
public sealed class PlayerBalloonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("Text");
}

namespace GameScene.Pindle;

/// <summary>A seat, with what its player does in this round.</summary>
public abstract class PlayerUiElements : SeatUiElements
{
    /// <summary>Makes the face.</summary>
    public PlayerBalloonUiElements Maker { get; private set; } = null!;

    public PlayerBalloonUiElements Responder { get; private set; } = null!;

    /// <summary>Has not yet chosen a card.</summary>
    public PlayerBalloonUiElements Choice { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Maker = mapper.Child<PlayerBalloonUiElements>("Maker");
        Responder = mapper.Child<PlayerBalloonUiElements>("Responder");
        Choice = mapper.Child<PlayerBalloonUiElements>("Choice");
    }
}

public sealed class LeftPlayerUiElements : PlayerUiElements;

public sealed class RightPlayerUiElements : PlayerUiElements
{
    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        ChatBalloon.Pivot = ChatBalloonPivot.Right;
        Forward = -Forward;
    }
}

/// <summary>A name without a role below it stands in the middle of its plate.</summary>
internal sealed class NamePlace(PlayerUiElements seat) : Component, IUpdate
{
    private readonly float besideRole = seat.Name.LayoutRect.AnchoredPosition.Y;

    public void Update()
    {
        var hasRole = seat.Maker.Root.Active || seat.Responder.Root.Active || seat.Choice.Root.Active;
        var name = seat.Name.LayoutRect;
        name.AnchoredPosition = name.AnchoredPosition with { Y = hasRole ? besideRole : (name.Size.Y - seat.LayoutRect.Size.Y) / 2 };
    }
}

/// <summary>A word on a small plate.</summary>
public sealed class PlayerBalloonUiElements : ElementSet
{
    public VelkText Name { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("Text");
    }
}

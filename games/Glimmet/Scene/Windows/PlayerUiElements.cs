namespace GameScene.Glimmet;

/// <summary>A small plate: there is no room but for the picture, the name and the points of its player.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    private readonly SceneObject status;
    private readonly VelkText statusText;
    private readonly SceneObject wait;
    private readonly VelkText waitText;

    public PlayerUiElements(UiMapper mapper)
        : base(mapper)
    {
        (status, statusText) = (mapper.Get("Status").Hidden(), mapper.Get<VelkText>("Status/Text"));
        (wait, waitText) = (mapper.Get("Wait").Hidden(), mapper.Get<VelkText>("Wait/Text"));
        (Choice, Forward, ForwardScale) = (mapper.Get<VelkButton>("Focus"), new Vector2(0, 4), 1);
        mapper.Get("Focus/Active").Active = Choice.Interactable = false;
        Choice.Object.Active = false;
    }

    public static Vector2 Size { get; } = new(80, 45);

    /// <summary>Who saw a line? The whole plate can be pressed then.</summary>
    public VelkButton Choice { get; }

    /// <summary>What the player does now; none for nothing. The own plate says there whose it is, and its player knows.</summary>
    public void SetStatus(string? text)
    {
        status.Active = text != null && !Self.Active;
        statusText.Text = text ?? "";
    }

    /// <summary>How long the player can't answer, in place of the points; none for whoever can.</summary>
    public void SetWait(string? text)
    {
        (wait.Active, Score.Object.Active) = (text != null, text == null);
        waitText.Text = text ?? "";
    }
}

namespace Ui.UiElements;

/// <summary>What lies over every game.</summary>
public sealed class CommonInGameUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "In Game";

    public string Address => StaticAddress;

    public SeparateKeymapButtonUiElements Pause { get; private set; } = null!;
    public RoundUiElements Round { get; private set; } = null!;
    public TimeUiElements Time { get; private set; } = null!;
    public YourTurnUiElements YourTurn { get; private set; } = null!;
    public AttentionUiElements Attention { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Pause = mapper.Child<SeparateKeymapButtonUiElements>("Pause");
        Round = mapper.Child<RoundUiElements>("Round");
        Time = mapper.Child<TimeUiElements>("Time");
        YourTurn = mapper.Child<YourTurnUiElements>("Your Turn");
        Attention = mapper.Child<AttentionUiElements>("Attention");
    }
}

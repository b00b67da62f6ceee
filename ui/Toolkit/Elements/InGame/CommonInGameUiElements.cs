/*
 * Maps the parts that InGameLayout builds, each through a child set that finds its own nodes.
 */
namespace Ui.UiElements;

/// <summary>What lies over every game.</summary>
public sealed class CommonInGameUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "In Game";

    public SeparateKeymapButtonUiElements Pause { get; } = mapper.Child<SeparateKeymapButtonUiElements>("Pause");
    public RoundUiElements Round { get; } = mapper.Child<RoundUiElements>("Round");
    /// <summary>
    /// Creating this already changes the scene: its constructor hides the clock, which comes back
    /// when a count begins.
    /// </summary>
    public TimeUiElements Time { get; } = mapper.Child<TimeUiElements>("Time");
    public YourTurnUiElements YourTurn { get; } = mapper.Child<YourTurnUiElements>("Your Turn");
    public AttentionUiElements Attention { get; } = mapper.Child<AttentionUiElements>("Attention");
    public AlertUiElements OthersAsked { get; } = mapper.Child<AlertUiElements>("Others Asked");
}

namespace Ui.UiElements;

/// <summary>A balloon that explains something.</summary>
public abstract class HelpBalloonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

/// <summary>Tells the host during a game that somebody has come.</summary>
public sealed class AttentionUiElements(UiMapper mapper) : HelpBalloonUiElements(mapper);

/// <summary>Tells the host in the lobby that the game can start.</summary>
public sealed class GameStartAttentionUiElements(UiMapper mapper) : HelpBalloonUiElements(mapper);

namespace Ui.UiElements;

/// <summary>A balloon that explains something.</summary>
public abstract class HelpBalloonUiElements : ElementSet
{
    public VelkImage Base { get; private set; } = null!;
    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Base = mapper.Get<VelkImage>("Base");
        Text = mapper.Get<VelkText>("Text");
    }
}

/// <summary>Tells the host during a game that somebody has come.</summary>
public sealed class AttentionUiElements : HelpBalloonUiElements;

/// <summary>Tells the host in the lobby that the game can start.</summary>
public sealed class GameStartAttentionUiElements : HelpBalloonUiElements;

namespace Ui.UiElements;

/// <summary>A word on a game's box.</summary>
public abstract class GameBadgeUiElements : ElementSet
{
    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
    }
}

public sealed class TableBadgeUiElements : GameBadgeUiElements;

public sealed class NewGameBadgeUiElements : GameBadgeUiElements;

namespace GameScene.StageComponent;

/// <summary>What a piece does while it has the focus: a card rises, a figure looks up. Each game has its own.</summary>
public abstract class InGameSelectingEffect : Component
{
    public abstract Task EnterSelecting(SkipToken skipToken);

    public abstract Task LeaveSelecting(SkipToken skipToken);
}

namespace GameScene.Tessaly;

/// <summary>
/// Lets the room forget an action that was taken back, together with its taking back, so that who comes late never hears of them. That
/// happens in one step, and when both count.
/// </summary>
internal sealed class ActionCodes(Match match)
{
    private readonly Stack<CommandCode> standing = new();
    private int turn;

    /// <summary>An action was taken.</summary>
    public void Remember(int turn, CommandCode code)
    {
        if (turn != this.turn)
            standing.Clear();
        this.turn = turn;
        standing.Push(code);
    }

    /// <summary>The latest action was taken back.</summary>
    public void Forget(CommandCode reverted) => match.InputEvents.Forget(standing.Pop(), reverted);
}

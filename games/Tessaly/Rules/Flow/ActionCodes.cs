namespace GameScene.Tessaly;

/// <summary>
/// Lets the room forget an action that was taken back, together with its taking back, so that who comes late never hears of them. That
/// happens in one step, and when both count.
/// </summary>
public sealed class ActionCodes(Match match)
{
    private readonly HashSet<CommandCode> own = [];
    private readonly Stack<CommandCode> standing = new();
    private int turn;

    /// <summary>For the next action of this device, or its taking back.</summary>
    public CommandCode New()
    {
        var code = match.InputEvents.GetUniqueCommandCode();
        own.Add(code);
        return code;
    }

    /// <summary>An action was taken.</summary>
    internal void Remember(int turn, CommandCode code)
    {
        if (turn != this.turn)
            standing.Clear();
        this.turn = turn;
        standing.Push(code);
    }

    /// <summary>The latest action was taken back. All that this device has said since is gone as well.</summary>
    internal void Forget(CommandCode reverted)
    {
        var action = standing.Pop();
        if (own.Contains(action) && own.Contains(reverted) && action <= reverted)
            match.InputEvents.Delete(action, reverted);
    }
}

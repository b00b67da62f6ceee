namespace GameScene.Halvex;

/// <summary>
/// Lets everybody see what this device's player tries out. Here it is seen at once; the others hear of steps that follow each other quickly
/// a few times a second, and always of the last.
/// </summary>
public sealed class StepSender(Match match, PlayerId player) : IDisposable
{
    private const double Pause = 0.2;

    private readonly object pending = new();
    private Type? latest;
    private double sent = double.MinValue;

    public void Send(ITurnAction action)
    {
        var record = new InputViewTemporaryEvent(new UpdateTurnState(player, action));
        var (left, cancelled) = (sent + Pause - GameTime.Time, Tween.Renew(pending));
        if (action is IThinkingAction && action.GetType() == latest && left > 0)
        {
            match.InputEvents.QueueOnlyLocal(record);
            SendLater().Detach();
            return;
        }
        (latest, sent) = (action.GetType(), GameTime.Time);
        match.InputEvents.Queue(record);

        async Task SendLater()
        {
            await Frame.Delay(left, cancelled);
            sent = GameTime.Time;
            match.InputEvents.QueueWithoutLocal(record);
        }
    }

    /// <summary>What is still on its way is of no interest any more.</summary>
    public void Dispose() => Tween.Renew(pending);
}

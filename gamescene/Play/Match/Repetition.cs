namespace GameScene;

/// <summary>Moves of an earlier game, which this one repeats. Each seat waits until its own move is the next.</summary>
internal sealed class Repetition<TInput>(IEnumerable<TInput> moves, float secondsToThink)
    where TInput : class
{
    private readonly Queue<TInput> left = new(moves);

    public async Task<TInput> Next(PlayerId seat, CancellationToken cancellationToken)
    {
        await Frame.Delay(secondsToThink, cancellationToken);
        await Frame.Until(() => left.TryPeek(out var move) && move is ISeatEvent { Player: var mover } && mover == seat, cancellationToken);
        return left.Dequeue();
    }
}

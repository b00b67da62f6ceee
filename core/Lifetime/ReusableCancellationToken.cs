namespace VelkCore;

/// <summary>Cancels what was started with its token and is ready for the next start at once.</summary>
public sealed class ReusableCancellationToken
{
    private CancellationTokenSource source = new();

    public CancellationToken Token => source.Token;

    public void Cancel()
    {
        var old = source;
        source = new CancellationTokenSource();
        old.Cancel();
    }
}

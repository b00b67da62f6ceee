using R3;

namespace Ui.UiElements;

/// <summary>
/// Counts seconds down. It stays at 0 for a second before it is over, and stands still while anybody pauses it. A window that hangs
/// gives nobody more time.
/// </summary>
/// <param name="begun">Told when it begins to run, also after a pause.</param>
internal sealed class Countdown(Action begun) : IDisposable
{
    /// <summary>What is left while nothing is counted.</summary>
    public const int None = int.MaxValue;

    private readonly ReactiveProperty<int> left = new(None);
    private readonly ReactiveProperty<int> holds = new(0);
    private readonly SerialDisposable running = new();
    private int starts;
    private int pauses;
    private int limit;
    private double counted;
    private double previous;

    /// <summary>Whole seconds; below zero when the time is over.</summary>
    public ReadOnlyReactiveProperty<int> Left => left;

    /// <summary>True once the time is over and nobody holds that back.</summary>
    public ReadOnlyReactiveProperty<bool> Finished =>
        left.CombineLatest(holds, (seconds, held) => seconds < 0 && held == 0).ToReadOnlyReactiveProperty();

    /// <summary>Neither before the first start nor in a pause.</summary>
    public bool IsRunning => left.Value != None && pauses == 0;

    /// <summary>Seconds that pass before any count.</summary>
    public double Silent { get; set; }

    public void Start(int seconds)
    {
        Stop();
        starts++;
        (limit, counted, left.Value) = (seconds, 0, seconds);
        if (pauses == 0)
            Run();
    }

    /// <summary>Sets what is left of the present count; later it does nothing and returns false.</summary>
    public Func<int, bool> MakeSetter()
    {
        var present = starts;
        return seconds =>
        {
            if (present != starts || left.Value == None)
                return false;
            (counted, left.Value) = (limit - seconds, seconds);
            return true;
        };
    }

    public void Stop() => (running.Disposable, left.Value) = (null, None);

    public IDisposable Pause(CancellationToken cancellationToken)
    {
        if (pauses++ == 0)
            running.Disposable = null;
        return Disposable.Create(() =>
        {
            if (--pauses == 0 && left.Value != None && !cancellationToken.IsCancellationRequested)
                Run();
        });
    }

    /// <summary>Holds the end back until disposed.</summary>
    public IDisposable Hold()
    {
        holds.Value++;
        return Disposable.Create(() => holds.Value--);
    }

    public void Dispose() => Stop();

    private void Run()
    {
        previous = Core.Host.Loop.Time.RealElapsed;
        Count();
        begun();
        var end = new CancellationTokenSource();
        running.Disposable = Disposable.Create(end.Cancel);
        CountOn(end.Token).Detach();
    }

    private async Task CountOn(CancellationToken token)
    {
        while (true)
        {
            await Frame.Next(token);
            Count();
        }
    }

    private void Count()
    {
        var now = Core.Host.Loop.Time.RealElapsed;
        var passed = GameTime.IsResting || now > previous + GameTime.LongestHang ? 0 : (now - previous) * Core.TimeScale;
        previous = now;
        counted += Math.Max(passed - Silent, 0);
        Silent = Math.Max(Silent - passed, 0);
        left.Value = limit - (int)counted;
    }
}

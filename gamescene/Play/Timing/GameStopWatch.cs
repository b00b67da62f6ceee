namespace GameScene;

/// <summary>
/// A clock for a whole round that can pause and stops at a limit. It goes on in real time while somebody drags the window, and follows
/// the pace of the game.
/// </summary>
public sealed class GameStopWatch : DisposableDisposer, IGameStopWatch
{
    private readonly ReactiveProperty<double> time = new(0);
    private readonly ReactiveProperty<bool> limitReached = new(false);
    private double limit = double.MaxValue;
    private double lastTick;
    private bool paused;

    public bool IsStarted { get; private set; }

    /// <summary>How many times as fast as usual it runs.</summary>
    public double Pace { get; set; } = 1;

    public ReadOnlyReactiveProperty<double> Time => time;

    /// <summary>Stays true once the clock was stopped at its limit.</summary>
    public ReadOnlyReactiveProperty<bool> LimitReached => limitReached;

    public double Limit
    {
        get => limit;
        set
        {
            limit = value;
            StopAtLimit(time.Value);
        }
    }

    public void Start(double start)
    {
        if (IsStarted)
            throw new InvalidOperationException("started");
        IsStarted = true;
        lastTick = Now;
        time.Value = start;
        Observable.EveryUpdate().Subscribe(_ => Tick()).AddTo(this);
    }

    public void SetTime(double value) => time.Value = value;

    public void Pause() => paused = true;

    public void Resume() => paused = false;

    private static double Now => Core.Host.Loop.Time.RealElapsed;

    private void Tick()
    {
        var passed = Now - lastTick;
        lastTick = Now;
        if (!paused && !GameTime.IsResting && passed < GameTime.LongestHang)
            StopAtLimit(time.Value + passed * Core.TimeScale * Pace);
    }

    private void StopAtLimit(double now)
    {
        if (now > limit)
            limitReached.Value = true;
        time.Value = Math.Min(now, limit);
    }
}

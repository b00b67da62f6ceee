/*
 * Runs timers on the elapsed time of the main loop. The constructor enters Run in the update
 * phase; a timer joins the shared list through Change, is checked in the passes of Run, and leaves
 * the list after a pass that finds it no longer waiting.
 */
using Ludaro.Engine;

namespace VelkCore;

/// <summary>Game time for event streams: their timers call back in the update of a frame.</summary>
public sealed class LoopTimeProvider : TimeProvider
{
    private readonly MainLoop loop;
    private readonly List<Timer> timers = [];

    public LoopTimeProvider(MainLoop loop)
    {
        this.loop = loop;
        loop.Add(FramePhase.Update, Run);
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>
    /// Elapsed counts seconds, so 1.5 becomes 15,000,000 ticks.
    /// </summary>
    public override long GetTimestamp() => (long)(loop.Time.Elapsed * TimeSpan.TicksPerSecond);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    private void Run()
    {
        // A callback may start and stop timers; what starts meanwhile waits for the next frame.
        for (var (i, count) = (0, timers.Count); i < count; i++)
            timers[i].Run();
        // Comes after the loop, since taking timers out during it would shift the indices.
        timers.RemoveAll(static timer => !timer.Waits);
    }

    private sealed class Timer(LoopTimeProvider owner, TimerCallback callback, object? state) : ITimer
    {
        private double due;
        private TimeSpan period;

        public bool Waits { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            this.period = period;
            due = owner.loop.Time.Elapsed + dueTime.TotalSeconds;
            // An infinite due time is minus one millisecond, so such a timer rests until the next
            // Change.
            Waits = dueTime >= TimeSpan.Zero;
            if (Waits && !owner.timers.Contains(this))
                owner.timers.Add(this);
            return true;
        }

        public void Run()
        {
            if (!Waits || owner.loop.Time.Elapsed < due)
                return;
            Waits = period > TimeSpan.Zero;
            // Counts from the planned time, not from now: due at 1.0 with a period of 0.5 and run
            // at 1.2, it is due again at 1.5. This stands before the callback, so that a Change
            // made there has the last word.
            due += period.TotalSeconds;
            owner.loop.Guard(this, static timer => timer.Call());
        }

        public void Dispose() => Waits = false;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void Call() => callback(state);
    }
}

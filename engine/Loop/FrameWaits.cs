/*
 * Holds async code back until its frame, time and condition are reached, then resumes it from
 * within Run. Add takes a Wait from the pool and hands it out as a ValueTask, Run finishes those
 * that are over and keeps the others, and the awaiting code fetches the outcome with GetResult.
 * Only that last step puts the Wait back into the pool.
 */
using System.Threading.Tasks.Sources;

namespace Ludaro.Engine;

/// <summary>The tasks that wait for one phase, resumed in the order in which they began to wait. Waits are reused.</summary>
internal sealed class FrameWaits(MainLoop loop)
{
    private readonly Stack<Wait> unused = new();
    private List<Wait> waiting = [];
    private List<Wait> running = [];

    public ValueTask Add(int frame, double time, Func<bool>? condition, CancellationToken token)
    {
        if (!unused.TryPop(out var wait))
            wait = new Wait(this);
        wait.Begin(frame, time, condition, token);
        waiting.Add(wait);
        return new ValueTask(wait, wait.Version);
    }

    /// <summary>
    /// The lists are swapped first, so that what resumed code adds is looked at in the next Run and
    /// doesn't change the list being walked through.
    /// </summary>
    public void Run()
    {
        (running, waiting) = (waiting, running);
        foreach (var wait in running)
        {
            if (wait.IsOver(loop.Time))
                wait.Finish();
            else
                waiting.Add(wait);
        }
        running.Clear();
    }

    private sealed class Wait(FrameWaits owner) : IValueTaskSource
    {
        private int frame;
        private double time;
        private Func<bool>? condition;
        private CancellationToken token;
        private Exception? failure;
        private Action<object?>? continuation;
        private object? state;
        private bool finished;

        public short Version { get; private set; }

        public void Begin(int frame, double time, Func<bool>? condition, CancellationToken token)
        {
            (this.frame, this.time, this.condition, this.token) = (frame, time, condition, token);
            (failure, continuation, state, finished) = (null, null, null, false);
        }

        public bool IsOver(FrameTime now)
        {
            // Cancelling resumes nothing by itself: the wait ends in the next Run, without another
            // look at its condition.
            if (token.IsCancellationRequested)
                return true;
            try
            {
                // Zero for frame or time sets no limit: 8, 0 and no condition end in the first Run
                // from frame 8 on.
                return now.Frame >= frame && now.Elapsed >= time && (condition == null || condition());
            }
            catch (Exception thrown)
            {
                // Kept for whoever awaits; thrown out of Run, it would hold up the other waits.
                failure = thrown;
                return true;
            }
        }

        public void Finish()
        {
            finished = true;
            // The resumed code may give this Wait back and begin it anew during the call, so
            // nothing may touch its fields afterwards.
            continuation?.Invoke(state);
        }

        public ValueTaskSourceStatus GetStatus(short version)
        {
            if (!finished)
                return ValueTaskSourceStatus.Pending;
            if (token.IsCancellationRequested)
                return ValueTaskSourceStatus.Canceled;
            return failure == null ? ValueTaskSourceStatus.Succeeded : ValueTaskSourceStatus.Faulted;
        }

        public void OnCompleted(Action<object?> next, object? nextState, short version, ValueTaskSourceOnCompletedFlags flags)
        {
            (continuation, state) = (next, nextState);
            if (finished)
                next(nextState);
        }

        public void GetResult(short version)
        {
            if (version != Version)
                throw new InvalidOperationException("A wait is awaited once.");
            // Copied before the fields are cleared. The Wait goes back before anything is thrown,
            // so cancelled and failed ones are reused, too.
            var (cancelled, thrown) = (token, failure);
            // From here on an old ValueTask no longer matches and can't take the next wait's
            // result.
            Version++;
            (condition, token, failure, continuation, state) = (null, default, null, null, null);
            owner.unused.Push(this);
            cancelled.ThrowIfCancellationRequested();
            if (thrown != null)
                throw thrown;
        }
    }
}

using System.Collections.Concurrent;

namespace Ludaro.Engine;

/// <summary>
/// Runs the phases of each frame on one thread and brings every <c>await</c> back to it. Whoever owns the loop calls
/// <see cref="Step"/>: the window with real time, a test with time of its own.
/// </summary>
public sealed class MainLoop : SynchronizationContext, IDisposable
{
    [ThreadStatic]
    private static MainLoop? current;

    private readonly List<Action>[] steps = [.. Enum.GetValues<FramePhase>().Select(_ => new List<Action>())];
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> posted = new();
    private readonly ConcurrentQueue<Exception> reported = new();
    private readonly Queue<Func<Action>> workers = new();
    private readonly Thread thread = Thread.CurrentThread;
    private readonly MainLoop? outerLoop = current;
    private readonly Action runFrame;

    public MainLoop()
    {
        UpdateWaits = new FrameWaits(this);
        LastUpdateWaits = new FrameWaits(this);
        runFrame = RunFrame;
        current = this;
    }

    /// <summary>The loop of this thread.</summary>
    public static new MainLoop Current => current
        ?? throw new InvalidOperationException("There is no main loop on this thread.");

    public FrameTime Time { get; } = new();

    public FramePhase Phase { get; private set; } = FramePhase.Draw;

    /// <summary>
    /// Whether what workers are given to do is done between two frames: stepped by hand, the program then takes the same way on every machine,
    /// however busy that is.
    /// </summary>
    public bool WaitsForWorkers { get; set; }

    /// <summary>Receives what detached tasks and event handlers failed with; the loop goes on.</summary>
    public Action<Exception> Failed { get; set; } = failure => Console.Error.WriteLine(failure);

    /// <summary>Receives what is worth a line in the log and no failure.</summary>
    public Action<string> Noted { get; set; } = _ => { };

    internal FrameWaits UpdateWaits { get; }

    internal FrameWaits LastUpdateWaits { get; }

    /// <summary>Adds work to a phase; it runs in the order of adding, before the tasks that wait for that phase.</summary>
    public void Add(FramePhase phase, Action step) => steps[(int)phase].Add(step);

    /// <summary>Runs one frame, in which this much real time has passed.</summary>
    public void Step(double realSeconds)
    {
        if (workers.Count > 0)
            RunWorkers();
        Time.Advance(realSeconds);
        Do(runFrame);
    }

    /// <summary>
    /// Runs something between two frames as if it were a part of one: what it awaits comes back to this thread. Whoever starts
    /// tasks from outside the loop does it here.
    /// </summary>
    public void Do(Action work)
    {
        if (Thread.CurrentThread != thread)
            throw new InvalidOperationException("The main loop belongs to another thread.");
        var outer = (current, SynchronizationContext.Current);
        current = this;
        SetSynchronizationContext(this);
        try
        {
            work();
        }
        finally
        {
            current = outer.current;
            SetSynchronizationContext(outer.Current);
        }
    }

    /// <summary>Runs an event handler so that its failure can't stop the frame.</summary>
    public void Guard(Action handler) => Guard(handler, static handler => handler());

    public void Guard<T>(T target, Action<T> handler)
    {
        try
        {
            handler(target);
        }
        catch (Exception failure)
        {
            Failed(failure);
        }
    }

    /// <summary>Brings a failure from any thread to <see cref="Failed"/>, at the latest when the loop ends.</summary>
    public void Report(Exception failure) => reported.Enqueue(failure);

    /// <summary>Does something on a worker thread.</summary>
    public Task<T> OnWorker<T>(Func<Task<T>> work)
    {
        if (!WaitsForWorkers)
            return Task.Run(work);
        if (SynchronizationContext.Current != this)
            throw new InvalidOperationException("What comes after it would run on any thread: begin it in Do.");
        var result = new TaskCompletionSource<T>();
        workers.Enqueue(() =>
        {
            var running = Task.Run(work);
            return () =>
            {
                Task.WaitAny(running);
                result.SetFromTask(running);
            };
        });
        return result.Task;
    }

    public Task<T> OnWorker<T>(Func<T> work) => OnWorker(() => Task.FromResult(work()));

    public Task OnWorker(Action work) => OnWorker(() =>
    {
        work();
        return true;
    });

    public ThreadSwitch ToMain() => new(this);

    public override void Post(SendOrPostCallback callback, object? state) => posted.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state)
    {
        if (Thread.CurrentThread == thread)
        {
            callback(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            callback(state);
            done.Set();
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Dispose()
    {
        TellReported();
        if (current == this)
            current = outerLoop;
    }

    /// <summary>They work side by side, and are heard in the order in which they were asked.</summary>
    private void RunWorkers()
    {
        Action[] ends = [.. workers.Select(begin => begin())];
        workers.Clear();
        foreach (var end in ends)
            end();
    }

    private void RunFrame()
    {
        for (var phase = FramePhase.DeviceEvents; phase <= FramePhase.Draw; phase++)
        {
            Phase = phase;
            RunPosted();
            foreach (var step in steps[(int)phase])
                step();
            if (phase == FramePhase.Update)
                UpdateWaits.Run();
            else if (phase == FramePhase.LastUpdate)
                LastUpdateWaits.Run();
            RunPosted();
        }
    }

    /// <summary>Only what is there now: work that posts itself again must not hold up the frame.</summary>
    private void RunPosted()
    {
        TellReported();
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var work); left--)
        {
            try
            {
                work.Callback(work.State);
            }
            catch (Exception failure)
            {
                Failed(failure);
            }
        }
    }

    private void TellReported()
    {
        while (reported.TryDequeue(out var failure))
            Failed(failure);
    }
}

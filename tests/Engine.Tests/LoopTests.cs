/*
 * Checks the loop that drives everything else: the order within a frame, the return of awaits to
 * the main thread, time and its scale, failures and the memory a frame costs. Most tests drive the
 * loop of the test host, by frames or by seconds; the one about failures makes its own, so that it
 * can put its own handler in. Tasks started by a test go on only while the loop steps, so each
 * test starts them first, then steps, and then looks at what they have left behind.
 */
namespace Ludaro.Engine.Tests;

public sealed class LoopTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void AFrameRunsInOrder()
    {
        var log = new List<string>();
        var item = new SceneObject("Item", host.Scene.Root);
        host.Host.Input.Pump = () => log.Add("devices");
        var button = host.Box("Button", 0, 0, 100, 50);
        button.Add<HitArea>();
        button.Add<Button>().Clicked += () => log.Add("ui");
        host.Point(button);
        // The button goes down in a frame of its own, so that only the release, and with it the
        // click, falls into the frame that is looked at.
        host.Mouse.Set(PointerButton.Main, true);
        host.Frames();

        // Added after the first frame, so its start belongs to the second one too.
        item.Add(new Recorder(log));
        host.Host.Loop.Add(FramePhase.Draw, () => log.Add("draw"));
        async Task Wait(Func<ValueTask> phase, string name)
        {
            await phase();
            log.Add(name);
        }
        // The wait for the later phase is begun first. The order in the log thus comes from the
        // phases and not from who waited first.
        var waits = new[] { Wait(() => Frame.LastUpdate(), "last update task"), Wait(() => Frame.Next(), "update task") };
        host.Mouse.Set(PointerButton.Main, false);
        // Removes the "devices" of the first frame.
        log.Clear();
        host.Frames();

        Assert.Equal(["devices", "start", "update", "update task", "ui", "late update", "last update task", "draw"], log);
        Assert.All(waits, wait => Assert.True(wait.IsCompletedSuccessfully));
    }

    [Fact]
    public void AwaitsComeBackToTheMainThread()
    {
        var main = Environment.CurrentManagedThreadId;
        async Task<int[]> Travel()
        {
            var start = Environment.CurrentManagedThreadId;
            // An ordinary await of the thread pool has to come back to the main thread too, not
            // only the loop's own OnWorker.
            await Task.Run(() => Thread.Sleep(1));
            var afterRun = Environment.CurrentManagedThreadId;
            var loop = MainLoop.Current;
            var worker = await loop.OnWorker(() => Environment.CurrentManagedThreadId);
            return [start, afterRun, worker, Environment.CurrentManagedThreadId];
        }
        var threads = host.Await(Travel);
        Assert.Equal([main, main, main], new[] { threads[0], threads[1], threads[3] });
        // The third entry was taken inside the worker, so it is the only one that must differ.
        Assert.NotEqual(main, threads[2]);
    }

    [Fact]
    public void ASteppedFrameWaitsForWhatWorkersWereGivenToDo()
    {
        var arrivals = new List<int>();
        async Task Work(int milliseconds)
        {
            await host.Host.Loop.OnWorker(() => Thread.Sleep(milliseconds));
            arrivals.Add(host.Host.Loop.Time.Frame);
        }
        host.Do(() => Task.WhenAll(Work(1), Work(30), Work(60)).Detach());
        // A single step, though the work takes 1, 30 and 60 milliseconds. That all arrive in frame
        // 1 shows that the step waits for the slowest.
        host.Frames();
        Assert.Equal([1, 1, 1], arrivals);
    }

    [Fact]
    public void ADelayFollowsTheTimeScaleAndACancellationEndsIt()
    {
        host.Host.Loop.Time.Scale = 10;
        // At ten times the speed, 5 seconds of the game are half a real one: after 0.4 the game
        // has come to 4, after 0.6 to 6.
        var delay = Frame.Delay(5);
        host.Pass(0.4);
        Assert.False(delay.IsCompleted);
        host.Pass(0.2);
        Assert.True(delay.IsCompletedSuccessfully);

        using var source = new CancellationTokenSource();
        var cancelled = Frame.Delay(5, source.Token);
        source.Cancel();
        // The delay notices its cancellation in the next frame.
        host.Frames();
        Assert.True(cancelled.IsCanceled);
    }

    [Fact]
    public void ALongGapHoldsUpTheGameButNotTheClock()
    {
        var time = host.Host.Loop.Time;
        time.Scale = 2;
        host.Host.Loop.Step(3);
        // The clock takes all 3 seconds, but the frame counts for at most 0.25, which the scale of
        // 2 turns into 0.5 for the game.
        Assert.Equal((3, 0.25f, 0.5f, 0.5), (time.RealElapsed, time.RealDelta, time.Delta, time.Elapsed));
    }

    [Fact]
    public void FailuresReachOneHandlerAndTheFrameGoesOn()
    {
        using var loop = new MainLoop();
        var failures = new List<string>();
        loop.Failed = failure => failures.Add(failure.Message);
        async Task Fail()
        {
            await Frame.Next();
            throw new InvalidOperationException("task");
        }
        // Nobody can await an async void, so its exception goes to the synchronization context it
        // was started in. That is why it is started through loop.Do.
        async void FailUnawaited()
        {
            await Frame.Next();
            throw new InvalidOperationException("void");
        }
        Fail().Detach();
        loop.Do(FailUnawaited);
        // The condition holds back in frame 0 and throws when it is asked in a later one.
        Frame.Until(() => loop.Time.Frame == 0 ? false : throw new InvalidOperationException("condition")).Detach();
        for (var i = 0; i < 3; i++)
            loop.Step(0.01);
        // Sorted, because the order among the three doesn't matter, only that each arrives once.
        Assert.Equal(["condition", "task", "void"], failures.Order());
        Assert.Equal(3, loop.Time.Frame);
    }

    [Fact]
    public void WaitingInEveryFrameMakesNoGarbage()
    {
        async Task Forever(CancellationToken token)
        {
            while (true)
                await Frame.Next(token);
        }
        using var source = new CancellationTokenSource();
        Forever(source.Token).Detach();
        Tween.Run(1000, Ease.InOutSine, _ => { }, source.Token).Detach();
        // Lets lists grow, pools fill and code compile before anything is measured.
        host.Frames(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(1000);
        var made = GC.GetAllocatedBytesForCurrentThread() - before;
        source.Cancel();
        host.Frames();
        // That is 2 bytes a frame. Even one small object in each of the 1000 frames would make
        // over 20000.
        Assert.InRange(made, 0, 2000);
    }

    /// <summary>
    /// Notes when the loop calls it, for the order within a frame.
    /// </summary>
    private sealed class Recorder(List<string> log) : Component, IUpdate, ILateUpdate
    {
        public void Update() => log.Add("update");

        public void LateUpdate() => log.Add("late update");

        protected override void OnStart() => log.Add("start");
    }
}

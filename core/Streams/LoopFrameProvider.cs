using Ludaro.Engine;
using R3;

namespace VelkCore;

/// <summary>Lets event streams count and wait for the updates of the main loop.</summary>
public sealed class LoopFrameProvider : FrameProvider
{
    private readonly MainLoop loop;
    private List<IFrameRunnerWorkItem> waiting = [];
    private List<IFrameRunnerWorkItem> running = [];

    public LoopFrameProvider(MainLoop loop)
    {
        this.loop = loop;
        loop.Add(FramePhase.Update, Run);
    }

    public override long GetFrameCount() => loop.Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => waiting.Add(callback);

    /// <summary>What is registered meanwhile has its turn in the next frame.</summary>
    private void Run()
    {
        (running, waiting) = (waiting, running);
        foreach (var item in running)
            loop.Guard((Provider: this, Item: item), static work => work.Provider.Run(work.Item));
        running.Clear();
    }

    private void Run(IFrameRunnerWorkItem item)
    {
        if (item.MoveNext(loop.Time.Frame))
            waiting.Add(item);
    }
}

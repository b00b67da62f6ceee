using System.Runtime.CompilerServices;

namespace Ludaro.Engine;

/// <summary>Awaiting it goes on on the main thread of a loop.</summary>
public readonly struct ThreadSwitch(MainLoop loop) : INotifyCompletion
{
    public bool IsCompleted => false;

    public ThreadSwitch GetAwaiter() => this;

    public void GetResult()
    {
    }

    public void OnCompleted(Action continuation) => loop.Post(static next => ((Action)next!)(), continuation);
}

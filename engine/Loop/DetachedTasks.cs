namespace Ludaro.Engine;

public static class DetachedTasks
{
    /// <summary>Lets a task run on by itself. A cancellation ends it silently, a failure reaches the loop's handler.</summary>
    public static void Detach(this Task task) => task.ContinueWith(
        static (failed, loop) => ((MainLoop)loop!).Report(failed.Exception!.InnerException!),
        MainLoop.Current,
        CancellationToken.None,
        TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
        TaskScheduler.Default);
}

namespace Ludaro.Engine;

/// <summary>What a task on the main thread can wait for. A cancelled wait ends at the point where it would have gone on.</summary>
public static class Frame
{
    private static MainLoop Loop => MainLoop.Current;

    /// <summary>The update of the next frame.</summary>
    public static ValueTask Next(CancellationToken token = default) => Loop.UpdateWaits.Add(Loop.Time.Frame + 1, 0, null, token);

    /// <summary>The next moment after all late updates: cameras and objects have their final places for the picture.</summary>
    public static ValueTask LastUpdate(CancellationToken token = default) => Loop.LastUpdateWaits.Add(0, 0, null, token);

    /// <summary>Seconds of game time.</summary>
    public static Task Delay(double seconds, CancellationToken token = default) =>
        Loop.UpdateWaits.Add(0, Loop.Time.Elapsed + seconds, null, token).AsTask();

    /// <summary>Until the condition, looked at in every update, is true.</summary>
    public static Task Until(Func<bool> condition, CancellationToken token = default) =>
        condition() ? Task.CompletedTask : Loop.UpdateWaits.Add(0, 0, condition, token).AsTask();
}

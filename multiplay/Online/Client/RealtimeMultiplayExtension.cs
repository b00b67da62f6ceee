using Ludaro.Online;

namespace VelkMultiplay.Realtime;

public static class RealtimeMultiplayExtension
{
    /// <summary>Starts something and waits for the first notice that decides it.</summary>
    /// <param name="client">The connection.</param>
    /// <param name="start">False when it can't even start.</param>
    /// <param name="decide">None for notices that don't matter. It runs before any later notice is handled.</param>
    internal static async Task<Result<T>> Ask<T>(this RealtimeClient client, Func<bool> start, Func<INotice, Result<T>?> decide)
    {
        var outcome = new TaskCompletionSource<Result<T>>();
        using var listening = client.Listen(notice =>
        {
            try
            {
                if (!outcome.Task.IsCompleted && decide(notice) is { } decision)
                    outcome.SetResult(decision);
            }
            catch (Exception failure)
            {
                outcome.TrySetResult(Result.Failure<T>(failure));
            }
        });
        return start() ? await outcome.Task : Result.Failure<T>(new InvalidOperationException("!callResponse"));
    }
}

/*
 * Send gives a sign of life every 10 seconds, while Watch calls back once when 30 seconds have
 * passed without a Tick.
 */
namespace VelkMultiplay.Ble;

/// <summary>Notices when the other end of a link falls silent.</summary>
internal sealed class Heartbeat
{
    private const double Interval = 10;
    private const double LongestSilence = 30;

    /// <summary>
    /// Counts from creation, so an end that never ticks is noticed as well.
    /// </summary>
    private double last = MainLoop.Current.Time.Elapsed;

    public void Tick() => last = MainLoop.Current.Time.Elapsed;

    public static async Task Send(Action send, CancellationToken token)
    {
        while (true)
        {
            await Frame.Delay(Interval, token);
            send();
        }
    }

    public async Task Watch(Action silent, CancellationToken token)
    {
        await Frame.Until(() => MainLoop.Current.Time.Elapsed - last >= LongestSilence, token);
        silent();
    }
}

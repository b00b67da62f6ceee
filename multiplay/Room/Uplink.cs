namespace VelkMultiplay;

/// <summary>
/// What a host has on its way to newcomers. Its own words wait behind that, so there is never more of it than the line carries in a moment:
/// a mark that comes back to the host tells how long that takes. Times are in milliseconds.
/// </summary>
internal sealed class Uplink
{
    private const int Least = 16_000;
    private const int Most = 2_000_000;

    /// <summary>That the host's words may have to wait.</summary>
    private const long LongestWait = 100;

    /// <summary>Then a mark is lost.</summary>
    private const long Patience = 20_000;

    private int most = Least;
    private int underway;
    private (int Bytes, long Time)? mark;

    /// <summary>How long a mark takes when nothing is before it, as the first one.</summary>
    private long? way;

    public bool IsFree => underway < most;

    public bool IsEmpty => underway == 0 && mark == null;

    public void Send(int bytes) => underway += bytes;

    /// <summary>Whether a mark has to be sent now.</summary>
    public bool Mark(long now)
    {
        if (now - mark?.Time > Patience)
            Return(now);
        if (mark != null || (underway == 0 && way != null))
            return false;
        mark = (underway, now);
        return true;
    }

    /// <summary>The mark is back, and what was sent before it is through.</summary>
    public void Return(long now)
    {
        if (mark is not var (bytes, time))
            return;
        (mark, underway) = (null, underway - bytes);
        way = Math.Min(way ?? long.MaxValue, now - time);

        // The line had a part of the longest wait to spare, or too much on it. When there was little to send, that shows nothing.
        var change = 1.5 - 0.5 * (now - time - way.Value) / LongestWait;
        most = Math.Clamp((int)(change > 1 ? Math.Max(most, bytes * change) : most * Math.Max(change, 0.5)), Least, Most);
    }
}

namespace Ludaro.Online.Service;

/// <summary>
/// Bytes that wait for somebody to read them. Nobody may take more than half of what is left of the whole: so there is always some left
/// for others, however many don't read.
/// </summary>
internal sealed class Backlog(long most, Backlog? whole = null)
{
    private long bytes;

    public bool IsTooLong => Interlocked.Read(ref bytes) > Limit;

    private long Limit => whole == null ? most : Math.Min(most, (whole.Limit - Interlocked.Read(ref whole.bytes)) / 2);

    public void Add(int length)
    {
        Interlocked.Add(ref bytes, length);
        whole?.Add(length);
    }
}

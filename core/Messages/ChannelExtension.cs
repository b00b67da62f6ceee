using System.Runtime.CompilerServices;
using System.Threading.Channels;

namespace VelkCore;

public static class ChannelExtension
{
    /// <summary>Each element, in the frame in which it was written; the framework's own method takes a way around the main loop.</summary>
    public static async IAsyncEnumerable<T> ReadAll<T>(
        this ChannelReader<T> reader, [EnumeratorCancellation] CancellationToken token = default)
    {
        while (await reader.WaitToReadAsync(token))
        {
            while (!token.IsCancellationRequested && reader.TryRead(out var element))
                yield return element;
        }
    }
}

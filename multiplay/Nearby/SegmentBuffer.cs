using System.Buffers;
using Ludaro.Online;

namespace VelkMultiplay.Ble;

/// <summary>Puts records together from their pieces.</summary>
internal sealed class SegmentBuffer
{
    /// <summary>As at the room service: while one is passed on, the others hear nothing else.</summary>
    internal const int LongestRecord = Frames.LongestMessage;

    /// <summary>A record may be a piece of another again, but not on and on.</summary>
    private const int DeepestRecord = 4;

    private ArrayBufferWriter<byte>? pending;
    private int depth;

    /// <summary>Hands on the record, if this was its last piece. One that never ends throws.</summary>
    public void Add(SegmentedMessage message, Action<byte[]> handle)
    {
        pending ??= new ArrayBufferWriter<byte>();
        pending.Write(message.Segment);
        if (pending.WrittenCount > LongestRecord)
            throw new EndlessRecordException();
        if (!message.IsLastSegment)
            return;
        var record = pending.WrittenSpan.ToArray();
        pending = null;
        if (depth == DeepestRecord)
            throw new EndlessRecordException();
        depth++;
        try
        {
            handle(record);
        }
        finally
        {
            depth--;
        }
    }
}

/// <summary>The other end sends pieces without an end: nothing sensible can follow.</summary>
internal sealed class EndlessRecordException() : Exception("A record never ends.");

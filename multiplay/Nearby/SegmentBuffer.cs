using System.Buffers;

namespace VelkMultiplay.Ble;

/// <summary>Puts a record together from its pieces.</summary>
internal sealed class SegmentBuffer
{
    /// <summary>Far more than any record of a game.</summary>
    internal const int LongestRecord = 4 << 20;

    private ArrayBufferWriter<byte>? pending;

    /// <summary>The record, if this was its last piece. One that never ends throws.</summary>
    public byte[]? Add(SegmentedMessage message)
    {
        pending ??= new ArrayBufferWriter<byte>();
        pending.Write(message.Segment);
        if (pending.WrittenCount > LongestRecord)
            throw new EndlessRecordException();
        if (!message.IsLastSegment)
            return null;
        var record = pending.WrittenSpan.ToArray();
        pending = null;
        return record;
    }
}

/// <summary>The other end sends pieces without an end: nothing sensible can follow.</summary>
internal sealed class EndlessRecordException() : Exception("A record never ends.");

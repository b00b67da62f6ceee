namespace VelkMultiplay.Ble;

/// <summary>Cuts records into pieces that a link can carry.</summary>
/// <param name="overhead">What a link's size keeps free in each piece.</param>
internal sealed class SegmentCutter<T>(int overhead)
    where T : class
{
    /// <summary>Whether a link of this size has room for a piece of anything.</summary>
    public bool Fits(int mtu) => mtu > overhead;

    /// <summary>One after the other; a short record stays whole.</summary>
    public IEnumerable<byte[]> Cut(byte[] record, int mtu)
    {
        if (record.Length <= mtu)
        {
            yield return record;
            yield break;
        }
        var size = mtu - overhead;
        for (var position = 0; position < record.Length;)
        {
            var isLast = position + size >= record.Length;
            var end = isLast ? record.Length : position + size;
            var piece = Records.Write((T)(object)new SegmentedMessage(isLast, record[position..end]));
            if (piece.Length > mtu)
            {
                size--;
                continue;
            }
            yield return piece;
            position = end;
        }
    }
}

/*
 * Joins three encoded states of a value, namely what both sides began with, this side's and the
 * other side's, working on MessagePack bytes rather than on objects. Merge settles the cases where
 * one side has changed nothing or has nothing, then picks a way by the declared type. Maps and
 * fields call it again for each entry, so nesting is followed down, while lists are joined as sets
 * of whole elements. A null result means that the entry is gone. No state is kept between calls.
 */
using System.Buffers;
using System.Reflection;
using MessagePack;

namespace VelkCore.Repository;

/// <summary>
/// Brings what this copy of the program has changed in a record into what another copy has written meanwhile. Counts add up, lists and maps
/// keep both sides' entries, and where both have set the same thing this copy's value stays.
/// </summary>
internal static class RecordMerge
{
    private const byte Nil = 0xC0;

    /// <param name="type">What the bytes hold; without it they are taken as a whole.</param>
    /// <param name="before">What both began with.</param>
    public static byte[]? Merge(Type? type, byte[]? before, byte[]? mine, byte[]? theirs, bool isCount = false)
    {
        // An untouched value yields to the other side, even to its absence: before 5, mine 5,
        // theirs missing gives missing.
        if (Same(mine, before) || Same(mine, theirs))
            return theirs;
        // From here on this side has changed something. A removal on one side can't be combined
        // with a change on the other, so this copy's state wins whole: what it removed stays
        // removed, and what it changed survives their removal.
        if (type == null || Same(theirs, before) || IsNothing(mine) || IsNothing(theirs))
            return mine;
        // Only this side's difference is added to their number: before 5, mine 7, theirs 6 gives 6
        // + 7 - 5 = 8.
        if (isCount)
            return Records.Write(Number(theirs) + Number(mine) - Number(before));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>))
            return MergeMaps(type.GetGenericArguments()[1], before, mine, theirs);
        if (type.IsArray && type != typeof(byte[]))
            return MergeLists(before, mine, theirs);
        return type.IsClass && type.IsDefined(typeof(MessagePackObjectAttribute)) ? MergeFields(type, before, mine, theirs) : mine;
    }

    private static byte[] MergeMaps(Type valueType, byte[]? before, byte[]? mine, byte[]? theirs)
    {
        var (old, own, other) = (ReadMap(before), ReadMap(mine), ReadMap(theirs));
        // A null result drops the entry, while an encoded nil stays one. Int values are merged as
        // counts: a key with before 1, mine 3, theirs 4 becomes 6.
        var merged = other.Keys.Union(own.Keys)
            .Select(key => (Key: key, Value: Merge(
                valueType, old.GetValueOrDefault(key), own.GetValueOrDefault(key), other.GetValueOrDefault(key), valueType == typeof(int))))
            .Where(entry => entry.Value != null)
            .ToArray();
        return Write((ref writer) =>
        {
            writer.WriteMapHeader(merged.Length);
            foreach (var (key, value) in merged)
            {
                writer.WriteRaw(Convert.FromHexString(key));
                writer.WriteRaw(value);
            }
        });
    }

    private static byte[] MergeLists(byte[]? before, byte[]? mine, byte[]? theirs)
    {
        string[][] lists = [.. new[] { before, mine, theirs }.Select(list => ReadList(list).Select(Convert.ToHexString).ToArray())];
        var (old, own, other) = (lists[0], lists[1], lists[2]);
        // Takes out of their list what this side removed, then appends what it added: before [1,
        // 2], mine [2, 3], theirs [1, 2, 4] gives [2, 4, 3]. Except and Union work on sets, so
        // equal elements end up there once.
        return WriteList([.. other.Except(old.Except(own)).Union(own.Except(old)).Select(Convert.FromHexString)]);
    }

    private static byte[] MergeFields(Type type, byte[]? before, byte[]? mine, byte[]? theirs)
    {
        var (old, own, other) = (ReadList(before), ReadList(mine), ReadList(theirs));
        // A record is an array with each property at the index of its Key, so only integer keys
        // work here.
        var fields = type.GetProperties().Where(field => field.IsDefined(typeof(KeyAttribute)))
            .ToDictionary(field => field.GetCustomAttribute<KeyAttribute>()!.IntKey!.Value);
        // The longer array sets the length and gaps become nil, so that each value keeps its
        // index. An index without a property has no type and is taken whole.
        return WriteList([.. Enumerable.Range(0, Math.Max(own.Count, other.Count)).Select(i =>
        {
            var field = fields.GetValueOrDefault(i);
            var isCount = field?.IsDefined(typeof(CountAttribute)) == true;
            return Merge(
                field?.PropertyType, old.ElementAtOrDefault(i), own.ElementAtOrDefault(i), other.ElementAtOrDefault(i), isCount) ?? [Nil];
        })]);
    }

    /// <summary>
    /// A missing entry and an encoded nil are treated alike.
    /// </summary>
    private static bool IsNothing(byte[]? value) => value is null or [Nil];

    private static bool Same(byte[]? one, byte[]? other) =>
        IsNothing(one) ? IsNothing(other) : other != null && one.AsSpan().SequenceEqual(other);

    private static int Number(byte[]? value) => IsNothing(value) ? 0 : Records.Read<int>(value);

    /// <summary>
    /// Keys become hex text because byte arrays compare by reference, and entries of the three maps
    /// must be matched by content. The values stay encoded.
    /// </summary>
    private static Dictionary<string, byte[]> ReadMap(byte[]? bytes)
    {
        Dictionary<string, byte[]> entries = [];
        if (IsNothing(bytes))
            return entries;
        var reader = new MessagePackReader(bytes);
        for (var left = reader.ReadMapHeader(); left > 0; left--)
        {
            var key = Convert.ToHexString(reader.ReadRaw().ToArray());
            entries[key] = reader.ReadRaw().ToArray();
        }
        return entries;
    }

    private static List<byte[]> ReadList(byte[]? bytes)
    {
        List<byte[]> entries = [];
        if (IsNothing(bytes))
            return entries;
        var reader = new MessagePackReader(bytes);
        for (var left = reader.ReadArrayHeader(); left > 0; left--)
            entries.Add(reader.ReadRaw().ToArray());
        return entries;
    }

    private static byte[] WriteList(byte[][] entries) => Write((ref writer) =>
    {
        writer.WriteArrayHeader(entries.Length);
        foreach (var entry in entries)
            writer.WriteRaw(entry);
    });

    private static byte[] Write(Content content)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        content(ref writer);
        // Without the flush, bytes still held by the writer would be missing from the buffer.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>
    /// The writer is a ref struct and has to be passed by reference, which Action can't do.
    /// </summary>
    private delegate void Content(ref MessagePackWriter writer);
}

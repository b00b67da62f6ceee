using Master.Tables;
using MessagePack;
using VelkCore;
using VelkTextMaster.Definition;

namespace Master;

/// <summary>The texts of one language. Their file begins with a map that tells where each table lies behind it.</summary>
public sealed class TextMemoryDatabase
{
    private const string TextTable = "Text";

    public TextMemoryDatabase(ReadOnlyMemory<byte> databaseBinary)
    {
        var reader = new MessagePackReader(databaseBinary);
        var header = MessagePackSerializer.Deserialize<Dictionary<string, (int Offset, int Count)>>(ref reader, Records.Options);
        var body = databaseBinary[(int)reader.Consumed..];
        TextMasterTable = new TextMasterTable(
            header.TryGetValue(TextTable, out var place) ? Records.Read<TextMaster[]>(body.Slice(place.Offset, place.Count)) : []);
    }

    public TextMasterTable TextMasterTable { get; }

    /// <summary>The file that holds these rows.</summary>
    public static byte[] Write(IEnumerable<TextMaster> rows)
    {
        var table = Records.Write(rows.OrderBy(row => row.Category).ToArray());
        return [.. Records.Write(new Dictionary<string, (int Offset, int Count)> { [TextTable] = (0, table.Length) }), .. table];
    }
}

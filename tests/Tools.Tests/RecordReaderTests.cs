/*
 * Checks how RecordReader turns serialized bytes into readable text, and which faults it lists on
 * the way. One test reads a whole save file with sound, unknown and damaged records; the other
 * reads single values from hex.
 */
using Ludaro.RecordTool;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Tools.Tests;

public sealed class RecordReaderTests
{
    [Fact]
    public void ASaveFileIsShownWithEveryRecordItHolds()
    {
        // The last two entries are the odd ones. OfAnotherVersion is shown by its bare values,
        // without field names. The second VersionMemo is cut short, so it appears as its raw
        // bytes, 92A5, and gives the only fault; the records before it are still shown.
        var save = new FileStorageBinaryStructure
        {
            Version = "1.0.0",
            Saved = new(2026, 7, 1, 12, 0, 0, default),
            OwnerId = "mira",
            Data =
            [
                new("VersionMemo", Records.Write(new VersionMemo("9.0.0", "9.1.0"))),
                new("GuestHistoryHolder", Records.Write(new GuestHistoryHolder([new(new("Bob"), new(5), new(1, 2, 3))]))),
                new("OfAnotherVersion", [0x92, 1, 0xA1, 0x61]),
                new("VersionMemo", [0x92, 0xA5]),
            ],
        };
        var reader = new RecordReader();
        Assert.Equal(
            """
            FileStorageBinaryStructure
              Version: "1.0.0"
              Saved: 2026-07-01T12:00:00.0000000+00:00
              Data:
                - VersionMemo(Init: "9.0.0", Last: "9.1.0")
                - GuestHistoryHolder(History: [GuestHistory(Name: "Bob", Icon: 5, Color: Color32(R: 1, G: 2, B: 3, A: 255))])
                - OfAnotherVersion[1, "a"]
                - VersionMemo[92A5]
              OwnerId: "mira"
              Hash: none

            """,
            reader.Read(Records.Write(save), typeof(FileStorageBinaryStructure)).ToString());
        Assert.Equal(["VersionMemo is damaged: The data is shorter than it says."], reader.Faults);
    }

    /// <summary>
    /// Both expected texts are only beginnings. A value beyond the known fields is shown under its
    /// position, as in "2: 5", and a 7 in place of a text is shown but also reported.
    /// </summary>
    [Theory]
    [InlineData("IPlayer", "92 D200000000 95 91A141 91A3426F62 9105 94010203CCFF C3", "UserPlayer(Id: \"A\", Name: \"Bob\", ")]
    [InlineData("IPlayer", "92 09 9101", "Unknown 9[1]")]
    [InlineData("ZaboCore.VersionMemo", "93 A161 A162 05", "VersionMemo(Init: \"a\", Last: \"b\", 2: 5)")]
    [InlineData("VersionMemo", "92 07 A162", "VersionMemo(Init: 7, Last: \"b\")", "VersionMemo can't be read: ")]
    [InlineData("GameTitle", "05 06", "", "GameTitle ends before the last 1 bytes.")]
    public void FieldsHaveTheNamesOfTheirRecord(string type, string bytes, string shown, string? fault = null)
    {
        var reader = new RecordReader();
        // Spaces in the hex are only for reading. The name, with or without its namespace, must
        // find exactly one type.
        var value = reader.Read(Convert.FromHexString(bytes.Replace(" ", "")), Assert.Single(RecordTypes.Find(type)));
        Assert.StartsWith(shown, value.InOneLine());
        Assert.StartsWith(fault ?? "", string.Join(" ", reader.Faults));
        // An empty beginning fits any text, so this line is what demands that no fault is listed
        // when none is expected.
        Assert.Equal(fault != null, reader.Faults.Count > 0);
    }
}

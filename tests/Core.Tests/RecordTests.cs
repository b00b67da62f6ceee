/*
 * Pins the MessagePack bytes of records and how data is read that is shorter, longer, broken or
 * nested too deep. Saves depend on these bytes, so a change that breaks the first test also
 * changes the format.
 */
using Game;
using MessagePack;
using VelkCore;

namespace Ludaro.Core.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// 91 opens an array of one value. Numbers take the shortest form, so 200 is CC C8 and 300 is
    /// CD 01 2C, but Vector2Int writes each part as D2 and four bytes, even a 1.
    /// </summary>
    public static TheoryData<object, string> Layouts => new()
    {
        { new PlayerId(0), "9100" },
        { new PlayerId(-1), "91FF" },
        { new PlayerId(200), "91CCC8" },
        { new VelkMaster.RowNumber(300), "91CD012C" },
        { new StrokePoint(1.5f, new(2, 3), default), "93CA3FC0000092CA40000000CA4040000092CA00000000CA00000000" },
        { new LineStroke(null), "91C0" },
        { new LineStroke([]), "9190" },
        { new Color32(1, 200, 0, 255), "9401CCC800CCFF" },
        { new Vector2Int(1, -1), "92D200000001D2FFFFFFFF" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void RecordsHaveTheirExactBytes(object value, string bytes)
    {
        var written = MessagePackSerializer.Serialize(value.GetType(), value, Records.Options);
        Assert.Equal(bytes, Convert.ToHexString(written));
        var read = MessagePackSerializer.Deserialize(value.GetType(), written, Records.Options);
        Assert.Equal(value.ToString(), read!.ToString());
    }

    [Fact]
    public void ShortAndLongRecordsReadAndAnIdIsNeverNil()
    {
        Assert.Equal(0, Records.Read<PlayerId>(new byte[] { 0x90 }).Value);
        // The first of three values is used; the nested array and the 1 after it are skipped.
        Assert.Equal(5, Records.Read<PlayerId>(new byte[] { 0x93, 5, 0x91, 0xC0, 1 }).Value);
        // The second value has only its X of 2, so Y stays 0. The third has 0 and 1, and then a
        // nil and a text that are skipped.
        var point = Records.Read<StrokePoint>(Convert.FromHexString("9300" + "91CA40000000" + "9400CA3F800000C0A161"));
        Assert.Equal(new StrokePoint(0, new(2, 0), new(0, 1)), point);
        var failure = Assert.ThrowsAny<Exception>(() => Records.Read<PlayerId>(new byte[] { 0xC0 }));
        Assert.Equal("typecode is null, struct not supported", failure.GetBaseException().Message);
        Assert.Null(GeneratedResolver.Instance.GetFormatter<int[]>());
    }

    [Theory]
    [InlineData("DD7FFFFFFF")] // An array of two thousand million values that aren't there.
    [InlineData("92C6FFFFFFFF00")]
    [InlineData("91D9")]
    [InlineData("C1")]
    public void DataThatPromisesMoreThanItHoldsIsRefused(string bytes) =>
        Assert.Throws<MessagePackSerializationException>(() => Records.Read<LineStroke>(Convert.FromHexString(bytes)));

    [Fact]
    public void DataNests64LevelsDeepAtMostAlsoWhereItIsSkipped()
    {
        // The outer array is the first level and holds the 5 that is read. The other levels are in
        // its second value, which PlayerId skips, so skipping has to count them too.
        static byte[] Nested(int levels) => [0x92, 5, .. Enumerable.Repeat((byte)0x91, levels - 1), 0];
        Assert.Equal(5, Records.Read<PlayerId>(Nested(64)).Value);
        Assert.Throws<MessagePackSerializationException>(() => Records.Read<PlayerId>(Nested(65)));
    }
}

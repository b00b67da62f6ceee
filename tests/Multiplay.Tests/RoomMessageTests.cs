/*
 * Holds the byte layout of the room messages and of recorded rooms fixed, so that a change to
 * these types which other programs couldn't read is noticed. Layouts pairs each message with its
 * bytes in hex; the tests write with Records, compare, and read the bytes back. The format is
 * MessagePack: a message is an array of two, the key of its kind and then an array of its fields.
 */
using VelkCore;
using VelkMultiplay;
using static VelkMultiplay.RoomConnection;

namespace Ludaro.Multiplay.Tests;

public sealed class RoomMessageTests
{
    /// <summary>
    /// In the bytes an id is an array with one number, so this one is 91 07.
    /// </summary>
    private static readonly InRoomConnectionId Seven = new(7);

    /// <summary>
    /// For example 92 D200000003 92 03 C40101: an array of two, the kind 3 as a full 32-bit number,
    /// then two fields, the property 3 and one byte of content, 01. Null is C0. The spaces are only
    /// for the eye and are removed before comparing.
    /// </summary>
    public static TheoryData<IInternalRoomMessage, string> Layouts => new()
    {
        { new NormalRoomMessage(null), "92 D200000000 91 C0" },
        { new StoredRoomMessage(new CommandCode(300), [0xAB]), "92 D200000001 92 91CD012C C401AB" },
        { new DeleteStoredRoomMessage(new CommandCode(3), new CommandCode(uint.MaxValue)), "92 D200000002 92 9103 91CEFFFFFFFF" },
        { new SetRoomPropertyMessage(3, [1]), "92 D200000003 92 03 C40101" },
        { new SetMemberPropertyMessage(Seven, -1, []), "92 D200000004 93 9107 FF C400" },
        { new RequestSyncStateMessage(new InRoomConnectionId(-1), Map(1, 5)), "92 D200000005 92 91CFFFFFFFFFFFFFFFFF 81 01 C40105" },
        {
            new SyncRoomStateMessage(
                Map(2, 8),
                new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>> { [Seven] = Map(0, 9) },
                new Dictionary<InRoomConnectionId, int> { [Seven] = 200 }),
            "92 D200000006 93 81 02 C40108 81 9107 81 00 C40109 81 9107 CCC8"
        },
        {
            new SyncMessage([new SyncMessageInternal(Seven, new CommandCode(5), [1]), new SyncMessageInternal(Seven, default, null)]),
            "92 D200000007 91 92 93 9107 9105 C40101 93 9107 9100 C0"
        },
        { new SyncFinishedMessage(), "92 D200000008 90" },
        { new SyncJoinMemberMessage(Map(1, 5)), "92 D200000009 91 81 01 C40105" },
        { new CancelSyncMessage(2), "92 D20000000A 91 02" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MessagesHaveTheirExactBytes(IInternalRoomMessage message, string bytes)
    {
        var written = Records.Write(message);
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(written));
        // The way back: what was read from the expected bytes must give the same bytes when
        // written again.
        Assert.Equal(written, Records.Write(Read(bytes)));
    }

    /// <summary>Other versions may write keys shorter, leave fields out or add some.</summary>
    [Theory]
    [InlineData("92 03 92 03 C40101", "92 D200000003 92 03 C40101")]
    [InlineData("92 02 91 9103", "92 D200000002 92 9103 9100")]
    [InlineData("92 04 94 9107 01 C40101 93010203", "92 D200000004 93 9107 01 C40101")]
    [InlineData("92 08 81 01 02", "92 D200000008 90")]
    [InlineData("92 0B 91 05", "C0")]
    public void MessagesOfOtherVersionsAreRead(string bytes, string same) =>
        Assert.Equal(same.Replace(" ", ""), Convert.ToHexString(Records.Write(Read(bytes))));

    /// <summary>
    /// 93 begins an array of three where a message has exactly two. Extra fields inside a message
    /// are passed over, but here the whole is refused.
    /// </summary>
    [Fact]
    public void AUnionOfAnotherLengthIsRefused()
    {
        // The reader may wrap its error in others; the innermost one has the words that are
        // compared.
        var failure = Assert.ThrowsAny<Exception>(() => Read("93 03 90 90")).GetBaseException();
        Assert.Equal("Invalid Union data was detected. Type:global::VelkMultiplay.RoomConnection.IInternalRoomMessage", failure.Message);
    }

    [Fact]
    public void ARecordedRoomHasItsExactBytes()
    {
        var dump = new DumpRoomState(
            Map(5, 1),
            new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>> { [Seven] = Map(0, 9) },
            [new SyncMessage([new SyncMessageInternal(Seven, new CommandCode(100), [1])])]);
        // 93 is the record with three fields: 81 05 C40101 is room property 5, 81 9107 81 00
        // C40109 is property 0 of member 7, and the rest is one part with one stored message,
        // whose command 100 is 91 64.
        Assert.Equal("938105C401018191078100C40109919191939107" + "9164C40101", Convert.ToHexString(Records.Write(dump)));
    }

    private static Dictionary<int, byte[]> Map(int key, byte value) => new() { [key] = [value] };

    private static IInternalRoomMessage? Read(string bytes) =>
        Records.Read<IInternalRoomMessage?>(Convert.FromHexString(bytes.Replace(" ", "")));
}

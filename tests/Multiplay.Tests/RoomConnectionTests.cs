/*
 * Tests RoomConnection by itself, without a service process. Rooms with several members come from
 * the helpers of RoomTest, and rooms on this device run on OfflineRoomConnection. A test sends
 * something, lets frames pass so that it can arrive, and compares what Listen or a subscription
 * has gathered. Dropped holds what was thrown away on the way.
 */
using R3;
using VelkCore;
using VelkMultiplay;
using VelkMultiplay.Implement;
using static VelkMultiplay.RoomConnection;

namespace Ludaro.Multiplay.Tests;

public sealed class RoomConnectionTests : RoomTest
{
    [Fact]
    public void MessagesCountWhenTheyComeBack()
    {
        var room = Open();
        var heard = Listen(room.ReceivedMessages);
        room.SendMessage([1]);
        room.SendStoredMessage(new CommandCode(5), [2]);
        // No frame has passed since sending, so only the room's own joining is there. The sender
        // hears its messages when they come back, in the order sent, even though one is stored and
        // the other isn't.
        Assert.IsType<JoinMemberMessage>(Assert.Single(heard));
        Frames(2);
        Assert.Equal([1, 2], heard.OfType<RoomMessage>().Select(message => message.Bytes[0]));
    }

    [Fact]
    public void AnOwnChangeShowsAtOnceAndOnlyLaterOnesReplaceIt()
    {
        var room = Open();
        var other = Await(Join).Value;
        var (seen, seenByOther) = (new List<int?>(), new List<int?>());
        room.GetRoomProperty(1).Subscribe(bytes => seen.Add(bytes?[0]));
        other.GetRoomProperty(1).Subscribe(bytes => seenByOther.Add(bytes?[0]));

        // Both sides change the same property before any frame passes, so each has a change of its
        // own under way when the other's arrives.
        other.SetRoomProperty(1, [1]);
        room.SetRoomProperty(1, [2]);
        room.SetRoomProperty(1, [3]);
        room.SetRoomProperty(1, [3]);
        Frames(3);

        // The relay asks the host's line first.
        Assert.Equal([null, 2, 3, 1], seen);
        // For the other member its own 1 is the latest change: the 2 and 3 that arrive before it
        // comes back are not shown. In the room, 2 and 3 show at once, the repeated 3 adds
        // nothing, and the 1 that comes later replaces them.
        Assert.Equal([null, 1], seenByOther);
    }

    [Fact]
    public void AStrangersRubbishChangesNothingAndTheRoomGoesOn()
    {
        var room = Open();
        var heard = Listen(room.ReceivedMessages);
        var stranger = EnterByHand();
        // Neither content can be read at all: MessagePack has no meaning for 0xC1, and the second
        // is empty.
        stranger.Transport.SendMessage([room.Id], [0xC1]);
        stranger.Transport.SendMessage([room.Id], []);
        IInternalRoomMessage[] said =
        [
            new CancelSyncMessage(1), new SyncFinishedMessage(), new SyncRoomStateMessage(null, null, null), new SyncJoinMemberMessage(Nothing),
            new SetMemberPropertyMessage(room.Id, 1, [1]), new SetRoomPropertyMessage(1, [1]), new NormalRoomMessage([7]),
        ];
        // The same seven messages go to the host alone and then to everyone. They can be read, but
        // this sender has no right to say them.
        stranger.Tell(room, said);
        stranger.TellAll(said);
        room.SendMessage([8]);
        Frames(3);
        // Sixteen were sent, two unreadable and twice seven readable, and five are recorded here.
        // The room's own message, sent after them, still arrives.
        Assert.Equal(5, Dropped.Count);
        Assert.Equal([8], Assert.Single(heard.OfType<RoomMessage>()).Bytes);
        Assert.Null(room.GetRoomProperty(1).CurrentValue);
        Assert.Null(room.GetMemberProperty(room.Id, 1).CurrentValue);
        Assert.Equal([room.Id], room.Members.CurrentValue);
        Assert.Empty(stranger.Received);
    }

    [Fact]
    public void ARecordedRoomOpensAgainOnThisDevice()
    {
        // The id of the member in the recording, which differs from the one that the reopened room
        // gives.
        var old = new InRoomConnectionId(9);
        var dump = new DumpRoomState(
            new Dictionary<int, byte[]> { [5] = [1] },
            new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>> { [old] = new Dictionary<int, byte[]> { [0] = [4] } },
            [Part(1, 2), Part(3)]);
        var room = Await(() => ConnectHost(new OfflineRoomConnection(), null!, Nothing, Nothing, dump)).Value;
        var heard = Listen(room.ReceivedMessages);
        Frames();
        Assert.All(heard.OfType<RoomMessage>(), message => Assert.Equal(RoomMessageType.Stored, message.Type));
        // The two parts hold 1, 2 and 3; they are joined in their order, and SyncedMessage comes
        // only after the last of them.
        Assert.Equal([1, 2, 3], heard.OfType<RoomMessage>().Select(message => message.Bytes[0]));
        Assert.IsType<SyncedMessage>(heard[^1]);
        Assert.Equal([room.Id], room.Members.CurrentValue);
        // The property was recorded for member 9 and now belongs to the room's own member, who
        // takes that place.
        Assert.Equal([4], room.GetMemberProperty(room.Id, 0).CurrentValue);
        Assert.Equal([1], room.GetRoomProperty(5).CurrentValue);

        // The recording has to hold the properties of exactly one member. Null fails the same
        // check as a wrong count does.
        dump = dump with { MemberProperty = null };
        var failure = Assert.Throws<ArgumentException>(
            () => Await(() => ConnectHost(new OfflineRoomConnection(), null!, Nothing, Nothing, dump)));
        Assert.Equal("dumpRoomState.MemberProperty.Count != 1", failure.Message);

        SyncMessage Part(params byte[] stored) =>
            new([.. stored.Select(value => new SyncMessageInternal(old, new CommandCode(100), [value]))]);
    }

    [Fact]
    public void ARoomOnThisDeviceEndsWhenItIsLeft()
    {
        var room = Await(() => ConnectHost(new OfflineRoomConnection(), new Doorkeeper(null), Nothing, Nothing)).Value;
        var heard = Listen(room.ReceivedMessages);
        Assert.True(Await(room.Disconnect).IsSuccess);
        Frames();
        Assert.IsType<DisconnectedMessage>(heard[^1]);
        // After leaving, sending fails at once instead of being lost silently. Dispose may still
        // follow.
        Assert.Equal("_disconnected", Assert.Throws<InvalidOperationException>(() => room.SendMessage([1])).Message);
        room.Dispose();
        Assert.Empty(Dropped);
    }
}

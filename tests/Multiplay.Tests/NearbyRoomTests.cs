/*
 * Runs whole nearby rooms over Air, which links devices inside the test and sets how large a
 * message may be. OpenNearby and JoinNearby build a real host and guest on such a device. Where a
 * test needs a peer that breaks the rules or falls silent, it uses the bare device and writes the
 * link records itself. Time passes only as Frames and Pass move the loop, so limits of about 30
 * seconds are tested without waiting for them.
 */
using System.Buffers.Binary;
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkMultiplay;
using VelkMultiplay.Ble;
using VelkMultiplay.Implement;
using static VelkMultiplay.RoomConnection;

namespace Ludaro.Multiplay.Tests;

public sealed class NearbyRoomTests : RoomTest
{
    /// <summary>
    /// So small that a stored message of 300 bytes needs more than 15 pieces, as each piece also
    /// carries its own record around the bytes.
    /// </summary>
    private const int SmallLink = 20;

    private static readonly RoomId Code = new("ABC123");

    [Fact]
    public void PeopleOnSmallLinksHoldTheSameRoom()
    {
        var air = new Air(SmallLink);
        var host = OpenNearby(air.Add("host"));
        var busy = air.Add("busy");
        // The joining guest has to get through these refusals without losing or reordering its
        // pieces.
        busy.Refusals = 30;
        var first = JoinNearby(busy);
        host.SetRoomProperty(1, new byte[100]);
        host.SendStoredMessage(new CommandCode(5), new byte[300]);
        first.SendStoredMessage(new CommandCode(5), new byte[200]);
        // Joins after the property and both stored messages were sent, so it can know them only
        // from the state it is given on entry.
        var second = JoinNearby(air.Add("second"));
        IRoomConnection[] all = [host, first, second];
        var heard = all.Select(room => Listen(room.ReceivedMessages)).ToArray();
        Frames(3);
        // Everybody speaks in the same frame, 50 bytes filled with the own number. The size tells
        // these messages from the stored ones of 300 and 200 when they are checked below.
        foreach (var room in all)
            room.SendMessage([.. Enumerable.Repeat((byte)room.Id.Value, 50)]);
        Frames(60);

        Assert.Equal([0, 1, 2], all.Select(room => (int)room.Id.Value));
        Assert.All(all, room => Assert.Equal([new(0), new(1), new(2)], room.Members.CurrentValue));
        Assert.All(all, room => Assert.Equal(100, room.GetRoomProperty(1).CurrentValue!.Length));
        Assert.All(heard, messages => Assert.Equal([300, 200], Sizes(messages).Where(size => size > 50).Order().Reverse()));
        // Which order comes out doesn't matter, but it must be the same for everyone, the host
        // included.
        Assert.All(heard, messages => Assert.Equal(Order(heard[0]), Order(messages)));

        first.Dispose();
        Frames(3);
        var third = JoinNearby(air.Add("third"));
        // Number 1 is free again but isn't given out a second time, so what the first guest sent
        // can't be taken for the newcomer's.
        Assert.Equal(3u, third.Id.Value);
        Assert.All([host, second, third], room => Assert.Equal([new(0), new(2), new(3)], room.Members.CurrentValue));
        Assert.Empty(Dropped);

        static IEnumerable<int> Sizes(List<IRoomMessage> messages) =>
            messages.OfType<RoomMessage>().Select(message => message.Bytes.Length);
        static IEnumerable<ulong> Order(List<IRoomMessage> messages) =>
            messages.OfType<RoomMessage>().Where(message => message.Bytes.Length == 50).Select(message => message.Sender.Value);
    }

    [Fact]
    public void WhoIsNotLetInHearsNothingAndChangesNothing()
    {
        var air = new Air(500);
        var host = OpenNearby(air.Add("host"));
        var guest = JoinNearby(air.Add("guest"));
        var stranger = air.Add("stranger");
        var number = 0;
        // The host finds and connects this device, but the device never asks for the room's state,
        // which is what makes a guest a member.
        Do(() => stranger.StartAdvertising(Code.Value));
        Frames(3);

        Say(new SyncJoinMemberMessage(Nothing));
        Say(new SetRoomPropertyMessage(1, [9]));
        Say(new StoredRoomMessage(new CommandCode(5), [9]));
        host.SendMessage([1]);
        guest.SendMessage([2]);
        Frames(5);
        // The stranger gets the greeting of the link and no more: neither [1] nor [2] is passed on
        // to it.
        Assert.Equal(
            [typeof(RoomInitState), typeof(VelkMultiplay.Ble.JoinMemberMessage)],
            stranger.Received.Select(bytes => Records.Read<MessageFromHost>(bytes).GetType()));
        Assert.All([host, guest], room => Assert.Null(room.GetRoomProperty(1).CurrentValue));
        Assert.All([host, guest], room => Assert.Equal(2, room.Members.CurrentValue.Length));

        // It asks at last: from now on it hears what is said.
        Ask(new RequestSyncStateMessage(default, Nothing));
        Frames(5);
        guest.SendMessage([3]);
        Frames(5);
        // Two layers have to be opened: the link's InternalMessage and the room message in its
        // bytes. Just [3] may be there, as [1] and [2] were said before it asked.
        Assert.Equal([3], Assert.Single(stranger.Received.Select(bytes => Records.Read<MessageFromHost>(bytes)).OfType<InternalMessage>()
            .Select(message => Records.Read<IInternalRoomMessage>(message.Bytes)).OfType<NormalRoomMessage>()).Bytes);

        // Packs a room message into a link record, as a real guest does, with a number that rises
        // by one each time. Say addresses everybody and Ask only the host.
        void Say(IInternalRoomMessage message) => Do(() =>
            stranger.NotifyCentral("host", Records.Write<MessageFromGuest>(new SendMessageAllRequest(Records.Write(message), ++number))));
        void Ask(IInternalRoomMessage message) => Do(() => stranger.NotifyCentral(
            "host", Records.Write<MessageFromGuest>(new SendMessageRequest([host.Id], Records.Write(message), ++number))));
    }

    [Theory]
    [InlineData("rubbish", false)]
    [InlineData("many requests", true)]
    [InlineData("an endless record", true)]
    [InlineData("records in records", true)]
    [InlineData("nothing", true)]
    public void AGuestThatMisbehavesNeverEndsTheRoom(string what, bool isDropped)
    {
        // Large enough for the records below to pass in one message, so their size reaches the
        // host's own checks.
        var air = new Air(200_000);
        var host = OpenNearby(air.Add("host"));
        var stranger = air.Add("stranger");
        Do(() => stranger.StartAdvertising(Code.Value));
        Frames(3);
        var isOut = false;
        stranger.MessageStream.Subscribe(message => isOut |= message.Type == NativeMessageType.DisconnectedFromCentral);

        // Single unreadable messages are tolerated, while a flood, a record of 380,000 bytes that
        // still has no last piece, deep nesting and silence cost the stranger its connection.
        byte[][] sent = what switch
        {
            "rubbish" => [[0xC1], [], [0xC0], Records.Write(7)],
            "many requests" => [.. Enumerable.Repeat(Records.Write<MessageFromGuest>(new SendMessageAllRequest([0xC0], 1)), 20)],
            "an endless record" =>
                [.. Enumerable.Repeat(Records.Write<MessageFromGuest>(new SegmentedMessage(false, new byte[190_000])), 2)],
            "records in records" => [Wrap(levels: 15_000)],
            _ => [],
        };
        Do(() => Array.ForEach(sent, bytes => stranger.NotifyCentral("host", bytes.Length == 0 ? [0xC1] : bytes)));
        // Silence is punished only after about 30 seconds; the other cases must show their effect
        // within one.
        Pass(sent.Length == 0 ? 31 : 1);
        Assert.Equal(isDropped, isOut);
        // The room goes on in all cases: a new guest gets in and sees the host and itself, and the
        // stranger isn't counted even if still connected.
        Assert.Equal(2, JoinNearby(air.Add("guest")).Members.CurrentValue.Length);

        // Each is the last piece of a record, which is itself the last piece of a record.
        static byte[] Wrap(int levels)
        {
            byte[] head = [0x92, 0xD2, 0, 0, 0, 2, 0x92, 0xC3, 0xC6];
            // 9 bytes of head and 4 of length make 13 a level, so 15,000 levels take 195,000 bytes
            // and still fit the link.
            var size = head.Length + sizeof(int);
            var record = new byte[levels * size];
            for (var at = 0; at < record.Length; at += size)
            {
                head.CopyTo(record, at);
                // The length covers all deeper levels: 194,987 at the first, 13 less at each next
                // one and 0 at the last.
                BinaryPrimitives.WriteInt32BigEndian(record.AsSpan(at + head.Length), record.Length - at - size);
            }
            return record;
        }
    }

    [Theory]
    [InlineData(0, false, JoinRoomExceptionReason.NotExists)]
    [InlineData(0, true, JoinRoomExceptionReason.Unknown)]
    [InlineData(14, true, JoinRoomExceptionReason.Unknown)]
    public void JoiningFailsWithoutAHostOrWithoutRoomOnTheLink(int mtu, bool isThere, JoinRoomExceptionReason expected)
    {
        var air = new Air(mtu);
        if (isThere)
            OpenNearby(air.Add("host"));
        var joining = Await(() => BleRoomGuestConnection2.Connect(Code, air.Add("guest")));
        Assert.Equal(expected, Assert.IsType<JoinRoomException>(joining.Exception).Reason);
        // Without a host the search runs its full time of about 30 seconds; a link that is too
        // small must be reported sooner.
        Assert.Equal(!isThere, Host.Loop.Time.Elapsed > 29);
    }

    [Fact]
    public void TheSearchCanBeGivenUp()
    {
        var guest = new Air(500).Add("guest");
        using var search = new CancellationTokenSource();
        // Do returns the running task here and doesn't wait for its end, so the search can be
        // cancelled halfway.
        var joining = Do(() => BleRoomGuestConnection2.Connect(Code, guest, search.Token));
        Pass(2);
        Assert.False(joining.IsCompleted);
        Do(search.Cancel);
        Assert.False(Await(() => joining).IsSuccess);
        // Far below the time a search without a host takes by itself, so it was the cancelling
        // that ended it.
        Assert.InRange(Host.Loop.Time.Elapsed, 2, 5);
    }

    [Fact]
    public void AGuestLeavesAHostThatFallsSilentAndListensToNobodyElse()
    {
        var air = new Air(500);
        var (host, guest, other) = (air.Add("host"), air.Add("guest"), air.Add("other"));
        // A bare device plays the host, because a real one would not fall silent.
        Do(host.StartScan);
        host.MessageStream.Where(message => message.Type == NativeMessageType.ScanResponse)
            .Subscribe(message => host.ConnectToPeripheral(message.Address));
        var room = Await(() => BleRoomGuestConnection2.Connect(Code, guest)).Value;
        var heard = Listen(room.ReceivedMessages);
        Do(() =>
        {
            // The greeting gives the guest number 4. The farewell that follows comes from another
            // device and must be ignored, or the room would end at once.
            host.WriteToPeripheral("guest", Records.Write<MessageFromHost>(new RoomInitState(new(0), [new(0)], new(4))));
            other.ConnectToPeripheral("guest");
            other.WriteToPeripheral("guest", Records.Write<MessageFromHost>(new VelkMultiplay.Ble.DisconnectedMessage()));
        });
        // Still in the room after 29 seconds of silence, and out of it after 31.
        Pass(29);
        Assert.Equal(4u, room.Id.Value);
        Assert.IsType<ImplementRoomInitState>(Assert.Single(heard));
        Pass(2);
        Assert.IsType<ImplementDisconnectedMessage>(heard[^1]);
    }

    /// <summary>
    /// Two stages, as for a guest: first the link between the devices, then the room on top of it.
    /// </summary>
    private IRoomConnection OpenNearby(INativeController device) => Await(async () =>
        (await ConnectHost((await BleRoomHostConnection2.Connect(Code, device)).Value, new Doorkeeper(null), Nothing, Nothing)).Value);

    private IRoomConnection JoinNearby(INativeController device) => Await(async () =>
        (await ConnectGuest((await BleRoomGuestConnection2.Connect(Code, device)).Value, new Doorkeeper(null), Nothing)).Value);
}

/*
 * Defines the records that travel between host and guest, with one interface for each direction.
 * The two formatters give every type a number within its direction, and the keys fix the place of
 * each field. Both devices have to agree on these numbers, so changing one breaks the exchange
 * with a device that still uses the old one.
 */
using MessagePack;

namespace VelkMultiplay.Ble;

/// <summary>What a guest sends to the host.</summary>
[MessagePackFormatter(typeof(MessageFromGuestFormatter))]
public interface MessageFromGuest;

/// <summary>What the host sends to a guest.</summary>
[MessagePackFormatter(typeof(MessageFromHostFormatter))]
public interface MessageFromHost;

/// <summary>To be passed on to some members.</summary>
[MessagePackObject]
public sealed record SendMessageRequest(
    [property: Key(0)] InRoomConnectionId[]? Target, [property: Key(1)] byte[]? Payload, [property: Key(2)] int MessageId)
    : MessageFromGuest;

/// <summary>To be passed on to all members.</summary>
[MessagePackObject]
public sealed record SendMessageAllRequest([property: Key(0)] byte[]? Payload, [property: Key(1)] int MessageId) : MessageFromGuest;

/// <summary>The first thing that a guest hears.</summary>
[MessagePackObject]
public sealed record RoomInitState(
    [property: Key(0)] InRoomConnectionId Host, [property: Key(1)] InRoomConnectionId[]? Members,
    [property: Key(2)] InRoomConnectionId PeripheralId) : MessageFromHost;

/// <summary>
/// Made by Relay, which takes the sender from the link and not from the request; the number is the
/// one that the sender has given.
/// </summary>
[MessagePackObject]
public sealed record InternalMessage(
    [property: Key(0)] InRoomConnectionId Sender, [property: Key(1)] byte[]? Bytes, [property: Key(2)] int MessageId) : MessageFromHost;

/// <summary>
/// Goes to the newcomer too, behind its RoomInitState, so a guest also reads about its own joining.
/// </summary>
[MessagePackObject]
public sealed record JoinMemberMessage([property: Key(0)] InRoomConnectionId Id) : MessageFromHost;

[MessagePackObject]
public sealed record LeaveMemberMessage([property: Key(0)] InRoomConnectionId Id) : MessageFromHost;

[MessagePackObject]
public sealed record HostChangedMessage([property: Key(0)] InRoomConnectionId Id) : MessageFromHost;

[MessagePackObject]
public sealed record DisconnectedMessage : MessageFromHost;

/// <summary>A piece of a record that is too long for the link.</summary>
[MessagePackObject]
public sealed record SegmentedMessage([property: Key(0)] bool IsLastSegment, [property: Key(1)] byte[]? Segment)
    : MessageFromHost, MessageFromGuest;

/// <summary>
/// Carries nothing, as its arrival is all that counts.
/// </summary>
[MessagePackObject]
public sealed record HeartbeatMessage : MessageFromHost, MessageFromGuest;

/// <summary>
/// SegmentedMessage and HeartbeatMessage are 2 and 3 here but 6 and 7 from the host, so a record
/// has to be read as the interface it was written as.
/// </summary>
public sealed class MessageFromGuestFormatter : UnionFormatter<MessageFromGuest>
{
    public MessageFromGuestFormatter()
    {
        Add<SendMessageRequest>(0);
        Add<SendMessageAllRequest>(1);
        Add<SegmentedMessage>(2);
        Add<HeartbeatMessage>(3);
    }
}

/// <summary>
/// A new type needs a number of its own here; moving the others would change what existing records
/// mean.
/// </summary>
public sealed class MessageFromHostFormatter : UnionFormatter<MessageFromHost>
{
    public MessageFromHostFormatter()
    {
        Add<RoomInitState>(0);
        Add<InternalMessage>(1);
        Add<JoinMemberMessage>(2);
        Add<LeaveMemberMessage>(3);
        Add<HostChangedMessage>(4);
        Add<DisconnectedMessage>(5);
        Add<SegmentedMessage>(6);
        Add<HeartbeatMessage>(7);
    }
}

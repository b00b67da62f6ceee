/*
 * Turns the native Bluetooth events of a guest into messages about the room. The guest advertises
 * the room's code as a peripheral until a central connects; that one becomes the host, and
 * HandleLink starts sending and the heartbeat. From then on, what the host writes is decoded from
 * Base64 into a record and passed on through Tell. Long records arrive in segments, which Join
 * puts together and sends through the same Handle. Failed steps and a lost host end in Leave.
 */
using System.Diagnostics;
using System.Globalization;

namespace VelkMultiplay.Ble;

// What the guest hears from the host.
public sealed partial class BleRoomGuestConnection2
{
    private readonly SegmentBuffer segmentedMessage = new();
    private Heartbeat? heartbeatStream;
    /// <summary>
    /// Null until a central has connected with enough room. The events below tell by it whether the
    /// guest is still looking for a host or already has one.
    /// </summary>
    private string? hostAddress;

    private void Handle(NativeMessage message)
    {
        switch (message.Type)
        {
            case NativeMessageType.StartPeripheralResult:
                if (message.Success && hostAddress == null)
                    nativeController.StartAdvertising(RoomId.Value);
                else
                    Leave();
                break;
            case NativeMessageType.AdvertiseResult:
                if (!message.Success || hostAddress != null)
                    Leave();
                break;
            // Once there is a host, further centrals are ignored, and so is what they write or
            // that they disconnect.
            case NativeMessageType.ConnectedByCentral:
                if (!message.Success)
                    Leave();
                else if (hostAddress == null)
                    HandleLink(message);
                break;
            case NativeMessageType.WrittenByCentral:
                if (!message.Success || hostAddress == null)
                    Leave();
                else if (message.Address == hostAddress)
                    Handle(Records.Read<MessageFromHost?>(Convert.FromBase64String(message.Message)));
                break;
            case NativeMessageType.NotifyReady:
                if (message.Success)
                    notifyReady = Stopwatch.GetTimestamp();
                else
                    Leave();
                break;
            case NativeMessageType.DisconnectedFromCentral:
                if (hostAddress != null && message.Address == hostAddress)
                    Leave();
                break;
            case NativeMessageType.BluetoothTurnOff:
                Leave();
                break;
            // Types within this range that have no case above are passed over silently; only those
            // outside it throw.
            case < NativeMessageType.ScanResponse or > NativeMessageType.BluetoothTurnOff:
                throw new ArgumentOutOfRangeException(nameof(message), message.Type, null);
        }
    }

    /// <summary>A link without room for a piece of a record is of no use.</summary>
    private void HandleLink(NativeMessage message)
    {
        // The event's text carries the size as a number. It goes straight into the field, which is
        // therefore overwritten even when the link is refused.
        if (!int.TryParse(message.Message, CultureInfo.InvariantCulture, out mtuSize) || !Cutter.Fits(mtuSize))
        {
            Leave();
            return;
        }
        // Set before anything is started, since writes are only accepted from a known host.
        hostAddress = message.Address;
        nativeController.StopAdvertising();
        connected.TrySetResult();
        heartbeatStream = new Heartbeat();
        SendQueue().Detach();
        // Both directions are watched: the guest sends its own beats, and leaves when Watch misses
        // those of the host.
        Heartbeat.Send(() => Send(new HeartbeatMessage()), lifetime).Detach();
        heartbeatStream.Watch(Leave, lifetime).Detach();
    }

    private void Handle(MessageFromHost? messageFromHost)
    {
        switch (messageFromHost)
        {
            case DisconnectedMessage:
                Tell(new ImplementDisconnectedMessage());
                break;
            case HostChangedMessage change:
                Tell(new ImplementHostChangedMessage(change.Id));
                break;
            case InternalMessage message:
                Tell(new ImplementInternalMessage(message.Sender, message.MessageId, message.Bytes));
                break;
            case JoinMemberMessage arrival:
                Tell(new ImplementJoinMemberMessage(arrival.Id));
                break;
            case LeaveMemberMessage leave:
                Tell(new ImplementLeaveMemberMessage(leave.Id));
                break;
            // The guest learns its own id only here, before the room's state is told. A missing
            // member list counts as empty.
            case RoomInitState room:
                Id = room.PeripheralId;
                Tell(new ImplementRoomInitState(room.Host, room.Members ?? []));
                break;
            case SegmentedMessage segment:
                Join(segment);
                break;
            case HeartbeatMessage:
                // Not null here: records are only read once there is a host, and HandleLink
                // creates the heartbeat in the same call that sets the address.
                heartbeatStream!.Tick();
                break;
            // A record that reads as null ends up here, too.
            default:
                throw new ArgumentOutOfRangeException(nameof(messageFromHost), messageFromHost, null);
        }
    }

    private void Join(SegmentedMessage segment)
    {
        try
        {
            // A completed record is handled as if it had come in one piece.
            segmentedMessage.Add(segment, record => Handle(Records.Read<MessageFromHost?>(record)));
        }
        catch (EndlessRecordException)
        {
            // Leaves first, then lets the exception go on to the caller: the connection is given
            // up whatever happens to the exception.
            Leave();
            throw;
        }
    }
}

/*
 * Turns messages of the native controller into steps of the room. A scan response leads to a
 * connection attempt, its answer to HandleLink, and a fitting link to Admit. Data from a guest is
 * read as a record and sorted by the second Handle, which joins segments, notes heartbeats and
 * leaves it to Pass who may hear the rest.
 */
using System.Globalization;

namespace VelkMultiplay.Ble;

// What the host hears from nearby.
public sealed partial class BleRoomHostConnection2
{
    private const int MostRequests = 10;

    /// <summary>
    /// Addresses with an attempt under way. Scans report the same device repeatedly, and Add
    /// returns false for a repeat, so each gets one attempt at a time.
    /// </summary>
    private readonly HashSet<string> inProcessOfConnecting = [];

    private void Handle(NativeMessage message)
    {
        var guest = guests.Find(guest => guest.Address == message.Address);
        switch (message.Type)
        {
            case NativeMessageType.ScanResponse:
                if (message.Success && message.Message == RoomId.Value && guest == null && inProcessOfConnecting.Add(message.Address))
                    nativeController.ConnectToPeripheral(message.Address);
                break;
            case NativeMessageType.ConnectResponse:
                // Remove stands first so that the address is freed whatever the outcome, and a
                // later scan response can try again after a failure.
                if (inProcessOfConnecting.Remove(message.Address) && guest == null)
                    HandleLink(message);
                break;
            case NativeMessageType.WriteResponse when guest != null:
                if (message.Success)
                    guest.WriteCompletionSource?.TrySetResult();
                else
                    Drop(guest);
                break;
            case NativeMessageType.ReadResponse when guest != null:
                Handle(guest, Records.Read<MessageFromGuest?>(Convert.FromBase64String(message.Message)));
                break;
            case NativeMessageType.DisconnectedFromPeripheral when guest != null:
                Drop(guest);
                break;
            case NativeMessageType.BluetoothTurnOff:
                End();
                break;
            // Only numbers outside the enum throw, such as a 99 that Enum.TryParse has accepted.
            // Known types without a case or without a linked guest are passed over.
            case < NativeMessageType.ScanResponse or > NativeMessageType.BluetoothTurnOff:
                throw new ArgumentOutOfRangeException(nameof(message), message.Type, null);
        }
    }

    /// <summary>A link without room for a piece of a record is of no use.</summary>
    private void HandleLink(NativeMessage message)
    {
        if (message.Success && int.TryParse(message.Message, CultureInfo.InvariantCulture, out var mtu) && Cutter.Fits(mtu))
            Admit(message.Address, mtu);
        else
            nativeController.DisconnectFromPeripheral(message.Address);
    }

    private void Handle(GuestMember2 guest, MessageFromGuest? messageFromGuest)
    {
        switch (messageFromGuest)
        {
            case SendMessageAllRequest request:
                Pass(guest, null, request.Payload, request.MessageId);
                break;
            case SendMessageRequest request:
                // A missing list becomes an empty one, since null would mean everyone.
                Pass(guest, request.Target ?? [], request.Payload, request.MessageId);
                break;
            case SegmentedMessage segment:
                Join(guest, segment);
                break;
            case HeartbeatMessage:
                // No other message resets the silence, so a guest has to send heartbeats even
                // while it talks.
                guest.HeartbeatStream.Tick();
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(messageFromGuest), messageFromGuest, null);
        }
    }

    /// <summary>Guests speak to all or to the host; whoever isn't admitted only to the host, and has little to say.</summary>
    private void Pass(GuestMember2 guest, InRoomConnectionId[]? to, byte[]? bytes, int number)
    {
        // An admitted guest 1 that writes to 2 and 0 reaches only the host, and one that writes to
        // 2 alone reaches nobody. Before admission each request counts, even one to all that isn't
        // passed on: the tenth is still handled, the eleventh drops the guest.
        if (guest.IsAdmitted && to == null)
            Relay(guest.Id, to, bytes, number);
        else if (!guest.IsAdmitted && ++guest.Requests > MostRequests)
            Drop(guest);
        else if (to?.Contains(Id) == true)
            Relay(guest.Id, [Id], bytes, number);
    }

    private void Join(GuestMember2 guest, SegmentedMessage segment)
    {
        try
        {
            // The joined record goes through Handle again, as if it had come in one piece.
            guest.SegmentedMessage.Add(segment, record => Handle(guest, Records.Read<MessageFromGuest?>(record)));
        }
        catch (EndlessRecordException)
        {
            Drop(guest);
            throw;
        }
    }
}

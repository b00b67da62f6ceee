/*
 * Keeps the linked guests and carries records to them. Admit, called for a new link, adds a member
 * and starts its tasks for writing, heartbeats and admission, which all end with the guest or the
 * room. Relay and WriteAll only fill the queues of the guests; Send empties each queue piece by
 * piece, waiting for the answer to every write. Drop announces that a guest is gone and leaves the
 * cleaning up to Unlink.
 */
namespace VelkMultiplay.Ble;

// Who is linked to the host, and what they get.
public sealed partial class BleRoomHostConnection2
{
    /// <summary>How long a guest may take until the room lets it in.</summary>
    private const double SecondsToAsk = 30;

    private static readonly SegmentCutter<MessageFromHost> Cutter = new(overhead: 11);

    private readonly List<GuestMember2> guests = [];
    /// <summary>
    /// Raised before use and never lowered, so the first guest is 1, and an id isn't given again
    /// after its guest has left.
    /// </summary>
    private ulong lastGuestId;

    private void Admit(string address, int mtu)
    {
        var guest = new GuestMember2(new InRoomConnectionId(++lastGuestId), address, mtu);
        guests.Add(guest);
        var token = CancellationTokenSource.CreateLinkedTokenSource(lifetime, guest.CreateCancellationToken()).AddTo(guest).Token;
        Send(guest, token).Detach();
        Heartbeat.Send(() => guest.WriteQueue.Writer.TryWrite(Write(new HeartbeatMessage())), token).Detach();
        guest.HeartbeatStream.Watch(() => Drop(guest), token).Detach();
        AwaitAdmission(guest, token).Detach();

        // The guest is in the list by now, so with 1 and 2 present, guest 3 reads the members 1,
        // 2, 3, 0. This is queued before the join message, which goes to the newcomer as well.
        guest.WriteQueue.Writer.TryWrite(Write(new RoomInitState(Id, [.. guests.Select(member => member.Id), Id], guest.Id)));
        WriteAll(new JoinMemberMessage(guest.Id));
        Tell(new ImplementJoinMemberMessage(guest.Id));
    }

    private async Task AwaitAdmission(GuestMember2 guest, CancellationToken token)
    {
        await Frame.Delay(SecondsToAsk, token);
        if (!guest.IsAdmitted)
            Drop(guest);
    }

    /// <summary>The guest may be gone already.</summary>
    private void Drop(GuestMember2 guest)
    {
        // Silence, a failed write, a lost link and a kick can all lead here for the same guest;
        // only the first may announce it.
        if (!guests.Contains(guest))
            return;
        guest.WriteQueue.Writer.TryWrite(Write(new DisconnectedMessage()));
        WriteAll(new LeaveMemberMessage(guest.Id));
        Tell(new ImplementLeaveMemberMessage(guest.Id));
        Unlink(guest);
    }

    private void Unlink(GuestMember2 guest)
    {
        // Once it is off the list, a late message from its address finds no guest and so doesn't
        // lead to Drop.
        guests.Remove(guest);
        nativeController.DisconnectFromPeripheral(guest.Address);
        guest.Dispose();
    }

    /// <summary>Passes on what a member says, in the order in which it comes here.</summary>
    /// <param name="to">None: to everyone, the sender included.</param>
    private void Relay(InRoomConnectionId sender, InRoomConnectionId[]? to, byte[]? bytes, int number)
    {
        var record = Write(new InternalMessage(sender, bytes, number));
        // A given list decides alone, so the host can answer a guest that isn't admitted yet; an
        // empty list reaches nobody. The queues share one array, which mustn't be changed.
        foreach (var guest in guests.Where(guest => to?.Contains(guest.Id) ?? guest.IsAdmitted))
            guest.WriteQueue.Writer.TryWrite(record);
        if (to == null || to.Contains(Id))
            Tell(new ImplementInternalMessage(sender, number, bytes, IsForAll: to == null));
    }

    private void WriteAll(MessageFromHost message)
    {
        var record = Write(message);
        foreach (var guest in guests)
            guest.WriteQueue.Writer.TryWrite(record);
    }

    private async Task Send(GuestMember2 guest, CancellationToken token)
    {
        await foreach (var record in guest.WriteQueue.Reader.ReadAll(token))
        {
            foreach (var piece in Cutter.Cut(record, guest.MtuSize))
            {
                // Set before the write, because the answer completes whatever source is there when
                // it comes.
                guest.WriteCompletionSource = new TaskCompletionSource();
                nativeController.WriteToPeripheral(guest.Address, piece);
                await guest.WriteCompletionSource.Task.WaitAsync(token);
            }
        }
    }

    private static byte[] Write(MessageFromHost message) => Records.Write(message);
}

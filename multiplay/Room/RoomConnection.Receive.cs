/*
 * Takes what the transport delivers, one record at a time, and turns it into changes of the room
 * and events for the game. Content passes a duplicate check, is decoded and then sorted by the
 * second Handle: requests and answers of the handover go to Answer and HandleAnswer, the rest to
 * Apply, where the validator decides. Until this member holds the room, such changes and
 * departures wait in incoming, and Open replays them after loading.
 */
using Ludaro.Engine;
using VelkCore;
using VelkMultiplay.Implement;

namespace VelkMultiplay;

// How a message takes effect.
public sealed partial class RoomConnection
{
    /// <summary>Handles one record after the other. One that can't be handled is dropped and reported, and the room goes on.</summary>
    private async Task Listen()
    {
        await foreach (var message in transport.ReceivedMessages.WithCancellation(lifetime))
            MainLoop.Current.Guard(() => Handle(message));
    }

    private void Handle(IImplementRoomMessage message)
    {
        switch (message)
        {
            case ImplementRoomInitState room:
                host.Value = room.Host;
                foreach (var id in room.Members)
                    state.Enter(id);
                isInitialized = true;
                break;
            case ImplementInternalMessage content:
                // The number is noted before the bytes are decoded, so an unreadable message is
                // used up too. After 7 from one sender, another 7 or a 5 is dropped, while 9
                // passes despite the gap.
                if (state.IsNew(content.Sender, content.Id))
                    Handle(content, Records.Read<IInternalRoomMessage?>(content.Bytes));
                break;
            // TellAll sends admissions of this member itself to time the line, and here they
            // return. This has to stand before the general case, which would hand them to Tell.
            case ImplementAdmittedMessage admitted when admitted.Id == Id:
                uplink?.Return(Milliseconds);
                break;
            case ImplementAdmittedMessage admitted:
                // Has an effect only where Answer has admitted the id before: otherwise Arriving
                // holds no properties for it and BeginAnswer gives no mark.
                Tell(admitted.Id);
                break;
            case ImplementJoinMemberMessage arrival:
                state.Enter(arrival.Id);
                break;
            // A departure waits along with the messages, so that what the member said before can
            // still apply. Open meets it as a null message.
            case ImplementLeaveMemberMessage leave when incoming != null:
                incoming.HoldBack(leave.Id);
                break;
            case ImplementLeaveMemberMessage leave:
                Leave(leave.Id);
                break;
            case ImplementHostChangedMessage change:
                host.Value = change.Id;
                Emit(new HostChangedMessage(change.Id));
                // Whoever was let in by the last host is a null entry in Arriving here.
                // AwaitRequest sends away those who are still null after 20 seconds.
                if (change.Id == Id)
                {
                    foreach (var waiting in state.Arriving.Keys)
                        AwaitRequest(waiting).Detach();
                }
                break;
            case ImplementDisconnectedMessage:
                Emit(new DisconnectedMessage());
                isDisconnected = true;
                break;
            default:
                throw new InvalidOperationException($"Unknown Message {message}");
        }
    }

    private void Handle(ImplementInternalMessage content, IInternalRoomMessage? message)
    {
        var sender = content.Sender;
        switch (message)
        {
            case null:
                throw new InvalidOperationException("Unknown Message");
            case RequestSyncStateMessage request:
                Answer(sender, request);
                break;
            case SyncRoomStateMessage or SyncMessage or SyncFinishedMessage or CancelSyncMessage:
                HandleAnswer(sender, message);
                break;
            // What changes the room counts for all or for nobody.
            case var _ when !content.IsForAll:
                break;
            case var _ when incoming != null:
                incoming.HoldBack(sender, content.Id, message);
                break;
            default:
                Apply(sender, message);
                break;
        }
    }

    private void Leave(InRoomConnectionId id)
    {
        requesters.RemoveAll(other => other == id);
        if (state.Leave(id))
            Emit(new LeaveMemberMessage(id));
    }

    private void Apply(InRoomConnectionId sender, IInternalRoomMessage message)
    {
        // Who hasn't joined has no say yet.
        if (message is not SyncJoinMemberMessage && state.PropertiesOf(sender) == null)
            return;
        // Each refusing case stands before the one that takes effect, so reaching the latter means
        // that the validator agreed. Null bytes are judged as empty ones.
        switch (message)
        {
            case NormalRoomMessage { Bytes: var said } when !Validator.Allows(this, sender, null, said ?? []):
            case StoredRoomMessage { Code: var code, Bytes: var kept } when !Validator.Allows(this, sender, code, kept ?? []):
                break;
            case NormalRoomMessage normal:
                Emit(new RoomMessage(sender, normal.Bytes ?? [], RoomMessageType.Normal));
                break;
            case StoredRoomMessage stored:
                // Kept for later joiners, but reported as Normal: the type Stored marks what Open
                // replays from the host's answer.
                state.Store(new SyncMessageInternal(sender, stored.Code, stored.Bytes));
                Emit(new RoomMessage(sender, stored.Bytes ?? [], RoomMessageType.Normal));
                break;
            case DeleteStoredRoomMessage { Min: var min, Max: var max }:
                // Both ends belong to the range: with codes 9, 10 and 12 stored, 10 to 12 shows
                // the validator a count of 2.
                if (Validator.AllowsDeletion(this, sender, min, max, state.Count(min, max)))
                    state.Delete(min, max);
                break;
            case SetRoomPropertyMessage change when !Validator.AllowsChange(this, sender, null, change.Key, change.Bytes ?? []):
                break;
            case SetRoomPropertyMessage change:
                state.Properties.Receive(change.Key, change.Bytes, sender == Id);
                break;
            case SetMemberPropertyMessage change when !Validator.AllowsChange(this, sender, change.Id, change.Key, change.Bytes ?? []):
                break;
            case SetMemberPropertyMessage change:
                state.PropertiesOf(change.Id)?.Receive(change.Key, change.Bytes, sender == Id);
                break;
            case SyncJoinMemberMessage join when !Validator.AllowsJoin(this, sender, join.Property.OrEmpty(), transport.UserOf(sender)):
                break;
            // The condition itself does the joining. It is false for an id that isn't in Arriving,
            // so a repeated join raises no event.
            case SyncJoinMemberMessage join when state.Join(sender, join.Property):
                Emit(new JoinMemberMessage(sender));
                if (host.Value == Id)
                    TellThoseWhoComeTooLate();
                break;
        }
    }
}

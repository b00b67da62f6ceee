using Ludaro.Engine;
using VelkCore;

namespace VelkMultiplay;

// How the host hands the room to a new member.
public sealed partial class RoomConnection
{
    private const int StoredMessagesPerFrame = 5;

    /// <summary>Bytes after which stored messages go on in the next one: none may become too long for the transport.</summary>
    private const int BytesPerMessage = 100_000;

    /// <summary>Bytes for newcomers that are on their way at once: behind them the host's own words wait, on a slow line for long.</summary>
    private const int MostUnderway = 50_000;

    /// <summary>An honest member asks once, and answering is much work.</summary>
    private const int MostRequests = 3;

    /// <summary>Who holds the room and still doesn't join would only listen.</summary>
    private const double SecondsToJoin = 120;

    /// <summary>Of a slow line, through which a long game has to come before.</summary>
    private const double BytesPerSecond = 10_000;

    /// <summary>Who has asked this member, as often as they did.</summary>
    private readonly List<InRoomConnectionId> requesters = [];

    /// <summary>One newcomer after the other is told the room, however many ask.</summary>
    private readonly Queue<object> answers = new();
    private int underway;

    /// <summary>There until this member holds the room.</summary>
    private IncomingRoom? incoming = new();
    private int? refusal;

    private void Answer(InRoomConnectionId requester, RequestSyncStateMessage request)
    {
        if (incoming != null)
            throw new InvalidOperationException("!_synced.Value / RequestSyncStateMessage");
        requesters.Add(requester);
        if (requesters.Count(other => other == requester) > MostRequests)
        {
            Kick(requester).Reported();
            return;
        }
        var properties = request.Property.OrEmpty();
        var snapshot = state.TakeSnapshot();
        var reason = Validator.Validate(new ValidateState(
            requester, properties, snapshot.RoomProperty!, snapshot.MemberProperty!, state.Arriving));
        if (reason != null)
            SendTo(requester, new CancelSyncMessage(reason.Value)).Reported();
        else if (state.Admit(requester, properties))
            transport.Admit(requester).Reported();
    }

    /// <summary>
    /// As it is at the moment from which on the requester hears everything. In pieces, as long as the requester waits for this answer.
    /// </summary>
    private async Task SendRoom(InRoomConnectionId requester)
    {
        if (state.BeginAnswer(requester) is not { } answer)
            return;
        var stored = state.Stored.ToArray();
        IInternalRoomMessage[] messages =
            [state.TakeSnapshot(), .. Divide(stored).Select(part => new SyncMessage(part)), new SyncFinishedMessage()];
        answers.Enqueue(answer);
        await Frame.Until(() => answers.Peek() == answer, lifetime);
        foreach (var message in messages.TakeWhile(_ => IsAwaited()))
        {
            await Tell(requester, message);
            if (message is SyncMessage)
                await Frame.Next(lifetime);
        }
        answers.Dequeue();
        await Frame.Delay(SecondsToJoin + stored.Sum(LengthOf) / BytesPerSecond, lifetime);
        if (IsAwaited())
            Kick(requester).Reported();

        bool IsAwaited() => transport.IsOpen.CurrentValue && host.Value == Id && state.Arriving.GetValueOrDefault(requester) == answer;
    }

    /// <summary>After much of it waits until that has come through: the host's own admission comes back behind it.</summary>
    private async Task Tell(InRoomConnectionId requester, IInternalRoomMessage message)
    {
        var bytes = Records.Write(message);
        transport.SendMessage([requester], bytes).Reported();
        underway += bytes.Length;
        if (underway < MostUnderway)
            return;
        transport.Admit(Id).Reported();
        await Frame.Until(() => underway == 0, lifetime);
    }

    private static int LengthOf(SyncMessageInternal message) => message.Bytes?.Length ?? 0;

    private static IEnumerable<SyncMessageInternal[]> Divide(SyncMessageInternal[] stored)
    {
        for (var (from, to) = (0, 0); from < stored.Length; from = to)
        {
            for (var bytes = 0; to < stored.Length && to < from + StoredMessagesPerFrame; to++)
            {
                bytes += LengthOf(stored[to]);
                if (bytes > BytesPerMessage && to > from)
                    break;
            }
            yield return stored[from..to];
        }
    }

    /// <summary>Whom the last host has let in hears everything, and has to ask the new one.</summary>
    private async Task AwaitRequest(InRoomConnectionId waiting)
    {
        await Frame.Delay(SecondsToJoin, lifetime);
        if (host.Value == Id && state.Arriving.TryGetValue(waiting, out var admission) && admission == null)
            Kick(waiting).Reported();
    }

    private void HandleAnswer(InRoomConnectionId sender, IInternalRoomMessage answer)
    {
        if (incoming == null || sender != host.Value)
            throw new InvalidOperationException("_synced.Value / SyncRoomStateMessage");
        switch (answer)
        {
            case CancelSyncMessage cancel:
                refusal = cancel.Reason;
                Disconnect().Detach();
                break;
            case SyncRoomStateMessage snapshot:
                incoming.Begin(snapshot);
                break;
            case SyncMessage part:
                incoming.Stored.AddRange((part.Messages ?? []).OfType<SyncMessageInternal>());
                break;
            case SyncFinishedMessage when incoming.Snapshot != null:
                Open(incoming.Snapshot, incoming.Stored);
                EmitSynced().Detach();
                break;
        }
    }

    /// <summary>From here on this member holds the room.</summary>
    private void Open(SyncRoomStateMessage snapshot, IEnumerable<SyncMessageInternal> stored)
    {
        state.Load(snapshot);
        foreach (var message in stored)
        {
            state.Store(message);
            MainLoop.Current.Guard(() => Validator.Learn(message.Bytes ?? []));
            Emit(new RoomMessage(message.Sender, message.Bytes ?? [], RoomMessageType.Stored));
        }
        var later = incoming!.Later();
        incoming = null;
        foreach (var (sender, message) in later)
        {
            if (message == null)
                Leave(sender);
            else
                MainLoop.Current.Guard(() => Apply(sender, message));
        }
    }

    private async Task EmitSynced()
    {
        await Frame.Delay(1, lifetime);
        Emit(new SyncedMessage());
    }
}

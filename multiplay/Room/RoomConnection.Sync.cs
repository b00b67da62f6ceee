using Ludaro.Engine;
using VelkCore;

namespace VelkMultiplay;

// How the host hands the room to a new member.
public sealed partial class RoomConnection
{
    private const int StoredMessagesPerFrame = 5;

    /// <summary>Bytes after which stored messages go on in the next one: none may become too long for the transport.</summary>
    private const int BytesPerMessage = 100_000;

    /// <summary>An honest member asks once, and answering is much work.</summary>
    private const int MostRequests = 3;

    /// <summary>Who holds the room and still doesn't join would only listen.</summary>
    private const double SecondsToJoin = 120;

    /// <summary>A host that has just become one knows of nobody whom it let in: they ask at once, or have to go.</summary>
    private const double SecondsToAskAgain = 20;

    /// <summary>Those on their way whom no game misses. With all who can sit at a table they leave a place for whoever comes next.</summary>
    private const int MostOnTheWay = 7;

    /// <summary>Of a slow line, through which a long game has to come before.</summary>
    private const double BytesPerSecond = 10_000;

    /// <summary>Who has asked this member, as often as they did.</summary>
    private readonly List<InRoomConnectionId> requesters = [];

    /// <summary>Who is being told the room. While the game misses some of them, the others wait.</summary>
    private readonly List<Newcomer> newcomers = [];

    /// <summary>There while anybody is being told.</summary>
    private Uplink? uplink;

    /// <summary>There until this member holds the room.</summary>
    private IncomingRoom? incoming = new();
    private int? refusal;

    private static long Milliseconds => (long)(MainLoop.Current.Time.RealElapsed * 1000);

    private void Answer(InRoomConnectionId requester, RequestSyncStateMessage request)
    {
        if (incoming != null)
            throw new InvalidOperationException("!_synced.Value / RequestSyncStateMessage");
        requesters.Add(requester);
        if (requesters.Count(other => other == requester) > MostRequests)
        {
            SendAway(requester);
            return;
        }
        var properties = request.Property.OrEmpty();
        if (!HasRoomFor(requester, properties))
            return;
        if (!Validator.AllowsJoin(this, requester, properties, transport.UserOf(requester)))
            SendAway(requester);
        else if (state.Admit(requester, properties))
            LetIn(requester);
    }

    /// <summary>
    /// Tells whoever has to go why. A seat is taken by sitting down: of those who are on their way only whom the game misses has one already.
    /// Otherwise strangers who never arrive could keep a table full.
    /// </summary>
    private bool HasRoomFor(InRoomConnectionId newcomer, IReadOnlyDictionary<int, byte[]> properties)
    {
        var room = state.TakeSnapshot();
        var reason = Validator.Validate(new ValidateState(
            newcomer, properties, room.RoomProperty!, room.MemberProperty!, state.Arriving.Where(other => IsMissed(other.Key)).ToDictionary()));
        if (reason != null)
            SendTo(newcomer, new CancelSyncMessage(reason.Value)).Reported();
        return reason == null;
    }

    private void LetIn(InRoomConnectionId newcomer)
    {
        transport.Admit(newcomer).Reported();
        InRoomConnectionId[] onTheWay =
            [.. requesters.Distinct().Where(id => state.Arriving.GetValueOrDefault(id) != null && !IsMissed(id))];
        if (onTheWay.Length <= MostOnTheWay)
            return;
        SendAway(onTheWay[0]);

        // It takes a moment until they are gone, and the next one mustn't stay instead.
        requesters.RemoveAll(other => other == onTheWay[0]);
    }

    /// <summary>That it fails only means that they have just left by themselves.</summary>
    private void SendAway(InRoomConnectionId id) => _ = Kick(id);

    /// <summary>Somebody has sat down, perhaps on the last seat.</summary>
    private void TellThoseWhoComeTooLate()
    {
        foreach (var (id, properties) in state.Arriving.ToArray())
        {
            if (properties != null)
                MainLoop.Current.Guard(() => HasRoomFor(id, properties));
        }
    }

    /// <summary>Tells the room as it is at the moment from which on the requester hears everything.</summary>
    private void Tell(InRoomConnectionId requester)
    {
        if (state.BeginAnswer(requester) is not { } mark)
            return;
        var stored = state.Stored.ToArray();
        var newcomer = new Newcomer(
            requester, mark, IsMissed(requester), SecondsToJoin + stored.Sum(LengthOf) / BytesPerSecond,
            new([state.TakeSnapshot(), .. Divide(stored).Select(part => new SyncMessage(part)), new SyncFinishedMessage()]));
        newcomers.Add(newcomer);
        if (uplink == null)
            TellAll().Detach();
    }

    /// <summary>A part a frame to each, as long as the line carries it. Whoever can't be told has to go.</summary>
    private async Task TellAll()
    {
        for (uplink = new Uplink(); newcomers.Count > 0 || !uplink.IsEmpty; await Frame.Next(lifetime))
        {
            if (uplink.Mark(Milliseconds))
                transport.Admit(Id).Reported();
            newcomers.RemoveAll(newcomer => !IsAwaited(newcomer));
            var isAnyMissed = newcomers.Exists(newcomer => newcomer.IsMissed);
            foreach (var newcomer in newcomers.FindAll(newcomer => newcomer.IsMissed == isAnyMissed).TakeWhile(_ => uplink.IsFree))
            {
                var isTold = false;
                MainLoop.Current.Guard(() => isTold = TellNext(newcomer));
                if (isTold && newcomer.Rest.Count > 0)
                    continue;
                newcomers.Remove(newcomer);
                AwaitJoin(newcomer, isTold ? newcomer.SecondsToJoin : 0).Detach();
            }
        }
        uplink = null;
    }

    private bool TellNext(Newcomer newcomer)
    {
        while (newcomer.Rest.TryDequeue(out var message))
        {
            var bytes = Records.Write(message);
            uplink!.Send(bytes.Length);
            if (!transport.SendMessage([newcomer.Id], bytes).Reported().IsSuccess)
                return false;
            if (message is SyncMessage)
                break;
        }
        return true;
    }

    private async Task AwaitJoin(Newcomer newcomer, double seconds)
    {
        await Frame.Delay(seconds, lifetime);
        if (IsAwaited(newcomer))
            SendAway(newcomer.Id);
    }

    private bool IsMissed(InRoomConnectionId id) => Validator.IsMissed(transport.UserOf(id));

    private bool IsAwaited(Newcomer newcomer) =>
        transport.IsOpen.CurrentValue && host.Value == Id && state.Arriving.GetValueOrDefault(newcomer.Id) == newcomer.Mark;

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
        await Frame.Delay(SecondsToAskAgain, lifetime);
        if (host.Value == Id && state.Arriving.TryGetValue(waiting, out var admission) && admission == null)
            SendAway(waiting);
    }

    private void HandleAnswer(InRoomConnectionId sender, IInternalRoomMessage answer)
    {
        var isSeated = state.PropertiesOf(Id) != null;
        if (isSeated || sender != host.Value || (incoming == null && answer is not CancelSyncMessage))
            throw new InvalidOperationException("_synced.Value / SyncRoomStateMessage");
        switch (answer)
        {
            case CancelSyncMessage cancel:
                refusal = cancel.Reason;
                Disconnect().Detach();
                break;
            case SyncRoomStateMessage snapshot when incoming != null:
                incoming.Begin(snapshot);
                break;
            case SyncMessage part when incoming != null:
                incoming.Stored.AddRange((part.Messages ?? []).OfType<SyncMessageInternal>());
                break;
            case SyncFinishedMessage when incoming?.Snapshot != null:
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

    /// <param name="Mark">In <see cref="RoomState.Arriving"/>, until the requester has joined, left or asked again.</param>
    /// <param name="IsMissed">Whether the game has a seat for the requester.</param>
    /// <param name="Rest">What is still to be told.</param>
    private sealed record Newcomer(
        InRoomConnectionId Id, object Mark, bool IsMissed, double SecondsToJoin, Queue<IInternalRoomMessage> Rest);
}

/*
 * Turns the notices of one entered room into messages for the program, and the program's calls
 * into requests. The constructor takes the member list from the client, queues it as the first
 * message and only then listens. From there Handle keeps the table of ids and numbers up to date
 * and writes to the queue that ReceivedMessages reads. The sending methods use the same table to
 * address members, and pass through Send, which checks that the client is still in this room.
 */
using System.Threading.Channels;
using Ludaro.Engine;
using Ludaro.Online;
using MessagePack;
using R3;
using VelkCore.Collections;
using VelkMultiplay.Implement;

namespace VelkMultiplay.Realtime;

/// <summary>
/// Carries a room's messages through the service. The service numbers the members of a room; the program knows them by the id that is
/// their nickname there.
/// </summary>
public sealed class RealtimeRoomConnection : DisposableDisposer, IImplementRoomConnection
{
    private readonly RealtimeClient client;
    private readonly Entered room;
    /// <summary>
    /// Unbounded, so that writing never waits or fails. Nothing here completes it: the enumeration
    /// goes on waiting after ImplementDisconnectedMessage, and its one reader has to stop there
    /// itself.
    /// </summary>
    private readonly Channel<IImplementRoomMessage> received =
        Channel.CreateUnbounded<IImplementRoomMessage>(new UnboundedChannelOptions { SingleReader = true });

    /// <summary>
    /// Looked up by id for sending and by number for receiving; it holds present members only.
    /// </summary>
    private readonly Bimap<InRoomConnectionId, int> numbers;
    /// <summary>
    /// Entries stay when a member leaves, so UserOf still answers for those who are gone.
    /// </summary>
    private readonly Dictionary<InRoomConnectionId, string?> users;
    private int messageId;

    /// <param name="wrapper">A connection that has just entered a room.</param>
    public RealtimeRoomConnection(RealtimeNativeConnectionWrapper wrapper)
    {
        client = wrapper.Client;
        room = client.Room!;
        numbers = room.Members.ToBimap(member => ToId(member.Value), member => member.Key);
        users = room.Members.ToDictionary(member => ToId(member.Value), member => room.Users?.GetValueOrDefault(member.Key));
        Id = numbers[room.Number];
        (IsOpen, IsVisible) = (new ReactiveProperty<bool>(room.IsOpen), new ReactiveProperty<bool>(room.IsVisible));
        // Queued before listening starts, so the reader knows the host and the members before it
        // hears of any change to them.
        Write(new ImplementRoomInitState(numbers[room.Master], [.. numbers.LeftKeys]));
        client.Listen(Handle).AddTo(this);
        wrapper.Hold().AddTo(this);
    }

    public RoomId RoomId => new(room.Name);

    public ReadOnlyReactiveProperty<bool> IsOpen { get; }

    public ReadOnlyReactiveProperty<bool> IsVisible { get; }

    public InRoomConnectionId Id { get; }

    public IAsyncEnumerable<IImplementRoomMessage> ReceivedMessages => received.Reader.ReadAll();

    public Result SendMessageAll(byte[] bytes) => Send(() => Number(bytes, null));

    /// <summary>Those who have left are passed over.</summary>
    public Result SendMessage(InRoomConnectionId[] to, byte[] bytes) =>
        Send(() => Number(bytes, [.. to.Where(numbers.ContainsKey).Select(id => numbers[id])]));

    /// <summary>
    /// The event goes to the target alone, whose own Handle then disconnects with the cause Kicked.
    /// An unknown id is a failure here, while Admit passes over it with success.
    /// </summary>
    public Result Kick(InRoomConnectionId target) => numbers.ContainsKey(target)
        ? Send(() => new SendEvent(EventKind.Kick, null, [numbers[target]]))
        : Result.Failure(new InvalidOperationException("!_inRoomConnectionIdToActorNumber.ContainsKey(target)"));

    /// <summary>The service tells both, so that this member learns the place in the order.</summary>
    public Result Admit(InRoomConnectionId id) => numbers.ContainsKey(id)
        ? Send(() => new SendEvent(EventKind.Admit, Records.Write(id), [.. new[] { numbers[id], numbers[Id] }.Distinct()]))
        : Result.Success();

    /// <summary>
    /// An unlisted key, or a value that is neither int nor byte[], throws to the caller instead of
    /// giving a failed result.
    /// </summary>
    public Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value) => Send(() =>
    {
        if (!room.Listed.Contains(key.ToKeyString()))
            throw new InvalidOperationException($"{key} is not among the room's lobby-listed properties.");
        return new SetProperties(new Dictionary<RealtimeRoomPropertyKey, object> { [key] = value }.ToRealtimeHashtable());
    });

    public Result UpdateSessionProperty(byte[] bytes) => SetRoomSearchPropertyKey(RealtimeRoomPropertyKey.SessionProperty, bytes);

    public string? UserOf(InRoomConnectionId id) => users.GetValueOrDefault(id);

    /// <summary>Ends the whole connection to the service.</summary>
    public Task<Result> Disconnect()
    {
        client.Disconnect(DisconnectCause.ClientLogic);
        return Task.FromResult(Result.Success());
    }

    private static InRoomConnectionId ToId(string nickname) => new(uint.Parse(nickname));

    /// <summary>
    /// The id travels as a signed number with the same bits: 3000000000 becomes -1294967296, and
    /// Receive turns it back. Messages are numbered from 0 in one sequence, whether they go to all
    /// or to some.
    /// </summary>
    private SendEvent Number(byte[] bytes, int[]? to) =>
        new(EventKind.Message, Records.Write(new NumberedMessage(unchecked((int)Id.Value), bytes, messageId++)), to);

    /// <summary>
    /// The request is built only after the check, so a call outside the room uses up no message
    /// number and looks up no member.
    /// </summary>
    private Result Send(Func<IRequest> request)
    {
        if (client.Room != room)
            return Result.Failure(new InvalidOperationException("The client is not in a room."));
        return client.Send(request()) ? Result.Success() : Result.Failure(new InvalidOperationException("!callResponse"));
    }

    private void Handle(INotice notice)
    {
        switch (notice)
        {
            case RoomEvent { Code: EventKind.Message } message:
                Receive(message);
                break;
            case RoomEvent { Code: EventKind.Kick }:
                client.Disconnect(DisconnectCause.Kicked);
                break;
            // Admit sends the event to the admitted member and back to the sender. Only the
            // sender's own copy counts here; the admitted member, who sees another sender, ignores
            // it.
            case RoomEvent { Code: EventKind.Admit } admission when admission.Sender == numbers[Id]:
                Write(new ImplementAdmittedMessage(Records.Read<InRoomConnectionId>(admission.Content)));
                break;
            case MemberEntered arrival:
                // The table is filled before the message is queued, so that the reader can answer
                // the new member at once.
                numbers.Add(ToId(arrival.Nickname), arrival.Number);
                users[ToId(arrival.Nickname)] = arrival.User;
                Write(new ImplementJoinMemberMessage(ToId(arrival.Nickname)));
                break;
            case MemberLeft leave:
                // The new host is announced before the old one leaves, so the reader is not left
                // without a host in between.
                if (leave.NewMaster is { } master)
                    Write(new ImplementHostChangedMessage(numbers[master]));
                // The id must be read before the entry is removed, because the message needs it.
                var id = numbers[leave.Number];
                numbers.Remove(id);
                Write(new ImplementLeaveMemberMessage(id));
                break;
            case ConnectionLost lost:
                // ClientLogic means that this side ended the connection, which is not worth a log
                // line. The reader is told in either case.
                if (lost.Cause != DisconnectCause.ClientLogic)
                    MainLoop.Current.Noted($"Online service, {client.Region}: the connection to table {room.Name} was lost: {lost.Cause}");
                Write(new ImplementDisconnectedMessage());
                break;
        }
    }

    /// <summary>Nobody can speak for another member.</summary>
    private void Receive(RoomEvent message)
    {
        var content = Records.Read<NumberedMessage>(message.Content);
        var sender = new InRoomConnectionId(unchecked((uint)content.Sender));
        // The id inside the message must belong to the number that the service gives for the
        // sender; otherwise the message is dropped silently.
        if (numbers[message.Sender] == sender)
            Write(new ImplementInternalMessage(sender, content.Number, content.Bytes, !message.HasTargets));
    }

    private void Write(IImplementRoomMessage message) => received.Writer.TryWrite(message);
}

/// <param name="Sender">The sender's id, as a signed number.</param>
/// <param name="Bytes">An internal message of the room.</param>
/// <param name="Number">The sender's number for it.</param>
[MessagePackObject]
public sealed record NumberedMessage([property: Key(0)] int Sender, [property: Key(1)] byte[]? Bytes, [property: Key(2)] int Number);

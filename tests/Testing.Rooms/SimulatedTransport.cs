using System.Threading.Channels;
using R3;
using VelkCore;
using VelkMultiplay;
using VelkMultiplay.Implement;

namespace Ludaro.Testing;

/// <summary>One member's connection to a <see cref="SimulatedNetwork"/>.</summary>
public sealed class SimulatedTransport(SimulatedNetwork network, InRoomConnectionId id) : IImplementRoomConnection
{
    private readonly Channel<IImplementRoomMessage> received = Channel.CreateUnbounded<IImplementRoomMessage>();
    private readonly SimulatedLine<Action> up = new();
    private readonly SimulatedLine<IImplementRoomMessage> down = new();
    private int nextNumber;
    private bool isCut;

    public RoomId RoomId => new("Simulated");

    public ReactiveProperty<bool> IsOpen { get; } = new(true);

    ReadOnlyReactiveProperty<bool> IImplementRoomConnection.IsOpen => IsOpen;

    public ReadOnlyReactiveProperty<bool> IsVisible { get; } = new ReactiveProperty<bool>(true);

    public InRoomConnectionId Id => id;

    public IAsyncEnumerable<IImplementRoomMessage> ReceivedMessages => received.Reader.ReadAll();

    /// <summary>Whether the host has let this member in.</summary>
    public bool IsAdmitted { get; internal set; }

    /// <summary>Who the network says this is.</summary>
    public string? User { get; set; }

    /// <summary>Whether this member has learnt that it is out of the room.</summary>
    public bool IsOver { get; private set; }

    internal bool IsQuiet => up.IsEmpty && (IsOver || down.IsEmpty);

    public Result SendMessageAll(byte[] bytes) => Send(null, bytes);

    public Result SendMessage(InRoomConnectionId[] to, byte[] bytes) => Send(to, bytes);

    public Result Kick(InRoomConnectionId target) => Send(() => network.Remove(target));

    public Result Admit(InRoomConnectionId member) => Send(() => network.Admit(this, member));

    public string? UserOf(InRoomConnectionId member) => network.Members.FirstOrDefault(other => other.Id == member)?.User;

    public Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value) => Result.Failure(new NotSupportedException());

    public Result UpdateSessionProperty(byte[] bytes) => Result.Success();

    /// <summary>Everything sent before still arrives.</summary>
    public Task<Result> Disconnect() => Task.FromResult(Send(() => network.Remove(Id)));

    /// <summary>Breaks the line: what is underway is lost. Both ends notice it some time later.</summary>
    public void CutOff()
    {
        if (isCut)
            return;
        up.Clear();
        down.Clear();
        up.Add(network.NextArrival(), null, () => network.Remove(Id));
        down.Add(network.NextArrival(), null, new ImplementDisconnectedMessage());
        isCut = true;
    }

    public void Dispose()
    {
    }

    /// <summary>Puts something on the way to this member; without a sender it keeps its place among all.</summary>
    internal void Deliver(InRoomConnectionId? sender, IImplementRoomMessage message)
    {
        if (!isCut)
            down.Add(network.NextArrival(), sender, message);
    }

    internal void Receive(IImplementRoomMessage message) => received.Writer.TryWrite(message);

    internal void Step(int frame)
    {
        while (up.TryTake(frame, out var arrive))
            arrive();
        while (!IsOver && down.TryTake(frame, out var message))
        {
            IsOver = message is ImplementDisconnectedMessage;
            IsOpen.Value = !IsOver;
            Receive(message);
        }
    }

    private Result Send(InRoomConnectionId[]? to, byte[] bytes)
    {
        var message = new ImplementInternalMessage(Id, nextNumber++, bytes, IsForAll: to == null);
        return Send(() => network.Relay(this, to, message));
    }

    private Result Send(Action arrive)
    {
        if (IsOver)
            return Result.Failure(new OutOfRoomException());
        if (!isCut)
            up.Add(network.NextArrival(), null, arrive);
        return Result.Success();
    }
}

/// <summary>Who is out of the room speaks on until the news arrives.</summary>
public sealed class OutOfRoomException() : InvalidOperationException("The member is not in a room.");

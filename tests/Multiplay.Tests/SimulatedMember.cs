/*
 * Takes one member from joining to the end of its message stream. The constructor starts the join
 * and a listener that waits for it; Room is set once the join has succeeded and stays null after a
 * refusal, so callers must check it. Leaving doesn't set it back to null.
 */
using Ludaro.Engine;
using VelkCore;
using VelkMultiplay;

namespace Ludaro.Multiplay.Tests;

/// <summary>Joins a room as soon as it is there, and listens.</summary>
internal sealed class SimulatedMember
{
    public SimulatedMember(SimulatedTransport transport, bool isFirst)
    {
        Transport = transport;
        // The host's Doorkeeper judges by this byte.
        var userData = new Dictionary<int, byte[]> { [0] = [(byte)transport.Id.Value] };
        Joining = isFirst
            ? RoomConnection.ConnectHost(transport, new Doorkeeper(), userData, new Dictionary<int, byte[]> { [1] = [7] })
            : RoomConnection.ConnectGuest(transport, new Doorkeeper(), userData);
        // Comes last, since Listen awaits Joining at once.
        Listen().Detach();
    }

    public SimulatedTransport Transport { get; }

    public Task<Result<IRoomConnection>> Joining { get; }

    public RoomConnection? Room { get; private set; }

    /// <summary>The lasting messages, as the member heard them.</summary>
    public List<byte[]> Heard { get; } = [];

    private async Task Listen()
    {
        var result = await Joining;
        if (!result.IsSuccess)
            return;
        Room = (RoomConnection)result.Value;
        await foreach (var message in Room.ReceivedMessages)
        {
            if (message is RoomMessage { Bytes: var bytes } && RoomSimulation.IsLasting(bytes))
                Heard.Add(bytes);
        }
    }

    /// <summary>Refuses every seventh.</summary>
    private sealed class Doorkeeper : IValidator
    {
        /// <summary>
        /// Members 7 and 14, for example, are turned away with reason 3, so simulations also cover
        /// refused joins.
        /// </summary>
        public int? Validate(ValidateState state) => state.RequesterProperty[0][0] % 7 == 0 ? 3 : null;
    }
}

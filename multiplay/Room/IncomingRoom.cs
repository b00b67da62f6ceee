using static VelkMultiplay.RoomConnection;

namespace VelkMultiplay;

/// <summary>What a new member collects until the host's answer is complete: the answer itself, and what others say meanwhile.</summary>
internal sealed class IncomingRoom
{
    private readonly List<(InRoomConnectionId Sender, int Number, IInternalRoomMessage? Message)> heldBack = [];

    public SyncRoomStateMessage? Snapshot { get; private set; }

    public List<SyncMessageInternal> Stored { get; } = [];

    /// <summary>The answer begins; a new host begins again.</summary>
    public void Begin(SyncRoomStateMessage snapshot)
    {
        Snapshot = snapshot;
        Stored.Clear();
    }

    public void HoldBack(InRoomConnectionId sender, int number, IInternalRoomMessage message) => heldBack.Add((sender, number, message));

    /// <summary>Somebody has left; what they said before still counts.</summary>
    public void HoldBack(InRoomConnectionId leaving) => heldBack.Add((leaving, int.MaxValue, null));

    /// <summary>What was said after the snapshot was taken, with nothing where its sender left.</summary>
    public IEnumerable<(InRoomConnectionId Sender, IInternalRoomMessage? Message)> Later()
    {
        var last = (Snapshot?.Received).OrEmpty();
        return heldBack
            .Where(held => !last.TryGetValue(held.Sender, out var number) || held.Number > number)
            .Select(held => (held.Sender, held.Message));
    }
}

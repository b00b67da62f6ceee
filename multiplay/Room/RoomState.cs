using R3;

namespace VelkMultiplay;

/// <summary>The room as this member holds it. All members apply the same messages, so they all hold the same.</summary>
internal sealed class RoomState
{
    private readonly ReactiveProperty<InRoomConnectionId[]> members = new([]);
    private readonly Dictionary<InRoomConnectionId, PropertyMap> memberProperties = [];
    private readonly Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>?> arriving = [];
    private readonly List<RoomConnection.SyncMessageInternal> stored = [];
    private readonly Dictionary<InRoomConnectionId, int> received = [];

    public PropertyMap Properties { get; private set; } = new();

    public ReadOnlyReactiveProperty<InRoomConnectionId[]> Members => members;

    /// <summary>Who is there but hasn't joined yet, with their properties once the host has admitted them.</summary>
    public IReadOnlyDictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>?> Arriving => arriving;

    public IReadOnlyList<RoomConnection.SyncMessageInternal> Stored => stored;

    /// <summary>The properties of one who has joined.</summary>
    public PropertyMap? PropertiesOf(InRoomConnectionId id) => memberProperties.GetValueOrDefault(id);

    /// <summary>Counts a message; false for one that is old.</summary>
    public bool IsNew(InRoomConnectionId sender, int number)
    {
        if (received.GetValueOrDefault(sender, int.MinValue) >= number)
            return false;
        received[sender] = number;
        return true;
    }

    /// <summary>Someone new is there and counts from the start. Until then the count of one who left stays: it tells what is old.</summary>
    public void Enter(InRoomConnectionId id)
    {
        if (!memberProperties.ContainsKey(id) && arriving.TryAdd(id, null))
            received.Remove(id);
    }

    public bool Admit(InRoomConnectionId id, IReadOnlyDictionary<int, byte[]> properties)
    {
        if (!arriving.ContainsKey(id))
            return false;
        arriving[id] = properties;
        return true;
    }

    /// <summary>Whether the host has let someone in, who has joined or is about to.</summary>
    public bool IsAdmitted(InRoomConnectionId id) => memberProperties.ContainsKey(id) || arriving.GetValueOrDefault(id) != null;

    /// <summary>False for one who has left meanwhile.</summary>
    public bool Join(InRoomConnectionId id, IReadOnlyDictionary<int, byte[]>? properties)
    {
        if (!arriving.Remove(id) || !memberProperties.TryAdd(id, new PropertyMap(properties)))
            return false;
        members.Value = [.. members.Value, id];
        return true;
    }

    /// <summary>True for one who had joined. What it stored stays.</summary>
    public bool Leave(InRoomConnectionId id)
    {
        arriving.Remove(id);
        if (!memberProperties.Remove(id))
            return false;
        members.Value = [.. members.Value.Where(member => member != id)];
        return true;
    }

    public void Store(RoomConnection.SyncMessageInternal message) => stored.Add(message);

    public void Delete(CommandCode min, CommandCode max) => stored.RemoveAll(message => min <= message.Code && message.Code <= max);

    public RoomConnection.SyncRoomStateMessage TakeSnapshot() => new(
        Properties.ToDictionary(),
        members.Value.ToDictionary(id => id, id => memberProperties[id].ToDictionary()),
        new Dictionary<InRoomConnectionId, int>(received));

    /// <summary>Takes over another member's room, but for those who have left since.</summary>
    public void Load(RoomConnection.SyncRoomStateMessage snapshot)
    {
        Properties = new PropertyMap(snapshot.RoomProperty);
        foreach (var (id, properties) in snapshot.MemberProperty.OrEmpty())
            Join(id, properties);
        foreach (var (sender, number) in snapshot.Received.OrEmpty())
            IsNew(sender, number);
    }
}

using R3;

namespace VelkMultiplay;

/// <summary>The room as this member holds it. All members apply the same messages, so they all hold the same.</summary>
internal sealed class RoomState
{
    private const int MostCountsOfAbsent = 50;

    private readonly ReactiveProperty<InRoomConnectionId[]> members = new([]);
    private readonly Dictionary<InRoomConnectionId, PropertyMap> memberProperties = [];
    private readonly Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>?> arriving = [];
    private readonly List<RoomConnection.SyncMessageInternal> stored = [];
    private readonly Dictionary<InRoomConnectionId, int> received = [];

    /// <summary>Who left last. Their counts stay for a while: somebody who is joining may still hold back what they said.</summary>
    private readonly List<InRoomConnectionId> absent = [];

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

    /// <summary>Someone new is there and counts from the start.</summary>
    public void Enter(InRoomConnectionId id)
    {
        if (!memberProperties.ContainsKey(id) && arriving.TryAdd(id, null))
            Forget(id);
    }

    public bool Admit(InRoomConnectionId id, IReadOnlyDictionary<int, byte[]> properties)
    {
        if (!arriving.ContainsKey(id))
            return false;
        arriving[id] = properties;
        return true;
    }

    /// <summary>A mark in <see cref="Arriving"/> for the answer to one who is admitted; it ends with the next one.</summary>
    public object? BeginAnswer(InRoomConnectionId id) =>
        arriving.GetValueOrDefault(id) is { } properties ? arriving[id] = new Dictionary<int, byte[]>(properties) : null;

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
        NoteAbsence(id);
        if (!memberProperties.Remove(id))
            return false;
        members.Value = [.. members.Value.Where(member => member != id)];
        return true;
    }

    public void Store(RoomConnection.SyncMessageInternal message) => stored.Add(message);

    /// <summary>How many messages are stored under these codes.</summary>
    public int Count(CommandCode min, CommandCode max) => stored.Count(message => min <= message.Code && message.Code <= max);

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
        {
            IsNew(sender, number);
            if (!memberProperties.ContainsKey(sender) && !arriving.ContainsKey(sender))
                NoteAbsence(sender);
        }
    }

    private void NoteAbsence(InRoomConnectionId id)
    {
        absent.Remove(id);
        absent.Add(id);
        if (absent.Count > MostCountsOfAbsent)
            Forget(absent[0]);
    }

    private void Forget(InRoomConnectionId id)
    {
        absent.Remove(id);
        received.Remove(id);
    }
}

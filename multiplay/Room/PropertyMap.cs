using R3;

namespace VelkMultiplay;

/// <summary>
/// Properties of the room or of a member. An own change shows at once. Until it has come back, changes by others are passed over:
/// everyone else applies them before it.
/// </summary>
internal sealed class PropertyMap
{
    private readonly Dictionary<int, Entry> entries = [];

    public PropertyMap(IReadOnlyDictionary<int, byte[]>? values = null)
    {
        foreach (var (key, bytes) in values.OrEmpty())
            Get(key).Value.Value = bytes;
    }

    public ReadOnlyReactiveProperty<byte[]?> this[int key] => Get(key).Value;

    public void Change(int key, byte[] bytes)
    {
        var entry = Get(key);
        entry.ChangesUnderway++;
        if (entry.Value.Value is not { } old || !old.AsSpan().SequenceEqual(bytes))
            entry.Value.Value = bytes;
    }

    public void Receive(int key, byte[]? bytes, bool isOwn)
    {
        var entry = Get(key);
        if (isOwn)
            entry.ChangesUnderway--;
        else if (entry.ChangesUnderway == 0)
            entry.Value.Value = bytes;
    }

    public IReadOnlyDictionary<int, byte[]> ToDictionary() =>
        entries.Where(entry => entry.Value.Value.Value != null).ToDictionary(entry => entry.Key, entry => entry.Value.Value.Value!);

    private Entry Get(int key)
    {
        if (!entries.TryGetValue(key, out var entry))
            entries.Add(key, entry = new Entry());
        return entry;
    }

    private sealed class Entry
    {
        public ReactiveProperty<byte[]?> Value { get; } = new();

        public int ChangesUnderway { get; set; }
    }
}

using VelkMultiplay;

namespace Ludaro.Testing;

/// <summary>
/// One direction of a member's line. Everything takes its own time, but what one sender sends keeps its order, and what comes from
/// nobody in particular keeps its place among all.
/// </summary>
internal sealed class SimulatedLine<T>
{
    private readonly List<(int Due, InRoomConnectionId? Sender, T Item)> underway = [];

    public bool IsEmpty => underway.Count == 0;

    public void Add(int due, InRoomConnectionId? sender, T item) => underway.Add((due, sender, item));

    public void Clear() => underway.Clear();

    /// <summary>The next thing that arrives by this frame.</summary>
    public bool TryTake(int frame, out T item)
    {
        var waiting = new HashSet<InRoomConnectionId>();
        for (var i = 0; i < underway.Count; i++)
        {
            var (due, sender, next) = underway[i];
            item = next;
            if (due <= frame && (sender == null ? i == 0 : !waiting.Contains(sender.Value)))
            {
                underway.RemoveAt(i);
                return true;
            }
            if (sender == null)
                break;
            waiting.Add(sender.Value);
        }
        item = default!;
        return false;
    }
}

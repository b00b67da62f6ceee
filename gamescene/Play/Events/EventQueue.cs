using System.Threading.Channels;

namespace GameScene;

/// <summary>The one order in which a game hears of everything that happens: its own players' moves and those of the others.</summary>
public interface IEventQueue<T>
    where T : class, IInGameEvent
{
    /// <summary>True when everything that has arrived was read.</summary>
    bool IsEmpty { get; }

    /// <summary>Sends a record to everybody, this game included; a local one stays here.</summary>
    void Queue(T value);

    void QueueWithoutLocal(T value);

    void QueueOnlyLocal(T value);

    /// <summary>
    /// Call it in every game when a record counts no more, as another one has taken its place: who comes late needn't hear of it. The
    /// host sees to that. Records without a code of their own stay.
    /// </summary>
    void Forget(CommandCode code);

    /// <summary>As <see cref="Forget(CommandCode)"/>, for two that count only together. What was said between them must be forgotten already.</summary>
    void Forget(CommandCode first, CommandCode last);

    /// <summary>A code for a record that may be forgotten later.</summary>
    CommandCode GetUniqueCommandCode();
}

/// <summary>
/// What the room keeps counts when it comes back from there, for its sender too: so all members hear the same records in the same order.
/// What only passes by is heard here at once.
/// </summary>
public sealed class EventQueue<T> : IEventQueue<T>, IDisposable
    where T : class, IInGameEvent
{
    /// <summary>Unique codes begin above those that games choose themselves.</summary>
    private const uint FirstUniqueCode = 10_001;

    private const uint CodesPerMember = 4_000;
    private const uint Ranges = (uint.MaxValue - FirstUniqueCode) / CodesPerMember;

    private readonly IInGameConnection<T> connection;
    private readonly Func<T, bool> isSynced;
    private readonly Channel<T> channel = Channel.CreateUnbounded<T>();
    private readonly CancellationTokenSource disposed = new();
    private readonly uint firstOwnCode;
    private uint uniqueCodes;

    /// <param name="connection">The way to the other members.</param>
    /// <param name="isSynced">Recognises the marker behind which everything is new to its member.</param>
    public EventQueue(IInGameConnection<T> connection, Func<T, bool> isSynced)
    {
        (this.connection, this.isSynced) = (connection, isSynced);
        firstOwnCode = FirstUniqueCode + (uint)(connection.Id.Value % Ranges) * CodesPerMember;
        Receive().Detach();
    }

    public bool IsEmpty => channel.Reader.Count == 0 && connection.InGameMessage.Count == 0;

    public void Queue(T value)
    {
        QueueWithoutLocal(value);
        if (value.Code == EventCode.Local || value.Code == EventCode.Volatile)
            QueueOnlyLocal(value);
    }

    public void QueueWithoutLocal(T value)
    {
        if (value.Code == EventCode.Local)
            return;
        connection.Publish(value.Code, value);
        Remember(value.Code);
    }

    public void QueueOnlyLocal(T value)
    {
        if (!channel.Writer.TryWrite(value))
            throw new InvalidOperationException("!_channel.Writer.TryWrite(value)");
    }

    public void Forget(CommandCode code) => Forget(code, code);

    public void Forget(CommandCode first, CommandCode last)
    {
        if (connection.IsHost.CurrentValue && first.Value >= FirstUniqueCode && first <= last)
            connection.Delete(first, last);
    }

    /// <summary>Each member draws from a range of its own, so that no two records have the same.</summary>
    public CommandCode GetUniqueCommandCode() => new(firstOwnCode + uniqueCodes++ % CodesPerMember);

    /// <summary>The next record. Only the game's flow reads; a cancelled read takes nothing.</summary>
    public ValueTask<T> ReadAsync(CancellationToken cancellationToken) => channel.Reader.ReadAsync(cancellationToken);

    public void Dispose() => disposed.Cancel();

    private async Task Receive()
    {
        await foreach (var (sender, record) in connection.InGameMessage.ReadAll(disposed.Token))
        {
            if (record == null)
                continue;
            Remember(record.Code);
            if (IsNew(sender == connection.Id, record))
                QueueOnlyLocal(record);
        }
    }

    /// <summary>An own passing record was heard when it was sent, and a marker is meant for its own member alone.</summary>
    private bool IsNew(bool isOwn, T record) => isSynced(record) ? isOwn : !isOwn || record.Code != EventCode.Volatile;

    /// <summary>A code that is in use is taken, whoever uses it.</summary>
    private void Remember(CommandCode code)
    {
        var number = code.Value - firstOwnCode;
        if (code.Value >= firstOwnCode && number < CodesPerMember)
            uniqueCodes = Math.Max(uniqueCodes, number + 1);
    }
}

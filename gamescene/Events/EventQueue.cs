using System.Threading.Channels;

namespace GameScene;

/// <summary>The one order in which a game hears of everything that happens: its own players' moves and those of the others.</summary>
public interface IEventQueue<T>
    where T : class, IInGameEvent
{
    /// <summary>True when everything that has arrived was read.</summary>
    bool IsEmpty { get; }

    /// <summary>Sends a record to the others, unless it is local, and lets the own game hear it at once.</summary>
    void Queue(T value);

    void QueueWithoutLocal(T value);

    void QueueOnlyLocal(T value);

    /// <summary>Takes kept records back out of the room.</summary>
    void Delete(CommandCode min, CommandCode max);

    void Delete(CommandCode value);

    /// <summary>A code for a record that will be deleted by it.</summary>
    CommandCode GetUniqueCommandCode();
}

/// <summary>
/// A member that joins late first hears its own earlier records, up to its sync marker; later ones come back from the room as echoes
/// of what it has already heard, and are dropped.
/// </summary>
public sealed class EventQueue<T> : IEventQueue<T>
    where T : class, IInGameEvent
{
    private readonly IInGameConnection<T> connection;
    private readonly Func<T, bool> isSynced;
    private readonly Func<T, bool> forceThrow;
    private readonly Channel<T> channel = Channel.CreateUnbounded<T>();
    private uint nextUniqueCommandCode = 10000;
    private bool synced;

    public EventQueue(IInGameConnection<T> connection, Func<T, bool> isSynced, Func<T, bool>? forceThrow = null)
    {
        (this.connection, this.isSynced, this.forceThrow) = (connection, isSynced, forceThrow ?? (_ => false));
        Receive().Detach();
    }

    public bool IsEmpty => channel.Reader.Count == 0 && connection.InGameMessage.Count == 0;

    public void Queue(T value)
    {
        QueueWithoutLocal(value);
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

    public void Delete(CommandCode min, CommandCode max) => connection.Delete(min, max);

    public void Delete(CommandCode value) => connection.Delete(value);

    public CommandCode GetUniqueCommandCode() => new(++nextUniqueCommandCode);

    /// <summary>The next record. Only the game's flow reads; a cancelled read takes nothing.</summary>
    public ValueTask<T> ReadAsync(CancellationToken cancellationToken) => channel.Reader.ReadAsync(cancellationToken);

    private async Task Receive()
    {
        await foreach (var (sender, record) in connection.InGameMessage.ReadAll())
        {
            if (record == null)
                continue;
            Remember(record.Code);
            if (sender != connection.Id || !synced || forceThrow(record) || isSynced(record))
                QueueOnlyLocal(record);
            synced |= sender == connection.Id && isSynced(record);
        }
    }

    /// <summary>Codes that others use are taken too.</summary>
    private void Remember(CommandCode code)
    {
        if (code != EventCode.Max && nextUniqueCommandCode < code.Value)
            nextUniqueCommandCode = code.Value + 1;
    }
}

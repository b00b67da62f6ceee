/*
 * Stands between one game and the room's Connection. Publish wraps a record in an InGameMessage
 * and sends it; what the room delivers reaches Listen through the Connection's channel, is
 * unpacked by Receive and waits in the records channel for the game. The synced command is put
 * among the records where the past ends for this member.
 */
using System.Threading.Channels;
using R3;

namespace Multiplay;

/// <summary>Carries the records of one game. What this member publishes comes back like everybody else's.</summary>
public sealed class InGameConnection<T> : IInGameConnection<T>
    where T : class
{
    private readonly Connection connection;
    private readonly CancellationTokenSource disposed = new();
    private readonly ReadOnlyReactiveProperty<bool> isHost;
    private readonly Channel<(InRoomConnectionId Sender, T Record)> records = Channel.CreateUnbounded<(InRoomConnectionId, T)>();

    internal InGameConnection(
        Connection connection, ChannelReader<(InRoomConnectionId Sender, InGameMessage? Message)> messages, T syncedCommand,
        bool startingUser)
    {
        this.connection = connection;
        isHost = connection.Host.Select(host => host == Id).ToReadOnlyReactiveProperty();
        // Who was there at the start has no past to catch up with, so the command has to be the
        // first record, written before Listen can add others.
        if (startingUser)
            records.Writer.TryWrite((Id, syncedCommand));
        // A starting user passes null here; otherwise the end of the replay would bring the
        // command a second time.
        Listen(messages, startingUser ? null : syncedCommand).Detach();
    }

    public InRoomConnectionId Id => connection.Id;

    public ReadOnlyReactiveProperty<RoomMember[]> Members => connection.Members;

    public ChannelReader<(InRoomConnectionId Sender, T Record)> InGameMessage => records.Reader;

    public ReadOnlyReactiveProperty<bool> IsHost => isHost;

    public void Publish(CommandCode code, T value)
    {
        // Empty bytes or a leading Nil are refused before anything is sent, because receivers
        // would read null and drop the record without a word.
        if (Records.Write(value) is not [not MessagePack.MessagePackCode.Nil, ..] record)
            throw new InvalidOperationException($"{value.GetType()} has no number in the union of {typeof(T)}.");
        var bytes = Records.Write<IMessage>(new InGameMessage(record));
        // A volatile record is sent without being stored; any other is stored under its code, by
        // which Delete finds it.
        connection.Send(room => code == EventCode.Volatile ? room.SendMessage(bytes) : room.SendStoredMessage(code, bytes));
    }

    public void Dispose()
    {
        disposed.Cancel();
        isHost.Dispose();
    }

    public void Delete(CommandCode code) => Delete(code, code);

    public void Delete(CommandCode min, CommandCode max) => connection.DeleteStoredMessage(min, max);

    private async Task Listen(ChannelReader<(InRoomConnectionId Sender, InGameMessage? Message)> messages, T? syncedCommand)
    {
        await foreach (var (sender, message) in messages.ReadAll(disposed.Token))
            MainLoop.Current.Guard(() => Receive(sender, message, syncedCommand));
    }

    private void Receive(InRoomConnectionId sender, InGameMessage? message, T? syncedCommand)
    {
        // A null message marks the end of the replay and becomes the synced command, under the own
        // Id instead of SyncedId. Where the result is null, nothing reaches the game.
        var record = message == null ? syncedCommand : Records.Read<T?>(message.Bytes);
        if (record != null)
            records.Writer.TryWrite((message == null ? Id : sender, record));
    }
}

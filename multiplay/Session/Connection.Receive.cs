/*
 * Takes the room's messages one after the other and spreads them: starts and quits to the lobby
 * channel, records to the channel of the current game, chat and time to their subjects. The
 * constructor starts Listen, which runs until its token is cancelled.
 */
namespace Multiplay;

// What the room tells this member.
public sealed partial class Connection
{
    /// <summary>Whether everything that was said before this member came has been heard.</summary>
    private bool isSynced;

    private async Task Listen(CancellationToken token)
    {
        // The guard encloses one message and not the loop, since Begin throws on a damaged setup.
        await foreach (var message in roomConnection.ReceivedMessages.WithCancellation(token))
            MainLoop.Current.Guard(() => Handle(message));
    }

    private void Handle(IRoomMessage message)
    {
        switch (message)
        {
            case RoomMessage said:
                Handle(said.Sender, Records.Read<IMessage?>(said.Bytes));
                break;
            case SyncedMessage:
                // Kept as well as passed on: a running game gets the mark here, a later one from
                // Begin.
                isSynced = true;
                inGameMessages?.Writer.TryWrite((SyncedId, null));
                break;
            case DisconnectedMessage:
                disconnected.Value = true;
                break;
        }
    }

    private void Handle(InRoomConnectionId sender, IMessage? message)
    {
        switch (message)
        {
            case GameStart start:
                Begin(start);
                break;
            case GameQuit quit:
                lobbyMessages.Writer.TryWrite(quit);
                break;
            case InGameMessage record:
                // Between games there is no channel, and a late record is dropped.
                inGameMessages?.Writer.TryWrite((sender, record));
                break;
            case ChatMessage { Body: not null } said:
                chat.OnNext(said);
                break;
            case TimeLeft told:
                timeLeft.OnNext(told);
                break;
        }
    }
}

using System.Threading.Channels;

namespace Multiplay;

// One game after the other.
public sealed partial class Connection
{
    private Channel<(InRoomConnectionId Sender, InGameMessage? Message)>? inGameMessages;
    private GameSetupParams? lastGame;
    private bool isLastGameOver;

    /// <summary>The way on which the records of the last game travel.</summary>
    /// <param name="startingUser">Whether this member was there when the game began.</param>
    /// <param name="syncedCommand">Reaches the own game where everything ends that happened before this member came.</param>
    public InGameConnection<T> GetInGameConnection<T>(bool startingUser, T syncedCommand)
        where T : class =>
        new(this, inGameMessages?.Reader ?? throw new InvalidOperationException("No game has begun."), syncedCommand, startingUser);

    /// <summary>
    /// The game is over here. The host, or who becomes it, takes it out of the room, so that nobody joins into it. A game that has begun
    /// since stays.
    /// </summary>
    public void FinishGame(GameSetupParams game)
    {
        if (ReferenceEquals(game, lastGame))
        {
            isLastGameOver = true;
            inGameMessages?.Writer.TryComplete();
            inGameMessages = null;
        }
        RemoveFinishedGame();
    }

    private void Begin(GameStart start)
    {
        if (start.SetupParams is not { Rule: not null, Players: { } players, StartingUsers: not null } || players.Contains(null!))
            throw new InvalidDataException("The setup of the game is damaged.");
        (lastGame, isLastGameOver) = (start.SetupParams, false);
        inGameMessages?.Writer.TryComplete();
        inGameMessages = Channel.CreateUnbounded<(InRoomConnectionId, InGameMessage?)>();
        if (isSynced)
            inGameMessages.Writer.TryWrite((SyncedId, null));
        lobbyMessages.Writer.TryWrite(start);
    }

    private void RemoveFinishedGame()
    {
        if (!isLastGameOver || Host.CurrentValue != Id)
            return;
        isLastGameOver = false;
        DeleteStoredMessage(EventCode.Min, EventCode.Max);
    }
}

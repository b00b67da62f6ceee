/*
 * Shows a game its room by reading through to one connection, which it does not dispose. That
 * connection must already list this member when the constructor runs, or it throws before anything
 * is subscribed. IsHost and Host follow the connection until this object is disposed.
 */
using Multiplay;
using R3;

namespace GameScene;

/// <summary>A room as a game sees it.</summary>
public class RoomModel : DisposableDisposer, IRoomModel, IInGameConnectionFactory
{
    private readonly Connection connection;

    public RoomModel(Connection connection)
    {
        this.connection = connection;
        UserId = UserOf(connection.Id) ?? throw new InvalidOperationException("This member is not in the room.");
        IsHost = connection.Host.Select(host => host == connection.Id).ToReadOnlyReactiveProperty().AddTo(this);
        // The members take part only so that the lookup runs again when they change: a host may be
        // named before its entry is listed. Until then the null is filtered out and the last value
        // stays.
        Host = connection.Host.CombineLatest(connection.Members, (host, _) => UserOf(host))
            .Where(host => host != null).Select(host => host!.Value).ToReadOnlyReactiveProperty().AddTo(this);
    }

    public UserId UserId { get; }

    public InRoomConnectionId ConnectionId => connection.Id;

    public RoomId RoomId => connection.RoomId;

    public ulong ConnectTime => connection.ConnectTime;

    public PlayMode PlayMode => connection.PlayMode;

    public ReadOnlyReactiveProperty<RoomType> RoomType => connection.RoomType;

    public ReadOnlyReactiveProperty<bool> IsHost { get; }

    /// <summary>The host before it, while a new one is not yet known.</summary>
    public ReadOnlyReactiveProperty<UserId> Host { get; }

    public ReadOnlyReactiveProperty<RoomMember[]> Members => connection.Members;

    public virtual bool SendChat(IChatBody body)
    {
        connection.Publish(body);
        return true;
    }

    /// <summary>
    /// Does nothing here; a subclass may show the emote.
    /// </summary>
    public virtual void SendChatLocal(NpcEmoteChatBody body)
    {
    }

    public IInGameConnection<T> GetInGameConnection<T>(bool startingUser, T syncedCommand)
        where T : class => connection.GetInGameConnection(startingUser, syncedCommand);

    /// <summary>
    /// Null when no current member has this connection id.
    /// </summary>
    private UserId? UserOf(InRoomConnectionId id) =>
        connection.Members.CurrentValue.FirstOrDefault(member => member.Id == id)?.Profile.UserId;
}

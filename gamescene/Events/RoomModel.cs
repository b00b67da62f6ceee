/*
 * Wraps a connection and translates its member ids into user ids, so that a game can ask who it is
 * and who hosts. Host and IsHost follow the connection until this object is disposed; chat and
 * game records pass straight to it.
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
        // Looked up once, so Members must already hold this member; otherwise it stays default.
        UserId = UserOf(connection.Id);
        IsHost = connection.Host.Select(host => host == connection.Id).ToReadOnlyReactiveProperty().AddTo(this);
        // Members is combined only to trigger a new lookup: a host whose member entry arrives
        // later is then found, though the host id hasn't changed.
        Host = connection.Host.CombineLatest(connection.Members, (host, _) => UserOf(host)).ToReadOnlyReactiveProperty().AddTo(this);
    }

    public UserId UserId { get; }

    public InRoomConnectionId ConnectionId => connection.Id;

    public ulong ConnectTime => connection.ConnectTime;

    public PlayMode PlayMode => connection.PlayMode;

    public ReadOnlyReactiveProperty<bool> IsHost { get; }

    public ReadOnlyReactiveProperty<UserId> Host { get; }

    public ReadOnlyReactiveProperty<RoomMember[]> Members => connection.Members;

    public virtual bool SendChat(IChatBody body)
    {
        connection.Publish(body);
        return true;
    }

    public virtual void SendChatLocal(NpcEmoteChatBody body)
    {
    }

    public IInGameConnection<T> GetInGameConnection<T>(bool startingUser, T syncedCommand)
        where T : class => connection.GetInGameConnection(startingUser, syncedCommand);

    /// <summary>Nobody while a new host is not yet known.</summary>
    private UserId UserOf(InRoomConnectionId id) =>
        connection.Members.CurrentValue.FirstOrDefault(member => member.Id == id)?.Profile.UserId ?? default;
}

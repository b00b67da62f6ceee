/*
 * Stands in for a multiplayer room, so that a game can run without a network. Setup gives the
 * start parameters, and GetInGameConnection gives a connection with a channel of its own. What is
 * published there can be read from the same connection's InGameMessage after the next frame, under
 * the room's own connection id.
 */
using System.Threading.Channels;
using R3;
using VelkMultiplay;

namespace Ludaro.GameScene.Tests;

/// <summary>A room with one member: what it says comes back a frame later.</summary>
internal sealed class Room : IRoomModel, IInGameConnectionFactory
{
    public UserId UserId { get; } = new("Mira");

    public InRoomConnectionId ConnectionId { get; init; } = new(1);

    public RoomId RoomId => default;

    public ulong ConnectTime => 1;

    public PlayMode PlayMode { get; init; } = PlayMode.Offline;

    public ReadOnlyReactiveProperty<RoomType> RoomType { get; init; } = new ReactiveProperty<RoomType>();

    public ReadOnlyReactiveProperty<bool> IsHost { get; } = new ReactiveProperty<bool>(true);

    /// <summary>
    /// Makes a new property on each call, so two reads give different objects with the same user.
    /// </summary>
    public ReadOnlyReactiveProperty<UserId> Host => new ReactiveProperty<UserId>(UserId);

    /// <summary>
    /// Built on first use and then kept. An initializer would run before the init accessors and
    /// could not use the instance's ConnectionId.
    /// </summary>
    public ReadOnlyReactiveProperty<RoomMember[]> Members => field ??= new ReactiveProperty<RoomMember[]>(
    [
        new(ConnectionId, new UserProfile(UserId, new("Mira"), default, default), 1, 1, true, PlatformDataType.None, [], Platform.Windows,
            new ReactiveProperty<IReadOnlyList<GameAchievement>>([])),
    ]);

    /// <summary>Whether the member has a seat, and doesn't only watch.</summary>
    public bool IsPlaying { get; init; } = true;

    /// <summary>
    /// Computers are numbered from 1, so 2 gives the numbers 1 and 2 after the person. A member who
    /// only watches gets no player, but still appears in the connect times.
    /// </summary>
    public GameSetupParams Setup(int computers) => new(
        GameRule.DefaultOffline(GameTitle.Morvane),
        [
            .. IsPlaying ? [new UserPlayer(UserId, default, default, default, false)] : Array.Empty<IPlayer>(),
            .. Enumerable.Range(1, computers).Select(i => new NpcPlayer(default, default, default, new((uint)i), i)),
        ],
        1, new Dictionary<UserId, ulong> { [UserId] = ConnectTime }, new Dictionary<string, string>(), null);

    public bool SendChat(IChatBody body) => true;

    public void SendChatLocal(NpcEmoteChatBody body)
    {
    }

    /// <summary>
    /// Both arguments are ignored: the synced command is not sent back to the reader.
    /// </summary>
    public IInGameConnection<T> GetInGameConnection<T>(bool startingUser, T syncedCommand)
        where T : class => new Connection<T>(this);

    private sealed class Connection<T>(Room room) : IInGameConnection<T>
    {
        private readonly Channel<(InRoomConnectionId, T)> records = Channel.CreateUnbounded<(InRoomConnectionId, T)>();

        public InRoomConnectionId Id => room.ConnectionId;

        public ReadOnlyReactiveProperty<RoomMember[]> Members => room.Members;

        public ChannelReader<(InRoomConnectionId Sender, T Record)> InGameMessage => records.Reader;

        public ReadOnlyReactiveProperty<bool> IsHost => room.IsHost;

        /// <summary>
        /// Returns at once, before the record can be read. The code is not kept, and Delete does
        /// nothing, so a published record cannot be withdrawn.
        /// </summary>
        public void Publish(CommandCode code, T value) => Send(value).Detach();

        public void Delete(CommandCode code)
        {
        }

        public void Delete(CommandCode min, CommandCode max)
        {
        }

        /// <summary>
        /// Leaves the channel open, so a reader is not told that the connection has ended.
        /// </summary>
        public void Dispose()
        {
        }

        private async Task Send(T value)
        {
            // Waiting a frame keeps a publisher from finding its own record in the channel during
            // the same call.
            await Frame.Next();
            records.Writer.TryWrite((Id, value));
        }
    }
}

using System.Threading.Channels;
using R3;

namespace Multiplay;

/// <summary>A room as the program sees it: who is there, what they are to play, and what they say.</summary>
public sealed partial class Connection : DisposableDisposer
{
    /// <summary>Stands for the sender where the replay of stored messages ends.</summary>
    internal static readonly InRoomConnectionId SyncedId = new(ulong.MaxValue);

    private readonly IRoomConnection roomConnection;
    private readonly ReactiveProperty<RoomMember[]> members = new([]);
    private readonly ReactiveProperty<bool> disconnected = new(false);
    private readonly Subject<ChatMessage> chat = new();
    private readonly Subject<TimeLeft> timeLeft = new();
    private readonly Channel<ILobbyMessage> lobbyMessages = Channel.CreateUnbounded<ILobbyMessage>();
    private bool isLeaving;

    /// <param name="roomConnection">The room that was entered; from now on it ends with this.</param>
    /// <param name="connectTime">When this member began to enter it.</param>
    public Connection(IRoomConnection roomConnection, ulong connectTime)
    {
        (this.roomConnection, ConnectTime) = (roomConnection, connectTime);
        roomConnection.AddTo(this).AddTo(Lifespan.Application);
        PlayMode = PropertyReader.ReadChoice<PlayMode>(roomConnection.GetRoomProperty(RoomKey.PlayMode).CurrentValue);
        EnableTextChat = roomConnection.GetRoomProperty(RoomKey.EnableTextChat).CurrentValue?[0] == 1;
        RoomType = Follow(RoomKey.RoomType, PropertyReader.ReadChoice<RoomType>);
        GameRule = Follow(RoomKey.GameRule, PropertyReader.ReadRule);
        LobbyPlayerList = Follow(RoomKey.LobbyPlayerList, PropertyReader.ReadSeats);
        MaxPlayerNum = Follow(RoomKey.MaxPlayerNum, bytes => (int)bytes![0]);
        roomConnection.Members.Subscribe(ids => members.Value = [.. ids.Select(FindMember).OfType<RoomMember>()]).AddTo(this);
        Host.Subscribe(_ => RemoveFinishedGame()).AddTo(this);
        PartyNum = members.Value.First(member => member.Id == Id).PartyNum;
        Listen(this.CreateCancellationToken()).Detach();
    }

    public InRoomConnectionId Id => roomConnection.Id;

    public RoomId RoomId => roomConnection.RoomId;

    public PlayMode PlayMode { get; }

    public bool EnableTextChat { get; }

    /// <summary>The player on this device and their guests.</summary>
    public int PartyNum { get; }

    public ReadOnlyReactiveProperty<InRoomConnectionId> Host => roomConnection.Host;

    public ReadOnlyReactiveProperty<RoomMember[]> Members => members;

    public ReadOnlyReactiveProperty<LobbyPlayerList> LobbyPlayerList { get; }

    public ReadOnlyReactiveProperty<int> MaxPlayerNum { get; }

    /// <summary>One reader, also for what came before it.</summary>
    public IAsyncEnumerable<ILobbyMessage> LobbyMessage => lobbyMessages.Reader.ReadAll();

    public ReadOnlyReactiveProperty<bool> Disconnected => disconnected;

    public Observable<ChatMessage> Chat => chat;

    /// <summary>Questions and answers of all members.</summary>
    public Observable<TimeLeft> TimeLeft => timeLeft;

    public ReadOnlyReactiveProperty<RoomType> RoomType { get; }

    public ReadOnlyReactiveProperty<GameRule> GameRule { get; }

    public ulong ConnectTime { get; }

    /// <summary>The host takes a damaged change back, for those who join later.</summary>
    private ReadOnlyReactiveProperty<T> Follow<T>(int key, Func<byte[]?, T> read) =>
        PropertyReader.Follow(roomConnection.GetRoomProperty(key), read, good =>
        {
            if (Host.CurrentValue == Id)
                Send(room => room.SetRoomProperty(key, good));
        });

    /// <summary>Nothing for one whose properties are damaged: nobody sees them.</summary>
    private RoomMember? FindMember(InRoomConnectionId id)
    {
        var member = members.Value.FirstOrDefault(member => member.Id == id);
        if (member == null)
            MainLoop.Current.Guard(() => member = PropertyReader.ReadMember(id, key => roomConnection.GetMemberProperty(id, key)));
        return member;
    }
}

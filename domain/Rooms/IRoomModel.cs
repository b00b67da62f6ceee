using R3;
using VelkMultiplay;

namespace ZaboCore;

/// <summary>The room that a game is played in, as far as its flow and its computer players need it.</summary>
public interface IRoomModel
{
    UserId UserId { get; }

    InRoomConnectionId ConnectionId { get; }

    RoomId RoomId { get; }

    /// <summary>When this member came; tells who began a game together.</summary>
    ulong ConnectTime { get; }

    PlayMode PlayMode { get; }

    ReadOnlyReactiveProperty<RoomType> RoomType { get; }

    ReadOnlyReactiveProperty<bool> IsHost { get; }

    ReadOnlyReactiveProperty<UserId> Host { get; }

    ReadOnlyReactiveProperty<RoomMember[]> Members { get; }

    /// <summary>False when too much was sent lately.</summary>
    bool SendChat(IChatBody body);

    /// <summary>Shows a computer player's emote on this device only.</summary>
    void SendChatLocal(NpcEmoteChatBody body);
}

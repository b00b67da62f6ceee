using R3;
using VelkCore;

namespace VelkMultiplay;

/// <summary>A member's place in a room, whatever carries the messages. Disposing it leaves the room.</summary>
public interface IRoomConnection : IDisposable
{
    RoomId RoomId { get; }

    IValidator Validator { get; }

    /// <summary>Whether others find the room in a list.</summary>
    ReadOnlyReactiveProperty<bool> IsVisible { get; }

    InRoomConnectionId Id { get; }

    /// <summary>What happens in the room, in order. One reader.</summary>
    IAsyncEnumerable<IRoomMessage> ReceivedMessages { get; }

    /// <summary>Who has joined, in the order of joining.</summary>
    ReadOnlyReactiveProperty<InRoomConnectionId[]> Members { get; }

    ReadOnlyReactiveProperty<InRoomConnectionId> Host { get; }

    /// <summary>Sets a value by which room lists are searched.</summary>
    Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value);

    /// <summary>Reaches every member, this one included.</summary>
    Result SendMessage(byte[] bytes);

    /// <summary>As <see cref="SendMessage"/>, and whoever joins later receives it too, until it is deleted.</summary>
    Result SendStoredMessage(CommandCode code, byte[] bytes);

    Result DeleteStoredMessage(CommandCode code);

    /// <summary>Deletes all codes from one to the other, both included.</summary>
    Result DeleteStoredMessage(CommandCode min, CommandCode max);

    ReadOnlyReactiveProperty<byte[]?> GetRoomProperty(int key);

    Result SetRoomProperty(int key, byte[] bytes);

    ReadOnlyReactiveProperty<byte[]?> GetMemberProperty(InRoomConnectionId id, int key);

    Result SetMemberProperty(InRoomConnectionId id, int key, byte[] bytes);

    /// <summary>Sets what room lists show of the room.</summary>
    Result UpdateSessionProperty(byte[] bytes);

    Result Kick(InRoomConnectionId target);

    Task<Result> Disconnect();
}

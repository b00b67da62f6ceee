using R3;
using VelkCore;

namespace VelkMultiplay.Implement;

/// <summary>
/// Carries a room's messages between its members. The room relies on this:
/// <list type="bullet">
/// <item>the first record is an <see cref="ImplementRoomInitState"/> with everyone who is there, the receiver included;</item>
/// <item>later arrivals and leaves are announced in their place among the messages;</item>
/// <item>each sending connection numbers what it sends, upwards, and it arrives in that order;</item>
/// <item>who isn't let in reaches only the host, and hears only what is meant for it by name;</item>
/// <item>what goes to all comes back to its sender.</item>
/// </list>
/// Members that write the same thing agree on the last one if all receive everything in one common order. Where they don't, each
/// property and each code needs a single writer.
/// </summary>
public interface IImplementRoomConnection : IDisposable
{
    RoomId RoomId { get; }

    /// <summary>Whether the room takes new members.</summary>
    ReadOnlyReactiveProperty<bool> IsOpen { get; }

    ReadOnlyReactiveProperty<bool> IsVisible { get; }

    /// <summary>Valid from the first record on.</summary>
    InRoomConnectionId Id { get; }

    /// <summary>One reader: the room.</summary>
    IAsyncEnumerable<IImplementRoomMessage> ReceivedMessages { get; }

    /// <summary>Fails where rooms aren't listed.</summary>
    Result SetRoomSearchPropertyKey(RealtimeRoomPropertyKey key, object value);

    Result Kick(InRoomConnectionId target);

    Result SendMessageAll(byte[] bytes);

    Result SendMessage(InRoomConnectionId[] to, byte[] bytes);

    /// <summary>Does nothing where rooms aren't listed.</summary>
    Result UpdateSessionProperty(byte[] bytes);

    /// <summary>
    /// The host lets a member in. An <see cref="ImplementAdmittedMessage"/> comes back in the place from which on that one hears
    /// everything.
    /// </summary>
    Result Admit(InRoomConnectionId id);

    /// <summary>The user that a member has proven to be; none where nobody can tell.</summary>
    string? UserOf(InRoomConnectionId id) => null;

    /// <summary>Leaves the room; an <see cref="ImplementDisconnectedMessage"/> follows.</summary>
    Task<Result> Disconnect();
}

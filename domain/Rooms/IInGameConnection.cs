using System.Threading.Channels;
using R3;
using VelkMultiplay;

namespace ZaboCore;

/// <summary>The way on which the members of a running game exchange its records. It ends with the game.</summary>
public interface IInGameConnection<T> : IDisposable
{
    InRoomConnectionId Id { get; }

    ReadOnlyReactiveProperty<RoomMember[]> Members { get; }

    /// <summary>
    /// What arrives, with its sender; one reader. The member's own synced record marks the end of what happened before it came.
    /// </summary>
    ChannelReader<(InRoomConnectionId Sender, T Record)> InGameMessage { get; }

    ReadOnlyReactiveProperty<bool> IsHost { get; }

    /// <summary>Sends a record to everybody; the room keeps it under its code unless that is <see cref="EventCode.Volatile"/>.</summary>
    void Publish(CommandCode code, T value);

    void Delete(CommandCode code);

    void Delete(CommandCode min, CommandCode max);
}

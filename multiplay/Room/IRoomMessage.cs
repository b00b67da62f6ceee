namespace VelkMultiplay;

/// <summary>Something that happened in the room.</summary>
public interface IRoomMessage;

public enum RoomMessageType
{
    Normal,

    /// <summary>Sent before this member joined.</summary>
    Stored,
}

public sealed record RoomMessage(InRoomConnectionId Sender, byte[] Bytes, RoomMessageType Type) : IRoomMessage;

/// <summary>This member has received everything that was stored before it joined.</summary>
public sealed record SyncedMessage : IRoomMessage;

public sealed record JoinMemberMessage(InRoomConnectionId Id) : IRoomMessage;

public sealed record LeaveMemberMessage(InRoomConnectionId Id) : IRoomMessage;

public sealed record HostChangedMessage(InRoomConnectionId Id) : IRoomMessage;

/// <summary>This member is no longer in the room.</summary>
public sealed record DisconnectedMessage : IRoomMessage;

namespace VelkMultiplay.Implement;

/// <summary>What a transport hands to the room.</summary>
public interface IImplementRoomMessage;

public sealed record ImplementRoomInitState(InRoomConnectionId Host, InRoomConnectionId[] Members) : IImplementRoomMessage;

/// <param name="Sender">Who sent it.</param>
/// <param name="Id">The sender's number for it.</param>
/// <param name="Bytes">An internal message of the room.</param>
/// <param name="IsForAll">Otherwise some members were named, and the others haven't heard it.</param>
public sealed record ImplementInternalMessage(InRoomConnectionId Sender, int Id, byte[]? Bytes, bool IsForAll = true) : IImplementRoomMessage;

/// <summary>Only the host hears it, about a member that it has let in.</summary>
public sealed record ImplementAdmittedMessage(InRoomConnectionId Id) : IImplementRoomMessage;

public sealed record ImplementJoinMemberMessage(InRoomConnectionId Id) : IImplementRoomMessage;

public sealed record ImplementLeaveMemberMessage(InRoomConnectionId Id) : IImplementRoomMessage;

public sealed record ImplementHostChangedMessage(InRoomConnectionId Id) : IImplementRoomMessage;

public sealed record ImplementDisconnectedMessage : IImplementRoomMessage;

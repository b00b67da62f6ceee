namespace VelkMultiplay;

public enum JoinRoomExceptionReason
{
    Unknown,
    NotExists,
    Full,
    VersionMismatch,

    /// <summary>Somebody else has been there as this user.</summary>
    SameUser,
}

/// <summary>The room couldn't be entered.</summary>
public sealed class JoinRoomException(JoinRoomExceptionReason reason, string message) : Exception(message)
{
    public JoinRoomExceptionReason Reason { get; } = reason;
}

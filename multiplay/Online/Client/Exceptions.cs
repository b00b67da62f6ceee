namespace VelkMultiplay.Realtime;

public enum DisconnectCause
{
    /// <summary>This program wanted it.</summary>
    ClientLogic,

    /// <summary>The host of the room removed this member.</summary>
    Kicked,
    Unreachable,

    /// <summary>The server has shown no certificate that this device trusts.</summary>
    Untrusted,
    Timeout,

    /// <summary>The other side ended it.</summary>
    Closed,

    /// <summary>What arrived can't be read.</summary>
    InvalidData,
}

public sealed class RealtimeDisconnectException(DisconnectCause cause, string details = "") : Exception(cause.ToString())
{
    public DisconnectCause Cause { get; } = cause;

    /// <summary>For a log.</summary>
    public string Details { get; } = details;
}

/// <summary>The service did not accept the program; the message is its reason.</summary>
public sealed class RealtimeCustomAuthenticationFailedException(string message) : Exception(message);

/// <summary>There is already a room with the code under which one was to be opened.</summary>
public sealed class RoomExistsException(string message) : Exception(message);

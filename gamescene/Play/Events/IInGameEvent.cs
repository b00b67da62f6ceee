namespace GameScene;

/// <summary>A record that drives a game.</summary>
public interface IInGameEvent
{
    /// <summary>Under which code it travels, or that it stays here: see <see cref="EventCode"/>.</summary>
    CommandCode Code => EventCode.InGame;
}

/// <summary>A move of one seat: it counts from whoever sits there, and from the host for a computer or somebody who is away.</summary>
public interface ISeatEvent
{
    PlayerId Player { get; }
}

/// <summary>One user's answer where everyone must answer.</summary>
public interface IUserEvent
{
    UserId User { get; }
}

/// <summary>Counts from the host only.</summary>
public interface IHostEvent;

/// <summary>The host's word that everyone has answered.</summary>
public interface IEveryoneChoiceFinishEvent : IHostEvent
{
    /// <summary>Whose answers count.</summary>
    UserId[] Users { get; }
}

/// <summary>Brings something that is only to be seen.</summary>
/// <typeparam name="T">The events that tables show.</typeparam>
public interface ITemporaryInput<out T>
    where T : class
{
    T? Event { get; }
}

/// <summary>A member has heard of everything that happened before it came.</summary>
public interface ISyncedEvent
{
    InRoomConnectionId Connection { get; }

    ulong ConnectTime { get; }
}

/// <summary>What a game tells the program while it runs.</summary>
public enum InGameFlowEvent
{
    LoadingFinished,
}

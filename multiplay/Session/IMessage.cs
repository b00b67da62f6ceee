using MessagePack;

namespace Multiplay;

/// <summary>What members say to each other through the room.</summary>
[MessagePackFormatter(typeof(IMessageFormatter))]
public interface IMessage;

/// <summary>What concerns the whole table.</summary>
public interface ILobbyMessage : IMessage;

/// <param name="Bytes">A record of the running game.</param>
[MessagePackObject]
public sealed record InGameMessage([property: Key(0)] byte[]? Bytes) : IMessage;

[MessagePackObject]
public sealed record GameStart([property: Key(0)] GameSetupParams SetupParams) : ILobbyMessage;

[MessagePackObject]
public sealed record ChatMessage([property: Key(0)] InRoomConnectionId Sender, [property: Key(1)] IChatBody Body) : IMessage;

[MessagePackObject]
public sealed record GameQuit : ILobbyMessage;

/// <summary>Somebody who has come late to a game asks how much time is left, and the host answers.</summary>
/// <param name="Asker">Who wants to know.</param>
/// <param name="Seconds">None in the question.</param>
[MessagePackObject]
public sealed record TimeLeft([property: Key(0)] InRoomConnectionId Asker, [property: Key(1)] int? Seconds) : IMessage;

public sealed class IMessageFormatter : UnionFormatter<IMessage>
{
    public IMessageFormatter()
    {
        Add<InGameMessage>(0);
        Add<GameStart>(1);
        Add<ChatMessage>(2);
        Add<GameQuit>(3);
        Add<TimeLeft>(4);
    }
}

using MessagePack;

namespace ZaboCore;

public enum LobbyPlayerState
{
    Play,
    Audience,
}

[MessagePackObject]
public sealed record LobbyPlayer([property: Key(0)] IPlayer Player, [property: Key(1)] LobbyPlayerState State);

/// <summary>The seats of a lobby in their order.</summary>
[MessagePackObject]
public sealed record LobbyPlayerList([property: Key(0)] LobbyPlayer[] Players);

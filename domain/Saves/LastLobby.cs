using VelkMultiplay;

namespace ZaboCore;

/// <summary>The online lobby entered last: enough to enter it again.</summary>
public sealed record LastJoinedLobbyV3(
    RoomId RoomId,
    DateTime DateTime,
    PlayMode PlayMode,
    string? Region,
    GameTitle Title,
    RoomType RoomType,
    bool EnableTextChat,
    int MaxPlayers)
    : IStorable<LastJoinedLobbyV3, VolatileStorage>;

/// <summary>The table at which a game ran when its connection was lost.</summary>
public sealed record LostGame(RoomId RoomId) : IStorable<LostGame, VolatileStorage>;

/// <summary>The latest game whose result was saved. Who leaves during the result and comes back sees it end again.</summary>
public sealed record CountedGame(RoomId RoomId, int RandomSeed) : IStorable<CountedGame, VolatileStorage>;

/// <summary>The room that a search for players passes over.</summary>
public sealed record LastJoinedRoomForMatching(RoomId RoomId) : IStorable<LastJoinedRoomForMatching, VolatileStorage>;

/// <summary>The way through the menu that led to the last lobby.</summary>
public sealed record LastJoinedLobbyTemporary(PlayMode PlayMode, RoomType RoomType, int PlayerNum)
    : IStorable<LastJoinedLobbyTemporary, VolatileStorage>;

public enum CallbackScreen
{
    Title,
    OnlineWithAnyone,
    OnlineWithFriend,
}

/// <summary>The menu to return to after an online lobby.</summary>
public sealed record CallbackScreenTemporary(CallbackScreen CallbackScreen) : IStorable<CallbackScreenTemporary, VolatileStorage>;

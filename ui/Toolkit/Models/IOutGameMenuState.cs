namespace Ui;

/// <summary>A screen of the title menu. The way through the menu is a stack of them.</summary>
public interface IOutGameMenuState;

/// <summary>A screen in front of the game boxes instead of the title.</summary>
public interface IGameBoxBackground;

public sealed record ModeSelectState(PlayMode? DefaultPlaymode = null) : IOutGameMenuState;

public sealed record ModeSelectOfflineState(bool? DefaultMulti = null) : IOutGameMenuState;

public sealed record ModeSelectOnlineState(bool? DefaultIsPublic = null) : IOutGameMenuState;

public sealed record PlayerSelectState(PlayMode PlayMode, int? DefaultPartyNum = null) : IOutGameMenuState;

public sealed record CreateTableState : IOutGameMenuState;

public sealed record EnterCodeState(PlayMode PlayMode) : IOutGameMenuState;

public sealed record PublicMatchingState : IOutGameMenuState, IGameBoxBackground;

public sealed record LocalTableListState(RoomInfo[] RoomInfos) : IOutGameMenuState;

public sealed record LobbyState : IOutGameMenuState, IGameBoxBackground;

public sealed record InGameState : IOutGameMenuState;

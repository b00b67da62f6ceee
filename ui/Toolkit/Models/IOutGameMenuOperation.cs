/*
 * Requests that the screens of the title menu hand over as plain data through
 * IOutGameMenuView.Operation, so that a screen only says what is to happen and carries none of it
 * out. The menu takes the first answer it hears, so one record has to hold all that its request
 * needs.
 */
using VelkMultiplay;

namespace Ui;

/// <summary>What a window of the title menu asks for.</summary>
public interface IOutGameMenuOperation;

/// <summary>
/// The next screen travels with its own arguments, for example an EnterCodeState with its PlayMode.
/// </summary>
public sealed record ChangeOperation(IOutGameMenuState State) : IOutGameMenuOperation;

/// <summary>One screen back.</summary>
public sealed record PopOperation : IOutGameMenuOperation;

public sealed record CreateOfflineRoomOperation(GuestPlayer[] Guests) : IOutGameMenuOperation;

public sealed record CreateOnlineRoomOperation(GameTitle GameTitle, TableConfig Config, CallbackScreen CallbackScreen)
    : IOutGameMenuOperation;

public sealed record CreateLocalRoomOperation : IOutGameMenuOperation;

public sealed record CreateBleLocalRoomOperation : IOutGameMenuOperation;

public sealed record FindLocalRoomOperation : IOutGameMenuOperation;

/// <summary>
/// Stands alone or as the first half of a JoinOrCreateOnlineRoomOperation.
/// </summary>
public sealed record JoinOnlineRoomOperation(RoomId RoomId, bool JoinByCode, string? FixedServer, CallbackScreen CallbackScreen)
    : IOutGameMenuOperation;

/// <summary>Creates the room when it is gone.</summary>
public sealed record JoinOrCreateOnlineRoomOperation(
    JoinOnlineRoomOperation Join, CreateOnlineRoomOperation Create, CallbackScreen CallbackScreen) : IOutGameMenuOperation;

public sealed record JoinLocalRoomOperation(RoomId RoomId) : IOutGameMenuOperation;

public sealed record JoinBleLocalRoomOperation(RoomId RoomId) : IOutGameMenuOperation;

public sealed record MatchingPublicRoomOperation(GameTitle[] GameTitles) : IOutGameMenuOperation;

/// <summary>How a new online table is set up.</summary>
public sealed record TableConfig(RoomType RoomType, bool EnableTextChat, int MaxPlayers);

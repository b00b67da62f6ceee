using Master.Definition;
using R3;
using Ui.Text;
using VelkMultiplay;

namespace Ui;

/// <summary>A room as the windows of the lobby and of a game see it.</summary>
public interface ILobbyModel : IRoomModel, IModel, IChatModel
{
    Language Language { get; }

    string? OnlineRegion { get; }

    bool TextChatEnabled { get; }

    /// <summary>Those of the game that is set up or played.</summary>
    IPlayer[]? InGamePlayers { get; }

    ReadOnlyReactiveProperty<GameRule> GameRule { get; }

    ReadOnlyReactiveProperty<LobbyPlayerList> LobbyPlayerList { get; }

    ReadOnlyReactiveProperty<int> LobbyPlayerMax { get; }

    ReadOnlyReactiveProperty<UserId[]> OnlineMembers { get; }

    ReactiveProperty<UserId[]> MutedUsers { get; }

    /// <summary>That of the running game: those who come late set theirs by the host's.</summary>
    ITurnClock? Clock { get; set; }

    /// <summary>Whether the running game waits for somebody at this device.</summary>
    ReactiveProperty<bool> IsAwaited { get; }

    /// <summary>Whether the running game is over except for its result: it has been saved, and nobody loses it any more.</summary>
    bool IsGameDecided { get; }

    bool ChatSystemEnabled { get; }

    /// <summary>Games that this room has started since the player came.</summary>
    int PlayCount { get; }

    /// <summary>Why the game can't start now; none when it can.</summary>
    (MessageDialogText Text, object[]? Args, int PlayerNum)? GameStartValidation { get; }

    Observable<DisplayChatMessage> Chat { get; }

    /// <summary>Those who would play now.</summary>
    IPlayer[] GetPlayPlayers(GameMaster gameMaster);

    Task GameStart(CancellationToken cancellationToken);

    Task LeaveRoom();

    Task QuitGame();

    /// <summary>False when all seats are taken.</summary>
    /// <param name="forOneGame">Whether this computer leaves again after the next game.</param>
    bool AddNpc(bool forOneGame = false);

    void RemoveNpc();

    /// <summary>Removes a member and blocks it from now on.</summary>
    void Kick(UserId target);

    void UpdateGameRule(GameRule rule);

    void SetPlayerState(int index, LobbyPlayerState state);

    void SetChatWindowState(bool open);
}

using Master.Definition;
using Multiplay;
using UiModel;
using VelkCore.Random;

namespace Zabo.Scene;

/// <summary>
/// Leads those who work on the games straight to a table, once. Afterwards everything goes its usual way, and so it does for players,
/// who have no such entrance.
/// </summary>
public sealed record DebugEntrance(DebugEnterMode Mode)
{
    private const int MostMembers = 8;

    /// <summary>Who sit at this device, the player among them.</summary>
    public int People { get; init; } = 1;

    public int Computers { get; init; }

    /// <summary>Whether the player looks on.</summary>
    public bool IsWatching { get; init; }

    /// <summary>The same number gives the same game.</summary>
    public int? Seed { get; init; }

    /// <summary>Opens a room in place of the mode's own.</summary>
    public Func<Task<Connection>>? Room { get; init; }

    public bool SkipsTitle => Room != null || DebugEnterModeManager.GetEnterModeTitle(Mode) != DebugEnterModeTitle.Default;

    public bool SkipsLobby => DebugEnterModeManager.GetEnterModeLobby(Mode) == DebugEnterModeLobby.Skip;

    /// <summary>Takes the place of the title.</summary>
    public async Task<Connection> EnterRoom(TitleModel model, OutGameBackground background)
    {
        model.PopAutoOpenDialog();
        if (Room != null)
            return await Room();
        var title = DebugEnterModeManager.GetGameTitle(Mode, background.SelectingGameRaw.Value.Title);
        switch (DebugEnterModeManager.GetEnterModeTitle(Mode))
        {
            case DebugEnterModeTitle.Offline or DebugEnterModeTitle.OfflineGame:
                return (await model.CreateOfflineRoom(title, CreateGuests(MainMaster.Find(title)))).Value;
            case DebugEnterModeTitle.SkipOnlinePrivate:
                return await CreateOnlineRoom(RoomType.WithFriendsAllGames);
            case DebugEnterModeTitle.SkipOnlinePublic:
                title = DebugEnterModeManager.GetGameTitle(Mode, GameTitle.Morvane);
                background.SelectingGameRaw.Value = (title, GameTitleInfo.Front);
                return await CreateOnlineRoom(RoomType.WithAnyone);
            case DebugEnterModeTitle.RestoreDump:
                throw new NotSupportedException("There are no dumps of rooms.");
            case var unknown:
                throw new InvalidOperationException($"Unknown {unknown}");
        }

        async Task<Connection> CreateOnlineRoom(RoomType roomType)
        {
            var room = await model.CreateOnlineRoom(title, new TableConfig(roomType, EnableTextChat: true, MostMembers), null, null);
            Core.Clipboard = room.Value.RoomId.ToString();
            return room.Value;
        }
    }

    public async Task FillSeats(LobbyModel model, CancellationToken token)
    {
        await Frame.Next(token);
        if (IsWatching)
            model.SetPlayerState(0, LobbyPlayerState.Audience);
        for (var i = 0; i < Computers; i++)
            await AddComputer(model, token);
    }

    /// <summary>Takes the place of the lobby.</summary>
    public async Task StartGame(LobbyModel model, MainFlowOperator mainFlowOperator, SoundSource menuMusic, CancellationToken token)
    {
        var game = MainMaster.Find(model.GameRule.CurrentValue.Title);
        while (model.GetPlayPlayers(game).Length < (game.SingleOfflineMode && !IsWatching ? 1 : game.MinPlayer))
            await AddComputer(model, token);
        model.UpdateGameRule(DebugEnterModeManager.ChangeGameRule(Mode, model.GameRule.CurrentValue));
        if (mainFlowOperator.IsLoading)
        {
            mainFlowOperator.IsLoading = false;
            await mainFlowOperator.Transition.Open(model);
        }
        if (Seed is { } seed)
        {
            // Dice and computers draw from it, too.
            LinqExtensions.DefaultRandom = new SystemRandom(new Random(seed));
            await model.GameStart(seed, token);
        }
        else
        {
            await model.GameStart(token);
        }
        mainFlowOperator.IsLoading = true;
        mainFlowOperator.Transition.CloseSoon();
        menuMusic.Pause();
    }

    /// <summary>It has its seat a frame later, and none when the table is full.</summary>
    private static async Task AddComputer(LobbyModel model, CancellationToken token)
    {
        var before = model.LobbyPlayerList.CurrentValue.Players.Length;
        model.AddNpc();
        await Frame.Next(token);
        if (model.LobbyPlayerList.CurrentValue.Players.Length == before)
            throw new InvalidOperationException("There is no seat for another computer.");
    }

    private GuestPlayer[] CreateGuests(GameMaster game)
    {
        var user = UserProfile.Get();
        var colors = GuestColorSelectorFactory.Create(user.Color);
        var guests = Math.Min(People - 1, game.MaxPlayer);
        if (SkipsLobby && !game.HasComputers)
            guests = Math.Max(guests, game.MinPlayer - 1);
        return [.. Enumerable.Range(2, guests).Select(number => new GuestPlayer(
            user.UserId, UserName.Create($"Debug{number}"), MainMaster.UserIconForInitializePlayer().Sample().Id, colors.Get(number),
            number - 1, 0))];
    }
}

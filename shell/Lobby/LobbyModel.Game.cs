using Multiplay;
using Ui.Text;
using VelkMultiplay;

namespace UiModel;

// From the start of a game to its end.
public sealed partial class LobbyModel
{
    private CancellationTokenSource gameCancellationTokenSource = new();
    private bool gameQuitCalled;
    private readonly HashSet<InRoomConnectionId> clockAskers = [];
    private Action<int>? setClock;

    /// <summary>The game that runs, as all members agreed on it.</summary>
    public ReadOnlyReactiveProperty<GameSetupParams?> Game => game;

    public IPlayer[]? InGamePlayers => game.Value?.Players;

    public int PlayCount { get; private set; }

    public ITurnClock? Clock { get; set; }

    public ReactiveProperty<bool> IsAwaited { get; } = new(false);

    public bool IsGameDecided { get; set; }

    /// <summary>Cancelled when the host ends the running game for all.</summary>
    public CancellationToken GameCancellationToken => gameCancellationTokenSource.Token;

    public (MessageDialogText Text, object[]? Args, int PlayerNum)? GameStartValidation => Validate(out _);

    /// <summary>Done when the game has begun here too.</summary>
    public Task GameStart(CancellationToken cancellationToken) => GameStart(GameSetupParams.DrawSeed(RandomEachUser), cancellationToken);

    public async Task GameStart(int seed, CancellationToken cancellationToken)
    {
        RequireHost();
        using var processing = this.Processing();
        if (Validate(out var players) is { } reason)
            throw new InvalidOperationException(reason.Text.ToString());
        isInGame.Value = true;
        var rule = GameRule.CurrentValue;
        connection.Publish(new GameStart(new GameSetupParams(
            rule, players, seed,
            Members.CurrentValue.ToDictionary(member => member.Profile.UserId, member => member.ConnectedTime), new Dictionary<string, string>(),
            GameScene.GameList.Find(rule.Title).CreateParameter(this))));
        await game.WhereNotNull().FirstAsync(cancellationToken);
    }

    /// <summary>Ends the running game for everybody.</summary>
    public async Task QuitGame()
    {
        RequireHost();
        using var processing = this.Processing();
        connection.Publish(new GameQuit());
        await game.FirstAsync(running => running == null, this.CreateCancellationToken());
    }

    /// <summary>Back to the lobby. Another game that has begun meanwhile goes on.</summary>
    public void GameFinish(GameSetupParams finished)
    {
        connection.FinishGame(finished);
        if (game.Value != finished)
            return;
        isInGame.Value = false;
        game.Value = null;
        RemoveStopgaps();
    }

    /// <summary>Sets the clock by the host's, for a device that has just caught up with the game.</summary>
    public void SetClock()
    {
        if (IsHost.CurrentValue)
            return;
        setClock = Clock?.AwaitLeft();
        connection.Publish(new TimeLeft(ConnectionId, null));
    }

    private void HearTime(TimeLeft time)
    {
        if (time.Seconds is not { } seconds)
        {
            if (clockAskers.Add(time.Asker) && clockAskers.Count == 1)
                TellTime().Detach();
            return;
        }
        clockAskers.Remove(time.Asker);
        if (time.Asker == ConnectionId)
            setClock?.Invoke(seconds);
    }

    /// <summary>
    /// Who asks is often ahead of the host's table, which still shows what came before: the answer waits until the host's clock counts. All
    /// members remember the question, since any of them may be the host by then.
    /// </summary>
    private async Task TellTime()
    {
        var token = this.CreateCancellationToken();
        while (clockAskers.Count > 0)
        {
            if (IsHost.CurrentValue && Clock?.Left is { } left)
            {
                InRoomConnectionId[] askers = [.. clockAskers];
                clockAskers.Clear();
                foreach (var asker in askers)
                    connection.Publish(new TimeLeft(asker, left));
            }
            await Frame.Next(token);
        }
    }

    private void RequireHost()
    {
        if (!IsHost.CurrentValue)
            throw new InvalidOperationException("!IsHost.Value");
    }

    private (MessageDialogText Text, object[]? Args, int PlayerNum)? Validate(out IPlayer[] players)
    {
        var master = MainMaster.Find(GameRule.CurrentValue.Title);
        players = GetPlayPlayers(master);
        return LobbyModelStatic.GameStartValidation(
            PlayMode, master, players, Members.CurrentValue, Host.CurrentValue, Seats.Length, LobbyPlayerMax.CurrentValue);
    }

    private async Task ListenToLobby()
    {
        await foreach (var message in connection.LobbyMessage.WithCancellation(this.CreateCancellationToken()))
        {
            if (message is GameStart start)
                MainLoop.Current.Guard(() => Begin(start.SetupParams));
            else if (message is GameQuit)
                QuitRunningGame();
        }
    }

    private void Begin(GameSetupParams setup)
    {
        isInGame.Value = true;
        (gameQuitCalled, IsGameDecided) = (false, false);
        gameCancellationTokenSource = new CancellationTokenSource();
        var others = setup.Players.OfType<UserPlayer>().Select(player => player.Id).Distinct().Where(id => id != UserId);
        friendMemo.Add(others.Select(id => Members.CurrentValue.FirstOrDefault(member => member.Profile.UserId == id)).OfType<RoomMember>());
        PlayCount++;
        game.Value = setup;
    }

    /// <summary>A quit that comes when no game runs, or once more for the same game, means nothing.</summary>
    private void QuitRunningGame()
    {
        if (game.Value is not { } running || gameQuitCalled)
            return;
        gameQuitCalled = true;
        Quit().Detach();

        async Task Quit()
        {
            var source = gameCancellationTokenSource;
            await closeTransition();
            MainLoop.Current.Guard(source.Cancel);
            GameFinish(running);
        }
    }
}

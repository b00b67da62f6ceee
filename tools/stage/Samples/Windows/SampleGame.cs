using GameScene;
using Multiplay;
using R3;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Games on this device.</summary>
public static class SampleGame
{
    public const int Seed = 5;

    /// <summary>This device's user still looks at a result; the next one has seen enough.</summary>
    public static ResultClosing Closing => new(
        new ReactiveProperty<UserId[]>([SamplePeople.Get(1).UserId]), NeedClose: true, new ReactiveProperty<bool>(false), () => { });

    /// <summary>Sets the table; the game begins when it is run.</summary>
    /// <param name="room">Whose first member sits at this device, or watches when it has no seat.</param>
    public static async Task<IMainFlow> Begin(SampleRoom room, GameTitle title, IPlayer[] seats, Func<GameRule, GameRule>? change = null)
    {
        if (!GameList.TryFind(title, out var game))
            throw new StageException($"{title} can't be played yet");
        var (setup, model) = await Sit(room, title, seats, game.CreateParameter(room), change);
        var flow = game.CreateFlow(setup, room);
        await flow.Setup(room, room, model);
        return flow;
    }

    /// <summary>What a match is made of, without its table.</summary>
    public static async Task<(GameSetupParams Setup, RoomModel Model)> Sit(
        SampleRoom room, GameTitle title, IPlayer[] seats, TitleSpecificParameter? parameter = null, Func<GameRule, GameRule>? change = null)
    {
        var rule = GameRule.DefaultOffline(title);
        var setup = new GameSetupParams(
            change?.Invoke(rule) ?? rule, seats, Seed, new Dictionary<UserId, ulong> { [room.UserId] = room.ConnectTime },
            new Dictionary<string, string>(), parameter);
        var offline = await OfflineMode.Connect().CreateRoom(title, SamplePeople.Get(0), [], 1, true);
        var connection = new Connection(offline.Value, 1);
        connection.Publish(new GameStart(setup));
        var start = (GameStart)await connection.LobbyMessage.FirstAsync();
        return (start.SetupParams, new RoomModel(connection));
    }
}

using GameScene;
using GameScene.Morvane;
using Multiplay;
using R3;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>Games of Morvane on this device.</summary>
public static class SampleGame
{
    private const int Seed = 5;

    /// <summary>Sets the table; the game begins when it is run.</summary>
    /// <param name="room">Whose first member sits at this device, or watches when it has no seat.</param>
    public static async Task<MainFlow> Begin(SampleRoom room, IPlayer[] seats, DiceMorvane dice)
    {
        var rule = GameRule.DefaultOffline(GameTitle.Morvane) with { DiceMorvane = dice };
        var setup = new GameSetupParams(
            rule, seats, Seed, new Dictionary<UserId, ulong> { [room.UserId] = room.ConnectTime }, new Dictionary<string, string>(), null);
        var offline = await OfflineMode.Connect().CreateRoom(GameTitle.Morvane, SamplePeople.Get(0), [], 1, true);
        var connection = new Connection(offline.Value, 1);
        connection.Publish(new Multiplay.GameStart(setup));
        var start = (Multiplay.GameStart)await connection.LobbyMessage.FirstAsync();
        var game = new MainFlow(room.UserId, start.SetupParams, room);
        await game.Setup(room, room, new RoomModel(connection));
        return game;
    }
}

using System.Globalization;
using GameScene;
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using R3;
using Ui;
using Ui.Window;
using VelkCore.Repository;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>
/// A whole game of Morvane: "6" players, the first at this device, or all of them computers with "6 watching". With "6 watching skip 20"
/// nothing is seen to move for twenty seconds: the game is soon far on.
/// </summary>
internal static class MorvaneSample
{
    public static void Show(GameHost host, string what) => Play(host, what.Split(' ')).Detach();

    private static async Task Play(GameHost host, string[] words)
    {
        var players = int.Parse(words[0], CultureInfo.InvariantCulture);
        var manager = await WindowSample.Begin(host);
        manager.Object.Parent!.Find("Ground").Active = false;
        UserProfile.Mock = SamplePeople.Get(0);
        Static.Repository.Save(new ButtonReaction(button => new DefaultButtonReaction(button)));
        GameScene.Morvane.AddressableAssets.Provide(host.Assets);

        var room = new SampleRoom(people: 1, players - 1);
        await manager.OpenAsync(room, new CursorWindow(), WindowLayer.Cursor);
        var seats = words.Contains("watching") ? new SampleRoom(people: 0, players).InGamePlayers! : room.InGamePlayers!;
        using var game = await SampleGame.Begin(room, seats, DiceMorvane.Normal);
        if (words is [.., "skip", var seconds])
            Skip(double.Parse(seconds, CultureInfo.InvariantCulture)).Detach();
        await game.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
    }

    private static async Task Skip(double seconds)
    {
        Debug.DebugSkipAnimation = true;
        await Frame.Delay(seconds);
        Debug.DebugSkipAnimation = false;
    }
}

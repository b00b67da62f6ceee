using System.Globalization;
using GameScene;
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Master;
using R3;
using Ui;
using Ui.Window;
using VelkCore;
using VelkCore.Random;
using VelkCore.Repository;
using VelkUi;
using Zabo.Input;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>
/// A whole game: "6" players, the first at this device, or nobody with "6 watching". With "6 together" people share this device: the first
/// has the keys, the others the pads. Where computers can't play, the others are simulated people, who share the device when one watches.
/// "6 watching from 50" is seen from the fiftieth move on, "from result" from the end; a game that plays itself is always the same, and the
/// object "Moment" says that it has come so far. For pictures that players see there are "friends", who have plain names and no chat, and
/// "bare", which leaves the windows out. With "4 strangers watching" anybody could come to the table. "4 market from 64" tells a story of
/// Zentro: this device's player has hardly any coins left. In "4 tie" of Krandel two cards count the same. "timed" gives everybody as long
/// as online. In "5 talking" all others are people who say something all the time. "rounds" plays several of them in Halvex and Zentro.
/// </summary>
public sealed class GameSample(GameTitle title, string[] words)
{
    /// <summary>The game that is shown.</summary>
    public static IMatch? Playing { get; private set; }

    public static void Show(GameHost host, GameTitle title, string what) => new GameSample(title, what.Split(' ')).Play(host).Detach();

    private async Task Play(GameHost host)
    {
        LinqExtensions.DefaultRandom = new SystemRandom(new Random(SampleGame.Seed));
        if (words.Contains("friends"))
            SamplePeople.Names = SamplePeople.Friends;
        var players = int.Parse(words[0], CultureInfo.InvariantCulture);
        var manager = await WindowSample.Begin(host);
        manager.Object.Parent!.Find("Ground").Active = false;
        if (words.Contains("bare"))
            WindowSample.Hide(manager);
        UserProfile.Mock = SamplePeople.Get(0);

        var (isWatching, allowsComputers) = (words.Contains("watching"), MainMaster.Find(title).HasComputers);
        var isShared = words.Contains("together") || (isWatching && !allowsComputers);
        var isTalking = words.Contains("talking");
        var room = new SampleRoom(people: isTalking ? players : 1, isTalking ? 0 : players - 1)
        {
            PlayMode = isShared ? PlayMode.Offline : PlayMode.Online,
            ChatSystemEnabled = !isShared,
            GameRule = new ReactiveProperty<GameRule>(GameRule.DefaultOnline(title)),
            RoomType = new ReactiveProperty<RoomType>(words.Contains("strangers") ? RoomType.WithAnyone : RoomType.WithFriendsAllGames),
        };
        await manager.OpenAsync(room, new CursorWindow(), WindowLayer.Cursor);
        if (!isShared && !words.Contains("friends"))
            await manager.OpenAsync(room, new ChatWindow(room, new ReactiveProperty<GameTitleInfo>(GameTitleInfo.Front)), WindowLayer.Chat);
        var seats = isShared ? [.. room.InGamePlayers!.Index().Select(seat => AtThisDevice(room.UserId, seat.Item, seat.Index))]
            : isWatching ? new SampleRoom(people: 0, players).InGamePlayers! : room.InGamePlayers!;
        if (isShared)
            InputManager.Controllers.Subscribe(controllers => GiveToPlayers(controllers, players));
        using var game = await SampleGame.Begin(room, title, seats, change: rule => (words.Contains("timed") ? GameRule.DefaultOnline(title) : rule) with
        {
            HalvexSingleRound = !words.Contains("rounds"),
            ZentroRound = words.Contains("rounds") ? 3 : 1,
            ThemeHalvex = words.Contains("origin") ? ThemeHalvex.Origin : ThemeHalvex.Circus,
        });
        Playing = game.Match;
        if (words.Contains("market"))
            game.Match.Repeat(MarketStory.Tell(game.Match), secondsToThink: 0);
        if (words.Contains("tie"))
            game.Match.Repeat(TieStory.Tell(game.Match), secondsToThink: 0);
        if (!allowsComputers || isTalking)
            game.Match.SimulateOthers(LinqExtensions.DefaultRandom, secondsToThink: 2);
        if (isTalking)
            Talk(room, players).Detach();
        if (isWatching && isShared)
            game.Match.SimulatePeople(LinqExtensions.DefaultRandom, secondsToThink: 2);
        if (words is [.., "from", var moment])
            SkipTo(moment, game.Match, manager.Object.Parent!, isPlayed: !isWatching).Detach();
        await game.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
    }

    private static IPlayer AtThisDevice(UserId user, IPlayer player, int number) => number == 0
        ? new UserPlayer(user, player.Name, player.Icon, player.Color, HasGuest: true)
        : new GuestPlayer(user, player.Name, player.Icon, player.Color, number, 0);

    private static async Task Talk(SampleRoom room, int players)
    {
        for (var said = 0; ; said++)
        {
            await Frame.Delay(0.8);
            var (speaker, body) = (said % players, (IChatBody)(said % 3 == 2 ? new EmoteChatBody(58) : new TextChatBody("Wait, who has taken my 7 now?")));
            room.Said.OnNext(new DisplayChatMessage(speaker == 0, SamplePeople.Get(speaker), body));
        }
    }

    /// <summary>As players choose them: each has one, or every one counts for everybody.</summary>
    private static void GiveToPlayers(IReadOnlyList<Controller> controllers, int players) => Static.Repository.Save(new ControllerMap(
        controllers.Count < players ? null : controllers.Index().ToDictionary(controller => controller.Index, controller => controller.Item.ControllerId),
        null));

    /// <summary>Until then the person of this device plays like a simulated one.</summary>
    private static async Task SkipTo(string moment, IMatch match, SceneObject canvas, bool isPlayed)
    {
        using var person = isPlayed ? match.SimulatePeople(LinqExtensions.DefaultRandom, secondsToThink: 1) : null;
        (Debug.DebugSkipAnimation, Core.TimeScale) = (true, 60);
        await (moment == "result"
            ? match.Outcome
            : Frame.Until(() => match.History.Count >= int.Parse(moment, CultureInfo.InvariantCulture)));
        (Debug.DebugSkipAnimation, Core.TimeScale) = (false, 1);
        _ = new SceneObject("Moment", canvas, ui: true);
    }
}

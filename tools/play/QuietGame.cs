using Master;
using Multiplay;
using R3;
using VelkCore.Random;
using GameStart = Multiplay.GameStart;

namespace Ludaro.Play;

/// <summary>
/// A whole game on this device without a table: computers play it where they can, simulated people where they can't. The same seed gives
/// the same game.
/// </summary>
/// <param name="people">So many seats have simulated people; the others computers.</param>
/// <param name="change">Sets the table's options.</param>
public sealed class QuietGame(GameTitle title, int seed, int players, int people, TextWriter? notes = null, Func<GameRule, GameRule>? change = null)
{
    private const float SecondsToThink = 1;

    private static readonly string[] Names = ["Mira", "Otto", "Pip", "Bento", "Sage", "Yuki", "Lou", "Ada"];

    /// <summary>What the board was like in the end.</summary>
    public string State { get; private set; } = "";

    public IReadOnlyList<IInGameEvent> History { get; private set; } = [];

    public void Play()
    {
        NgWordFilter.Init(new NgWordFilterNone());
        var before = LinqExtensions.DefaultRandom;
        LinqExtensions.DefaultRandom = new SystemRandom(new Random(seed));
        using var host = new GameHost(new FolderFiles("."), FontSet.None, new Random(seed));
        host.Loop.Noted = note => notes?.WriteLine(note);
        host.Loop.Failed = (notes ?? Console.Error).WriteLine;
        try
        {
            Task game = null!;
            host.Loop.Do(() =>
            {
                Core.Start(host);
                game = Run(host.Assets);
            });
            while (!game.IsCompleted)
                host.Loop.Step(0.1);
            game.GetAwaiter().GetResult();
        }
        finally
        {
            LinqExtensions.DefaultRandom = before;
        }
    }

    private async Task Run(AssetStore assets)
    {
        Ludaro.Games.AllGames.Add(assets);
        if (!GameScene.GameList.TryFind(title, out var game))
            throw new InvalidOperationException($"{title} can't be played yet.");
        var profile = new UserProfile(new UserId("Mira"), new UserName("Mira"), default, MainMaster.UserColorAll[0].Id);
        using var lobby = OfflineMode.Connect();
        var room = (await lobby.CreateRoom(title, profile, [], 1, true)).Value;
        using var connection = new Connection(room, 1);
        using var model = new RoomModel(connection);
        var rule = GameRule.DefaultOffline(title);
        connection.Publish(new GameStart(new GameSetupParams(
            change?.Invoke(rule) ?? rule, [.. Names.Take(players).Select(Seat)], seed,
            new Dictionary<UserId, ulong> { [model.UserId] = model.ConnectTime }, new Dictionary<string, string>(), game.CreateParameter(model))));
        var start = (GameStart)await connection.LobbyMessage.FirstAsync();
        using var match = game.CreateMatch(start.SetupParams, model, model);
        match.SimulatePeople(new SystemRandom(new Random(seed)), SecondsToThink);
        if (notes != null)
            match.Tell(notes);
        match.SetupNpcs();
        await match.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
        (State, History) = (match.State, match.History);

        IPlayer Seat(string name, int number) =>
            number >= people ? new NpcPlayer(new(name), default, default, new((uint)number + 1), number + 1)
            : number == 0 ? new UserPlayer(model.UserId, new(name), default, default, HasGuest: people > 1)
            : new GuestPlayer(model.UserId, new(name), default, default, number, 0);
    }
}

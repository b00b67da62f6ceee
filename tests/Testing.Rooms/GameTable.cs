using GameScene;
using Ludaro.Engine;
using Ludaro.Games;
using Master;
using Multiplay;
using R3;
using VelkCore;
using ZaboCore;
using GameStart = Multiplay.GameStart;

namespace Ludaro.Testing;

/// <summary>
/// Any game at a table of several devices, over a simulated network and without anything seen of it: people play by themselves, computers
/// sit in the free seats. The same seed gives the same games.
/// </summary>
public sealed class GameTable : IDisposable
{
    private const int Patience = 200_000;

    private readonly MainLoop loop;
    private readonly int seed;
    private readonly IGame title;
    private readonly ITable table;
    private int sat;

    /// <param name="host">A started program.</param>
    /// <param name="game">What is played.</param>
    /// <param name="seed">Decides everything that is left to chance.</param>
    /// <param name="room">Where; none: at a simulated network.</param>
    public GameTable(GameHost host, GameTitle game, int seed, ITable? room = null)
    {
        (loop, this.seed) = (host.Loop, seed);
        NgWordFilter.Init(new NgWordFilterNone());
        AllGames.Add(host.Assets);
        title = GameList.TryFind(game, out var found) ? found : throw new ArgumentException($"{game} can't be played yet.");
        table = room ?? new SimulatedTable(new SimulatedNetwork(loop, seed), game);
    }

    /// <summary>The devices that are here, the host first.</summary>
    public List<GameSeat> Seats { get; } = [];

    public float SecondsToThink { get; set; } = 1;

    /// <summary>Comes to the table, or back to it: the same name is the same user.</summary>
    public GameSeat Sit(string name)
    {
        var connection = Await(() => table.Sit(name));
        var seat = Do(() => new GameSeat(connection, seed * 100 + sat++));
        Seats.Add(seat);
        return seat;
    }

    /// <summary>Breaks a member's line.</summary>
    public void CutOff(GameSeat seat)
    {
        table.CutOff(seat.Connection);
        Seats.Remove(seat);
    }

    /// <summary>Says goodbye.</summary>
    public void Leave(GameSeat seat)
    {
        loop.Do(() => seat.Connection.Disconnect().Detach());
        Seats.Remove(seat);
    }

    /// <summary>
    /// Starts a game for all who are in the room, also with a program of their own, with computers in the other seats where the game has them.
    /// </summary>
    public void Begin(int players, Func<GameRule, GameRule>? change = null)
    {
        for (var frame = 0; frame < 120; frame++)
            loop.Step(1 / 60.0);
        var members = Seats[0].Model.Members.CurrentValue;
        var people = members.Select(member => (IPlayer)new UserPlayer(member.Profile.UserId, member.Profile.Name, default, default, false));
        var computers = Enumerable.Range(1, players - members.Length)
            .Select(number => new NpcPlayer(new($"Computer {number}"), default, default, new((uint)number), number));
        var rule = GameRule.DefaultOffline(MainMaster.Find(title.Title).Title);
        var setup = new GameSetupParams(
            change?.Invoke(rule) ?? rule, [.. people, .. computers], seed,
            members.ToDictionary(member => member.Profile.UserId, member => member.ConnectedTime), new Dictionary<string, string>(),
            title.CreateParameter(Seats[0].Model));
        loop.Do(() => Seats[0].Connection.Publish(new GameStart(setup)));
        foreach (var seat in Seats)
            Play(seat);
    }

    /// <summary>Lets a member take part, from wherever the game is.</summary>
    public void Play(GameSeat seat)
    {
        var start = Await(async () => (GameStart)await seat.Connection.LobbyMessage.FirstAsync());
        loop.Do(() => seat.Play(start.SetupParams, title, SecondsToThink));
    }

    public void Step()
    {
        loop.Step(0.1);
        foreach (var seat in Seats)
            seat.ThrowIfFailed();
    }

    public void PassUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            if (frames > Patience)
                throw new TimeoutException($"The game of seed {seed} does not go on: {Describe()}");
            Step();
        }
    }

    /// <summary>All members end the game, and with the same board.</summary>
    public void PassToTheEnd()
    {
        PassUntil(() => Seats.All(seat => seat.IsOver));
        if (Seats.Select(seat => seat.Match.State).Distinct().Count() > 1)
            throw new InvalidOperationException($"The boards of seed {seed} differ: {Describe()}");
    }

    public void Dispose() => loop.Do(() =>
    {
        foreach (var seat in Seats)
            seat.Dispose();
    });

    public string Describe() => string.Join(
        "\n\n", Seats.Select(seat => $"{seat.Model.UserId} waits for {seat.Match?.Awaited.CurrentValue}\n{seat.Match?.State}"));

    private T Await<T>(Func<Task<T>> start)
    {
        var task = Do(start);
        for (var frames = 0; !task.IsCompleted; frames++)
        {
            if (frames > Patience)
                throw new TimeoutException($"Seed {seed}: nobody answers.");
            loop.Step(1 / 60.0);
        }
        return task.GetAwaiter().GetResult();
    }

    private T Do<T>(Func<T> work)
    {
        T result = default!;
        loop.Do(() => result = work());
        return result;
    }
}

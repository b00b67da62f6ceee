using Master;
using Multiplay;
using R3;
using GameStart = Multiplay.GameStart;

namespace Ludaro.Play;

/// <summary>A table on this device with only computer players, and somebody who watches and writes down what happens.</summary>
public sealed class MorvaneGame(int seed, int players, bool expansion, TextWriter notes)
{
    private static readonly string[] Names = ["Mira", "Otto", "Pip", "Bento", "Sage", "Yuki"];

    private Match match = null!;

    public void Play()
    {
        NgWordFilter.Init(new NgWordFilterNone());
        using var host = new GameHost(new FolderFiles("."), FontSet.None, new Random(seed));
        Task game = null!;
        host.Loop.Do(() =>
        {
            Core.Start(host);
            game = Run();
        });
        while (!game.IsCompleted)
            host.Loop.Step(0.1);
        game.GetAwaiter().GetResult();
    }

    private static string Spaces(int position) => position < 0 ? "the submarine" : $"space {position + 1}";

    private static string Stack(IEnumerable<Chip> stack) => string.Join("+", stack.Select(chip => $"{chip.Level}"));

    private async Task Run()
    {
        var profile = new UserProfile(UserId.Create(), new UserName("Watcher"), default, MainMaster.UserColorAll[0].Id);
        using var lobby = OfflineMode.Connect();
        var room = (await lobby.CreateRoom(GameTitle.Morvane, profile, [], 1, true)).Value;
        using var connection = new Connection(room, 1);
        using var model = new RoomModel(connection);
        connection.Publish(new GameStart(Setup(model)));
        var start = (GameStart)await connection.LobbyMessage.FirstAsync();
        using (match = new Match(start.SetupParams, model, model))
        {
            Listen(model);
            match.SetupNpcs();
            await match.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
        }
    }

    private GameSetupParams Setup(RoomModel model)
    {
        var rule = GameRule.DefaultOffline(GameTitle.Morvane) with
        {
            DiceMorvane = expansion ? DiceMorvane.ExpansionDie : DiceMorvane.Normal,
        };
        var seats = Names.Take(players).Select((name, i) => (IPlayer)new NpcPlayer(new(name), default, default, new((uint)i + 1), i + 1));
        return new GameSetupParams(
            rule, [.. seats], seed, new Dictionary<UserId, ulong> { [model.UserId] = model.ConnectTime }, new Dictionary<string, string>(),
            null);
    }

    private void Listen(RoomModel model)
    {
        On<RoundStart>(round => notes.WriteLine($"\nRound {round.Board.Round}, {Name(round.Board.RoundStartPlayer)} begins"));
        On<ReduceAir>(turn => notes.Write($"{turn.Board.Air,3} {Name(turn.Player),-6}"));
        On<ChangeDirection>(turn => notes.Write(turn.Input.ChangeDirection ? "turns back, " : ""));
        On<RollDiceAndMove>(turn => notes.Write($"rolls {turn.DiceNumber} to {Spaces(turn.Board.PlayerOf(turn.Player).Position)}"));
        On<Search>(turn => notes.Write(turn.Input.Operation switch
        {
            SearchOperation.TakeChip => $", takes {Stack(turn.Board.PlayerOf(turn.Player).TakenChips[^1])}",
            SearchOperation.DropChip drop => $", puts down {Stack(drop.Chip)}",
            _ => "",
        }));
        On<TurnFinish>(_ => notes.WriteLine());
        On<PointCalculation>(round =>
        {
            foreach (var player in round.Board.Players.Values)
            {
                var (returned, chips) = round.TakenChips[player.Id];
                notes.WriteLine($"    {Name(player.Id),-6} {(returned ? "is back with" : "loses")} {chips.Length}, has {player.GetScore().Point}");
            }
        });
        On<ShowGameResult>(result =>
        {
            notes.WriteLine();
            foreach (var (place, equals) in result.Board.Ranking.Index())
                notes.WriteLine($"{place + 1}. {string.Join(", ", equals.Select(player => Name(player.Id)))}: {equals[0].GetScore().Point}");
            match.InputEvents.Queue(new InputResultClose(model.UserId));
        });

        void On<T>(Action<T> note)
            where T : IGameViewEvent => match.ViewEvents.Subscribe<T>((happened, _) =>
            {
                note(happened);
                return Task.CompletedTask;
            });
    }

    private string Name(PlayerId id) => match.Seats[id].Name.ToString();
}

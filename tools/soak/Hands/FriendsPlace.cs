using Ludaro.Engine;
using Ludaro.Testing;
using Master;
using Multiplay;
using Ui;
using VelkMultiplay;
using Zabo.Scene;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>
/// The whole program at a table with two friends at devices of their own, one of them its host. They play by themselves, are cut off, leave
/// and come back, until the game is over.
/// </summary>
internal sealed class FriendsPlace : IPlace
{
    private const int FramesBetweenLooks = 20;
    private const int FramesBetweenTroubles = 1500;

    private readonly WholeProgram program = new();
    private readonly Random random;
    private readonly GameTable table;
    private readonly Queue<string> away = new();
    private int frames;

    public FriendsPlace(GameTitle title, Random random)
    {
        this.random = random;
        var room = new SimulatedTable(new SimulatedNetwork(program.Host.Loop, random.Next()), title);
        table = new GameTable(program.Host, title, random.Next(1_000_000), room) { SecondsToThink = 2 };
        table.Sit("Otto");
        table.Sit("Lea");
        Connection? own = null;
        program.Open(new DebugEntrance(DebugEnterMode.OfflineLobby) { Room = async () => own = await room.Sit("Mira") });
        program.Await(() => Frame.Until(() => own != null));
        table.Begin(players: 3);
        program.Await(() => Frame.Until(() => AskedPlayers.Current != null));
        Hand = new RandomHand(program, random, staysAtTable: true);
        var pad = new Gamepad(200, "pad", GamepadFamily.Xbox);
        program.Do(() => program.Host.Input.Connect(pad));
        Hand.Devices.Add(pad);
    }

    public RandomHand Hand { get; }

    public bool Step()
    {
        if (random.Next(FramesBetweenTroubles) == 0 && RestlessSoak.Trouble(table, away, random, fewest: 0) is { } trouble)
            Hand.Note(trouble);
        Hand.Step();
        foreach (var seat in table.Seats)
            seat.ThrowIfFailed();
        if (AskedPlayers.Current == null)
        {
            if (table.Seats.Any(seat => seat.HasCaughtUp && !seat.Match.Outcome.IsCompleted))
                throw new InvalidOperationException($"The game has ended for one alone: {Describe()}");
            table.PassToTheEnd();
            return false;
        }
        if (++frames % FramesBetweenLooks == 0 && Hand.IsStuck(table.Seats.Count > 0 ? table.Seats[0].Match.History.Count : program.Texts))
            throw new TimeoutException($"The game doesn't go on: {Describe()}");
        return true;
    }

    public void Dispose()
    {
        table.Dispose();
        program.Dispose();
    }

    private string Describe() => $"{program.Texts}\n{table.Describe()}";
}

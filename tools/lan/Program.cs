using System.Diagnostics;
using Ludaro.Lan;
using VelkMultiplay;
using VelkMultiplay.Ble;

// One program of a table in this network, without a window.
var clock = Stopwatch.StartNew();
var moves = Number(Array.IndexOf(args, "leave") + 1) ?? int.MaxValue;
var speed = Number(Array.IndexOf(args, "speed") + 1) ?? 1;

// A computer with a hundred fast ones wakes each of them less often, for several frames.
var (pause, frames) = speed > 1 ? (TimeSpan.FromSeconds(1 / 30.0), 6) : (TimeSpan.FromSeconds(1 / 60.0), 1);
var isOnline = args.Contains("online");
GameTitle? title = Enum.TryParse<GameTitle>(args.ElementAtOrDefault(Array.IndexOf(args, "game") + 1), out var wanted) ? wanted : null;
NetworkCards.OnlyThisComputer = args.Contains("here");
if (args is ["wire", _, _] && Number(1) is { } hosts && Number(2) is { } loss)
    return new LanWire(hosts, loss).Carry();
Func<Task<int>>? work = args switch
{
    ["host", var name, _, ..] when Number(2) is { } people => new LanMember(name, moves, null, people, isOnline, Print).Visit,
    ["join", var name, var code, ..] => new LanMember(name, moves, new RoomId(code), 0, isOnline, Print).Visit,
    ["stay", var name, var table, _, ..] when Number(3) is { } people =>
        new LanRegular(name, table, people, isOnline, args.Contains("opens"), title, line => Print($"{name} {line}")).Stay,
    ["disturb", var code, _, ..] when Number(2) is { } seconds => () => new LanStranger(code, Print).Disturb(seconds),
    _ => null,
};
if (work == null)
{
    Console.Error.WriteLine("""
        lan host NAME PEOPLE     opens a table and prints its code; when that many have come, they play
        lan join NAME CODE       goes to a table
        lan stay NAME TABLE PEOPLE [opens]    plays game after game with the same people, and comes back whatever happens
        lan wire HOSTS LOSS      is the network between so many hosts, and loses so many packets in a hundred
        lan disturb CODE SECONDS belongs to no table, sends rubbish to all, and tries to change this one

        leave MOVES              leaves the game after so many moves
        here                     finds only programs on this computer
        speed TIMES              lets the games run so much faster
        online                   goes to the room service instead
        game NAME                plays no other game
        """);
    return 2;
}

NgWordFilter.Init(new NgWordFilterNone());
using var host = new GameHost(new FolderFiles("."), FontSet.None, new System.Random());
host.Loop.Failed = failure => Print($"failure {failure}");
Task<int> running = null!;
host.Loop.Do(() =>
{
    Core.Start(host);
    Ludaro.Games.AllGames.Add(host.Assets);
    Core.TimeScale = speed;
    running = work();
});
for (var last = clock.Elapsed; !running.IsCompleted;)
{
    Thread.Sleep(pause);
    var now = clock.Elapsed;
    for (var i = 0; i < frames; i++)
        host.Loop.Step(Math.Min((now - last).TotalSeconds, FrameTime.LongestFrame) / frames);
    last = now;
}
return running.GetAwaiter().GetResult();

void Print(string line) => Console.WriteLine($"{clock.Elapsed.TotalSeconds,5:0.0} {line}");

int? Number(int at) => at > 0 && int.TryParse(args.ElementAtOrDefault(at), out var number) ? number : null;

/*
 * Measures starting, memory, frames and whole games, and prints each figure beside its aim. The
 * arguments choose a mode and a game; without a mode the measurements run one after the other. For
 * starting and memory, MeasureStart runs this same program again as title, table or memory, and
 * reads the bare numbers that those runs print. Frames are measured in this process, with a silent
 * driver and then in a window, at a table that StillTable has opened.
 */
using System.Diagnostics;
using System.Globalization;
using Ludaro.App;
using Ludaro.Bench;
using Ludaro.Engine;
using Ludaro.Games;
using Ludaro.Play;
using Ludaro.Stage;
using Master;
using Zabo.Scene;
using ZaboCore;

const string Title = "title";
const string Table = "table";
const string OwnMemory = "memory";
const string Still = "still";
const string Window = "window";

// Prints the figures that the program is held to, with Morvane or the game that is named; with "still" those of every game's table while
// nothing happens at it, with "window" and a game how fast its table is drawn. They depend on the machine; no test does.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// Still must come before the single name, or it would be parsed as a game. A lone word is
// otherwise taken for a game, so title or window needs a game behind it; Enum.Parse throws on a
// name it doesn't know.
var (mode, game) = args switch
{
    [] => ("", GameTitle.Morvane),
    [Still] => (Still, GameTitle.Morvane),
    [var name] => ("", Enum.Parse<GameTitle>(name)),
    [var what, var name, ..] => (what, Enum.Parse<GameTitle>(name)),
};
var master = MainMaster.Find(game);
// Where a game has computers, they take all seats but one. A game without an Offline mode of its
// name ends here with an exception.
var entrance = new DebugEntrance(Enum.Parse<DebugEnterMode>($"Offline{game}")) { Computers = master.HasComputers ? master.MaxPlayer - 1 : 0 };
switch (mode)
{
    case Title:
        RunFromStart(null);
        return;
    case Table:
        RunFromStart(entrance);
        return;
    case OwnMemory:
        RunSilently(entrance);
        return;
}

// Comes after the switch, so the three modes that return above never make one.
using var screen = new VirtualScreen();
if (mode == Window)
{
    MeasureWindow(game);
    return;
}
if (mode == Still)
{
    foreach (var each in AllGames.List)
    {
        MeasureFrame(each.Title, isOwnTurn: false);
        MeasureFrame(each.Title, isOwnTurn: true);
        MeasureWindow(each.Title);
    }
    return;
}
MeasureStart();
MeasureFrame(game, isOwnTurn: true);
MeasureWindow(game);
MeasureGame();

static void Print(string what, double value, string unit, string aim) =>
    Console.WriteLine($"{what,-58}{value,9:0.##} {unit,-10} aim {aim}");

// A process of its own does what the program does, up to the first picture, and then goes on for a while.
static void RunFromStart(DebugEntrance? entrance)
{
    using var host = Start.CreateHost();
    Start.Open(host, entrance);
    using var window = new SdlWindow(host, new WindowOptions("Ludaro"));
    while (!IsUncovered(host))
        window.Step();
    // Counted from the start of the process, so the runtime's own start is included. MeasureStart
    // reads by position: this line first, the memory second.
    Console.WriteLine($"{(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00}");
    // In the loop's time: 5 s at the title or 20 s at a table pass before the memory is read.
    var end = host.Loop.Time.Elapsed + (entrance == null ? 5 : 20);
    while (host.Loop.Time.Elapsed < end)
        window.Step();
    Console.WriteLine($"{Process.GetCurrentProcess().WorkingSet64 / 1048576.0:0}");
}

// There must be exactly one cover, and it must be inactive. Before it exists the list is empty and
// the answer is no, so the waiting loops don't end too early.
static bool IsUncovered(GameHost host) => host.Scene.Root.FindAll("Covers/Loading") is [{ ActiveInTree: false }];

// The same without a window: what remains is the program's own memory, without the driver's.
static void RunSilently(DebugEntrance entrance)
{
    using var host = Start.CreateHost();
    Start.Open(host, entrance);
    var renderer = new GlRenderer(SilentDriver.Find, host.Scene);
    host.Renderer = renderer;
    host.Loop.Add(FramePhase.Draw, renderer.DrawFrame);
    while (!IsUncovered(host))
    {
        host.Loop.Step(1.0 / 60);
        Thread.Sleep(1);
    }
    // 1200 steps of 1/60 s are 20 s for the loop, as long as RunFromStart stays at a table.
    for (var i = 0; i < 1200; i++)
    {
        host.Loop.Step(1.0 / 60);

        // What was only needed for loading is let go beside the frames.
        Thread.Sleep(3);
    }
    Console.WriteLine($"{Process.GetCurrentProcess().WorkingSet64 / 1048576.0:0}");
}

void MeasureStart()
{
    var runs = Enumerable.Range(0, 3).Select(_ => RunProgram(Title)).ToList();
    // The lowest of three runs, as other work on the machine can only add time. Time and memory
    // are picked separately and may come from different runs.
    Print("process start to the title", runs.Min(run => run[0]), "s", "1.5");
    Print("memory at the title", runs.Min(run => run[1]), "MB", "-");
    Print("memory at the table", RunProgram(Table)[1], "MB", "-");
    Print("memory at the table, without the driver's share", RunProgram(OwnMemory)[0], "MB", "200");

    double[] RunProgram(string place)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [place, $"{game}"]) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        // The error stream is redirected too, so it must be read even if nobody wants it: a full
        // pipe would block the child, and ReadToEnd would never return.
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        // Each line must be a number; any other text on standard output would make the parsing
        // throw.
        return [.. process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(double.Parse)];
    }
}

void MeasureFrame(GameTitle game, bool isOwnTurn)
{
    using var host = Start.CreateHost();
    // A failed frame ends the measurement instead of going to the log and into the average.
    host.Loop.Failed = failure => throw failure;
    var renderer = new GlRenderer(SilentDriver.Find, host.Scene);
    host.Renderer = renderer;
    host.Loop.Add(FramePhase.Draw, renderer.DrawFrame);
    StillTable.Open(host, game, isOwnTurn, Step);
    const int Frames = 2000;
    // Taken after the table has opened, so loading doesn't count, and for this thread alone.
    var bytes = GC.GetAllocatedBytesForCurrentThread();
    var watch = Stopwatch.StartNew();
    for (var i = 0; i < Frames; i++)
        Step();
    // Both are read before anything is printed, because printing allocates and takes time as well.
    var (garbage, time) = (GC.GetAllocatedBytesForCurrentThread() - bytes, watch.Elapsed);
    Console.WriteLine($"{game}, a full table that waits for {(isOwnTurn ? "this device's player" : "others")}");
    Print("one frame, without the driver's share", time.TotalMilliseconds / Frames, "ms", "0.1");
    Print("garbage of a frame in which nothing changes", garbage / (double)Frames, "bytes", "0");
    Print("draw calls", renderer.DrawCalls, "", "120");

    void Step() => host.Loop.Step(1.0 / 60);
}

void MeasureWindow(GameTitle game)
{
    using var host = Start.CreateHost();
    // Neither the screen's rhythm nor a limit may hold the frames back, or the rate would show
    // those instead.
    using var window = new SdlWindow(host, new WindowOptions("Ludaro") { VerticalSync = false, FrameLimit = int.MaxValue });
    window.Draws = false;
    StillTable.Open(host, game, isOwnTurn: true, window.Step);
    window.Draws = true;
    foreach (var quality in new[] { "Low", "Medium", "High" })
    {
        // The quality is looked up by the name of its property, so a renamed one fails when this
        // runs, not when it is compiled.
        host.Renderer!.Quality = (RenderQuality)typeof(RenderQuality).GetProperty(quality)!.GetValue(null)!;
        // Five frames pass before the clock starts, so the first ones after the change of quality
        // don't count.
        for (var i = 0; i < 5; i++)
            window.Step();
        var (watch, frames, work) = (Stopwatch.StartNew(), 0, Process.GetCurrentProcess().TotalProcessorTime);
        for (; watch.Elapsed.TotalSeconds < 3; frames++)
            window.Step();
        var driver = ((GlRenderer)host.Renderer).Driver.Split(' ')[0];
        Print($"1280 x 720, quality {quality}, {driver}", frames / watch.Elapsed.TotalSeconds, "frames/s", quality == "Low" ? "60" : "-");

        // Of all cores together; it hardly depends on what else the machine does.
        var spent = Process.GetCurrentProcess().TotalProcessorTime - work;
        // Processor time for each frame: 1.5 s of work in 600 frames would be 2.5 ms.
        Print("- the work in one of them", spent.TotalMilliseconds / frames, "ms", "-");
    }
}

// A whole game of computers, or of simulated people, through the real flow, nothing drawn.
void MeasureGame()
{
    const int Games = 50;
    // People take all seats in a game without computers, and none in the others.
    var people = master.HasComputers ? 0 : master.MaxPlayer;
    // One game goes unmeasured, so that costs of the first time, such as compiling, stay out of
    // the average.
    new QuietGame(game, 1, master.MaxPlayer, people).Play();
    var watch = Stopwatch.StartNew();
    for (var seed = 1; seed <= Games; seed++)
        new QuietGame(game, seed, master.MaxPlayer, people).Play();
    Print("a whole game that plays itself", watch.Elapsed.TotalSeconds / Games, "s", "0.3");
    Print("such games a second", Games / watch.Elapsed.TotalSeconds, "", "");
}

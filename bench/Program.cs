using System.Diagnostics;
using System.Globalization;
using Ludaro.App;
using Ludaro.Bench;
using Ludaro.Engine;
using Ludaro.Play;
using Ludaro.Stage;
using Ludaro.Stage.Samples;
using Zabo.Scene;
using ZaboCore;

const string Title = "title";
const string Table = "table";
const string OwnMemory = "memory";

// Prints the figures that the program is held to. They depend on the machine; no test does.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is [Title or Table])
{
    RunFromStart(args[0] == Table ? new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 5 } : null);
    return;
}
if (args is [OwnMemory])
{
    RunSilently();
    return;
}

using var screen = new VirtualScreen();
MeasureStart();
MeasureFrame();
MeasureWindow();
MeasureGame();

static void Print(string what, double value, string unit, string aim) =>
    Console.WriteLine($"{what,-58}{value,9:0.##} {unit,-10} aim {aim}");

// A process of its own does what the program does, up to the first picture, and then goes on for a while.
static void RunFromStart(DebugEntrance? entrance)
{
    using var host = Start.CreateHost();
    Start.Open(host, entrance);
    using var window = new SdlWindow(host, new WindowOptions("Ludaro"));
    while (host.Scene.Root.FindAll("Covers/Loading") is not [{ ActiveInTree: false }])
        window.Step();
    Console.WriteLine($"{(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00}");
    var end = host.Loop.Time.Elapsed + (entrance == null ? 5 : 20);
    while (host.Loop.Time.Elapsed < end)
        window.Step();
    Console.WriteLine($"{Process.GetCurrentProcess().WorkingSet64 / 1048576.0:0}");
}

// The same without a window: what remains is the program's own memory, without the driver's.
static void RunSilently()
{
    using var host = Start.CreateHost();
    Start.Open(host, new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 5 });
    var renderer = new GlRenderer(SilentDriver.Find, host.Scene);
    host.Renderer = renderer;
    host.Loop.Add(FramePhase.Draw, renderer.DrawFrame);
    while (!IsAsked(host))
    {
        host.Loop.Step(1.0 / 60);
        Thread.Sleep(1);
    }
    for (var i = 0; i < 600; i++)
        host.Loop.Step(1.0 / 60);
    Console.WriteLine($"{Process.GetCurrentProcess().WorkingSet64 / 1048576.0:0}");
}

static void MeasureStart()
{
    var runs = Enumerable.Range(0, 3).Select(_ => RunProgram(Title)).ToList();
    Print("process start to the title", runs.Min(run => run[0]), "s", "1.5");
    Print("memory at the title", runs.Min(run => run[1]), "MB", "-");
    Print("memory at the table", RunProgram(Table)[1], "MB", "-");
    Print("memory at the table, without the driver's share", RunProgram(OwnMemory)[0], "MB", "200");

    static double[] RunProgram(string place)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, place) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        return [.. process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(double.Parse)];
    }
}

// A table of six that waits for the player's answer.
static void OpenTable(GameHost host) => host.Loop.Do(() => GameSample.Show(host, GameTitle.Morvane, "6"));

static bool IsAsked(GameHost host) =>
    host.Scene.Root.FindAll("Button/Text").Any(text => text is { ActiveInTree: true } && text.Get<Label>()!.Text == "Place your diver");

static void MeasureFrame()
{
    using var host = Start.CreateHost();
    host.Loop.Failed = failure => throw failure;
    var renderer = new GlRenderer(SilentDriver.Find, host.Scene);
    host.Renderer = renderer;
    host.Loop.Add(FramePhase.Draw, renderer.DrawFrame);
    OpenTable(host);
    while (!IsAsked(host))
        host.Loop.Step(1.0 / 60);
    for (var i = 0; i < 2000; i++)
        host.Loop.Step(1.0 / 60);
    const int Frames = 5000;
    var bytes = GC.GetAllocatedBytesForCurrentThread();
    var watch = Stopwatch.StartNew();
    for (var i = 0; i < Frames; i++)
        host.Loop.Step(1.0 / 60);
    Print("one frame at a full table, without the driver's share", watch.Elapsed.TotalMilliseconds / Frames, "ms", "0.1");
    Print("garbage of a frame in which nothing changes", (GC.GetAllocatedBytesForCurrentThread() - bytes) / (double)Frames, "bytes", "0");
    Print("draw calls at a full table", renderer.DrawCalls, "", "120");
}

static void MeasureWindow()
{
    using var host = Start.CreateHost();
    using var window = new SdlWindow(host, new WindowOptions("Ludaro") { VerticalSync = false, FrameLimit = int.MaxValue });
    OpenTable(host);
    while (!IsAsked(host))
        window.Step();
    foreach (var quality in new[] { "Low", "Medium", "High" })
    {
        host.Renderer!.Quality = (RenderQuality)typeof(RenderQuality).GetProperty(quality)!.GetValue(null)!;
        for (var i = 0; i < 20; i++)
            window.Step();
        var (watch, frames, work) = (Stopwatch.StartNew(), 0, Process.GetCurrentProcess().TotalProcessorTime);
        for (; watch.Elapsed.TotalSeconds < 3; frames++)
            window.Step();
        var driver = ((GlRenderer)host.Renderer).Driver.Split(' ')[0];
        Print($"1280 x 720, quality {quality}, {driver}", frames / watch.Elapsed.TotalSeconds, "frames/s", quality == "Low" ? "60" : "-");

        // Of all cores together; it hardly depends on what else the machine does.
        var spent = Process.GetCurrentProcess().TotalProcessorTime - work;
        Print("- the work in one of them", spent.TotalMilliseconds / frames, "ms", "-");
    }
}

// A whole game of six computer players through the real flow, nothing drawn.
static void MeasureGame()
{
    const int Games = 50;
    new QuietGame(GameTitle.Morvane, 1, 6, people: 0).Play();
    var watch = Stopwatch.StartNew();
    for (var seed = 1; seed <= Games; seed++)
        new QuietGame(GameTitle.Morvane, seed, 6, people: 0).Play();
    Print("a whole game of six computer players", watch.Elapsed.TotalSeconds / Games, "s", "0.3");
    Print("such games a second", Games / watch.Elapsed.TotalSeconds, "", "");
}

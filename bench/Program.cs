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

// Prints the figures that the program is held to. They depend on the machine; no test does.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is [Title or Table])
{
    RunFromStart(args[0] == Table ? new DebugEntrance(DebugEnterMode.OfflineMorvane) { Computers = 5 } : null);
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

static void MeasureStart()
{
    var runs = Enumerable.Range(0, 3).Select(_ => RunProgram(Title)).ToList();
    Print("process start to the title", runs.Min(run => run.Seconds), "s", "1.5");
    Print("memory at the title", runs.Min(run => run.Memory), "MB", "-");
    Print("memory at the table", RunProgram(Table).Memory, "MB", "300");

    static (double Seconds, double Memory) RunProgram(string place)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, place) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        var figures = process.StandardOutput.ReadToEnd().Split('\n');
        return (double.Parse(figures[0]), double.Parse(figures[1]));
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
    Print("one frame at a full table, without the driver's share", watch.Elapsed.TotalMilliseconds / Frames, "ms", "1");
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
        var (watch, frames) = (Stopwatch.StartNew(), 0);
        for (; watch.Elapsed.TotalSeconds < 3; frames++)
            window.Step();
        var driver = ((GlRenderer)host.Renderer).Driver.Split(' ')[0];
        Print($"1280 x 720, quality {quality}, {driver}", frames / watch.Elapsed.TotalSeconds, "frames/s", quality == "Low" ? "60" : "-");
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

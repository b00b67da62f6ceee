/*
 * Runs a game host by hand: time passes only when a test steps the loop, through Pass, Frames,
 * Await or a click. Exceptions that the loop reports are gathered in a list instead of stopping
 * the step, and Dispose fails the test if there are any. Keyboard, mouse and canvas are ready
 * after construction, and subclasses extend Close to end what they have added.
 */
using System.Diagnostics;
using System.Numerics;
using Ludaro.Engine;

namespace Ludaro.Testing;

/// <summary>The program without window, sound and real time: a test moves the clock itself.</summary>
public class TestHost : IDisposable
{
    /// <summary>Only what hangs takes so long, however busy the machine is.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private readonly List<Exception> failures = [];

    public TestHost()
    {
        // The fixed seed makes random choices start from the same state in each run.
        Host = new GameHost(new FolderFiles(AssetFolder), new FontSet(Path.Combine(AssetFolder, "fonts")), new Random(1));
        (Host.Loop.Failed, Host.Loop.WaitsForWorkers) = (failures.Add, true);
        Keyboard = new Keyboard(1, "Keyboard");
        Mouse = new Pointer(2, "Mouse", PointerKind.Mouse);
        Host.Input.Connect(Keyboard);
        Host.Input.Connect(Mouse);
        Canvas = new SceneObject("Canvas", Host.Scene.Root, ui: true);
        Canvas.Add<Canvas>();
    }

    public static string AssetFolder { get; } = FindAssets();

    public GameHost Host { get; }

    public SceneTree Scene => Host.Scene;

    public Keyboard Keyboard { get; }

    public Pointer Mouse { get; }

    public SceneObject Canvas { get; }

    public IReadOnlyList<Exception> Failures => failures;

    /// <summary>Lets frames of a sixtieth of a second pass.</summary>
    public void Pass(double seconds)
    {
        // Rounds up to whole frames: 0.5 seconds are 30, 0.01 seconds are one. The small
        // subtraction keeps a rounding error just above a whole number from adding a frame.
        for (var left = (int)Math.Ceiling(seconds * 60 - 1e-6); left > 0; left--)
            Host.Loop.Step(1.0 / 60);
    }

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
            Host.Loop.Step(1.0 / 60);
    }

    /// <summary>Starts a task and lets frames pass until it is over; its failure is the test's.</summary>
    public T Await<T>(Func<Task<T>> start)
    {
        Task<T> task = null!;
        // Started within the loop, and the work must have run when Do returns, since the task is
        // read right after.
        Host.Loop.Do(() => task = start());
        var patience = Stopwatch.StartNew();
        while (!task.IsCompleted)
        {
            // Real time is looked at only between frames, so this ends a task that goes on
            // waiting, not one that blocks a frame.
            Assert.True(patience.Elapsed < Patience, "The task does not end.");
            Frames();
        }
        // Rethrows the task's own exception, not wrapped in an AggregateException.
        return task.GetAwaiter().GetResult();
    }

    public void Await(Func<Task> start) => Await(async () =>
    {
        await start();
        return true;
    });

    /// <summary>Does something as a part of a frame.</summary>
    public void Do(Action work) => Host.Loop.Do(work);

    public T Do<T>(Func<T> work)
    {
        T result = default!;
        Host.Loop.Do(() => result = work());
        return result;
    }

    public void Click(SceneObject item)
    {
        Point(item);
        Click();
    }

    /// <summary>Where the mouse is.</summary>
    public void Click()
    {
        // Press and release get a frame each, so that the loop runs once with the button down and
        // once with it up.
        Mouse.Set(PointerButton.Main, true);
        Frames();
        Mouse.Set(PointerButton.Main, false);
        Frames();
    }

    public void Point(SceneObject item) => Mouse.Move(MiddleOf(item));

    /// <summary>In pixels.</summary>
    public static Vector2 MiddleOf(SceneObject item)
    {
        var middle = item.Rect.ToWorld(new Vector3(item.Rect.Corner + item.Rect.Size / 2, 0));
        return new Vector2(middle.X, middle.Y);
    }

    public SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject(name, parent ?? Canvas, ui: true);
        (box.Rect.AnchoredPosition, box.Rect.SizeDelta) = (new Vector2(x, y), new Vector2(width, height));
        return box;
    }

    /// <summary>
    /// Closes first, so the host is released even when the check fails, and failures reported while
    /// closing count too.
    /// </summary>
    public virtual void Dispose()
    {
        Close();
        Assert.Empty(failures);
        GC.SuppressFinalize(this);
    }

    /// <summary>Ends the program, whatever went wrong in it.</summary>
    protected virtual void Close()
    {
        Host.Dispose();
        Host.Fonts.Dispose();
    }

    private static string FindAssets()
    {
        // Climbs from the folder of the test binaries until one holds the solution file; at the
        // root there is no parent, and it throws.
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Ludaro.slnx")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("The tests run outside the project.");
        return Path.Combine(folder, "assets");
    }
}

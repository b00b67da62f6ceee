/*
 * Drives the components of a live scene by hooking its steps into the phases of the main loop. A
 * component that is switched on comes in through Begin, waits in a queue for its start and then
 * joins the update lists whose interfaces it has. Switching it off leaves its entries in place
 * until Run finds it no longer running and clears them. Destroyed objects are likewise only
 * marked, and go in the Draw phase.
 */
namespace Ludaro.Engine;

/// <summary>The live scene: a root object, and the frame steps of all components below it.</summary>
public sealed class SceneTree
{
    private readonly Queue<Component> starting = new();
    private readonly List<IUpdate?> updates = [];
    private readonly List<ILateUpdate?> lateUpdates = [];
    private readonly List<ILastUpdate?> lastUpdates = [];
    private readonly List<SceneObject> destroyed = [];
    private bool lastUpdatesSorted = true;

    public SceneTree(MainLoop loop, Screen screen, FontSet fonts)
    {
        (Loop, Screen, Fonts) = (loop, screen, fonts);
        Root = new SceneObject("Scene");
        // Loop must be set by now, because this switches on the root's Transform, which goes
        // through Loop and Begin.
        Root.BecomeRoot(this);
        loop.Add(FramePhase.Start, RunStarts);
        loop.Add(FramePhase.Update, () => Run(updates, static component => component.Update()));
        Physics = new ScenePhysics(loop);
        loop.Add(FramePhase.LateUpdate, () => Run(lateUpdates, static component => component.LateUpdate()));
        loop.Add(FramePhase.LastUpdate, RunLastUpdates);
        loop.Add(FramePhase.Draw, DestroyMarked);
    }

    public MainLoop Loop { get; }

    public Screen Screen { get; }

    public FontSet Fonts { get; }

    public SceneObject Root { get; }

    public ScenePhysics Physics { get; }

    /// <summary>What is there to be drawn or asked; components enter themselves while they are enabled.</summary>
    public SceneRegister Register { get; } = new();

    public Camera? MainCamera => Register.MainCamera;

    internal void Begin(Component component)
    {
        // Whatever comes takes its place in the same frame, or it would be seen elsewhere in it.
        if (component is ILastUpdate last)
            AddLastUpdate(last);
        // A component that is switched on again after its start skips the queue, so OnStart isn't
        // repeated.
        if (component.IsStarted)
            AddUpdates(component);
        else
            starting.Enqueue(component);
    }

    internal void DestroyLater(SceneObject item) => destroyed.Add(item);

    private static void Prune<T>(List<T?> running)
        where T : class
    {
        for (var i = running.Count - 1; i >= 0; i--)
        {
            if (running[i] == null)
                running.RemoveAt(i);
        }
    }

    private void RunStarts()
    {
        // The count is taken once, so whatever an OnStart brings to life waits for the next frame.
        for (var count = starting.Count; count > 0; count--)
        {
            var component = starting.Dequeue();
            // Switched on, off and on again before its start, a component is queued twice; the
            // second entry ends here.
            if (!component.IsRunning || component.IsStarted)
                continue;
            component.IsStarted = true;
            Loop.Guard(component, static component => component.Start());
            if (component.IsRunning)
                AddUpdates(component);
        }
    }

    private void AddUpdates(Component component)
    {
        // The entry from before a short switch-off may still be there, and a second one would
        // update twice a frame.
        if (component is IUpdate update && !updates.Contains(update))
            updates.Add(update);
        if (component is ILateUpdate late && !lateUpdates.Contains(late))
            lateUpdates.Add(late);
    }

    private void AddLastUpdate(ILastUpdate last)
    {
        if (lastUpdates.Contains(last))
            return;
        lastUpdates.Add(last);
        lastUpdatesSorted = false;
    }

    private void RunLastUpdates()
    {
        if (!lastUpdatesSorted)
            lastUpdates.Sort(static (a, b) => a!.Order.CompareTo(b!.Order));
        // Set before the run, so that a component added during it clears the flag again and gets
        // sorted next time.
        lastUpdatesSorted = true;
        Run(lastUpdates, static component => component.LastUpdate());
    }

    private void Run<T>(List<T?> running, Action<T> step)
        where T : class
    {
        var left = false;
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i] is not { } component)
                continue;
            if (((Component)(object)component).IsRunning)
            {
                Loop.Guard(component, step);
                continue;
            }
            // Emptied rather than removed, as removal would shift the entries that the loop has
            // yet to reach.
            running[i] = null;
            left = true;
        }
        if (left)
            Prune(running);
    }

    private void DestroyMarked()
    {
        // Count is read anew each time, so objects marked by an OnDestroyed go in this same pass.
        for (var i = 0; i < destroyed.Count; i++)
            destroyed[i].DestroyNow();
        destroyed.Clear();
    }
}

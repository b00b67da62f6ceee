namespace Ludaro.Engine;

/// <summary>
/// A part of a scene object's behaviour or looks. Public properties that can be set are its configuration:
/// copies of a template take them over. What happens to it, in this order: created (when the object first comes into a live
/// tree), enabled, start (at the beginning of the next frame), updates while enabled, disabled, destroyed.
/// </summary>
public abstract class Component
{
    private bool enabled = true;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>The component's own switch; it works only while the object is active too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            if (Object != null)
                RefreshEnabled();
        }
    }

    public bool Exists => !Object.IsDestroyed && !IsRemoved;

    internal bool IsCreated { get; set; }

    internal bool IsRunning { get; private set; }

    internal bool IsStarted { get; set; }

    internal bool IsRemoved { get; private set; }

    protected SceneTree Tree => Object.Tree ?? throw new InvalidOperationException($"{Object.FullPath} is in no scene.");

    /// <summary>Takes the component off its object.</summary>
    public void Remove()
    {
        if (IsRemoved)
            return;
        Object.Drop(this);
        End();
    }

    public override string ToString() => $"{GetType().Name} of {Object?.FullPath}";

    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    internal void Attach(SceneObject owner)
    {
        if (Object != null)
            throw new InvalidOperationException($"{this} already has an object.");
        Object = owner;
    }

    internal void RefreshEnabled()
    {
        var tree = Object.Tree;
        if (tree != null && !IsCreated && !IsRemoved)
        {
            IsCreated = true;
            tree.Loop.Guard(this, static component => component.OnCreated());
        }
        var run = tree != null && enabled && Object.ActiveInTree && !IsRemoved;
        if (run == IsRunning)
            return;
        IsRunning = run;
        if (run)
        {
            tree!.Begin(this);
            tree.Loop.Guard(this, static component => component.OnEnabled());
        }
        else
        {
            Object.Tree?.Loop.Guard(this, static component => component.OnDisabled());
        }
    }

    internal void Start() => OnStart();

    internal void End()
    {
        if (IsRemoved)
            return;
        IsRemoved = true;
        RefreshEnabled();
        if (IsCreated)
            MainLoop.Current.Guard(this, static component => component.OnDestroyed());
    }
}

/// <summary>A component that does something in every frame.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>A component that follows others: it runs after all updates and UI events.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>
/// A component that takes its place when everything else has: labels over pieces, and what keeps those on the screen. Of several, a lower
/// order runs first.
/// </summary>
public interface ILastUpdate
{
    int Order { get; }

    void LastUpdate();
}

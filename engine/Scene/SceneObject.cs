namespace Ludaro.Engine;

/// <summary>
/// A named node of the scene with its components. Made by hand it stands alone, as a template that others are copied from;
/// it comes to life when it, or an object above it, is put under the root of a <see cref="SceneTree"/>.
/// </summary>
public sealed class SceneObject
{
    private readonly List<Component> components = [];
    private CancellationTokenSource? lifetime;
    private bool active = true;

    public SceneObject(string name, SceneObject? parent = null, bool ui = false)
    {
        Name = name;
        Transform = ui ? new RectTransform() : new Transform();
        Transform.Attach(this);
        components.Add(Transform);
        if (parent != null)
        {
            Layer = parent.Layer;
            Parent = parent;
        }
    }

    /// <summary>Told once, when the object is gone.</summary>
    public event Action? Destroyed;

    public string Name { get; set; }

    public Transform Transform { get; }

    /// <summary>The rectangle of a user-interface object.</summary>
    public RectTransform Rect => Transform as RectTransform
        ?? throw new InvalidOperationException($"{FullPath} has no rectangle.");

    /// <summary>Which cameras see the object and which rays hit it.</summary>
    public SceneLayer Layer { get; set; }

    public SceneTree? Tree { get; private set; }

    public bool IsDestroyed { get; private set; }

    public ReadOnlyItems<Component> Components => new(components);

    public SceneObject? Parent
    {
        get => Transform.Parent?.Object;
        set => Transform.SetParent(value?.Transform, keepPlace: false);
    }

    public ReadOnlyItems<SceneObject> Children => Transform.Children;

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            RefreshTree();
        }
    }

    /// <summary>Active itself and below active objects only.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>Cancelled when the object is gone.</summary>
    public CancellationToken Lifetime
    {
        get
        {
            lifetime ??= new CancellationTokenSource();
            if (IsDestroyed)
                lifetime.Cancel();
            return lifetime.Token;
        }
    }

    public string FullPath => Parent == null ? Name : $"{Parent.FullPath}/{Name}";

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public T Add<T>(T component)
        where T : Component
    {
        component.Attach(this);
        components.Add(component);
        if (Tree != null)
            component.RefreshEnabled();
        return component;
    }

    /// <summary>The first component of the type, or none.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public T GetOrAdd<T>()
        where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of the type on the object or below it, depth first.</summary>
    public T? GetBelow<T>()
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
        {
            if (child.GetBelow<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first component of the type on the object or above it.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var at = this; at != null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Removes the object and all below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (Tree != null)
            Tree.DestroyLater(this);
        else
            DestroyNow();
    }

    public override string ToString() => FullPath;

    internal void Drop(Component component) => components.Remove(component);

    internal void DestroyNow()
    {
        if (IsDestroyed)
            return;
        while (Children.Count > 0)
            Children[^1].DestroyNow();
        foreach (var component in components.ToArray())
            component.End();
        IsDestroyed = true;
        Transform.Leave();
        Tree = null;
        ActiveInTree = false;
        lifetime?.Cancel();
        var told = Destroyed;
        Destroyed = null;
        if (told != null)
            MainLoop.Current.Guard(told);
    }

    /// <summary>Brings the object and all below it in line with its place in the tree and the active flags above.</summary>
    internal void RefreshTree()
    {
        if (IsDestroyed)
            return;
        var parent = Parent;
        var tree = parent != null ? parent.Tree : Tree is { } own && own.Root == this ? own : null;
        var activeNow = active && (parent?.ActiveInTree ?? true);
        if (tree == Tree && activeNow == ActiveInTree)
            return;
        if (tree == null && Tree != null)
        {
            // On the way out components are switched off while they still know their tree.
            SetState(Tree, false);
            SetState(null, activeNow);
            return;
        }
        SetState(tree, activeNow);
    }

    internal void BecomeRoot(SceneTree tree) => SetState(tree, true);

    private void SetState(SceneTree? tree, bool activeInTree)
    {
        // A component that comes to life may switch the object off.
        (Tree, ActiveInTree) = (tree, activeInTree);
        for (var i = 0; i < components.Count; i++)
            components[i].RefreshEnabled();
        for (var i = 0; i < Children.Count; i++)
        {
            var child = Children[i];
            child.SetState(tree, ActiveInTree && child.active);
        }
    }
}

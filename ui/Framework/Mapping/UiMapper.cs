using System.Reflection;
using Ludaro.Engine;
using VelkCore;

namespace VelkUi;

/// <summary>
/// Finds objects and controls of a tree. A path names an object and as many of its parents as it takes: "Keymap/Image" is the only
/// Image below a Keymap, at any depth; "./Text" is a child of the root, "." the root itself. Anything but one match is an error.
/// </summary>
public sealed class UiMapper(SceneObject root)
{
    public SceneObject Root { get; } = root;

    /// <summary>A new element set for a tree.</summary>
    public static T Map<T>(SceneObject root)
        where T : IMappedObject => (T)Constructor<T>.Found.Invoke(new UiMapper(root))!;

    public SceneObject Get(string path) => path == "." ? Root : Root.Find(path);

    /// <summary>A component of the root.</summary>
    public T Get<T>()
        where T : class => Get<T>(".");

    public T Get<T>(string path)
        where T : class => ComponentOf<T>(Get(path));

    /// <summary>A component of the object whose path has these hashes.</summary>
    public T Get<T>(uint[] path)
        where T : class
    {
        var matches = new List<SceneObject>();
        Collect(Root, path, matches);
        return matches.Count == 1
            ? ComponentOf<T>(matches[0])
            : throw new ObjectPathException($"{string.Join('/', path)} matches {matches.Count} objects below {Root.FullPath}.");
    }

    /// <summary>An element set for a part of the tree.</summary>
    public T Child<T>(string path)
        where T : IMappedObject => Map<T>(Get(path));

    /// <summary>A scrolling list: the scroll view, and the set that its entries are copies of.</summary>
    public UiList<T> List<T>(string scrollView, string item)
        where T : class, IMappedObject => new(Get<ScrollView>(scrollView), Child<T>(item));

    /// <summary>A few copies of a set, placed by a layouter.</summary>
    public UiLayout<T> Layout<T>(string item, ILayouter? layouter = null)
        where T : IMappedObject => new(Child<T>(item), layouter);

    private static T ComponentOf<T>(SceneObject found)
        where T : class => found.Get<T>() ?? throw new ObjectPathException($"{found.FullPath} has no {typeof(T).Name}.");

    private void Collect(SceneObject at, uint[] path, List<SceneObject> matches)
    {
        foreach (var child in at.Children)
        {
            if (Matches(child, path))
                matches.Add(child);
            Collect(child, path, matches);
        }
    }

    private bool Matches(SceneObject? at, uint[] path)
    {
        for (var i = path.Length - 1; i >= 0; i--, at = at.Parent)
        {
            if (at == null || at == Root || HashedId.ToHash(at.Name) != path[i])
                return false;
        }
        return true;
    }

    /// <summary>How a kind of set is made, looked up once.</summary>
    private static class Constructor<T>
    {
        public static readonly ConstructorInvoker Found = ConstructorInvoker.Create(typeof(T).GetConstructor([typeof(UiMapper)])!);
    }
}

public static class MappedObjectExtension
{
    /// <summary>Begins unseen.</summary>
    public static T Hidden<T>(this T set)
        where T : IMappedObject
    {
        set.Mapper.Root.Active = false;
        return set;
    }

    /// <summary>A copy of the set's objects beside them, with a set of its own.</summary>
    public static T Duplicate<T>(this T original)
        where T : IMappedObject
    {
        var root = original.Mapper.Root;
        return UiMapper.Map<T>(root.Instantiate(root.Parent));
    }
}

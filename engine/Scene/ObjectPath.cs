/*
 * Walks everything below a root depth first and compares each object with the path from its last
 * name upwards. FindAll returns all matches, possibly none, while Find insists on exactly one and
 * throws ObjectPathException otherwise. Names must be equal to the letter, and inactive objects
 * are found too.
 */
namespace Ludaro.Engine;

/// <summary>
/// Finds scene objects by the end of their path: "Keymap/Image" is the object Image whose parent is Keymap, at any depth below
/// the root; "./Text" is a direct child. The path must match exactly one object.
/// </summary>
public static class ObjectPath
{
    public static SceneObject Find(this SceneObject root, string path)
    {
        var matches = root.FindAll(path);
        return matches.Count switch
        {
            1 => matches[0],
            0 => throw new ObjectPathException($"'{path}' matches nothing below {root.FullPath}."),
            _ => throw new ObjectPathException(
                $"'{path}' matches {matches.Count} objects: {string.Join(", ", matches.Take(4).Select(match => match.FullPath))}."),
        };
    }

    public static T Find<T>(this SceneObject root, string path)
        where T : class
    {
        var found = root.Find(path);
        return found.Get<T>() ?? throw new ObjectPathException($"{found.FullPath} has no {typeof(T).Name}.");
    }

    public static List<SceneObject> FindAll(this SceneObject root, string path)
    {
        var names = path.Split('/');
        // "./Text" leaves the one name Text with the anchor set; "Keymap/Image" keeps both names
        // and may match at any depth.
        var anchored = names[0] == ".";
        if (anchored)
            names = names[1..];
        var matches = new List<SceneObject>();
        Collect(root, root, names, anchored, matches);
        return matches;
    }

    private static void Collect(SceneObject root, SceneObject at, string[] names, bool anchored, List<SceneObject> matches)
    {
        foreach (var child in at.Children)
        {
            if (Matches(root, child, names, anchored))
                matches.Add(child);
            Collect(root, child, names, anchored, matches);
        }
    }

    private static bool Matches(SceneObject root, SceneObject candidate, string[] names, bool anchored)
    {
        var at = candidate;
        for (var i = names.Length - 1; i >= 0; i--)
        {
            // Reaching the root with names left is a miss, so the root's own name can't be part of
            // a path.
            if (at == null || at == root || at.Name != names[i])
                return false;
            at = at.Parent;
        }
        // Here at is the parent of the topmost named object, which for an anchored path has to be
        // the root itself.
        return !anchored || at == root;
    }
}

public sealed class ObjectPathException(string message) : Exception(message);

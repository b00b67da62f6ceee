using Ludaro.Engine;

namespace VelkUi;

/// <summary>How each window is built: by a function that puts its objects into an empty rectangle.</summary>
public static class WindowLayouts
{
    private static readonly Dictionary<string, Action<SceneObject>> Builders = [];

    public static IEnumerable<string> Addresses => Builders.Keys;

    public static void Add(string address, Action<SceneObject> build) => Builders[address] = build;

    public static bool Exists(string address) => Builders.ContainsKey(address);

    /// <summary>Builds a window that is in no scene yet, and waits for its pictures.</summary>
    public static async Task<SceneObject> Load(string address)
    {
        var window = new SceneObject(address, ui: true);
        Builders[address](window);
        try
        {
            await Task.WhenAll(PictureSource.AllBelow(window).Select(picture => picture.Load()));
        }
        catch
        {
            window.Destroy();
            throw;
        }
        return window;
    }
}

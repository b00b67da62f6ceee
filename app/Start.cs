using Ludaro.Engine;

namespace Ludaro.App;

/// <summary>Puts the parts of the program together.</summary>
public static class Start
{
    public static GameHost CreateHost()
    {
        var assets = Path.Combine(AppContext.BaseDirectory, "assets");
        return new GameHost(new FolderFiles(assets), new FontSet(Path.Combine(assets, "fonts")), new Random());
    }

    /// <summary>Shows the first thing a player sees.</summary>
    public static void Open(GameHost host)
    {
        host.Assets.Priority = LoadingPriority.High;
        host.Loop.Do(() => new FirstTable(host).Run().Detach());
    }
}

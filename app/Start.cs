using System.Diagnostics;
using Ludaro.Engine;
using Ludaro.Games;
using Ui.Window;
using VelkCore;
using VelkCore.Repository;
using Zabo.Scene;
using ZaboCore;

namespace Ludaro.App;

/// <summary>Puts the parts of the program together.</summary>
public static class Start
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    /// <summary>Everything that fails ends here, beside the saves.</summary>
    public static LogFile Log { get; } =
        new(Path.Combine(LocalFile.SaveDataDirectoryPath, "Ludaro.log"), $"Ludaro {ZaboCore.Version.DisplayVersion()}");

    /// <param name="random">Seeded for pictures that are always the same.</param>
    public static GameHost CreateHost(Random? random = null)
    {
        var assets = Path.Combine(AppContext.BaseDirectory, "assets");
        var host = new GameHost(new FolderFiles(assets), new FontSet(Path.Combine(assets, "fonts")), random ?? new Random())
        {
            Language = SdlWindow.PreferredLanguage(),
        };
        (host.Loop.Failed, host.Loop.Noted) = (Log.Write, Log.Write);
        return host;
    }

    /// <summary>Begins with the title, and knows all games that can be played from there.</summary>
    /// <param name="host">The program to begin.</param>
    /// <param name="entrance">Only for those who work on the games.</param>
    public static void Open(GameHost host, DebugEntrance? entrance = null)
    {
        host.Loop.Do(() =>
        {
            Core.Start(host);
            Static.InitializeOnLoadMethod();
            AllGames.Add(host.Assets);
            MainFlow.Run(entrance).Detach();
        });
    }

    /// <summary>Lets the window follow the player's settings, as soon as they have been read, and F11.</summary>
    public static void FollowSettings(GameHost host, SdlWindow window)
    {
        host.Loop.Do(() => Follow().Detach());

        async Task Follow()
        {
            await Frame.Until(() => Static.Repository.TryGetStorage<DeviceSpecificStorage>(out _), host.Scene.Root.Lifetime);
            var settings = new ZaboGraphicsSettings(host, window).AddTo(Lifespan.Application);
            var keys = new ActionMap(host.Input, null, new InputAction("FullScreen", ActionKind.Button, Key.F11)).AddTo(Lifespan.Application);
            keys["FullScreen"].Changed += action =>
            {
                if (action.Phase == ActionPhase.Performed)
                    settings.SwitchFullScreen();
            };
            keys.Enabled = true;
        }
    }

    /// <summary>
    /// Leaves whatever goes on, a game too, and waits until everything is in its files, also what was changed on a page that is still open.
    /// </summary>
    public static void Finish(GameHost host)
    {
        var isLeft = Task.CompletedTask;
        host.Loop.Do(() => isLeft = MainFlow.End());
        PassWhile(() => !isLeft.IsCompleted);

        // Pages keep what was changed on them, even if something else still hangs.
        host.Loop.Do(MainFlow.CloseWindows);

        // Who has written something may go on with more.
        var quiet = 0;
        PassWhile(() => (quiet = PendingWrites.Finish(TimeSpan.Zero) ? quiet + 1 : 0) <= 3);

        // Nobody watches animations any more.
        void PassWhile(Func<bool> condition)
        {
            for (var patience = Stopwatch.StartNew(); condition() && patience.Elapsed < LongestWait; Thread.Sleep(1))
                host.Loop.Step(0.1);
        }
    }
}

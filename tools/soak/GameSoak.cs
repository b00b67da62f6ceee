using System.Diagnostics;
using Ludaro.App;
using Ludaro.Engine;
using Master;
using VelkCore.Repository;
using VelkUi;
using Zabo.Scene;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>Plays game after game with computers in the running program, with everything moving, only without a window.</summary>
public sealed class GameSoak(GameTitle title, Action<string> tell)
{
    private const double FrameSeconds = 1 / 60d;
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    public void Run(int games)
    {
        var folder = Directory.CreateTempSubdirectory("ludaro-soak-");
        try
        {
            LocalFile.SaveDataDirectoryPath = folder.FullName;
            using var host = Start.CreateHost();
            Exception? failure = null;
            host.Loop.Failed = thrown => failure ??= thrown;
            Start.Open(host, new DebugEntrance(Enum.Parse<DebugEnterMode>($"Offline{title}"))
            {
                Computers = MainMaster.Find(title).MaxPlayer,
                IsWatching = true,
                Seed = 1,
            });
            for (var game = 1; game <= games; game++)
            {
                var begin = host.Loop.Time.Elapsed;
                Press("Back Button", inWindow: "Result");
                tell($"game {game}: {host.Loop.Time.Elapsed - begin:0} s, {GC.GetTotalMemory(forceFullCollection: true) / 1048576.0:0.0} MB");
                if (game < games)
                    Press("Button Stack/Enter Button");
            }
            PendingWrites.Finish(TimeSpan.FromSeconds(5));

            void Press(string path, string inWindow = "")
            {
                // Files are read in real time.
                for (var waiting = Stopwatch.StartNew(); waiting.Elapsed < Patience;)
                {
                    host.Loop.Step(FrameSeconds);
                    if (failure != null)
                        throw new InvalidOperationException("The program failed.", failure);
                    if (host.Scene.Root.FindAll(path)
                            .Find(item => item.ActiveInTree && item.Parent!.Name.EndsWith(inWindow, StringComparison.Ordinal))?.Get<VelkButton>() is not { IsActive: true } button)
                        continue;
                    for (var i = 0; i < 120; i++)
                        host.Loop.Step(FrameSeconds);
                    host.Loop.Do(button.Select);
                    return;
                }
                throw new TimeoutException($"'{path}' does not come.");
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

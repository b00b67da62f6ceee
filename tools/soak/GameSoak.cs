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
    private static readonly (string Name, string Window) Result = ("Back Button", "Result");
    private static readonly (string Name, string Window) NextGame = ("Enter Button", "Button Stack");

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
                // One of the eight seats belongs to the one who watches.
                Computers = Math.Min(MainMaster.Find(title).MaxPlayer, 7),
                IsWatching = true,
                Seed = 1,
            });
            for (var game = 1; game <= games; game++)
            {
                var begin = host.Loop.Time.Elapsed;

                // Some games also show a result after each round. All are over when the table offers the next game.
                var next = Find(Result);
                for (; next.Name != NextGame.Name; next = Find(Result, NextGame))
                    Press(next);
                tell($"game {game}: {host.Loop.Time.Elapsed - begin:0} s, {GC.GetTotalMemory(forceFullCollection: true) / 1048576.0:0.0} MB");
                if (game < games)
                    Press(next);
            }
            PendingWrites.Finish(TimeSpan.FromSeconds(5));

            SceneObject Find(params (string Name, string Window)[] wanted)
            {
                // Files are read in real time.
                for (var waiting = Stopwatch.StartNew(); waiting.Elapsed < Patience;)
                {
                    host.Loop.Step(FrameSeconds);
                    if (failure != null)
                        throw new InvalidOperationException("The program failed.", failure);
                    foreach (var (name, window) in wanted)
                    {
                        if (host.Scene.Root.FindAll(name).Find(item => item.ActiveInTree && item.Parent!.Name.EndsWith(window, StringComparison.Ordinal))
                            is { } found && found.Get<VelkButton>() is { IsActive: true })
                            return found;
                    }
                }
                throw new TimeoutException($"None of {string.Join(", ", wanted.Select(button => $"'{button.Name}'"))} comes.");
            }

            void Press(SceneObject button)
            {
                for (var i = 0; i < 120; i++)
                    host.Loop.Step(FrameSeconds);
                if (!button.IsDestroyed)
                    host.Loop.Do(button.Get<VelkButton>()!.Select);
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

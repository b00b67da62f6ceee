using Ludaro.Games;

namespace Ludaro.Soak;

/// <summary>
/// Lets hands press at random at each place, seed after seed. A fault ends only its own run: whoever hunts wants to know what else there is.
/// </summary>
/// <param name="places">Games, and the menus.</param>
/// <param name="say">Hears how it goes.</param>
public sealed class HandsSoak(IReadOnlyList<string> places, Action<string> say)
{
    public const string Menus = "menus";

    public static string[] Everywhere { get; } = [.. AllGames.List.Select(game => $"{game.Title}"), Menus];

    /// <returns>Whether there was no fault.</returns>
    public bool Run(int seeds, int first)
    {
        var (runs, faults) = (0, 0);
        for (var seed = first; seed - first < seeds; seed++)
        {
            foreach (var place in places)
            {
                using var run = Itself.Start(HandsRun.Argument, place, $"{seed}");
                var told = run.StandardOutput.ReadToEnd();
                run.WaitForExit();
                runs++;
                if (run.ExitCode == 0)
                    continue;
                faults++;
                say($"{place}, seed {seed}, {(told == "" ? $"ended with {run.ExitCode}" : told)}");
            }
            say($"up to seed {seed}: {runs} runs, {faults} with faults");
        }
        return faults == 0;
    }
}

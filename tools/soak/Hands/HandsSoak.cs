using System.Diagnostics;
using Ludaro.Games;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>
/// Lets hands press at random: at a game that is played to its end, left at any moment, or shared with friends who come and go, and in all
/// menus. A seed is the same run every time. A fault ends only its own run, as another one may be behind it.
/// </summary>
/// <param name="titles">The games.</param>
/// <param name="hasMenus">Whether there are runs through the menus, too.</param>
/// <param name="say">Hears how it goes.</param>
public sealed class HandsSoak(IReadOnlyList<GameTitle> titles, bool hasMenus, Action<string> say)
{
    /// <summary>For a single frame, of real time.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private string name = "";
    private IPlace? place;
    private int runs;
    private int faults;

    public static IReadOnlyList<GameTitle> AllTitles { get; } = [.. AllGames.List.Select(game => game.Title)];

    /// <returns>Whether there was no fault.</returns>
    public bool Run(int seeds, int first)
    {
        var running = Task.Factory.StartNew(() => RunAll(seeds, first), TaskCreationOptions.LongRunning);
        var (time, since) = (0.0, Stopwatch.StartNew());
        while (!running.Wait(1000))
        {
            var now = place?.Hand?.Time ?? 0;
            if (now != time)
                (time, since) = (now, Stopwatch.StartNew());
            else if (since.Elapsed > Patience)
                throw new TimeoutException($"{Describe()}\nThis frame does not end.");
        }
        return faults == 0;
    }

    /// <summary>Half of the games are left, which takes the shortest time.</summary>
    private static IPlace Open(GameTitle title, int seed, Random random) => seed % 4 == 0 || !TablePlace.Has(title)
        ? new FriendsPlace(title, random)
        : new TablePlace(title, random, isLeft: seed % 2 == 1);

    private void RunAll(int seeds, int first)
    {
        for (var seed = first; seed - first < seeds; seed++)
        {
            foreach (var title in titles)
                Play($"{title}, seed {seed}", () => Open(title, seed, new Random(seed * 100 + (int)title)));
            if (hasMenus)
                Play($"menus, seed {seed}", () => new MenusPlace(new Random(seed)));
            say($"up to seed {seed}: {runs} runs, {faults} with faults");
        }
    }

    private void Play(string name, Func<IPlace> open)
    {
        (this.name, place) = (name, null);
        Exception? fault = null;
        Try(() =>
        {
            place = open();
            while (place.Step())
            {
            }
        });
        Try(() => place?.Dispose());
        runs++;
        if (fault == null)
            return;
        faults++;
        say($"{Describe()}\n{fault}\n");

        void Try(Action work)
        {
            try
            {
                work();
            }
            catch (Exception thrown)
            {
                // What fails afterwards comes of it.
                fault ??= thrown;
            }
        }
    }

    private string Describe() => place == null ? $"{name}, at its start" : $"{name}, {place.Hand.Time:0.0} s: {place.Hand.Last}";
}

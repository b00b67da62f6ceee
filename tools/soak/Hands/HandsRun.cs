using System.Diagnostics;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>
/// One run of a <see cref="RandomHand"/>. It has a process of its own, in which nothing is left of others, so the same seed does the same again.
/// </summary>
internal sealed class HandsRun(string name, int seed)
{
    public const string Argument = "hand";

    /// <summary>For a single frame, of real time.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private IPlace? place;
    private Exception? fault;

    /// <returns>What went wrong and what happened before, or nothing.</returns>
    public string? Play()
    {
        var playing = Task.Factory.StartNew(PlayToTheEnd, TaskCreationOptions.LongRunning);
        var (time, since) = (0.0, Stopwatch.StartNew());
        while (!playing.Wait(100))
        {
            var now = place?.Hand.Time ?? 0;
            if (now != time)
                (time, since) = (now, Stopwatch.StartNew());
            else if (since.Elapsed > Patience)
                return Describe(new TimeoutException("This frame does not end."));
        }
        return fault == null ? null : Describe(fault);
    }

    private void PlayToTheEnd()
    {
        Try(() =>
        {
            var random = new Random(seed * 100 + Array.IndexOf(HandsSoak.Everywhere, name));
            place = Open(random);
            ZaboCore.Debug.DebugSkipAnimation = random.Next(2) == 0;
            while (place.Step())
            {
            }
        });

        // What fails afterwards may only come of that.
        Try(() => place?.Dispose());
    }

    private void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception thrown)
        {
            fault ??= thrown;
        }
    }

    /// <summary>Half of the games are left, which takes the shortest time.</summary>
    private IPlace Open(Random random)
    {
        if (name == HandsSoak.Menus)
            return new MenusPlace(random);
        var title = Enum.Parse<GameTitle>(name);
        return seed % 4 == 0 || !TablePlace.Has(title) ? new FriendsPlace(title, random) : new TablePlace(title, random, endsEarly: seed % 2 == 1);
    }

    private string Describe(Exception failure) => $"{place?.Hand.Time ?? 0:0.0} s: {place?.Hand.Last}\n{failure}\n";
}

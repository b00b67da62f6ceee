using System.Collections.Concurrent;
using Microsoft.Extensions.Hosting;

namespace Ludaro.Online.Service;

/// <summary>Drops members that have gone silent, and lets the others know that the service is there.</summary>
internal sealed class Heartbeat : BackgroundService
{
    /// <summary>After a cut nothing arrives for about as long again, since packets are sent anew ever less often.</summary>
    private const int LongestSilence = 20_000;

    private const int LongestSilenceOfOurs = 3_000;

    private static readonly byte[] Beat = Frames.Write<INotice>(new Ping());

    private readonly ConcurrentDictionary<Member, bool> members = new();

    public int Count => members.Count;

    /// <summary>Until disposed.</summary>
    public IDisposable Watch(Member member)
    {
        members[member] = true;
        return new End(() => members.TryRemove(member, out _));
    }

    public void EndAll()
    {
        foreach (var (member, _) in members)
            member.Abort("the service ends");
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        for (var last = Environment.TickCount64; await timer.WaitForNextTickAsync(stoppingToken);)
        {
            // After a pause of this process the members' own words are still waiting to be read.
            var now = Environment.TickCount64;
            var hasPaused = now - last > LongestSilenceOfOurs;
            last = now;
            foreach (var (member, _) in members)
            {
                if (now - member.LastHeard > LongestSilence && !hasPaused)
                    member.Abort("silent");
                else if (now - member.LastSpokenTo > LongestSilenceOfOurs)
                    member.Send(Beat);
            }
        }
    }

    private sealed class End(Action action) : IDisposable
    {
        public void Dispose() => action();
    }
}

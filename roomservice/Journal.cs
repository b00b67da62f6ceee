using System.Net;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Ludaro.Online.Service;

/// <summary>Tells who runs the service what happens there, in a few lines a minute at most, whatever others do to it.</summary>
internal sealed class Journal(Rooms rooms, Heartbeat members, ILogger<Journal> log) : BackgroundService
{
    private const int RefusalsPerMinute = 5;

    private int refused;
    private int turnedAway;
    private int turnedAwayFromOne;
    private IPAddress? crowd;

    /// <param name="who">Where the login came from.</param>
    /// <param name="explain">What was wrong with it; asked only when it is written down.</param>
    public void Refuse(EndPoint? who, Func<string> explain)
    {
        if (Interlocked.Increment(ref refused) <= RefusalsPerMinute)
            log.LogInformation("Refused {Who}: {Reason}", (who as IPEndPoint)?.Address, explain());
    }

    /// <summary>Somebody came while there were too many connections.</summary>
    public void TurnAway() => Interlocked.Increment(ref turnedAway);

    /// <summary>Somebody came while there were too many from this address.</summary>
    public void TurnAway(IPAddress address)
    {
        crowd = address;
        Interlocked.Increment(ref turnedAwayFromOne);
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromMinutes(1));
        for (var last = Describe(); await timer.WaitForNextTickAsync(stoppingToken);)
        {
            var now = Describe();
            if (now != last)
                log.LogInformation("{State}", now);
            last = now;
        }
    }

    private string Describe()
    {
        var state = $"Tables: {rooms.CountHere}, members: {members.Count}, refused logins: {Interlocked.Exchange(ref refused, 0)}";
        if (Interlocked.Exchange(ref turnedAway, 0) is > 0 and var tooMany)
            state += $", connections too many: {tooMany}";
        if (Interlocked.Exchange(ref turnedAwayFromOne, 0) is > 0 and var tooManyFromOne)
            state += $", too many from one address (such as {crowd}): {tooManyFromOne}";
        return state;
    }
}

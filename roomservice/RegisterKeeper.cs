/*
 * Once at the start and then about every second, renews this process's lease, writes its rooms
 * again if something was lost, and exchanges room lists with the other processes.
 */
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Ludaro.Online.Service;

/// <summary>Keeps this process and its rooms in the register. Rooms go on while the register can't be reached.</summary>
internal sealed class RegisterKeeper(RoomRegister register, Rooms rooms, ILogger<RegisterKeeper> log) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        var isReachable = true;
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        do
        {
            try
            {
                // Comes before Exchange, whose script updates a listing just where the hash still
                // has the room's field: after a lost lease the listings would go nowhere and still
                // count as told.
                if (!await register.Renew() || register.IsBehind)
                {
                    foreach (var taken in await register.WriteAgain(rooms))
                        taken.End();
                }
                await register.Exchange(rooms);
                isReachable = true;
            }
            catch (Exception failure) when (RoomRegister.IsUnreachable(failure))
            {
                // Warns at the first failure of a row; the next round that succeeds arms it again.
                if (isReachable)
                    log.LogWarning("The register can't be reached; other processes don't learn of new rooms: {Reason}", failure.Message);
                isReachable = false;
            }
        }
        while (await timer.WaitForNextTickAsync(stoppingToken));
    }
}

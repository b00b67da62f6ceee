using System.Diagnostics;

namespace Ludaro.Rooms;

/// <summary>Fills a service with tables of four, two events a second from each member, and prints how it copes.</summary>
internal static class LoadRun
{
    /// <summary>Enough for a run without a collection of garbage: a pause of this program would count as the service's.</summary>
    private const long Garbage = 3L << 30;

    public static async Task<bool> Run(Uri server, int rooms, int seconds)
    {
        // What arrives is looked at on the thread that hears of it. The sockets read this when the first is made.
        Environment.SetEnvironmentVariable("DOTNET_SYSTEM_NET_SOCKETS_INLINE_COMPLETIONS", "1");
        Table[] tables = [.. Enumerable.Range(0, rooms).Select(room => new Table(server, $"R{room}", members: 4, eventsPerSecond: 2))];
        await Parallel.ForEachAsync(tables, new ParallelOptions { MaxDegreeOfParallelism = 32 }, async (table, _) => await table.SitDown());
        GC.TryStartNoGCRegion(Garbage);
        using var service = Process.GetProcessesByName("Ludaro.RoomService").MaxBy(process => process.WorkingSet64);
        var (before, clock) = (service?.TotalProcessorTime, Stopwatch.StartNew());
        await Task.WhenAll(tables.Select(table => table.Play(seconds, warmUp: 5)));
        service?.Refresh();

        float[] delays = [.. tables.SelectMany(table => table.Delays).Order()];
        var (lost, disordered) = (tables.Sum(table => table.Lost), tables.Count(table => !table.IsInOrder));
        Console.WriteLine($"{rooms} rooms of four, {tables.Sum(table => table.Received) / clock.Elapsed.TotalSeconds:0} events a second brought to a member");
        Console.WriteLine($"delay: median {At(0.5):0.0} ms, 99 % {At(0.99):0.0} ms, longest {At(1):0.0} ms");
        Console.WriteLine($"lost: {lost}; rooms without a common order: {disordered}");
        if (service != null)
        {
            var processors = (service.TotalProcessorTime - before!.Value) / clock.Elapsed;
            Console.WriteLine($"service: {processors:0.00} processors, {service.WorkingSet64 >> 20} MB");
        }
        return lost == 0 && disordered == 0;

        float At(double share) => delays[(int)((delays.Length - 1) * share)];
    }
}

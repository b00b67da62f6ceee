using System.Globalization;
using System.Net.Sockets;
using Ludaro.Online;
using Ludaro.Rooms;

try
{
    return await Run(args);
}
catch (SocketException)
{
    Console.Error.WriteLine($"No service at {LocalService.Rooms}.");
    return 1;
}

static async Task<int> Run(string[] args)
{
    switch (args)
    {
        case ["load", .. var sizes]:
            return await LoadRun.Run(LocalService.Rooms, Number(sizes, 0, 1000), Number(sizes, 1, 20)) ? 0 : 1;
        case ["fuzz", .. var limits]:
            var fuzzer = new Fuzzer(LocalService.Rooms, seed: Number(limits, 1, Environment.TickCount), Console.WriteLine);
            return await fuzzer.Run(Number(limits, 0, 60)) ? 0 : 1;
        default:
            Console.Error.WriteLine("""
                Tries the room service on this machine, which must run with --MostFromOne 50000, as all members come from here.
                  rooms load [1000] [20]    so many rooms of four, for so many seconds
                  rooms fuzz [60] [seed]    damage, disorder and floods for so many seconds
                """);
            return 2;
    }
}

static int Number(string[] given, int place, int usual) =>
    given.Length > place ? int.Parse(given[place], CultureInfo.InvariantCulture) : usual;

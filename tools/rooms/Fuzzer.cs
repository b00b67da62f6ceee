using Ludaro.Online;

namespace Ludaro.Rooms;

/// <summary>Treats a service badly in every way, while well-behaved members sit in the same room and must notice nothing.</summary>
public sealed class Fuzzer(Uri server, int seed, Action<string> log)
{
    private const string RoomName = "TABLE";
    private const int Attackers = 8;

    private static readonly string[] Texts = ["", RoomName, "C0", "C0 = 0", "C0 = 0 AND C1 = x", "S", new('A', 5000), "\0", "ä/§"];

    private int attacks;

    /// <summary>False when a member of the table lost something.</summary>
    public async Task<bool> Run(int seconds)
    {
        using var table = new Table(server, RoomName, members: 4, eventsPerSecond: 5);
        await table.SitDown();
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        Task[] attacking =
            [.. Enumerable.Range(0, Attackers).Select(number => Task.Run(() => Attack(new Random(seed + number), end.Token)))];
        await table.Play(seconds);
        await Task.WhenAll(attacking);
        float[] delays = [.. table.Delays.Order()];
        log($"{attacks} attacks; the table lost {table.Lost} events of {delays.Length}, the longest took {delays[^1]:0} ms");
        return table.Lost == 0 && table.IsInOrder;
    }

    private async Task Attack(Random random, CancellationToken end)
    {
        while (!end.IsCancellationRequested)
        {
            Interlocked.Increment(ref attacks);
            try
            {
                await (random.Next(10) switch
                {
                    < 4 => SendDamage(random),
                    < 8 => BreakTheOrder(random),
                    8 => Flood(random, end),
                    _ => StopReading(end),
                });
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException or InvalidOperationException or TimeoutException)
            {
                // The service has dropped the attacker, or lets it wait.
            }
        }
    }

    private async Task SendDamage(Random random)
    {
        using var peer = random.Next(2) == 0 ? await Peer.Connect(server) : await Peer.LogIn(server);
        for (var i = 0; i < 20; i++)
        {
            var frame = Frames.Write(CreateRequest(random));
            for (var damages = random.Next(1, 5); damages > 0; damages--)
                frame[random.Next(random.Next(2) == 0 ? 8 : frame.Length) % frame.Length] = (byte)random.Next(256);
            await peer.Send(frame);
        }
    }

    private async Task BreakTheOrder(Random random)
    {
        using var peer = random.Next(4) == 0 ? await Peer.Connect(server) : await Peer.LogIn(server);
        if (random.Next(2) == 0)
            await peer.Enter(RoomName, isFirst: false);
        for (var i = 0; i < 10; i++)
            await peer.Send(CreateRequest(random));
    }

    /// <summary>As much as the line takes, for a second.</summary>
    private async Task Flood(Random random, CancellationToken end)
    {
        using var peer = await Peer.LogIn(server);
        await peer.Enter(RoomName, isFirst: false);
        var frame = Frames.Write<IRequest>(new SendEvent(EventKind.Message, new byte[random.Next(2) == 0 ? 10 : 100_000], null));
        using var second = CancellationTokenSource.CreateLinkedTokenSource(end);
        second.CancelAfter(1000);
        while (!second.IsCancellationRequested)
            await peer.Send(frame).AsTask().WaitAsync(TimeSpan.FromSeconds(1));
    }

    private async Task StopReading(CancellationToken end)
    {
        using var peer = await Peer.LogIn(server);
        await peer.Enter(RoomName, isFirst: false);
        for (var i = 0; i < 20 && !end.IsCancellationRequested; i++)
        {
            await peer.Send(new Ping());
            await Task.Delay(100, CancellationToken.None);
        }
    }

    private static IRequest CreateRequest(Random random)
    {
        return random.Next(7) switch
        {
            0 => Peer.CreateLogin() with { Nickname = Text(), Version = random.Next(2) == 0 ? "0.0" : Text() },
            1 => new Ping(),
            2 => new CreateRoom(Text(), (byte)random.Next(256), true, true, Properties(), random.Next(4) == 0 ? null! : [Text()]),
            3 => new JoinRoom(Text()),
            4 => new ListRooms(Text()),
            5 => new SendEvent((EventKind)random.Next(4), new byte[random.Next(100)], random.Next(2) == 0 ? null : [random.Next(-1, 9)]),
            _ => new SetProperties(Properties()),
        };

        string Text() => random.Next(10) == 0 ? null! : Texts[random.Next(Texts.Length)];

        Dictionary<string, PropertyValue> Properties() => random.Next(4) == 0
            ? null!
            : Enumerable.Range(0, random.Next(20)).ToDictionary(
                number => $"C{number}", _ => new PropertyValue(0, new byte[random.Next(2000)]));
    }
}

using System.Diagnostics;
using System.Runtime.InteropServices;
using Ludaro.Online;

namespace Ludaro.Rooms;

/// <summary>A room of members that send events at a steady pace and watch what becomes of them.</summary>
internal sealed class Table(Uri server, string name, int members, double eventsPerSecond) : IDisposable
{
    private readonly List<Witness> witnesses = [];
    private long sent;

    /// <summary>Milliseconds that each event took to each member.</summary>
    public IEnumerable<float> Delays => witnesses.SelectMany(witness => witness.Delays);

    public long Received => witnesses.Sum(witness => witness.Received);

    /// <summary>Events that a member didn't receive.</summary>
    public long Lost => sent * members - Received;

    /// <summary>Whether all have received everything in the same order.</summary>
    public bool IsInOrder => witnesses.Select(witness => witness.Order).Distinct().Count() == 1;

    public async Task SitDown()
    {
        for (var i = 0; i < members; i++)
        {
            var peer = await Peer.LogIn(server);
            var number = (await peer.Enter(name, isFirst: i == 0)).Number;
            witnesses.Add(new Witness(peer));
            await witnesses[0].Peer.Send(new SendEvent(EventKind.Admit, null, [number]));
            await peer.Receive<RoomEvent>();
        }
    }

    /// <param name="warmUp">Seconds before, in which both programs still get up to speed: their delays don't count.</param>
    public async Task Play(double seconds, int warmUp = 0)
    {
        var warm = Stopwatch.GetTimestamp() + warmUp * Stopwatch.Frequency;
        var listening = witnesses.Select(witness => Task.Run(() => witness.Listen(warm))).ToArray();
        await Task.WhenAll(witnesses.Select(witness => Talk(witness, warmUp + seconds)));
        await Task.WhenAny(Task.WhenAll(listening), WaitForAll());
    }

    public void Dispose() => witnesses.ForEach(witness => witness.Peer.Dispose());

    private async Task WaitForAll()
    {
        for (var patience = 0; Lost > 0 && patience < 300; patience++)
            await Task.Delay(100);
    }

    private async Task Talk(Witness witness, double seconds)
    {
        // By the clock: after a moment in which nothing ran, the members don't go on all at once for ever.
        var pause = 1 / eventsPerSecond;
        var clock = Stopwatch.StartNew();
        for (var next = pause * Random.Shared.NextDouble(); next < seconds; next += pause)
        {
            var rest = TimeSpan.FromSeconds(next) - clock.Elapsed;
            if (rest > TimeSpan.Zero)
                await Task.Delay(rest);
            Interlocked.Increment(ref sent);
            var content = new byte[100];
            MemoryMarshal.Write(content, Stopwatch.GetTimestamp());
            MemoryMarshal.Write(content.AsSpan(sizeof(long)), Witness.Mark);
            await witness.Peer.Send(new SendEvent(EventKind.Message, content, null));
        }
    }

    private sealed class Witness(Peer peer)
    {
        /// <summary>Tells the events of tables from what others send into the room.</summary>
        public const long Mark = 0x4C75_6461_726F;

        public Peer Peer { get; } = peer;

        public List<float> Delays { get; } = [];

        public long Received { get; private set; }

        public long Order { get; private set; }

        public async Task Listen(long warm)
        {
            while (await Peer.Receive() is { } notice)
            {
                if (notice is not RoomEvent { Content: { Length: >= 16 } content } || MemoryMarshal.Read<long>(content.AsSpan(8)) != Mark)
                    continue;
                var time = MemoryMarshal.Read<long>(content);
                Order = unchecked(Order * 31 + time);
                Received++;
                if (time > warm)
                    Delays.Add((float)Stopwatch.GetElapsedTime(time).TotalMilliseconds);
            }
        }
    }
}

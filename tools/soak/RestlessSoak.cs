using Ludaro.Engine;
using Ludaro.Testing;
using Master;
using VelkCore;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Soak;

/// <summary>
/// Plays games in which people leave, lose their line, come back and hand on the host's part, over a network that delays everything. Each
/// must end, and with the same board for all. The number of a game plays it again.
/// </summary>
/// <param name="title">The game.</param>
/// <param name="isOnline">Whether the members meet at the room service of this machine; then a number doesn't play the same again.</param>
/// <param name="say">Hears how it goes.</param>
public sealed class RestlessSoak(GameTitle title, bool isOnline, Action<string> say)
{
    private static readonly string[] Names = ["Mira", "Toni", "Ada", "Pip"];

    public void Run(int games, int first = 1)
    {
        var master = MainMaster.Find(title);
        for (var seed = first; seed < first + games; seed++)
        {
            Play(seed, master.HasComputers);
            if (seed % 50 == 0)
                say($"up to game {seed}: all ended equal");
        }
    }

    private void Play(int seed, bool hasComputers)
    {
        var random = new Random(seed);
        var master = MainMaster.Find(title);
        VelkCore.Random.LinqExtensions.DefaultRandom = new VelkCore.Random.SystemRandom(new Random(seed));
        using var host = new GameHost(new FolderFiles("."), FontSet.None, random);
        Exception? failure = null;
        host.Loop.WaitsForWorkers = !isOnline;
        host.Loop.Failed = thrown => failure ??= thrown is OutOfRoomException ? null : thrown;
        host.Loop.Do(() => Core.Start(host));
        if (isOnline)
            host.Loop.Add(FramePhase.DeviceEvents, () => Thread.Sleep(1));
        using var table = new GameTable(host, title, seed, isOnline ? new OnlineTable(title) : null)
        {
            SecondsToThink = 0.5f + random.NextSingle(),
        };
        var fewest = hasComputers ? 2 : Math.Max(2, master.MinPlayer);
        var people = random.Next(fewest, Math.Min(Names.Length, master.MaxPlayer) + 1);
        var names = Names.Take(people).ToList();
        foreach (var name in names)
            table.Sit(name);
        table.Begin(hasComputers ? random.Next(Math.Max(people, master.MinPlayer), master.MaxPlayer + 1) : people);

        var away = new Queue<string>();
        for (var steps = 0; !table.Seats.All(seat => seat.IsOver); steps++)
        {
            if (steps > 100_000)
                throw new TimeoutException($"Game {seed} of {title} does not end.");
            if (random.Next(150) == 0)
                Trouble(table, away, random, fewest: 1);
            table.Step();
            if (failure != null)
                throw new InvalidOperationException($"Game {seed} of {title} failed.", failure);
        }
        table.PassToTheEnd();
    }

    /// <summary>Somebody goes, or comes back while the game still runs.</summary>
    /// <returns>What happened; nothing when it couldn't.</returns>
    internal static string? Trouble(GameTable table, Queue<string> away, Random random, int fewest)
    {
        if (away.Count > 0 && random.Next(2) == 0)
        {
            try
            {
                table.Play(table.Sit(away.Peek()));
                return $"{away.Dequeue()} comes back";
            }
            catch (SyncCancelException)
            {
                // The others haven't noticed yet that this user was gone.
                return null;
            }
        }
        if (table.Seats.Count <= fewest || table.Seats.Any(seat => seat.IsOver))
            return null;
        var gone = table.Seats[random.Next(table.Seats.Count)];
        away.Enqueue($"{gone.Model.UserId}");
        var isCutOff = random.Next(2) == 0;
        if (isCutOff)
            table.CutOff(gone);
        else
            table.Leave(gone);
        return $"{gone.Model.UserId} {(isCutOff ? "is cut off" : "leaves")}";
    }
}

using System.Collections.Concurrent;
using System.Net.Sockets;
using MessagePack;
using StackExchange.Redis;

namespace Ludaro.Online.Service;

/// <summary>
/// Which process of the service holds which room, and what lists show of them. Each process has one hash of its rooms, which ends by
/// itself when the process no longer renews it: its codes are free again then.
/// </summary>
internal sealed class RoomRegister : IDisposable
{
    private const int LeaseMilliseconds = 5_000;

    /// <summary>All processes with rooms; their hashes have its name before theirs.</summary>
    private const string Servers = "ludaro:rooms:";

    /// <summary>A field that is there as long as the hash wasn't lost.</summary>
    private const string Lease = "";

    /// <summary>Returns the other process that has a room, or takes the room if it is wanted.</summary>
    private const string FindScript = """
        for _, server in ipairs(redis.call('SMEMBERS', KEYS[1])) do
          if server ~= ARGV[1] and redis.call('HEXISTS', KEYS[1] .. server, ARGV[2]) == 1 then return server end
        end
        if ARGV[3] then
          redis.call('SADD', KEYS[1], ARGV[1])
          redis.call('HSET', KEYS[1] .. ARGV[1], ARGV[2], '')
          redis.call('PEXPIRE', KEYS[1] .. ARGV[1], ARGV[3])
        end
        return false
        """;

    private const string ListScript =
        "if redis.call('HEXISTS', KEYS[1], ARGV[1]) == 1 then redis.call('HSET', KEYS[1], ARGV[1], ARGV[2]) end";

    private readonly ConnectionMultiplexer connection;
    private readonly string server;
    private readonly RedisKey own;
    private readonly ConcurrentDictionary<RoomKey, ListedRoom> listed = new();
    private (RoomKey Key, ListedRoom? Room)[] elsewhere = [];
    private long lastRestored = -LeaseMilliseconds;

    public RoomRegister(ServiceSettings settings)
    {
        var options = ConfigurationOptions.Parse(settings.Redis!);
        (options.AbortOnConnectFail, options.ConnectTimeout, options.AsyncTimeout) = (false, 2000, 2000);
        options.ConnectRetry = 1;
        options.BacklogPolicy = BacklogPolicy.FailFast;
        connection = ConnectionMultiplexer.Connect(options);

        // It may have started again with what it knew some seconds before.
        connection.ConnectionRestored += (_, _) => (lastRestored, IsBehind) = (Environment.TickCount64, true);
        server = settings.Server;
        own = Servers + server;
    }

    public int CountElsewhere => elsewhere.Length;

    /// <summary>Whether some change didn't reach the register.</summary>
    public bool IsBehind { get; private set; } = true;

    private IDatabase Database => connection.GetDatabase();

    /// <summary>False when another process has a room of this name. While the register can't be reached, nobody can tell.</summary>
    public async Task<bool> Claim(RoomKey key)
    {
        try
        {
            return (await Database.ScriptEvaluateAsync(FindScript, [Servers], [server, ToField(key), LeaseMilliseconds])).IsNull;
        }
        catch (Exception failure) when (IsUnreachable(failure))
        {
            return IsBehind = true;
        }
    }

    /// <summary>The other process that has the room, or none.</summary>
    /// <exception cref="RedisException">The register can't be reached.</exception>
    public async Task<string?> Find(RoomKey key) =>
        (string?)await Database.ScriptEvaluateAsync(FindScript, [Servers], [server, ToField(key)]);

    public async void Release(RoomKey key)
    {
        listed.TryRemove(key, out _);
        try
        {
            await Database.HashDeleteAsync(own, ToField(key));
        }
        catch (Exception failure) when (IsUnreachable(failure))
        {
            IsBehind = true;
        }
    }

    public IEnumerable<ListedRoom> ListElsewhere(string version) =>
        elsewhere.Where(entry => entry.Key.Version == version).Select(entry => entry.Room).OfType<ListedRoom>();

    /// <summary>Whether there was a room of this name a moment ago, for another version. One for this version is gone.</summary>
    public bool HasOtherVersion(RoomKey key) => elsewhere.Any(entry => entry.Key.IsOtherVersionOf(key));

    /// <summary>False when the lease was lost, so that other processes may have taken rooms of this one.</summary>
    public async Task<bool> Renew() =>
        await Database.KeyExpireAsync(own, TimeSpan.FromMilliseconds(LeaseMilliseconds)) && await Database.HashExistsAsync(own, Lease);

    /// <summary>Writes all rooms of this process again, and returns those that another has taken.</summary>
    public async Task<Room[]> WriteAgain(Rooms rooms)
    {
        IsBehind = false;
        listed.Clear();
        var written = await Database.HashKeysAsync(own);
        var present = rooms.All;
        await Database.HashDeleteAsync(own, [.. written.Except(present.Select(room => (RedisValue)ToField(room.Key)))]);
        var claims = await Task.WhenAll(present.Select(async room => (Room: room, IsOurs: await Claim(room.Key))));
        await Database.HashSetAsync(own, Lease, "");
        await Renew();
        Room[] taken = [.. claims.Where(claim => !claim.IsOurs).Select(claim => claim.Room)];
        if (taken.Length == 0 || Environment.TickCount64 - lastRestored > LeaseMilliseconds)
            return taken;

        // The register may only remember where they were before, until that process has written again, too.
        IsBehind = true;
        return [];
    }

    /// <summary>Tells what has changed in the lists, and reads those of the others.</summary>
    public async Task Exchange(Rooms rooms)
    {
        foreach (var room in rooms.All)
        {
            if (room.Listing is not { } news || listed.GetValueOrDefault(room.Key) == news)
                continue;
            listed[room.Key] = news;
            await Database.ScriptEvaluateAsync(ListScript, [own], [ToField(room.Key), MessagePackSerializer.Serialize(news)]);
        }
        var found = new List<(RoomKey, ListedRoom?)>();
        foreach (var other in await Database.SetMembersAsync(Servers))
        {
            if (other == server)
                continue;
            var entries = await Database.HashGetAllAsync(Servers + other);
            if (entries.Length == 0)
                await Database.SetRemoveAsync(Servers, other);
            found.AddRange(entries.Where(entry => entry.Name != Lease).Select(entry => (ToKey(entry.Name!), ToRoom(entry.Value))));
        }
        elsewhere = [.. found];
    }

    /// <summary>A connection that breaks while it is being read ends all that waits there with the reader's own failure.</summary>
    public static bool IsUnreachable(Exception failure) =>
        failure is RedisException or TimeoutException or OperationCanceledException or InvalidOperationException or IOException or SocketException;

    public void Dispose()
    {
        connection.GetDatabase().KeyDelete(own, CommandFlags.FireAndForget);
        connection.Dispose();
    }

    private static string ToField(RoomKey key) => $"{key.Version}/{key.Name}";

    private static RoomKey ToKey(string field) => new(field[..field.LastIndexOf('/')], field[(field.LastIndexOf('/') + 1)..]);

    /// <summary>None for a room that isn't listed.</summary>
    private static ListedRoom? ToRoom(RedisValue value) =>
        value.Length() > 0 ? MessagePackSerializer.Deserialize<ListedRoom>((byte[])value!) : null;
}

using System.Net;
using System.Runtime.InteropServices;
using Microsoft.AspNetCore.Connections;

namespace Ludaro.Online.Service;

/// <summary>
/// Turns away who comes while there are too many connections, of all or of one address: a process that runs out of file handles accepts
/// nobody any more, and one person must not take everybody's places.
/// </summary>
internal sealed partial class Gate(int most, int mostFromOne, Journal journal)
{
    /// <summary>For those who ask which version they need; that takes a moment.</summary>
    public const int MostQuestions = 100;

    /// <summary>Who gets no answer is let in all the same, if the version is right.</summary>
    public const int MostQuestionsFromOne = 25;

    /// <summary>Files of the process itself, and connections that are just being turned away.</summary>
    private const int Reserve = 300;

    /// <summary>Of an IPv6 address. Whoever has one can have all that begin so.</summary>
    private const int BytesOfNetwork = 6;

    /// <summary>Fewer connections don't need less of everything else: one of them may bring a long game.</summary>
    private const int FewestPeople = 100;

    private const int FewestRemembered = 1000;

    /// <summary>The part of the memory that may wait for members.</summary>
    private readonly Backlog unread = new(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 8);

    private readonly Dictionary<string, Origin> origins = [];
    private int mostRemembered = FewestRemembered;
    private int open;

    /// <summary>How many files and connections this process may have open.</summary>
    public static int MostHandles => !OperatingSystem.IsWindows() && GetLimit(OperatingSystem.IsMacOS() ? 8 : 7, out var limit) == 0
        ? (int)Math.Min(limit.Now, int.MaxValue)
        : int.MaxValue;

    /// <summary>As many members as are wanted, or as there are handles for.</summary>
    public static int CountMembers(int wanted) => Math.Min(wanted, MostHandles - MostQuestions - Reserve);

    public async Task Pass(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
        Origin origin;
        int fromThere;
        lock (origins)
        {
            origin = FindOrigin(address);
            fromThere = ++origin.Connections;
        }
        try
        {
            if (Interlocked.Increment(ref open) > most)
            {
                journal.TurnAway();
            }
            else if (fromThere > mostFromOne)
            {
                journal.TurnAway(address);
            }
            else
            {
                await Task.Delay(origin.Connect());
                connection.Features.Set(origin);
                await next(connection);
            }
        }
        finally
        {
            Interlocked.Decrement(ref open);
            lock (origins)
                origin.Connections--;
        }
    }

    private Origin FindOrigin(IPAddress address)
    {
        var bytes = (address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).GetAddressBytes();
        var network = Convert.ToHexString(bytes.AsSpan(0, Math.Min(bytes.Length, BytesOfNetwork)));
        if (origins.TryGetValue(network, out var known))
            return known;
        if (origins.Count >= mostRemembered)
            ForgetWhoHasRested();
        return origins[network] = new Origin(Math.Max(mostFromOne, FewestPeople), unread);
    }

    private void ForgetWhoHasRested()
    {
        foreach (var (network, origin) in origins)
        {
            if (origin.IsForgettable)
                origins.Remove(network);
        }
        mostRemembered = Math.Max(FewestRemembered, origins.Count * 2);
    }

    [LibraryImport("libc", EntryPoint = "getrlimit")]
    private static partial int GetLimit(int resource, out Limit limit);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct Limit
    {
        public readonly ulong Now;
        public readonly ulong Most;
    }
}

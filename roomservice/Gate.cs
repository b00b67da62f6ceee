using System.Net;
using System.Runtime.InteropServices;
using Microsoft.AspNetCore.Connections;

namespace Ludaro.Online.Service;

/// <summary>
/// Turns away who comes while there are too many connections: a process that runs out of file handles accepts nobody any more.
/// </summary>
internal sealed partial class Gate(int most, Journal journal)
{
    /// <summary>For those who ask which version they need; that takes a moment.</summary>
    public const int MostQuestions = 100;

    /// <summary>Files of the process itself, and connections that are just being turned away.</summary>
    private const int Reserve = 300;

    /// <summary>From one address: a household or a school, but not everybody's places and memory.</summary>
    private const int MostFromOne = 100;

    private readonly Dictionary<string, int> addresses = [];
    private int open;

    /// <summary>How many files and connections this process may have open.</summary>
    public static int MostHandles => !OperatingSystem.IsWindows() && GetLimit(OperatingSystem.IsMacOS() ? 8 : 7, out var limit) == 0
        ? (int)Math.Min(limit.Now, int.MaxValue)
        : int.MaxValue;

    /// <summary>As many members as are wanted, or as there are handles for.</summary>
    public static int CountMembers(int wanted) => Math.Min(wanted, MostHandles - MostQuestions - Reserve);

    public async Task Pass(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = AddressOf(connection);
        try
        {
            if (Interlocked.Increment(ref open) <= most & Count(address, 1) <= MostFromOne)
                await next(connection);
            else
                journal.TurnAway();
        }
        finally
        {
            Interlocked.Decrement(ref open);
            Count(address, -1);
        }
    }

    /// <summary>Whoever has an IPv6 address has a whole network of them.</summary>
    private static string AddressOf(ConnectionContext connection)
    {
        if (connection.RemoteEndPoint is not IPEndPoint { Address: var address })
            return "";
        var bytes = (address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).GetAddressBytes();
        return Convert.ToHexString(bytes.AsSpan(0, Math.Min(bytes.Length, 8)));
    }

    private int Count(string address, int change)
    {
        lock (addresses)
        {
            var count = addresses.GetValueOrDefault(address) + change;
            if (count == 0)
                addresses.Remove(address);
            else
                addresses[address] = count;
            return count;
        }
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

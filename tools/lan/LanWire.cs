using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Ludaro.Lan;

/// <summary>
/// The network between many hosts: each has a card "wire1", "wire2" … that a script gives to it. Everything takes its time, some hosts are
/// farther away than others, and a part of it is lost. The hardware address of a card ends with its number.
/// </summary>
internal sealed partial class LanWire(int hosts, double lossPercent)
{
    private const nuint SetInterface = 0x400454CA;
    private const short EthernetWithoutHeader = 0x1002;
    private const int LongestFrame = 2048;
    private const int LongestWay = 30;

    private readonly PriorityQueue<(int To, byte[] Frame), long> underWay = new();
    private readonly long[] lastArrival = new long[hosts];
    private SafeFileHandle[] cards = [];

    public int Carry()
    {
        cards = [.. Enumerable.Range(1, hosts).Select(Open)];
        for (var host = 0; host < hosts; host++)
        {
            var from = host;
            new Thread(() => Read(from), 256 * 1024) { IsBackground = true }.Start();
        }
        Console.WriteLine("ready");
        while (true)
        {
            Thread.Sleep(1);
            foreach (var (to, frame) in TakeArrived())
                Write(cards[to], frame, frame.Length);
        }
    }

    private static SafeFileHandle Open(int number)
    {
        var card = File.OpenHandle("/dev/net/tun", FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite);
        var request = new byte[40];
        Encoding.ASCII.GetBytes($"wire{number}", request);
        BitConverter.TryWriteBytes(request.AsSpan(16), EthernetWithoutHeader);
        return Control(card, SetInterface, request) == 0 ? card : throw new IOException($"No card {number}: {Marshal.GetLastPInvokeErrorMessage()}");
    }

    [LibraryImport("libc", EntryPoint = "ioctl", SetLastError = true)]
    private static partial int Control(SafeFileHandle file, nuint request, byte[] argument);

    [LibraryImport("libc", EntryPoint = "read")]
    private static partial nint Read(SafeFileHandle file, byte[] buffer, nint count);

    [LibraryImport("libc", EntryPoint = "write")]
    private static partial nint Write(SafeFileHandle file, byte[] bytes, nint count);

    private static int WayOf(int host) => host * 7 % LongestWay;

    private void Read(int from)
    {
        var random = new Random(from);
        var buffer = new byte[LongestFrame];
        while (true)
        {
            var length = (int)Read(cards[from], buffer, LongestFrame);
            if (length <= 0)
            {
                // The host is cut off.
                Thread.Sleep(20);
                continue;
            }
            var isForAll = (buffer[0] & 1) == 1;
            for (var to = 0; to < hosts; to++)
            {
                if (to != from && (isForAll || buffer[5] == to + 1) && random.NextDouble() * 100 >= lossPercent)
                    Send(to, buffer[..length], WayOf(from) + WayOf(to) + random.Next(5));
            }
        }
    }

    private void Send(int to, byte[] frame, int milliseconds)
    {
        lock (underWay)
        {
            lastArrival[to] = Math.Max(lastArrival[to], Environment.TickCount64 + milliseconds);
            underWay.Enqueue((to, frame), lastArrival[to]);
        }
    }

    private List<(int To, byte[] Frame)> TakeArrived()
    {
        var arrived = new List<(int, byte[])>();
        lock (underWay)
        {
            while (underWay.TryPeek(out _, out var time) && time <= Environment.TickCount64)
                arrived.Add(underWay.Dequeue());
        }
        return arrived;
    }
}

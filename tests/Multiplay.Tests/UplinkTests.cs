/*
 * Tests how Uplink paces a host's sending, on a simulated line with a clock of its own, so minutes
 * pass without waiting. A mark goes out with the data, and its return tells Uplink how far the
 * line has got. The first test weighs speed against delay, the second covers a mark that doesn't
 * come back.
 */
using VelkMultiplay;

namespace Ludaro.Multiplay.Tests;

public sealed class UplinkTests
{
    private const int Frame = 16;
    private const int BytesPerPart = 17_000;

    /// <param name="bytesPerMillisecond">What the line carries.</param>
    /// <param name="way">Milliseconds to the service and back.</param>
    /// <param name="longest">Seconds until seven people hold a game of two megabytes; the line alone needs most of them.</param>
    [Theory]
    [InlineData(12_500, 40, 4)]
    [InlineData(1_250, 75, 16)]
    [InlineData(1_250, 300, 24)]
    [InlineData(125, 75, 190)]
    public void AFastLineIsUsedAndOnASlowOneTheHostIsStillHeard(int bytesPerMillisecond, int way, int longest)
    {
        var uplink = new Uplink();
        var marks = new Queue<long>();
        // The line is free again at busyUntil. A part of 17,000 bytes takes 13 ms at 1,250 bytes
        // per millisecond and 136 ms at 125.
        var (now, left, busyUntil, longestWait) = (0L, 7 * 2_000_000, 0L, 0L);
        for (; left > 0 || !uplink.IsEmpty; now += Frame)
        {
            while (marks.TryPeek(out var back) && back <= now)
            {
                marks.Dequeue();
                uplink.Return(now);
            }
            // A mark queues behind what was sent before it, so a full line brings it back later.
            if (uplink.Mark(now))
                marks.Enqueue(Math.Max(now, busyUntil) + way);
            for (var people = 0; people < 7 && left > 0 && uplink.IsFree; people++)
            {
                uplink.Send(BytesPerPart);
                left -= BytesPerPart;
                busyUntil = Math.Max(now, busyUntil) + BytesPerPart / bytesPerMillisecond;
            }
            longestWait = Math.Max(longestWait, busyUntil - now);
        }
        Assert.True(longestWait < 400, $"The host's words wait {longestWait} ms.");
        Assert.True(now < longest * 1000, $"The last one is in after {now} ms.");
    }

    [Fact]
    public void ALostMarkDoesNotKeepNewcomersOutForGood()
    {
        var uplink = new Uplink();
        Assert.True(uplink.Mark(0));
        uplink.Send(1_000_000);
        // The first mark is still awaited after ten seconds, but given up by the twenty-first.
        Assert.False(uplink.Mark(10_000));
        Assert.True(uplink.Mark(21_000));
        uplink.Return(21_100);
        Assert.True(uplink.IsFree);
    }
}

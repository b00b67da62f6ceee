/*
 * Checks that streams can wait in frames and in game time, and that their values arrive on the
 * main thread, by recording what a test program hears as it is stepped.
 */
using R3;

namespace Ludaro.Core.Tests;

public sealed class StreamTests
{
    [Fact]
    public void StreamsWaitInFramesAndGameTimeOnTheMainThread()
    {
        using var program = new TestProgram();
        var main = Environment.CurrentManagedThreadId;
        var (changes, heard) = (new Subject<int>(), new List<string>());
        program.Do(() =>
        {
            changes.DebounceFrame(1).Subscribe(value => Hear("frame", value));
            changes.Debounce(TimeSpan.FromSeconds(0.5)).Subscribe(value => Hear("half a second", value));
            Observable.Interval(TimeSpan.FromSeconds(0.4)).Take(2).Subscribe(_ => Hear("interval", 0));
            changes.OnNext(1);
            changes.OnNext(2);
        });
        program.Host.Loop.Time.Scale = 2;
        // Both debounces keep the latest value, so the 1 is dropped and 2 is heard.
        program.Frames(3);
        Assert.Equal(["frame 2"], heard);
        program.Pass(1);
        // In game time the order is 0.4, 0.5, then 0.8 seconds.
        Assert.Equal(["frame 2", "interval 0", "half a second 2", "interval 0"], heard);

        void Hear(string what, int value)
        {
            Assert.Equal(main, Environment.CurrentManagedThreadId);
            heard.Add($"{what} {value}");
        }
    }
}

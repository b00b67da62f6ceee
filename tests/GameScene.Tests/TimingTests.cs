/*
 * Tests two clocks that depend on frames: GameStopWatch, driven by steps of chosen length, and
 * FinishTimerCounter, which is told in each frame that a button is held and plays sounds as it
 * fills. xUnit makes a new instance for each test, so each has a TestTable of its own, which
 * Dispose ends.
 */
using R3;
using VelkSound;

namespace Ludaro.GameScene.Tests;

public sealed class TimingTests : IDisposable
{
    private readonly TestTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void AStopWatchGoesOnInALongFrameAndEndsAtItsLimit()
    {
        using var watch = new GameStopWatch { Limit = 10 };
        table.Do(() => watch.Start(1));
        Assert.Equal("started", Assert.Throws<InvalidOperationException>(() => watch.Start(0)).Message);
        table.Host.Loop.Step(3);

        // The computer was asleep.
        table.Host.Loop.Step(3600);
        // The start at 1 plus the 3 seconds of the first frame; the hour adds nothing.
        Assert.Equal(4, watch.Time.CurrentValue, 3);

        watch.Pause();
        table.Host.Loop.Step(5);
        watch.Resume();
        Core.TimeScale = 0.5f;
        table.Host.Loop.Step(2);
        Core.TimeScale = 1;
        // The 5 seconds in the pause don't count, and 2 seconds at half speed add 1 to the 4.
        Assert.Equal((5, false), (Math.Round(watch.Time.CurrentValue, 3), watch.LimitReached.CurrentValue));

        // 5 and 7 would be 12, but the time stops at the limit of 10. A lower limit then pulls it
        // back to 6 without another step.
        table.Host.Loop.Step(7);
        Assert.Equal((10, true), (watch.Time.CurrentValue, watch.LimitReached.CurrentValue));
        watch.Limit = 6;
        Assert.Equal(6, watch.Time.CurrentValue);
    }

    [Fact]
    public void AHoldSoundsAtEqualStepsAndGoesOnAfterAShortPause()
    {
        Sounds sounds = null!;
        InGameSoundPlayer player = null!;
        table.Do(() => (sounds, player) = (Sounds.Create(), new InGameSoundPlayer()));
        Se[] steps = [Se.Submit, Se.Cancel, Se.CommonChatReceive];
        foreach (var se in steps)
        {
            // The clips are so long that none ends during the test, so VoiceCount tells how many
            // sounds have begun so far.
            table.Host.Assets.Provide($"Sound/Se/{se}", () =>
                Task.FromResult(SoundClip.FromSamples($"{se}", new float[20 * SoundMixer.Rate])));
        }
        table.Await(() => player.Load(steps.ToDictionary(se => se, se => $"{se}")));
        table.Do(player.SyncFinished);
        table.Host.Sound.HasDevice = true;
        table.Pass(1);

        using var shown = new ReactiveProperty<float>();
        // The counts below fit sounds at 0, 0.5 and 1 second of holding. A pause of 0.2 seconds is
        // shorter than the reset time, so 0.4 goes on to 0.6, although the shown value falls to 0
        // meanwhile. After a pause of 1 second the next hold begins anew, with a fourth sound.
        var counter = new FinishTimerCounter(shown, target: 1, resetTime: 0.5);
        Hold(0.4, heard: 1, leached: false);
        counter.Release();
        Assert.Equal(0, shown.Value);
        table.Pass(0.2);
        Hold(0.2, heard: 2, leached: false);
        Assert.Equal(0.6f, shown.Value, 0.03f);
        Hold(0.5, heard: 3, leached: true);
        counter.Release();
        Assert.False(counter.Leached);
        table.Pass(1);
        Hold(0.1, heard: 4, leached: false);
        sounds.Object.Destroy();

        void Hold(double seconds, int heard, bool leached)
        {
            for (var frame = 0; frame < seconds * 60; frame++)
            {
                table.Frames();
                table.Do(() => counter.Pressing(player, steps));
            }
            Assert.Equal((heard, leached), (table.Host.Sound.VoiceCount, counter.Leached));
        }
    }
}

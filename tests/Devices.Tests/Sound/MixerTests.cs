/*
 * Checks how linear volumes become decibels and how temporary volumes and mutes lie over each
 * other on a group's mixer. Volumes are set inside program.Do, time is passed, and AssertLevel
 * turns the mixer's decibels back into a linear level to compare.
 */
using Ludaro.Engine;
using VelkSound;

namespace Ludaro.Devices.Tests;

public sealed class MixerTests : IDisposable
{
    private readonly SoundProgram program = new();

    public void Dispose() => program.Dispose();

    /// <summary>
    /// The result is 20 * log10(linear) with a floor of -80, which 0.0001 just reaches; zero,
    /// negatives and NaN get the floor as well.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.5, -6.0206)]
    [InlineData(0.0001, -80)]
    [InlineData(0.00001, -80)]
    [InlineData(0, -80)]
    [InlineData(-1, -80)]
    [InlineData(float.NaN, -80)]
    [InlineData(2, 6.0206)]
    public void VolumesBecomeDecibels(float linear, float decibels) =>
        Assert.Equal(decibels, AudioUtil.ToDecibel(linear), 0.001f);

    [Fact]
    public void TheLatestTemporaryVolumeIsHeardAndTheOneBeforeComesBack()
    {
        IDisposable first = null!, second = null!;
        program.Do(() => first = Sounds.Se.Mixer.SetTemporaryVolume(0.5f, 0, 0));
        // Fades from 0.5 to 0.2 in 1 s, linear in level and not in decibels, so 0.35 is heard
        // halfway; the way back takes 2 s.
        program.Do(() => second = Sounds.Se.Mixer.SetTemporaryVolume(0.2f, 1, 2));
        AssertLevel(0.5f);
        program.Pass(0.5);
        AssertLevel(0.35f);
        program.Pass(0.6);
        AssertLevel(0.2f);
        program.Do(second.Dispose);
        // Disposing twice must not disturb the return: 0.35 after 1 s, 0.5 after 2.1 s.
        program.Do(second.Dispose);
        program.Pass(1);
        AssertLevel(0.35f);
        program.Pass(1.1);
        AssertLevel(0.5f);

        program.Do(() => second = Sounds.Se.Mixer.SetTemporaryVolume(0.2f, 0, 0));
        // The older volume ends while it is hidden, so nothing changes until the newer one goes,
        // and then the level is 1 and not 0.5.
        program.Do(first.Dispose);
        program.Frames(2);
        AssertLevel(0.2f);
        program.Do(second.Dispose);
        AssertLevel(1);
    }

    [Fact]
    public void AMuteHidesTheFadesThatGoOnBelowIt()
    {
        IDisposable[] mutes = [];
        program.Do(() => mutes = [Sounds.Bgm.TemporaryMute(), Sounds.Bgm.TemporaryMute()]);
        program.Do(() => Sounds.Bgm.Mixer.SetTemporaryVolume(0, 1, 0));
        program.Pass(0.5);
        Assert.Equal(SoundGroup.Silence, Sounds.AudioMixer["BgmVolume"]);
        // Ending one of the two mutes is enough. The fade to 0 has gone on for 0.5 of its 1 s, so
        // 0.5 is heard.
        mutes[0].Dispose();
        AssertLevel(0.5f, "BgmVolume");
    }

    private static void AssertLevel(float level, string parameter = "SeVolume") =>
        Assert.Equal(level, MathF.Pow(10, Sounds.AudioMixer[parameter] / 20), 0.02f);
}

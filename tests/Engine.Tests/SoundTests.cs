/*
 * Tests the sound mixer by pulling samples out of it as an audio device would and judging the
 * numbers. Add puts a source into the scene, Read takes interleaved stereo samples, and
 * BiggestStep looks for clicks in them. Where nothing is read, host.Pass moves the clock on and
 * the sounds follow that. A generated tone has a known peak and length, while real music files
 * serve for streaming and seeking.
 */
namespace Ludaro.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void VolumesOfGroupsAddUpInDecibels()
    {
        var mixer = host.Host.Sound;
        var music = mixer.Group("Bgm", mixer.Group("BgmRoot"));
        Assert.Same(music, mixer.Group("Bgm"));
        (mixer.Master.Volume, music.Parent!.Volume, music.Volume) = (-6.0206f, -6.0206f, 6.0206f);
        // -6.0206 dB is a factor of 0.5. Along the chain, -6.0206 - 6.0206 + 6.0206 leaves
        // -6.0206, hence 0.5. With -80 the sum would still mean a gain of about 0.000025, but it
        // must be exactly 0.
        Assert.Equal(0.5f, music.Gain, 1e-4f);
        music.Volume = -80;
        Assert.Equal(0, music.Gain);
    }

    [Fact]
    public void SoundsStartChangeAndStopWithoutAClickAndNeverCrackle()
    {
        var source = Add(Sine(5));
        source.Loop = true;
        source.Play();
        var heard = Read(0.1);
        Assert.InRange(heard.Max(), 0.45f, 0.51f);

        source.Volume = 0.2f;
        heard = Read(0.1);
        // A tone of 0.5 cut to a fifth at once could jump by 0.4 at its peak, so the small limit
        // shows that the volume glides. The last 2000 values lie after the glide and peak at 0.5 *
        // 0.2 = 0.1.
        Assert.InRange(BiggestStep(heard), 0, 0.02f);
        Assert.InRange(heard[^2000..].Max(), 0.09f, 0.11f);

        // Thirty tones at once add up to far more than 1, yet the output has to stay below it. The
        // step check leaves out the first 5000 values, where the sounds set in.
        for (var i = 0; i < 30; i++)
            source.PlayOnce(source.Clip!, 5);
        heard = Read(0.2);
        Assert.InRange(heard.Max(), 0.9f, 0.99f);
        Assert.InRange(BiggestStep(heard[5000..]), 0, 0.04f);

        source.Stop();
        Assert.False(source.IsPlaying);
        // Ten seconds outlast the five-second tones, so nothing can be left to sound afterwards.
        Read(10);
        Assert.Equal(0, Read(0.1).Max());
    }

    [Fact]
    public void WithoutADeviceSoundsFollowTheClock()
    {
        var source = Add(Sine(1));
        source.Play();
        host.Pass(0.5);
        Assert.Equal(0.5, source.Time, 0.02);
        source.Pause();
        host.Pass(5);
        Assert.False(source.IsPlaying);
        source.Play();
        host.Pass(0.4);
        // 0.9 seconds of the tone are used up here, since the pause doesn't count. Another 0.2
        // pass its end at 1.
        Assert.True(source.IsPlaying);
        host.Pass(0.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void MusicIsReadWhileItPlaysAndLoopsWithoutAGap()
    {
        using var music = host.Await(() => host.Host.Assets.Load<SoundClip>("Sound/Bgm/zabo_music_ingame_mrv"));
        var source = Add(music.Value);
        (source.Loop, source.Time) = (true, music.Value.Seconds - 0.2);
        // Playback starts 0.2 seconds before the end, so 0.6 seconds later it stands near 0.4 in
        // the next round. Each tenth of a second must be loud, those around the seam too.
        source.Play();
        var heard = Read(0.6);
        var loudness = heard.Chunk(SoundMixer.Rate / 10 * 2).Select(part => part.Max()).ToArray();
        Assert.All(loudness, loud => Assert.InRange(loud, 0.02f, 1));
        Assert.InRange(source.Time, 0.3, 0.45);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASoundThatIsStoppedWhilePausedIsGone(bool isHeard)
    {
        host.Host.Sound.HasDevice = isHeard;
        var source = Add(Sine(5));
        source.Play();
        Pass();
        source.Pause();
        Pass();
        Assert.Equal(1, host.Host.Sound.VoiceCount);
        source.Stop();
        Pass();
        Assert.Equal(0, host.Host.Sound.VoiceCount);

        void Pass()
        {
            // The clock moves in both cases. With a device, the test also has to fetch the samples
            // in the device's place.
            host.Pass(0.1);
            if (isHeard)
                Read(0.1);
        }
    }

    [Fact]
    public void MusicCanBePutToItsStartBeforeItIsHeard()
    {
        using var music = host.Await(() => host.Host.Assets.Load<SoundClip>("Sound/Bgm/zabo_music_ingame_mrv"));
        var source = Add(music.Value);
        source.Play();
        source.Time = 0;
        Assert.True(Read(0.5).Max() > 0.02f);
        Assert.Equal(0.5, source.Time, 0.05);
    }

    [Theory]
    [InlineData("zabo_music_ingame_mrv")]
    [InlineData("zabo_music_menu")]
    public void MusicCanBeReadFromAnySampleOn(string name)
    {
        var file = new VorbisFile(host.Host.Files.Read($"Sound/Bgm/{name}.ogg"));
        using var whole = file.Open(0);
        var samples = new float[file.Length * 2];
        // Decodes up to 9600 values at a time until the array is full or the reader gives 0. The
        // starting 1 merely lets the loop begin.
        for (int at = 0, read = 1; read > 0; at += read)
            read = at < samples.Length ? whole.ReadSamples(samples, at, Math.Min(9600, samples.Length - at)) : 0;
        var part = new float[200];
        // Tries some 97 places spread over the file and stops 100 samples before its end, so that
        // the 200 stereo values still fit.
        for (var sample = 0L; sample < file.Length - 100; sample += file.Length / 97)
        {
            using var reader = file.Open(sample);
            var read = reader.ReadSamples(part, 0, part.Length);
            Assert.True(
                read > 0 && samples.AsSpan((int)sample * 2, read).SequenceEqual(part.AsSpan(0, read)), $"Sample {sample} isn't found.");
        }
    }

    [Fact]
    public void ASoundThatFailsEndsNamesItselfAndStopsNoOther()
    {
        var failures = new List<Exception>();
        host.Host.Sound.Failed = failures.Add;
        var broken = Add(SoundClip.FromReader("Broken", 5, () => throw new InvalidDataException("no more")));
        var tone = Add(Sine(1));
        broken.Play();
        tone.Play();
        Assert.True(Read(0.1).Max() > 0.4f);
        Assert.Equal((false, true, 1), (broken.IsPlaying, tone.IsPlaying, host.Host.Sound.VoiceCount));
        Assert.Contains("'Broken'", Assert.Single(failures).Message);
    }

    /// <summary>
    /// Left and right alternate, so neighbours in one channel lie two apart.
    /// </summary>
    private static float BiggestStep(float[] samples) =>
        Enumerable.Range(2, samples.Length - 2).Max(i => MathF.Abs(samples[i] - samples[i - 2]));

    /// <summary>A low tone that ends where it began.</summary>
    private static SoundClip Sine(int seconds)
    {
        var samples = new float[SoundMixer.Rate * 2 * seconds];
        // i / 2 is a whole-number division, which gives both channels the same value. At 100 Hz,
        // whole seconds hold whole periods, so the tone can loop without a jump.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = 0.5f * MathF.Sin(i / 2 * MathF.Tau * 100 / SoundMixer.Rate);
        return SoundClip.FromSamples("Sine", samples);
    }

    private SoundSource Add(SoundClip clip) =>
        new SceneObject("Source", host.Scene.Root).Add(new SoundSource { Mixer = host.Host.Sound, Clip = clip });

    private float[] Read(double seconds)
    {
        var samples = new float[(int)(seconds * SoundMixer.Rate) * 2];
        host.Host.Sound.Read(samples);
        return samples;
    }
}

/*
 * Plays music, effects, loops and jingles and checks what can be heard of them, by the sources
 * still in the scene, the mixer's levels or the samples read from the sound host. xUnit makes a
 * new instance for each test, so each has its own SoundProgram, which Dispose ends. Sounds are
 * started inside program.Do, then Pass or Frames moves the program on before the result is
 * checked.
 */
using VelkSound;

namespace Ludaro.Devices.Tests;

public sealed class ChannelTests : IDisposable
{
    private readonly SoundProgram program = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void MusicChangesByACrossFadeAndStaysLoadedWhileItIsHeard()
    {
        var (first, second) = (program.LoadBgm("First"), program.LoadBgm("Second"));
        program.Do(() =>
        {
            var source = first.Play();
            // Playing what already plays gives back the running source, and the 5 starts no new
            // fade: the volume is still 1.
            Assert.Same(source, first.Play(5));
            Assert.True(source is { Loop: true, IsPlaying: true, Volume: 1 });
            // Disposed while it is heard, the clip must stay loaded until the cross-fade has
            // ended, or the fading source would lose its sound.
            first.Dispose();
            second.Play(1, new PlayBgmParameters(Loop: false));
        });
        // Halfway through the fade of 1 s both sources stand near 0.5; the tolerance leaves room
        // for the step of a frame.
        program.Pass(0.5);
        var sources = program.Sources("BGM");
        Assert.All(sources, source => Assert.Equal(0.5f, source.Volume, 0.03f));
        Assert.False(sources[1].Loop);
        Assert.NotNull(first.Clip);

        // At 1.1 s the fade is over, so the first source and its clip are gone and one asset is
        // left.
        program.Pass(0.6);
        Assert.Equal([sources[1]], program.Sources("BGM"));
        Assert.Equal(1, sources[1].Volume);
        Assert.Null(first.Clip);
        Assert.Equal(1, program.Host.Assets.LoadedCount);
        program.Do(() => Assert.Throws<ObjectDisposedException>(() => first.Play()));
    }

    [Fact]
    public void OfTwoStopsTheFasterOneIsHeardAndBothEnd()
    {
        program.Do(() => program.LoadBgm("Music").Play());
        var source = program.Sources("BGM")[0];
        Task slow = null!, fast = null!;
        program.Do(() => slow = Sounds.Bgm.Stop(2));
        program.Pass(0.2);
        program.Do(() => fast = Sounds.Bgm.Stop(0.5f));
        // The volume may not rise in any frame, as it would if the stop of 2 s took over again
        // from the one of 0.5 s.
        for (var before = source.Volume; !fast.IsCompleted; before = source.Volume)
        {
            program.Frames();
            Assert.True(source.Volume <= before);
        }
        program.Frames(2);
        Assert.True(slow.IsCompletedSuccessfully);
        Assert.Empty(program.Sources("BGM"));
    }

    [Fact]
    public void WhatFadesOutGoesEvenWhenTheNextMusicIsGoneBeforeIt()
    {
        program.Do(() =>
        {
            program.LoadBgm("First").Play();
            program.LoadBgm("Second").Play(1);
            // The second music ends in the frame it began in. One source is left at 0.5 s, and by
            // 1.1 s, past the fade of 1 s, it has to be gone too.
            Sounds.Bgm.StopSoon();
        });
        program.Pass(0.5);
        Assert.Single(program.Sources("BGM"));
        program.Pass(0.6);
        Assert.Empty(program.Sources("BGM"));
    }

    [Fact]
    public void EffectsOverlapButOneBeginsOnceInAFrame()
    {
        program.Host.Sound.HasDevice = true;
        var (first, second) = (program.LoadSe("First"), program.LoadSe("Second"));
        program.Do(() =>
        {
            first.Play();
            first.Play();
        });
        Assert.Equal(1, program.Host.Sound.VoiceCount);
        // Another effect adds a voice at once, while the same one needs a new frame to sound again
        // over itself.
        program.Do(() => second.Play());
        Assert.Equal(2, program.Host.Sound.VoiceCount);
        program.Frames();
        program.Do(() => first.Play());
        Assert.Equal(3, program.Host.Sound.VoiceCount);
        first.Dispose();
        program.Frames();
        // Playing a disposed effect does nothing, where disposed music throws; the three voices
        // under way stay.
        program.Do(() => first.Play());
        Assert.Equal(3, program.Host.Sound.VoiceCount);
    }

    /// <summary>Or until its effect is, as when a game is left in the middle.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALoopIsHeardUntilItIsDisposed(bool isEffect)
    {
        // The clip lasts 0.1 s, so a source still playing after 1 s must be looping.
        var effect = program.LoadSe("Drill", 0.1);
        var loop = program.Do(effect.PlayLoops);
        program.Pass(1);
        Assert.True(loop.Source!.IsPlaying);
        program.Do(isEffect ? effect.Dispose : loop.Dispose);
        // In both cases the loop has already ended here, so disposing it again must do no harm.
        program.Do(loop.Dispose);
        program.Frames();
        Assert.Null(loop.Source);
        Assert.Empty(program.Sources("SeLoop"));
    }

    [Theory]
    [InlineData(0.2, 1, 1)]
    [InlineData(2, 0.35, 1)]
    public void TheMusicStepsBackForAJingleThatIsLongEnough(double seconds, float during, float after)
    {
        var jingle = program.Load("Jingle/Start", seconds, address => Sounds.Jingle.Load(address, VelkCore.Lifespan.Manage));
        program.Do(() => jingle.Play());
        program.Pass(0.1);
        Assert.Equal(during, Level(), 0.001f);
        // This is 0.05 s before the jingle's end, at 0.15 s or 1.95 s, so the music must not have
        // come back yet.
        program.Pass(seconds - 0.15);
        Assert.Equal(during, Level(), 0.001f);
        program.Pass(0.8);
        Assert.Equal(after, Level(), 0.001f);

        // Turns decibels back into a linear level: about -9.12 dB gives 0.35.
        static float Level() => MathF.Pow(10, Sounds.AudioMixer["BgmVolume"] / 20);
    }

    [Fact]
    public void MoreThanEverythingIsLouderAndManyLoudSoundsNeverPassTheLimit()
    {
        program.Host.Sound.HasDevice = true;
        var effect = program.LoadSe("Effect", 5);
        program.Do(() => effect.Play());
        // This reading is dropped, so that the next one measures a level that has settled.
        program.Hear();
        Assert.Equal(SoundProgram.Loudness, program.Hear(), 0.01f);
        program.Frames();
        Sounds.Preferences.SeVolume.Value = 2;
        program.Hear();
        Assert.Equal(SoundProgram.Loudness * 2, program.Hear(), 0.01f);
        // One play for each frame, as plays within a frame would count once. Twenty-one tones of
        // 0.6 would add up to 12.6 even without the 2 given to Play, yet the peak must stay
        // between 0.9 and 1.
        for (var i = 0; i < 20; i++)
        {
            program.Do(() => effect.Play(2));
            program.Frames();
        }
        Assert.InRange(program.Hear(1), 0.9f, 1);
    }
}

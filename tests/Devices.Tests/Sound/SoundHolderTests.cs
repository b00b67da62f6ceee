/*
 * Checks the shared effects in SoundHolder, the player that keeps a game silent until it has
 * caught up, and the fades of the menu's music. SoundHolder is used through static methods but
 * keeps its clips in an instance in the static repository, so the constructor saves a fresh one
 * for each test. Most tests provide clips under an address, load them through Await, play inside
 * program.Do and then pass time. Handles and players own what they loaded: disposing them takes
 * the effects out of SoundHolder again.
 */
using Ludaro.Engine;
using VelkCore.Repository;
using VelkSound;
using ZaboCore;

namespace Ludaro.Devices.Tests;

public sealed class SoundHolderTests : IDisposable
{
    private readonly SoundProgram program = new();

    public SoundHolderTests() => Static.Repository.Save(new SoundHolder());

    public void Dispose() => program.Dispose();

    [Fact]
    public void EverySharedSoundShipsAndIsClean()
    {
        program.Host.Sound.HasDevice = true;
        program.Await(() => SoundHolder.Load(AddressableAssets.SeList));
        program.Await(() => SoundHolder.Load(AddressableAssets.EmoteSeList));
        foreach (var (se, name) in AddressableAssets.SeList.Concat(AddressableAssets.EmoteSeList))
        {
            SoundClip clip = null!;
            program.Do(() =>
            {
                clip = SoundHolder.Get(se)!.Clip!;
                SoundHolder.Play(se);
            });
            // Holds the whole clip and 0.02 s more, with two samples for each step of the rate, so
            // each sound is read to its end before the next one plays.
            var samples = new float[(int)((clip.Seconds + 0.02) * SoundMixer.Rate) * 2];
            program.Host.Sound.Read(samples);
            // As samples come in pairs, a chunk of Rate / 10 samples lasts 0.05 s. The peak of
            // each chunk is kept.
            var moments = samples.Chunk(SoundMixer.Rate / 10).Select(moment => moment.Max(MathF.Abs)).ToArray();
            Assert.True(clip.Seconds < 2.5, $"{name} is too long.");
            Assert.True(moments.Max() is > 0.05f and < 0.95f, $"{name} has the strength {moments.Max()}.");
            // The first 0.05 s must reach a hundredth of the peak, yet the first 40 samples must
            // stay below a fifth of it, so that a sound starts promptly but not with a jump.
            Assert.True(moments[0] > moments.Max() / 100, $"{name} begins late.");
            Assert.True(samples[..40].Max(MathF.Abs) < moments.Max() / 5, $"{name} begins with a click.");
            Assert.True(samples[^2200..].Max(MathF.Abs) < 0.01f, $"{name} ends with a click.");
        }
    }

    [Fact]
    public void AFailedLoadLeavesNothingBehindAndCanBeTriedAgain()
    {
        program.Provide("Se/good", 0.1);
        var addresses = new Dictionary<Se, string> { [Se.Submit] = "good", [Se.Cancel] = "late" };
        // Nothing is provided for "late", so the load fails as a whole and "good" must be unloaded
        // with it.
        Assert.Throws<InvalidOperationException>(() => program.Await(() => SoundHolder.Load(addresses)));
        Assert.Equal(0, program.Host.Assets.LoadedCount);

        program.Provide("Se/late", 0.1);
        var handle = program.Await(() => SoundHolder.Load(addresses));
        // Submit is already taken, so this load is refused, and the clip of the first load must
        // survive that.
        Assert.Throws<ArgumentException>(() => program.Await(() => SoundHolder.Load(new Dictionary<Se, string> { [Se.Submit] = "good" })));
        Assert.NotNull(SoundHolder.Get(Se.Submit)!.Clip);
        handle.Dispose();
        Assert.Throws<KeyNotFoundException>(() => SoundHolder.Get(Se.Submit));
        // Zero also shows that the refused load kept no hold on "good".
        Assert.Equal(0, program.Host.Assets.LoadedCount);
    }

    [Fact]
    public void PlaysCanBeWaitedForDelayedAndSkipped()
    {
        program.Provide("Se/long", 1.5);
        program.Await(() => SoundHolder.Load(new Dictionary<Se, string> { [Se.Submit] = "long" }));
        program.Host.Sound.HasDevice = true;
        Task wait = null!;
        var skip = new SkipSource();
        program.Do(() =>
        {
            // None is a valid value that stands for no sound, so it gives null, where an effect
            // that is not loaded throws.
            Assert.Null(SoundHolder.Get(Se.None));
            SoundHolder.Play(Se.None);
            // Cancel was not loaded and the next wait is skipped from the start: both end at once
            // and neither starts a voice.
            Assert.True(SoundHolder.PlayWait(Se.Cancel).IsCompleted);
            Assert.True(SoundHolder.PlayWait(Se.Submit, default, SkipToken.Always).IsCompleted);
            SoundHolder.PlayDelay(1, Se.Submit, skip.Token);
            Assert.Equal(0, program.Host.Sound.VoiceCount);
            wait = SoundHolder.PlayWait(Se.Submit);
        });
        program.Pass(0.5);
        // The skip comes at 0.5 s, before the delay of 1 s is over, so that play never begins.
        skip.Request();
        program.Pass(0.9);
        // At 1.4 s the voice of the clip of 1.5 s is the one still heard; at 1.6 s the wait has
        // ended.
        Assert.Equal((1, false), (program.Host.Sound.VoiceCount, wait.IsCompleted));
        program.Pass(0.2);
        Assert.True(wait.IsCompletedSuccessfully);
    }

    /// <summary>
    /// Each case lists the steps taken before catching up and the music left at the end. A stop
    /// ends the music whichever clip it is called on, so "A.Play B.Stop" leaves none.
    /// </summary>
    [Theory]
    [InlineData("A.Play", "A")]
    [InlineData("A.Play B.Play", "B")]
    [InlineData("A.Play A.Stop", null)]
    [InlineData("A.Play B.Stop", null)]
    [InlineData("A.Stop A.Play", "A")]
    public void AGameIsSilentUntilItHasCaughtUp(string before, string? heard)
    {
        program.Provide("Se/effect", 0.1);
        InGameSoundPlayer player = null!;
        program.Do(() => player = new InGameSoundPlayer());
        var music = "AB".ToDictionary(name => name.ToString(), name =>
        {
            program.Provide($"Bgm/{name}", 5);
            return program.Await(() => player.Load(name.ToString()));
        });
        program.Await(async () =>
        {
            await player.Load(new Dictionary<Se, string> { [Se.Submit] = "effect" });
            return true;
        });
        program.Do(() =>
        {
            player.Play(Se.Submit);
            Assert.Null(player.Loop(Se.Submit).Source);
            // A step is the clip's letter and an action: Play fades in over 1 s, Stop ends without
            // a fade.
            foreach (var step in before.Split(' '))
            {
                if (step.EndsWith("Play"))
                    music[step[..1]].Play(1);
                else
                    music[step[..1]].Stop(0);
            }
        });
        Assert.Equal((0, SoundGroup.Silence), (program.Host.Sound.VoiceCount, Sounds.AudioMixer["BgmVolume"]));

        program.Do(player.SyncFinished);
        // Calling it again must change nothing.
        program.Do(player.SyncFinished);
        Assert.Equal(0, Sounds.AudioMixer["BgmVolume"]);
        Assert.Equal(heard == null ? [] : ["Bgm/" + heard], program.Sources("BGM").Select(source => source.Clip!.Name));
        program.Do(() => Assert.NotNull(player.Loop(Se.Submit).Source));
        // The player owns its loops and effects, so both must be gone after this.
        program.Do(player.Dispose);
        program.Frames();
        Assert.Empty(program.Sources("SeLoop"));
        Assert.Throws<KeyNotFoundException>(() => SoundHolder.Get(Se.Submit));
    }

    [Fact]
    public void TheMenusMusicPausesAndGoesOn()
    {
        program.Provide("Bgm/Menu", 5);
        var clip = program.Await(() => program.Host.Assets.Load<SoundClip>("Sound/Bgm/Menu")).Value;
        var source = new SceneObject("Menu", program.Scene.Root).Add(new SoundSource { Mixer = program.Host.Sound, Clip = clip });
        program.Do(() => source.FadeInForMenu(1).Detach());
        program.Pass(0.5);
        Assert.Equal(0.5f, source.Volume, 0.03f);
        program.Pass(1);
        // The music has played for 1.5 s and fades for 0.5 s, so it pauses near 2 s and must not
        // move on during the rest of the 3 s.
        program.Do(() => source.FadeOutForMenu(0.5f).Detach());
        program.Pass(3);
        Assert.Equal((false, 0f), (source.IsPlaying, source.Volume));
        // A fade of 0 takes effect within the call, so the source plays at full volume before
        // another frame has run.
        program.Do(() => source.FadeInForMenu(0).Detach());
        Assert.Equal((true, 1f), (source.IsPlaying, source.Volume));
        Assert.Equal(2, source.Time, 0.1);
    }
}

using Ludaro.Engine;
using R3;
using VelkCore;

namespace VelkSound;

/// <summary>Plays one piece of music at a time; the next one fades in while the last fades out.</summary>
public sealed class BgmChannel(Sounds sounds, Mixer mixer)
{
    private readonly ReusableCancellationToken fadeIn = new();
    private BgmClip? activeClip;
    private IDisposable? activeReference;
    private SoundSource? activeSource;

    public Mixer Mixer { get; } = mixer;

    public async Task<BgmClip> Load(string address, Lifespan lifespan, CancellationToken cancellationToken = default) =>
        new BgmClip(this, await Core.LoadAddressable<SoundClip>("Sound/Bgm/" + address, cancellationToken)).AddTo(lifespan);

    /// <summary>Music that is already heard goes on as it is.</summary>
    public SoundSource Play(BgmClip clip, float fadeTime, float startTime, PlayBgmParameters? parameters)
    {
        if (clip == activeClip)
            return activeSource!;
        ObjectDisposedException.ThrowIf(clip.Clip == null, clip);
        Stop(fadeTime).Detach();
        (activeClip, activeReference) = (clip, clip.ReferenceCount.Add());
        activeSource = sounds.CreateAudioSource("BGM", Mixer);
        (activeSource.Clip, activeSource.Time) = (clip.Clip, startTime);
        activeSource.Loop = (parameters ?? new PlayBgmParameters()).Loop;
        activeSource.FadeIn(fadeTime, fadeIn.Token).Detach();
        return activeSource;
    }

    /// <summary>Done when nothing of the music is heard any more.</summary>
    public async Task Stop(float fadeTime)
    {
        if (activeSource is not { Exists: true } source)
            return;
        using var reference = activeReference;
        (activeClip, activeReference) = (null, null);
        fadeIn.Cancel();
        try
        {
            await source.FadeOut(fadeTime);
        }
        catch (OperationCanceledException) when (sounds.Exists)
        {
            // Somebody else stopped it sooner.
        }
        source.Object.Destroy();
    }

    public void Stop(BgmClip clip, float fadeTime)
    {
        if (clip == activeClip)
            Stop(fadeTime).Detach();
    }

    public void StopSoon()
    {
        activeReference?.Dispose();
        (activeClip, activeReference) = (null, null);
        if (activeSource is { Exists: true } source)
            source.Object.Destroy();
    }

    /// <summary>Silence until the handle is disposed. Two at a time end with the first.</summary>
    public IDisposable TemporaryMute()
    {
        Mixer.Mute();
        return Disposable.Create(Mixer.Unmute);
    }
}

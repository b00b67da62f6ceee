using Ludaro.Engine;
using R3;
using VelkCore;

namespace VelkSound;

/// <summary>
/// The volume of one channel for moments: the latest temporary volume is heard, and the one before it when that ends. What the player
/// has set lies above and is not touched.
/// </summary>
public sealed class Mixer
{
    private readonly AudioMixer audioMixer;
    private readonly string volumeKey;
    private readonly List<TemporaryVolume> temporaryVolumes = [];
    private readonly ReusableCancellationToken fade = new();
    private float volume = 1;
    private bool mute;

    public Mixer(AudioMixer audioMixer, SoundGroup group, string key)
    {
        (this.audioMixer, Group, volumeKey) = (audioMixer, group, key + "Volume");
        Write();
    }

    public SoundGroup Group { get; }

    /// <summary>Fades there, and back when the handle is disposed.</summary>
    public IDisposable SetTemporaryVolume(float volume, float beginFadeTime, float endFadeTime)
    {
        var entry = new TemporaryVolume(volume);
        temporaryVolumes.Add(entry);
        StartFade(volume, beginFadeTime);
        return Disposable.Create(() =>
        {
            var isHeard = temporaryVolumes[^1] == entry;
            temporaryVolumes.Remove(entry);
            if (isHeard)
                StartFade(temporaryVolumes.LastOrDefault()?.Volume ?? 1, endFadeTime);
        });
    }

    public void Mute()
    {
        mute = true;
        Write();
    }

    public void Unmute()
    {
        mute = false;
        Write();
    }

    internal Task FadeVolume(float target, float duration, CancellationToken cancellationToken) => AudioUtil.Fade(volume, target, duration, now =>
    {
        volume = now;
        Write();
    }, cancellationToken);

    private void StartFade(float target, float duration)
    {
        fade.Cancel();
        FadeVolume(target, duration, fade.Token).Detach();
    }

    private void Write() => audioMixer[volumeKey] = mute ? SoundGroup.Silence : AudioUtil.ToDecibel(volume);

    private sealed class TemporaryVolume(float volume)
    {
        public float Volume => volume;
    }
}

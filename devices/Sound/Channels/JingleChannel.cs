/*
 * Plays jingles through one source of their own and lowers the music's mixer meanwhile. JingleClip
 * inherits Play from OneShotClip, which calls Begin, and that passes the sound on to the channel.
 */
using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

/// <summary>Plays short tunes, for which the music steps back.</summary>
public sealed class JingleChannel
{
    private readonly SoundSource source;

    internal JingleChannel(Sounds sounds, Mixer mixer)
    {
        Mixer = mixer;
        source = sounds.CreateAudioSource("Jingle", mixer);
    }

    public Mixer Mixer { get; }

    /// <summary>Music is softer for that many seconds. For the shortest sounds it isn't worth it.</summary>
    public static async Task SetTemporaryBGMVolume(double duration)
    {
        if (duration < 0.25)
            return;
        // A jingle of 3 seconds takes the music to 0.35 in 0.05 seconds, holds it there, and gives
        // it back over 0.6667. Overlapping jingles each have their own entry in the mixer, so one
        // that ends early doesn't raise the music under a later one.
        using var softer = Sounds.Bgm.Mixer.SetTemporaryVolume(0.35f, 0.05f, 0.6667f);
        await Frame.Delay(duration);
    }

    public async Task<JingleClip> Load(string address, Lifespan lifespan, CancellationToken cancellationToken = default) =>
        new JingleClip(this, await Core.LoadAddressable<SoundClip>("Sound/Jingle/" + address, cancellationToken)).AddTo(lifespan);

    public void Play(SoundClip clip, float volumeScale)
    {
        source.PlayOnce(clip, volumeScale);
        SetTemporaryBGMVolume(clip.Seconds).Detach();
    }
}

public sealed class JingleClip : OneShotClip
{
    private readonly JingleChannel channel;

    internal JingleClip(JingleChannel channel, IDisposableAsset<SoundClip> asset)
        : base(asset) => this.channel = channel;

    protected override void Begin(SoundClip clip, float volumeScale) => channel.Play(clip, volumeScale);
}

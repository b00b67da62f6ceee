/*
 * Loads effects and plays them through one shared source with PlayOnce. A loop gets its own source
 * from CreateAudioSource, so that destroying it ends that loop without touching the other effects.
 */
using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

/// <summary>Plays effects, as many at a time as there are.</summary>
public sealed class SeChannel
{
    private readonly Sounds sounds;
    private readonly SoundSource source;

    internal SeChannel(Sounds sounds, Mixer mixer)
    {
        (this.sounds, Mixer) = (sounds, mixer);
        // Reads sounds and Mixer, so it must come after their assignment.
        source = CreateAudioSource("SE");
    }

    public Mixer Mixer { get; }

    public async Task<SeClip> Load(string address, Lifespan lifespan, CancellationToken cancellationToken = default) =>
        new SeClip(this, await Core.LoadAddressable<SoundClip>("Sound/Se/" + address, cancellationToken)).AddTo(lifespan);

    public void Play(SoundClip clip, float volumeScale) => source.PlayOnce(clip, volumeScale);

    public SoundSource CreateAudioSource(string sourceName) => sounds.CreateAudioSource(sourceName, Mixer);
}

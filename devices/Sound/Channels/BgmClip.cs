/*
 * Ties a loaded music asset to its channel and counts who needs it. The clip holds one reference
 * from creation until Dispose, and the channel adds another while it plays. At zero the asset is
 * let go, and a later Play throws.
 */
using Ludaro.Engine;
using R3;
using VelkCore;

namespace VelkSound;

/// <summary>A piece of music. Disposed while it is heard, it stays loaded until its end.</summary>
public sealed class BgmClip : IDisposable
{
    private readonly BgmChannel channel;
    private readonly IDisposable ownReference;

    internal BgmClip(BgmChannel channel, IDisposableAsset<SoundClip> asset)
    {
        (this.channel, Clip) = (channel, asset.Value);
        ownReference = ReferenceCount.Add();
        // Loaded counts 1, playing 2, disposed while heard 1, and 0 once the channel has faded it
        // out: only then does this run.
        ReferenceCount.Release.Subscribe(_ =>
        {
            asset.Dispose();
            Clip = null;
        });
    }

    /// <summary>None after the music was let go.</summary>
    public SoundClip? Clip { get; private set; }

    public ReferenceCount ReferenceCount { get; } = new();

    public SoundSource Play(PlayBgmParameters? parameters = null) => Play(0, 0, parameters);

    public SoundSource Play(float fadeTime, PlayBgmParameters? parameters = null) => Play(fadeTime, 0, parameters);

    public SoundSource Play(float fadeTime, float startTime, PlayBgmParameters? parameters = null) =>
        channel.Play(this, fadeTime, startTime, parameters);

    public void Stop(float fadeTime) => channel.Stop(this, fadeTime);

    public void Dispose() => ownReference.Dispose();
}

/// <summary>
/// The channel treats missing parameters like this default, a loop.
/// </summary>
public sealed record PlayBgmParameters(bool Loop = true);

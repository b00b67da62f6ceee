using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

public sealed class SeClip : OneShotClip
{
    private readonly SeChannel channel;

    internal SeClip(SeChannel channel, IDisposableAsset<SoundClip> asset)
        : base(asset) => this.channel = channel;

    /// <summary>Plays it over and over, until disposed.</summary>
    public IPlayLoopsDisposer PlayLoops()
    {
        var source = channel.CreateAudioSource("SeLoop");
        (source.Loop, source.Clip) = (true, Clip);
        source.Play();
        return new PlayLoopsDisposer(source);
    }

    protected override void Begin(SoundClip clip, float volumeScale) => channel.Play(clip, volumeScale);

    private sealed class PlayLoopsDisposer(SoundSource source) : IPlayLoopsDisposer
    {
        public SoundSource? Source { get; private set; } = source;

        public void Dispose()
        {
            Source?.Object.Destroy();
            Source = null;
        }
    }
}

/// <summary>An effect that is heard until this is disposed.</summary>
public interface IPlayLoopsDisposer : IDisposable
{
    SoundSource? Source { get; }
}

/*
 * Plays an effect once through the channel's shared source, or as a loop on a source of its own.
 * Each loop's disposer enters itself in loops, and disposing the clip ends those that are left.
 */
using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

public sealed class SeClip : OneShotClip
{
    private readonly SeChannel channel;
    private readonly HashSet<PlayLoopsDisposer> loops = [];

    internal SeClip(SeChannel channel, IDisposableAsset<SoundClip> asset)
        : base(asset) => this.channel = channel;

    /// <summary>Plays it over and over, until that is disposed, or the effect itself together with its game.</summary>
    public IPlayLoopsDisposer PlayLoops()
    {
        // Loops don't pass through Play and its limit of one start per frame: two calls in a frame
        // give two loops.
        var source = channel.CreateAudioSource("SeLoop");
        (source.Loop, source.Clip) = (true, Clip);
        source.Play();
        return new PlayLoopsDisposer(source, loops);
    }

    public override void Dispose()
    {
        // Walks a copy, because each loop takes itself out of the set. The loops end before their
        // asset is let go.
        foreach (var loop in loops.ToArray())
            loop.Dispose();
        base.Dispose();
    }

    protected override void Begin(SoundClip clip, float volumeScale) => channel.Play(clip, volumeScale);

    private sealed class PlayLoopsDisposer : IPlayLoopsDisposer
    {
        private readonly HashSet<PlayLoopsDisposer> all;

        public PlayLoopsDisposer(SoundSource source, HashSet<PlayLoopsDisposer> all)
        {
            (Source, this.all) = (source, all);
            all.Add(this);
        }

        public SoundSource? Source { get; private set; }

        /// <summary>
        /// Source is null after the first call, so a second one does nothing.
        /// </summary>
        public void Dispose()
        {
            all.Remove(this);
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

using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

/// <summary>A loaded sound that begins once in a frame at most: ten pieces that land together are not ten times as loud.</summary>
public abstract class OneShotClip(IDisposableAsset<SoundClip> asset) : IDisposable
{
    private int lastPlayFrame = int.MinValue;

    /// <summary>None after the sound was disposed; playing it is silent then.</summary>
    public SoundClip? Clip { get; private set; } = asset.Value;

    public void Play(float volumeScale = 1)
    {
        if (Clip == null || lastPlayFrame == Core.FrameCount)
            return;
        lastPlayFrame = Core.FrameCount;
        Begin(Clip, volumeScale);
    }

    public virtual void Dispose()
    {
        Clip = null;
        asset.Dispose();
        GC.SuppressFinalize(this);
    }

    protected abstract void Begin(SoundClip clip, float volumeScale);
}

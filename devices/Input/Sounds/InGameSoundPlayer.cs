using VelkSound;

namespace ZaboCore;

/// <summary>
/// The sounds of one game's scene. Who joins a running game first sees all that happened so far in a moment: until
/// <see cref="SyncFinished"/> nothing is heard, and the music waits.
/// </summary>
public sealed class InGameSoundPlayer : DisposableDisposer
{
    private readonly IDisposable mute;
    private Action? storedBgmTrigger;

    public InGameSoundPlayer() => mute = Sounds.Bgm.TemporaryMute().AddTo(this);

    public bool Synced { get; private set; }

    public void SyncFinished()
    {
        if (Synced)
            return;
        mute.Dispose();
        Synced = true;
        storedBgmTrigger?.Invoke();
    }

    public void Play(Se se) => Play(se, 1);

    public void Play(Se se, float volume)
    {
        if (Synced)
            SoundHolder.Play(se, volume);
    }

    public void Play(Jingle jingle)
    {
        if (Synced)
            SoundHolder.Play(jingle);
    }

    public void PlayDelay(float duration, Se se)
    {
        if (Synced)
            SoundHolder.PlayDelay(duration, se);
    }

    public Task PlayWait(Se se, CancellationToken cancellationToken = default) =>
        Synced ? SoundHolder.PlayWait(se, cancellationToken) : Task.CompletedTask;

    public Task PlayWait(Jingle jingle, CancellationToken cancellationToken = default) =>
        Synced ? SoundHolder.PlayWait(jingle, cancellationToken) : Task.CompletedTask;

    /// <summary>Heard until the handle or the player is disposed.</summary>
    public IPlayLoopsDisposer Loop(Se se) =>
        Synced && SoundHolder.Get(se) is { } clip ? clip.PlayLoops().AddTo(this) : new NonePlayLoopsDisposer();

    /// <summary>The music steps back until the handle is disposed.</summary>
    public static IDisposable BgmVolumeDown() => Sounds.Bgm.Mixer.SetTemporaryVolume(0.35f, 0.05f, 0.6667f);

    public async Task<InGameBgm> Load(string address) => new(this, (await Sounds.Bgm.Load(address, Lifespan.Scene)).AddTo(this));

    public async Task Load(IReadOnlyDictionary<Se, string> ses, IReadOnlyDictionary<Jingle, string>? jingles = null) =>
        (await SoundHolder.Load(ses, jingles)).AddTo(this);

    /// <summary>The latest wish for music waits for the end of the catching up; none is a wish for silence.</summary>
    internal void PlayBgm(Action? trigger)
    {
        if (Synced)
            trigger?.Invoke();
        else
            storedBgmTrigger = trigger;
    }

    private sealed class NonePlayLoopsDisposer : IPlayLoopsDisposer
    {
        public SoundSource? Source => null;

        public void Dispose()
        {
        }
    }
}

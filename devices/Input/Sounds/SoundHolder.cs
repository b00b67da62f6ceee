/*
 * Keeps the loaded clips by key in one instance from the repository and plays them through static
 * methods. Load fills the two dictionaries and returns a handle whose disposal empties them of its
 * entries and disposes the clips; Play, PlayDelay and PlayWait look a key up through Begin. The
 * handle must therefore live as long as its sounds are needed.
 */
using VelkSound;

namespace ZaboCore;

/// <summary>The loaded effects and jingles, played by what they say. What isn't loaded is silent.</summary>
public sealed class SoundHolder : IStorable<SoundHolder, VolatileStorage>
{
    private readonly Dictionary<Se, SeClip> seClips = [];
    private readonly Dictionary<Jingle, JingleClip> jingleClips = [];

    private static SoundHolder Instance => Static.Repository.Load(Tag<SoundHolder>.Type);

    /// <summary>Loads them until the handle is disposed: all, or none when one of them fails.</summary>
    public static async Task<IDisposable> Load(IReadOnlyDictionary<Se, string>? ses, IReadOnlyDictionary<Jingle, string>? jingles = null)
    {
        var holder = Instance;
        var loaded = new CompositeDisposable();
        try
        {
            // Jingles begin to load only when the effects are in; loaded collects both, so a
            // failing jingle undoes the effects too.
            await LoadAll(ses, holder.seClips, address => Sounds.Se.Load(address, Lifespan.Manage), loaded);
            await LoadAll(jingles, holder.jingleClips, address => Sounds.Jingle.Load(address, Lifespan.Manage), loaded);
            return loaded;
        }
        catch
        {
            loaded.Dispose();
            throw;
        }
    }

    public static void Play(Se se, SkipToken skipToken = default) => Play(se, 1, skipToken);

    public static void Play(Se se, float volume, SkipToken skipToken = default)
    {
        if (!skipToken.IsRequested)
            Instance.Begin(se, volume);
    }

    public static void Play(Jingle jingle, SkipToken skipToken = default)
    {
        if (!skipToken.IsRequested)
            Instance.Begin(jingle);
    }

    /// <summary>In game time. A skip before then leaves it out.</summary>
    public static void PlayDelay(float duration, Se se, SkipToken skipToken = default)
    {
        if (!skipToken.IsRequested)
            PlayLater().Detach();

        async Task PlayLater()
        {
            await Tween.Wait(duration, skip: skipToken);
            // Play checks the token again, so a skip during the wait counts even if the wait
            // returns normally.
            Play(se, skipToken);
        }
    }

    public static SeClip? Get(Se se) => se == Se.None ? null : Instance.seClips[se];

    /// <summary>Done when the effect has been heard.</summary>
    public static Task PlayWait(Se se, CancellationToken cancellationToken = default, SkipToken skipToken = default) =>
        skipToken.IsRequested ? Task.CompletedTask : WaitFor(Instance.Begin(se, 1), cancellationToken);

    public static Task PlayWait(Jingle jingle, CancellationToken cancellationToken = default, SkipToken skipToken = default) =>
        skipToken.IsRequested ? Task.CompletedTask : WaitFor(Instance.Begin(jingle), cancellationToken);

    /// <summary>
    /// Starts all loads together. Task.WhenAll ends only when the last has ended, even if one
    /// fails, so the catch in Load disposes whatever the others brought in.
    /// </summary>
    private static Task LoadAll<TKey, TClip>(
        IReadOnlyDictionary<TKey, string>? addresses, Dictionary<TKey, TClip> clips, Func<string, Task<TClip>> load, CompositeDisposable loaded)
        where TKey : notnull
        where TClip : IDisposable => Task.WhenAll((addresses ?? new Dictionary<TKey, string>()).Select(async entry =>
        {
            var clip = await load(entry.Value);
            // Registered before Add, so that a clip whose key is taken is still disposed when Add
            // throws. The removal is registered after it, so that such a failure leaves the
            // earlier entry in place.
            loaded.Add(clip);
            clips.Add(entry.Key, clip);
            loaded.Add(Disposable.Create(() => clips.Remove(entry.Key)));
        }));

    /// <summary>
    /// Waits for the sound's length, not its playback: a clip held back because it had already
    /// begun in this frame is still waited for in full, and a missing one takes no time.
    /// </summary>
    private static Task WaitFor(OneShotClip? clip, CancellationToken cancellationToken) =>
        clip?.Clip is { } sound ? Frame.Delay(sound.Seconds, cancellationToken) : Task.CompletedTask;

    private SeClip? Begin(Se se, float volume)
    {
        var clip = seClips.GetValueOrDefault(se);
        clip?.Play(volume);
        return clip;
    }

    private JingleClip? Begin(Jingle jingle)
    {
        var clip = jingleClips.GetValueOrDefault(jingle);
        clip?.Play();
        return clip;
    }
}

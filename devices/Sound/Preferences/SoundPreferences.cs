/*
 * Holds the player's volumes as reactive properties and writes them to the mixer's master and root
 * groups. A change runs through Keep, which copies it into preferences and calls UpdateMixer; Save
 * commits that copy. From the next frame on, Follow also listens to the stored values, which Take
 * puts into the same properties.
 */
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkCore.Repository;

namespace VelkSound;

/// <summary>The player's volumes while the program runs: a change is heard at once and kept by <see cref="Save"/>.</summary>
public sealed class SoundPreferences : DisposableDisposer
{
    private readonly AudioMixer audioMixer;
    /// <summary>
    /// Default makes a new object each time, so writing to this one alters no shared defaults.
    /// </summary>
    private readonly VelkSoundPreferences preferences = VelkSoundPreferences.Default;

    internal SoundPreferences(AudioMixer audioMixer)
    {
        this.audioMixer = audioMixer;
        MasterVolume = new(preferences.MasterVolume);
        EnableBgm = new(preferences.EnableBgm);
        BgmVolume = new(preferences.BgmVolume);
        EnableSe = new(preferences.EnableSe);
        SeVolume = new(preferences.SeVolume);
        UpdateMixer();
        Follow().Detach();
    }

    public ReactiveProperty<float> MasterVolume { get; }

    public ReactiveProperty<bool> EnableBgm { get; }

    public ReactiveProperty<float> BgmVolume { get; }

    public ReactiveProperty<bool> EnableSe { get; }

    public ReactiveProperty<float> SeVolume { get; }

    /// <summary>Jingles follow the effects.</summary>
    public void UpdateMixer()
    {
        // Off counts as 0 and leaves SeVolume as it was. In decibels 1 becomes 0, 0.5 about -6,
        // and 0 the silence.
        var effects = AudioUtil.ToDecibel(EnableSe.Value ? SeVolume.Value : 0);
        audioMixer["MasterVolume"] = AudioUtil.ToDecibel(MasterVolume.Value);
        audioMixer["BgmRootVolume"] = AudioUtil.ToDecibel(EnableBgm.Value ? BgmVolume.Value : 0);
        audioMixer["JingleRootVolume"] = effects;
        audioMixer["SeRootVolume"] = effects;
    }

    public Task Save() => Static.Repository.Commit(Command.Save(preferences));

    /// <summary>From the next frame on, when the program has opened its storages.</summary>
    private async Task Follow()
    {
        await Frame.Next(this.CreateCancellationToken());
        Keep(MasterVolume, value => preferences.MasterVolume = value);
        Keep(EnableBgm, value => preferences.EnableBgm = value);
        Keep(BgmVolume, value => preferences.BgmVolume = value);
        Keep(EnableSe, value => preferences.EnableSe = value);
        Keep(SeVolume, value => preferences.SeVolume = value);
        // Comes after the Keep lines, so that stored values arriving at once reach preferences
        // too, and a later Save doesn't commit defaults in their place.
        Static.Repository.GetObservable(Tag<VelkSoundPreferences>.Type)
            .Subscribe(stored => Take(stored.Value ?? VelkSoundPreferences.Default))
            .AddTo(this);
    }

    /// <summary>
    /// A ReactiveProperty hands its current value to a new subscriber; Skip(1) drops that one.
    /// </summary>
    private void Keep<T>(ReactiveProperty<T> property, Action<T> keep) => property.Skip(1).Subscribe(value =>
    {
        keep(value);
        UpdateMixer();
    }).AddTo(this);

    private void Take(VelkSoundPreferences stored)
    {
        MasterVolume.Value = stored.MasterVolume;
        EnableBgm.Value = stored.EnableBgm;
        BgmVolume.Value = stored.BgmVolume;
        EnableSe.Value = stored.EnableSe;
        SeVolume.Value = stored.SeVolume;
        // Setting an equal value notifies nobody, so this brings the mixer up to date in that case
        // too.
        UpdateMixer();
    }
}

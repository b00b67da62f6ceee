using Ludaro.Engine;

namespace VelkSound;

/// <summary>
/// The groups of the mix, and their volumes in decibels by name. What a player sets, what a film turns down and what the game turns
/// down for a moment lie one above the other, so that none of them needs to know the others.
/// </summary>
public sealed class AudioMixer
{
    private readonly SoundMixer mixer;
    private readonly Dictionary<string, SoundGroup> volumes = [];

    public AudioMixer(SoundMixer mixer)
    {
        this.mixer = mixer;
        var master = Add(mixer.Master);
        Bgm = Add("Bgm", Add("ForMovieBgm", Add("BgmRoot", master)));
        Jingle = Add("Jingle", Add("JingleRoot", master));
        Se = Add("Se", Add("SeRoot", master));
        Movie = mixer.Group("Movie", master);
    }

    public SoundGroup Bgm { get; }

    public SoundGroup Jingle { get; }

    public SoundGroup Se { get; }

    public SoundGroup Movie { get; }

    /// <summary>The volume of a group: "BgmVolume", "MasterVolume".</summary>
    public float this[string parameter]
    {
        get => volumes[parameter].Volume;
        set => volumes[parameter].Volume = value;
    }

    private SoundGroup Add(string name, SoundGroup parent) => Add(mixer.Group(name, parent));

    private SoundGroup Add(SoundGroup group) => volumes[group.Name + "Volume"] = group;
}

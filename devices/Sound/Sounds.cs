/*
 * Builds the program's sound once and hands it out through static properties. OnCreated makes the
 * mixer first, since the three channels and the preferences are all built from it. The properties
 * go through Instance, so they throw before OnCreated has run and after the component is
 * destroyed.
 */
using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

/// <summary>All that is heard: music, jingles and effects, and the volumes that the player has set.</summary>
public sealed class Sounds : Component
{
    private static Sounds? instance;

    private AudioMixer audioMixer = null!;
    private BgmChannel bgm = null!;
    private JingleChannel jingle = null!;
    private SeChannel se = null!;
    private SoundPreferences preferences = null!;

    public static BgmChannel Bgm => Instance.bgm;

    public static JingleChannel Jingle => Instance.jingle;

    public static SeChannel Se => Instance.se;

    public static SoundPreferences Preferences => Instance.preferences;

    public static AudioMixer AudioMixer => Instance.audioMixer;

    private static Sounds Instance => instance ?? throw new InvalidOperationException("There is no sound yet.");

    /// <summary>Puts it into the running program, where it outlives every scene.</summary>
    public static Sounds Create() => new SceneObject("Sounds", Core.Host.Scene.Root).Add<Sounds>();

    public SoundSource CreateAudioSource(string sourceName, Mixer mixer) =>
        new SceneObject(sourceName, Object).Add(new SoundSource { Mixer = Core.Host.Sound, Group = mixer.Group });

    protected override void OnCreated()
    {
        // From here on the static properties no longer throw, but each gives null until its field
        // is assigned below.
        instance = this;
        audioMixer = new AudioMixer(Core.Host.Sound);
        bgm = new BgmChannel(this, new Mixer(audioMixer, audioMixer.Bgm, "Bgm"));
        jingle = new JingleChannel(this, new Mixer(audioMixer, audioMixer.Jingle, "Jingle"));
        se = new SeChannel(this, new Mixer(audioMixer, audioMixer.Se, "Se"));
        preferences = new SoundPreferences(audioMixer);
    }

    protected override void OnDestroyed()
    {
        bgm.StopSoon();
        preferences.Dispose();
        // A later Sounds takes over the field in OnCreated, so destroying an older one must not
        // clear it.
        if (instance == this)
            instance = null;
    }
}

/*
 * Holds the sound sources of films as children of one scene object, and turns the music down or up
 * on the mixer. Instance is set only between creation and destruction, so MoviePlayer checks it
 * for null.
 */
using VelkSound;

namespace Ui;

/// <summary>The sound of films, and the music that makes room for it.</summary>
public sealed class MovieSoundPlayer : Component
{
    public static MovieSoundPlayer? Instance { get; private set; }

    public static MovieSoundPlayer Create() => new SceneObject("Movie Sound", Core.Host.Scene.Root).Add<MovieSoundPlayer>();

    /// <summary>
    /// Each call makes a new object; MoviePlayer destroys its own when it ends.
    /// </summary>
    public SoundSource GetAudioSource() => new SceneObject("Movie AudioSource", Object).Add(
        new SoundSource { Mixer = Core.Host.Sound, Group = Sounds.AudioMixer.Movie });

    public void SetBgmVolume(float x) => Sounds.AudioMixer["ForMovieBgmVolume"] = AudioUtil.ToDecibel(x);

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}

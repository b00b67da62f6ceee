/*
 * Ties one clip to the scene's player, which decides when it may begin: Play hands over a trigger
 * that runs at once when synced and is stored otherwise.
 */
using VelkSound;

namespace ZaboCore;

/// <summary>Music of a game's scene; it waits until the scene has caught up.</summary>
public sealed class InGameBgm
{
    private readonly InGameSoundPlayer player;
    private readonly BgmClip clip;

    internal InGameBgm(InGameSoundPlayer player, BgmClip clip) => (this.player, this.clip) = (player, clip);

    public void Play(PlayBgmParameters? parameters = null) => Play(0, parameters);

    public void Play(float fadeTime, PlayBgmParameters? parameters = null) => player.PlayBgm(() => clip.Play(fadeTime, parameters));

    public void Stop(float fadeTime)
    {
        // Before the sync no music has begun, so it is enough to clear the stored trigger.
        if (player.Synced)
            clip.Stop(fadeTime);
        else
            player.PlayBgm(null);
    }
}

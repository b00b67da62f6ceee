/*
 * Fades a menu's own source in and out around the shared music. FadeInForMenu sends the shared
 * music away without waiting for it and begins the source unless it is playing; FadeOutForMenu
 * ends in a pause.
 */
using VelkSound;

namespace ZaboCore;

/// <summary>Fades for the menus' own music, which goes on where it paused.</summary>
public static class AudioSourceExtension
{
    public static async Task FadeInForMenu(this SoundSource source, float duration, CancellationToken cancellationToken = default)
    {
        Sounds.Bgm.Stop(0.5f).Detach();
        if (!source.IsPlaying)
            await source.FadeIn(duration, cancellationToken);
    }

    public static async Task FadeOutForMenu(this SoundSource source, float duration, CancellationToken cancellationToken = default)
    {
        if (!source.IsPlaying)
            return;
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, source.Object.Lifetime);
        try
        {
            await AudioUtil.Fade(source.Volume, 0, duration, volume => source.Volume = volume, linked.Token);
        }
        finally
        {
            // Pauses after a cancelled fade too, so the source doesn't play on half faded.
            source.Pause();
        }
    }
}

/*
 * Fades a source's volume with AudioUtil.Fade, under a token that is cancelled by the caller or by
 * the end of the source's object, whichever comes first.
 */
using Ludaro.Engine;

namespace VelkSound;

/// <summary>Fades that end with their source.</summary>
public static class AudioSourceExtension
{
    public static async Task FadeIn(this SoundSource source, float duration, CancellationToken cancellationToken = default)
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, source.Object.Lifetime);
        // Begun before Play because Fade sets its first volume at once: 0, or 1 when the duration
        // is 0.
        var fade = AudioUtil.Fade(0, 1, duration, volume => source.Volume = volume, linked.Token);
        source.Play();
        await fade;
    }

    public static async Task FadeOut(this SoundSource source, float duration, CancellationToken cancellationToken = default)
    {
        using var linked = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, source.Object.Lifetime);

        // Of two fades at a time the faster one is heard.
        await AudioUtil.Fade(source.Volume, 0, duration, volume => source.Volume = MathF.Min(source.Volume, volume), linked.Token);
        // A fade cancelled on its way throws and doesn't get here.
        source.Stop();
    }
}

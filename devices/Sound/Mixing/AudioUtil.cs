using Ludaro.Engine;
using VelkCore;

namespace VelkSound;

public static class AudioUtil
{
    public static float ToDecibel(float linear, float dbMin = SoundGroup.Silence) =>
        linear > 0 ? MathF.Max(20 * MathF.Log10(linear), dbMin) : dbMin;

    /// <summary>Calls <paramref name="f"/> with values on the straight way: at once, in every frame of game time, and with the last.</summary>
    public static async Task Fade(float from, float to, float duration, Action<float> f, CancellationToken cancellationToken = default)
    {
        for (var t = 0f; t < duration; t += Core.DeltaTime)
        {
            cancellationToken.ThrowIfCancellationRequested();
            f(from + t / duration * (to - from));
            await Frame.Next(cancellationToken);
        }
        f(to);
    }
}

namespace Ludaro.Engine;

/// <summary>A part of the mix with a volume of its own, on top of its parent's.</summary>
public sealed class SoundGroup(string name, SoundGroup? parent)
{
    /// <summary>Decibels at which nothing is heard any more.</summary>
    public const float Silence = -80;

    /// <summary>No group makes sounds more than ten times as strong, whatever a damaged setting says.</summary>
    public const float Loudest = 20;

    private volatile float volume;

    public string Name { get; } = name;

    public SoundGroup? Parent { get; } = parent;

    /// <summary>In decibels: 0 leaves everything as it is, 6 makes it twice as strong.</summary>
    public float Volume
    {
        get => volume;
        set => volume = Math.Clamp(value, Silence, Loudest);
    }

    /// <summary>The factor that the group's sounds are multiplied with.</summary>
    public float Gain => (volume <= Silence ? 0 : MathF.Pow(10, volume / 20)) * (Parent?.Gain ?? 1);
}

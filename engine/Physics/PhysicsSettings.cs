namespace Ludaro.Engine;

/// <summary>
/// How a world behaves. The two given ones were measured for what they name; with other figures pieces sink, slide or tremble.
/// </summary>
public sealed record PhysicsSettings
{
    /// <summary>Coins, chips, medals and stones on a table, which come to rest within two seconds.</summary>
    public static PhysicsSettings Table { get; } = new()
    {
        Scale = 10,
        Gravity = 9.81f,
        StepSeconds = 1f / 240,
        Friction = 0.4f,
        Damping = 0.005f,
        TurnDamping = 0.05f,
        LongestUnrest = 1.7f,
    };

    /// <summary>
    /// Piles of large pieces, where it counts what stands and what falls. Nothing sleeps, and the same start has the same end. Boxes that
    /// are 0.006 higher than their pieces touch from the start.
    /// </summary>
    public static PhysicsSettings Stacking { get; } = new()
    {
        Scale = 1,
        Gravity = 30,
        StepSeconds = 1f / 120,
        PartsOfStep = 4,
        Friction = 0.5f,
        Damping = 0.0005f,
        TurnDamping = 0.0005f,
    };

    /// <summary>Physics allows overlaps of 0.01, so small pieces are enlarged by this factor.</summary>
    public required float Scale { get; init; }

    public required float Gravity { get; init; }

    public required float StepSeconds { get; init; }

    public int PartsOfStep { get; init; } = 1;

    public required float Friction { get; init; }

    /// <summary>The share of its speed that a piece loses in each step.</summary>
    public required float Damping { get; init; }

    public required float TurnDamping { get; init; }

    /// <summary>After so many seconds pieces that hardly move are put to rest; 0 where nothing ever rests.</summary>
    public float LongestUnrest { get; init; }
}

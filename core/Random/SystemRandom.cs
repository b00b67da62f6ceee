namespace VelkCore.Random;

/// <summary>The platform's generator. Made from a seed, it too draws the same numbers everywhere.</summary>
public sealed class SystemRandom(System.Random random) : IRandom
{
    public double Next() => random.NextDouble();
}

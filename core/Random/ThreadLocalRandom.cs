namespace VelkCore.Random;

/// <summary>For draws on which nobody has to agree, from any thread.</summary>
public sealed class ThreadLocalRandom : IRandom
{
    private readonly ThreadLocal<System.Random> randoms = new(() => new System.Random());

    public double Next() => randoms.Value!.NextDouble();
}

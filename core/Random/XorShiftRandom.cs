namespace VelkCore.Random;

/// <summary>The source that all members of a game seed alike: it draws the same numbers everywhere.</summary>
public sealed class XorShiftRandom : IRandom
{
    public XorShiftRandom(uint seed)
    {
        if (seed == 0)
            throw new ArgumentException("seed == 0u");
        State = seed;
    }

    public uint State { get; private set; }

    public double Next()
    {
        var x = State;
        x ^= x << 13;
        x ^= x >> 17;
        x ^= x << 5;
        State = x;
        return (x - 1) / 4294967295.0;
    }
}

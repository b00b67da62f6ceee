namespace Ludaro.Online;

/// <summary>Holds back who wants more than a game ever does.</summary>
/// <param name="perSecond">What anybody may have all the time.</param>
/// <param name="atOnce">What may be had before that counts.</param>
public sealed class Pace(double perSecond, double atOnce)
{
    private readonly Lock gate = new();
    private double spent;
    private long last = Environment.TickCount64;

    /// <summary>Bytes for all guests from one address at one table, online or nearby. Only the host has more to tell.</summary>
    public static Pace ForGuests() => new(perSecond: 40_000, atOnce: 200_000);

    /// <summary>Whether it remembers nothing any more.</summary>
    public bool IsRested => Spend(0) == 0 && spent == 0;

    /// <returns>How many milliseconds the one who spends has to wait.</returns>
    public int Spend(double cost)
    {
        lock (gate)
        {
            var now = Environment.TickCount64;
            spent = Math.Max(0, spent - (now - last) * perSecond / 1000) + cost;
            last = now;
            return spent <= atOnce ? 0 : (int)Math.Ceiling((spent - atOnce) * 1000 / perSecond);
        }
    }
}

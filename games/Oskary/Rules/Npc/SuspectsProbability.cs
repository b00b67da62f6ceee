/*
 * Carries three numbers through the computer player's reasoning, with the arithmetic to add, scale
 * and average them. Nothing forces them to sum to 1: sums of Only values are built up first and
 * divided by their count afterwards.
 */
namespace GameScene.Oskary;

/// <summary>A number for each suspect.</summary>
public readonly record struct SuspectsProbability(double Suspect0, double Suspect1, double Suspect2)
{
    /// <summary>
    /// Must match the number of components and the cases of the indexer, since loops over suspects
    /// run up to it.
    /// </summary>
    public const int Length = 3;

    public double this[int index] => index switch
    {
        0 => Suspect0,
        1 => Suspect1,
        2 => Suspect2,
        _ => throw new IndexOutOfRangeException(),
    };

    public static SuspectsProbability operator +(SuspectsProbability a, SuspectsProbability b) =>
        new(a.Suspect0 + b.Suspect0, a.Suspect1 + b.Suspect1, a.Suspect2 + b.Suspect2);

    public static SuspectsProbability operator *(SuspectsProbability a, double b) => new(a.Suspect0 * b, a.Suspect1 * b, a.Suspect2 * b);

    public static SuspectsProbability operator /(SuspectsProbability a, double b) => new(a.Suspect0 / b, a.Suspect1 / b, a.Suspect2 / b);

    /// <summary>All for one suspect.</summary>
    public static SuspectsProbability Only(int index, double value = 1) =>
        new(index == 0 ? value : 0, index == 1 ? value : 0, index == 2 ? value : 0);

    /// <param name="values">At least one.</param>
    public static SuspectsProbability Average(IEnumerable<SuspectsProbability> values)
    {
        // Averaging Only(0), Only(0) and Only(2) sums to (2, 0, 1) and gives (2/3, 0, 1/3). With
        // no values the division is 0.0 / 0, which yields NaN for each suspect instead of an
        // exception, so callers must rule that out.
        var (sum, count) = (default(SuspectsProbability), 0);
        foreach (var value in values)
            (sum, count) = (sum + value, count + 1);
        return sum / count;
    }

    /// <summary>Equal but for what calculating loses.</summary>
    public static bool Approximately(double a, double b) =>
        Math.Abs(a - b) < Math.Max(1e-8, 1e-8 * Math.Max(Math.Abs(a), Math.Abs(b)));
}

namespace VelkCore.Random;

/// <summary>
/// Turns raw draws into ranges, picks and shuffles. Players who share a seed must stay in step, so the number and the order of the
/// draws of each operation are fixed.
/// </summary>
public static class RandomExtensions
{
    /// <summary>From 0 up to, but not including, the limit; one draw, also when the limit is 0.</summary>
    public static int NextRange(this IRandom random, int maxValue)
    {
        Require(random, "random");
        if (maxValue < 0)
            throw new ArgumentException("maxValue < 0");
        return (int)(random.Next() * maxValue);
    }

    public static int NextRange(this IRandom random, int minValue, int maxValue)
    {
        Require(random, "random");
        if (maxValue < minValue)
            throw new ArgumentException("maxValue < minValue");
        return minValue + random.NextRange(unchecked(maxValue - minValue));
    }

    public static float NextRange(this IRandom random, float maxValue)
    {
        Require(random, "random");
        if (maxValue < 0)
            throw new ArgumentException("maxValue < 0f");
        return (float)(random.Next() * maxValue);
    }

    public static float NextRange(this IRandom random, float minValue, float maxValue)
    {
        Require(random, "random");
        if (maxValue < minValue)
            throw new ArgumentException("maxValue < minValue");
        return random.NextRange(maxValue - minValue) + minValue;
    }

    /// <summary>An index, each as likely as its weight. One draw for every weight.</summary>
    public static int LotIndex(this IRandom random, IEnumerable<double> frequencies)
    {
        var (sum, chosen, index) = (0.0, 0, 0);
        foreach (var weight in frequencies)
        {
            sum += Math.Max(0, weight);
            if (sum * random.Next() < weight)
                chosen = index;
            index++;
        }
        return sum > 0 ? chosen : throw new ArgumentException("frequencies");
    }

    /// <summary>One element: a single draw from a list, a draw for each element of any other sequence.</summary>
    public static T Sample<T>(this IRandom random, IEnumerable<T> source)
    {
        if (AsIndexed(source) is { } list)
        {
            var draw = random.Next();
            return list[(int)(draw * list.Count)];
        }
        T pick = default!;
        var count = 0;
        foreach (var element in source)
        {
            var draw = random.Next();
            count++;
            if (draw * count < 1.0)
                pick = element;
        }
        return pick;
    }

    /// <summary>Several independent picks.</summary>
    public static IReadOnlyList<T> SampleWithReplacement<T>(this IRandom random, IEnumerable<T> source, int n)
    {
        var picks = new T[n];
        if (AsIndexed(source) is { } list)
        {
            for (var i = 0; i < n; i++)
                picks[i] = list[(int)(random.Next() * list.Count)];
            return picks;
        }
        var count = 0;
        foreach (var element in source)
        {
            count++;
            for (var i = 0; i < n; i++)
            {
                if (random.Next() * count < 1.0)
                    picks[i] = element;
            }
        }
        return picks;
    }

    /// <summary>A fair choice of places in the source; which ones is random, their order is not.</summary>
    public static IReadOnlyCollection<T> SampleWithoutReplacement<T>(this IRandom random, IEnumerable<T> source, int n)
    {
        var picks = new T[n];
        using var elements = source.GetEnumerator();
        for (var i = 0; i < n; i++)
            picks[i] = elements.MoveNext() ? elements.Current : throw new IndexOutOfRangeException();
        for (var count = n; elements.MoveNext();)
        {
            var draw = random.Next();
            count++;
            var slot = (int)(draw * count);
            if (slot < n)
                picks[slot] = elements.Current;
        }
        return picks;
    }

    public static T[] Shuffle<T>(this IRandom random, IEnumerable<T> source)
    {
        Require(random, "random");
        Require(source, "source");
        T[] copy = [.. source];
        random.ShuffleInPlace(copy);
        return copy;
    }

    /// <summary>From the last place to the second, one draw for each.</summary>
    public static void ShuffleInPlace<T>(this IRandom random, IList<T> source)
    {
        Require(random, "random");
        Require(source, "source");
        for (var i = source.Count - 1; i > 0; i--)
        {
            var j = random.NextRange(i + 1);
            (source[i], source[j]) = (source[j], source[i]);
        }
    }

    /// <summary>Some of the framework's queries can be indexed too, each version's others: they always count as mere sequences.</summary>
    private static IReadOnlyList<T>? AsIndexed<T>(IEnumerable<T> source) =>
        source.GetType().Assembly == typeof(Enumerable).Assembly ? null : source as IReadOnlyList<T>;

    private static void Require(object? argument, string name)
    {
        if (argument == null)
            throw new NullReferenceException(name);
    }
}

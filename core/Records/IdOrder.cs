namespace VelkCore;

public static class IdOrder
{
    /// <summary>The order of an id against anything: it comes after nothing, and has none with an object of another type.</summary>
    public static int Compare<T>(T id, object? other)
        where T : IComparable<T> => other switch
        {
            null => 1,
            T same => id.CompareTo(same),
            _ => throw new ArgumentException($"Object must be of type {typeof(T).Name}"),
        };
}

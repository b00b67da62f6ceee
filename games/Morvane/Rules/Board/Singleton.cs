using System.Collections;

namespace Game.Morvane;

/// <summary>A list of one element: a space of the track as it begins.</summary>
public sealed class Singleton<T>(T value) : IReadOnlyList<T>
{
    public T Value { get; } = value ?? throw new ArgumentNullException(nameof(value));

    public int Count => 1;

    public T this[int index] => index == 0 ? Value : throw new IndexOutOfRangeException();

    public IEnumerator<T> GetEnumerator()
    {
        yield return Value;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

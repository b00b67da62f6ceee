/// <summary>
/// Stands before the framework's own shuffle in every file that can see it, and stops the build there. It lies in no namespace for that.
/// </summary>
public static class UnseededShuffle
{
    [Obsolete("It gives every member of a room another order. Use Shuffle(random), with the game's own source.", error: true)]
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source) => throw new NotSupportedException();
}

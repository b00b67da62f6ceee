namespace VelkCore.Random;

/// <summary>The selections of <see cref="RandomExtensions"/> with the sequence first; without a source they use a shared one.</summary>
public static class LinqExtensions
{
    /// <summary>Tools put a seeded source here, so that what they find can be played again.</summary>
    public static IRandom DefaultRandom { get; set; } = new ThreadLocalRandom();

    public static void ShuffleInPlace<T>(this IList<T> source) => DefaultRandom.ShuffleInPlace(source);

    public static void ShuffleInPlace<T>(this IList<T> source, IRandom random) => random.ShuffleInPlace(source);

    public static T[] Shuffle<T>(this IEnumerable<T> source, IRandom random) => random.Shuffle(source);

    public static T Sample<T>(this IEnumerable<T> source) => DefaultRandom.Sample(source);

    public static T Sample<T>(this IEnumerable<T> source, IRandom random) => random.Sample(source);

    public static IReadOnlyList<T> SampleWithReplacement<T>(this IEnumerable<T> source, int n) =>
        DefaultRandom.SampleWithReplacement(source, n);

    public static IReadOnlyList<T> SampleWithReplacement<T>(this IEnumerable<T> source, int n, IRandom random) =>
        random.SampleWithReplacement(source, n);

    public static IReadOnlyCollection<T> ShuffleTake<T>(this IEnumerable<T> source, int n) =>
        DefaultRandom.SampleWithoutReplacement(source, n);

    public static IReadOnlyCollection<T> ShuffleTake<T>(this IEnumerable<T> source, int n, IRandom random) =>
        random.SampleWithoutReplacement(source, n);
}

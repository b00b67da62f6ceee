namespace VelkCore;

public static class StringExtension
{
    private static readonly (int First, int Last)[] Alphabets =
    [
        (0, 159),   // Basic Latin
        (160, 255), // Latin-1 Supplement
        (256, 383), // Latin Extended-A
        (384, 591), // Latin Extended-B
        (647, 669), // Latin Extended Additional, as it was always counted
    ];

    /// <summary>The length of a text in which letters of an alphabet and all others weigh differently.</summary>
    public static int SpecialCount(this string text, int alphabetLength, int otherLength) =>
        text.Sum(unit => Alphabets.Any(range => unit >= range.First && unit <= range.Last) ? alphabetLength : otherLength);
}

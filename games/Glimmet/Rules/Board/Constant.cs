namespace Game.Glimmet;

/// <summary>Lengths on a picture, as parts of its longer side.</summary>
/// <param name="SpotDistance">Whoever points nearer to a line than that has found it.</param>
/// <param name="HugeLine">A longer line is huge.</param>
/// <param name="BigLine">A longer line is big.</param>
public sealed record DistanceParameters(float SpotDistance, float HugeLine, float BigLine);

public static class Constant
{
    public const int MinPlayers = 1;

    public const int MaxPlayers = 8;

    public const int IllustNum = 16;

    /// <summary>From which everybody chooses one.</summary>
    public const int IllustOptions = 3;

    /// <summary>How long somebody may draw at one line.</summary>
    public const int LineSeconds = 10;

    /// <summary>No shorter line counts, as a part of the longer side.</summary>
    public const float ShortestLine = 0.01f;

    /// <summary>The shorter side of a picture, as a part of the longer one.</summary>
    public const float ShortSide = 0.833984375f;

    /// <summary>How long everybody looks at the finished picture.</summary>
    public const int AppreciateSeconds = 15;

    public static IReadOnlyList<IllustId> IluIllustIds { get; } = [.. Enumerable.Range(0, IllustNum).Select(illust => new IllustId(illust))];

    public static DistanceParameters DistanceParameters { get; } = new(SpotDistance: 0.065f, HugeLine: 0.08f, BigLine: 0.035f);

    /// <summary>What a line that nobody finds earns whoever drew it.</summary>
    public static int SizeToPoint(DifferenceSize size) => size switch
    {
        DifferenceSize.Huge => 3,
        DifferenceSize.Big => 2,
        DifferenceSize.Small => 0,
        _ => throw new ArgumentOutOfRangeException(nameof(size), size, null),
    };
}

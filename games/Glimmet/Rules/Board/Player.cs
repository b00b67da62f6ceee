namespace Game.Glimmet;

public sealed class Player(PlayerId id, IReadOnlyList<IllustId> illustOptions)
{
    private const long Never = long.MinValue;

    public PlayerId Id { get; } = id;

    /// <summary>Lines of others that this player has found.</summary>
    public int SpotScore { get; private set; }

    public int CurrentRoundSpotScore { get; private set; }

    /// <summary>For own lines that were found late.</summary>
    public int FoundBonusScore { get; private set; }

    /// <summary>For own lines that nobody found.</summary>
    public int NotFoundBonusScore { get; private set; }

    public int Score => SpotScore + FoundBonusScore + NotFoundBonusScore;

    /// <summary>In milliseconds of the round; none yet is the least that there is.</summary>
    public long LastWrongAnswered { get; private set; }

    /// <summary>It is this player's lines that are searched.</summary>
    public bool IsMainPlayer { get; private set; }

    public IReadOnlyList<IllustId> IllustOptions { get; } = illustOptions;

    public IllustId IllustId { get; private set; } = illustOptions[0];

    public IReadOnlyList<Difference> Differences { get; private set; } = [];

    public bool FinishMaking { get; private set; }

    internal void ResetRound(bool isMainPlayer) => (IsMainPlayer, LastWrongAnswered, CurrentRoundSpotScore) = (isMainPlayer, Never, 0);

    internal void AnswerCorrect()
    {
        SpotScore++;
        CurrentRoundSpotScore++;
    }

    internal void AnswerWrong(long timestamp) => LastWrongAnswered = timestamp;

    internal void AddMainPlayerBeFoundBonus() => FoundBonusScore++;

    internal void AddMainPlayerNotBeFoundBonus() => NotFoundBonusScore += Differences
        .Where(difference => difference.Status == FoundStatus.NotFound).Sum(difference => Constant.SizeToPoint(difference.DifferenceSize));

    internal void MakeDifferences(IllustId illust, IReadOnlyList<LineStroke> lineStrokes, DistanceParameters parameters)
    {
        (IllustId, FinishMaking) = (illust, true);
        Differences = [.. lineStrokes.Select(stroke => new Difference(stroke, parameters))];
    }
}

using System.Globalization;
using VelkCore.Random;

namespace Game.Glimmet;

public enum Phase
{
    SetUpGame,
    MakeDifferences,
    SetUpRound,
    SpotDifferences,
    RoundResult,
    GameResult,
}

public enum ScreenMode
{
    /// <summary>All share one device: whose round it is draws, while the others close their eyes.</summary>
    Share,

    /// <summary>Everybody draws at once, before the first round.</summary>
    Exclusive,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same moves in the same
/// order. A move that isn't allowed throws and changes nothing.
/// </summary>
public sealed partial class Board
{
    private const string Infinity = "Glimmet:Infinity";
    private const string FixIllust = "Glimmet:FixIllust";

    private readonly DistanceParameters distanceParameters;
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly HashSet<(PlayerId, GameAchievement)> achievements = [];

    /// <param name="players">The number of seats.</param>
    /// <param name="differences">How many lines everybody hides.</param>
    /// <param name="random">The same on all members.</param>
    /// <param name="timeLimit">The seconds of a search.</param>
    /// <param name="additionalParameters">Of the game's setup.</param>
    public Board(
        int players, ScreenMode screenMode, int differences, IRandom random, DistanceParameters distanceParameters, int timeLimit,
        IReadOnlyDictionary<string, string> additionalParameters)
    {
        if (players < Constant.MinPlayers)
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players > Constant.MaxPlayers");
        (this.distanceParameters, ScreenMode, TimeLimit) = (distanceParameters, screenMode, timeLimit);
        Differences = additionalParameters.ContainsKey(Infinity) ? 1000 : differences;
        IReadOnlyList<IllustId> pool = Constant.IluIllustIds.Shuffle(random);
        if (additionalParameters.TryGetValue(FixIllust, out var only))
            pool = [.. Enumerable.Repeat(new IllustId(int.Parse(only, CultureInfo.InvariantCulture)), Constant.MaxPlayers)];
        for (var seat = 0; seat < players; seat++)
            this.players.Add(new(seat), new Player(new(seat), [.. random.SampleWithoutReplacement(pool, Constant.IllustOptions)]));
        PlayerOrder = this.players.Values.Shuffle(random);
    }

    public ScreenMode ScreenMode { get; }

    /// <summary>How many lines everybody hides.</summary>
    public int Differences { get; }

    /// <summary>By seat.</summary>
    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    /// <summary>In the order in which their lines are searched.</summary>
    public IReadOnlyList<Player> PlayerOrder { get; }

    public Phase Phase { get; private set; }

    /// <summary>Whose lines are searched; nobody's before the first round.</summary>
    public Player? MainPlayer { get; private set; }

    /// <summary>The seconds of a search.</summary>
    public int TimeLimit { get; }

    /// <summary>So many seconds somebody can't answer who was wrong.</summary>
    public int WrongFreezeDuration => TimeLimit / 3;

    public void SetUpGame()
    {
        Require(Phase == Phase.SetUpGame);
        if (ScreenMode == ScreenMode.Exclusive)
            Phase = Phase.MakeDifferences;
        else
            (MainPlayer, Phase) = (PlayerOrder[0], Phase.SetUpRound);
    }

    public void MakeDifferences(PlayerId playerId, IllustId illustId, IReadOnlyList<LineStroke> lineStrokes)
    {
        Require(Phase == Phase.MakeDifferences);
        Require(lineStrokes.Count == Differences);
        Require(players.TryGetValue(playerId, out var player));
        Require(!player.FinishMaking);
        Require(ScreenMode == ScreenMode.Exclusive || player == MainPlayer);
        Require(player.IllustOptions.Contains(illustId));
        Require(lineStrokes.All(StrokeExtensions.IsDrawable));
        player.MakeDifferences(illustId, lineStrokes, distanceParameters);
        if (ScreenMode == ScreenMode.Share)
            Phase = Phase.SpotDifferences;
        else if (players.Values.All(player => player.FinishMaking))
            (MainPlayer, Phase) = (PlayerOrder[0], Phase.SetUpRound);
    }

    public void SetUpRound()
    {
        Require(Phase == Phase.SetUpRound);
        ResetRound();
        Phase = ScreenMode == ScreenMode.Share ? Phase.MakeDifferences : Phase.SpotDifferences;
    }

    /// <summary>The next one's lines are searched, or the game is over.</summary>
    public void RoundResult()
    {
        Require(Phase == Phase.RoundResult);
        ResetRound();
        var next = PlayerOrder.TakeWhile(player => player != MainPlayer).Count() + 1;
        if (next < PlayerOrder.Count)
        {
            (MainPlayer, Phase) = (PlayerOrder[next], Phase.SetUpRound);
            return;
        }
        Phase = Phase.GameResult;
        foreach (var player in PlayerOrder)
            RecordAchievements(player);
    }

    /// <summary>By points, and of equal ones by those for lines that nobody found. Who is equal in both shares a place.</summary>
    public IReadOnlyList<(int Rank, Player Player)> GetGameRanking() =>
    [
        .. PlayerOrder.GroupBy(player => (player.Score, player.NotFoundBonusScore)).OrderByDescending(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player => (place + 1, player))),
    ];

    private void ResetRound()
    {
        foreach (var player in players.Values)
            player.ResetRound(player == MainPlayer);
    }
}

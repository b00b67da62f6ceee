using VelkCore.Random;

namespace Game.Ferrow;

public enum Phase
{
    SetUpRound,
    Play,
    RoundResult,
    GameResult,
}

/// <summary>How a round ended for a player.</summary>
public enum PlayerRoundResult
{
    Win,
    Lose,
    TimeUp,
    WrongAnswered,
}

/// <summary>
/// The rules and the state of one game. Every member builds its own board from the same seed and applies the same results in the same
/// order. What isn't allowed throws and changes nothing.
/// </summary>
public sealed class Board
{
    /// <summary>In milliseconds, longer than any round.</summary>
    public const long LongestTime = 10_000_000;

    private readonly IRandom random;
    private readonly SortedDictionary<PlayerId, Player> players = [];
    private readonly List<Theme> themesHistory = [];
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];
    private readonly bool isSameTime;

    /// <param name="players">The number of seats.</param>
    /// <param name="random">The same on all members.</param>
    /// <param name="winPoints">Who has them ends the game.</param>
    /// <param name="additionalTimeSec">How long the others have after the first correct player.</param>
    /// <param name="additionalParameters">With "Ferrow:Same", times are often equal: for those who work on the game.</param>
    public Board(
        int players, IRandom random, int winPoints, int additionalTimeSec, IReadOnlyDictionary<string, string>? additionalParameters = null)
    {
        if (players < Constant.MinPlayers)
            throw new ArgumentException("players < Constant.MinPlayers");
        if (players > Constant.MaxPlayers)
            throw new ArgumentException("players > Constant.MaxPlayers");
        this.random = random ?? throw new ArgumentNullException(nameof(random));
        (WinPoints, AdditionalTime) = (winPoints, additionalTimeSec * 1000L);
        isSameTime = additionalParameters?.ContainsKey("Ferrow:Same") == true;
        CurrentTheme = Theme.GenerateFirstTheme(random);
        for (var seat = 0; seat < players; seat++)
            this.players.Add(new(seat), new Player(new(seat), CurrentTheme.SyncData));
        PlayerOrder = [.. this.players.Values];
    }

    public int WinPoints { get; }

    /// <summary>In milliseconds.</summary>
    public long AdditionalTime { get; }

    public IReadOnlyDictionary<PlayerId, Player> Players => players;

    public IReadOnlyList<Player> PlayerOrder { get; }

    /// <summary>Before the first round it is how everybody's tiles lie.</summary>
    public Theme CurrentTheme { get; private set; }

    /// <summary>Of the finished rounds.</summary>
    public IReadOnlyList<Theme> ThemesHistory => themesHistory;

    /// <summary>From 1.</summary>
    public int Rounds => themesHistory.Count + 1;

    public Phase Phase { get; private set; }

    /// <summary>Gives everybody the next pattern.</summary>
    public void SetUpRound()
    {
        Require(Phase == Phase.SetUpRound);
        CurrentTheme = Theme.GenerateNextTheme(CurrentTheme.Patterns, random);
        foreach (var player in PlayerOrder)
            (player.State, player.Timestamp) = (PlayerState.InPlay, 0);
        Phase = Phase.Play;
    }

    /// <summary>The player says that the tiles are right; whether they are, the board sees itself.</summary>
    /// <param name="timestamp">In milliseconds since the round began.</param>
    public void Finish(PlayerId playerId, long timestamp)
    {
        if (isSameTime)
            timestamp = 1000 * (1 + LinqExtensions.DefaultRandom.NextRange(3));
        End(
            playerId, timestamp / 10 * 10,
            player => player.TileSet.Shows(CurrentTheme) ? PlayerState.FinishCorrect : PlayerState.FinishWrong);
    }

    public void TimeUp(PlayerId playerId, long timestamp) => End(playerId, timestamp, _ => PlayerState.TimeUp);

    /// <summary>Counts the round for everybody. Who has enough points ends the game.</summary>
    public void RoundResult()
    {
        Require(Phase == Phase.RoundResult);
        Require(PlayerOrder.All(player => player.State is not (PlayerState.SetUp or PlayerState.InPlay)));
        var ranking = GetRoundRanking();
        themesHistory.Add(CurrentTheme);
        Note(PlayerRoundResult.WrongAnswered, player => player.WrongThemes);
        Note(PlayerRoundResult.Win, player => player.WonThemes);
        Note(PlayerRoundResult.Lose, player => player.LoseThemes);
        Phase = PlayerOrder.Any(player => player.Score >= WinPoints) ? Phase.GameResult : Phase.SetUpRound;
        if (Phase == Phase.GameResult)
            GrantAchievements();

        void Note(PlayerRoundResult result, Func<Player, List<(Theme Theme, long Time)>> themes)
        {
            foreach (var player in ranking[result])
                themes(player).Add((CurrentTheme, player.Timestamp));
        }
    }

    /// <summary>How the round ended for everybody; equal times win together.</summary>
    public IReadOnlyDictionary<PlayerRoundResult, IReadOnlyList<Player>> GetRoundRanking()
    {
        Player[] finishers = [.. In(PlayerState.FinishCorrect).OrderBy(player => player.Timestamp)];
        var winnerTime = finishers.Length > 0 ? finishers[0].Timestamp : 0;
        var timeLimit = winnerTime + AdditionalTime;
        return new Dictionary<PlayerRoundResult, IReadOnlyList<Player>>
        {
            [PlayerRoundResult.Win] = [.. finishers.Where(player => player.Timestamp == winnerTime)],
            [PlayerRoundResult.Lose] = [.. finishers.Where(player => player.Timestamp > winnerTime && player.Timestamp <= timeLimit)],
            [PlayerRoundResult.WrongAnswered] = [.. In(PlayerState.FinishWrong)],
            [PlayerRoundResult.TimeUp] = [.. In(PlayerState.TimeUp), .. finishers.Where(player => player.Timestamp > timeLimit)],
        };

        IEnumerable<Player> In(PlayerState state) => PlayerOrder.Where(player => player.State == state);
    }

    /// <summary>By points, won rounds, wrong answers and average time; equals share a rank, and the next follows without a gap.</summary>
    public IReadOnlyList<(int Rank, Player Player)> GetGameRanking() =>
    [
        .. PlayerOrder.GroupBy(player => (player.Score, player.WonThemes.Count, -player.WrongThemes.Count, -player.AverageTime))
            .OrderByDescending(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player => (place + 1, player))),
    ];

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId playerId) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((playerId, achievement)))];

    private void End(PlayerId playerId, long timestamp, Func<Player, PlayerState> judge)
    {
        Require(Phase == Phase.Play);
        Require(players.TryGetValue(playerId, out var player) && player.IsInPlay);
        (player.State, player.Timestamp) = (judge(player), timestamp);
        if (!PlayerOrder.Any(other => other.IsInPlay))
            Phase = Phase.RoundResult;
    }

    private void GrantAchievements()
    {
        if (PlayerOrder is [{ CpuLevel: null } alone])
        {
            Grant(alone, GameAchievement.Ferrow4, alone.AverageTime < 15000);
            Grant(alone, GameAchievement.Ferrow5, alone.AverageTime < 8670);
            return;
        }
        var ranking = GetGameRanking();
        foreach (var (rank, player) in ranking.Where(place => place.Player.CpuLevel == null))
        {
            CpuLevel?[] beaten = [.. ranking.Where(place => place.Rank > rank).Select(place => place.Player.CpuLevel)];
            Grant(player, GameAchievement.Ferrow1, player.WonThemes.Count == themesHistory.Count);
            Grant(player, GameAchievement.Ferrow2, beaten.Any(level => level != null));
            Grant(player, GameAchievement.Ferrow3, beaten.Any(level => level is CpuLevel.Hard or CpuLevel.Amazing));
        }

        void Grant(Player player, GameAchievement achievement, bool isEarned)
        {
            if (isEarned)
                achievementEvents.Add((player.Id, achievement));
        }
    }
}

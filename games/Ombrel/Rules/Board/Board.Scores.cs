/*
 * Turns the hands at the end of a round into points, decides whether another round follows and
 * ranks the players. RoundResult demands its own phase and leaves it at the end, so a round can't
 * be scored twice. It also notes achievements in a set that is kept from round to round, and
 * GetAchievements picks out those of one seat.
 */
namespace Game.Ombrel;

/// <content>What hands are worth, and who has won.</content>
public sealed partial class Board
{
    private const int PointsForAchievement = 20;
    private const int GoldForAchievement = 6;
    private const int WinsForAchievement = 4;

    public StoneValues CalculateStoneValues() => StoneValues.Of(PlayerOrder);

    /// <summary>Scores all hands.</summary>
    public void RoundResult()
    {
        Require(Phase == Phase.RoundResult);
        var values = CalculateStoneValues();
        var scores = players.Values.ToDictionary(player => player, values.ScoreOf);
        // The floor of -1 means that when even the highest score is -2 or less, nobody counts as
        // best and the gold achievement below can't be earned.
        var best = Math.Max(-1, scores.Values.Max());
        foreach (var (player, score) in scores)
        {
            // Points for won auctions were added at each win, so only the hand is added here. The
            // total stops at 0: 3 points and a score of -5 leave 0.
            player.GainPoint(score);
            if (score + player.RoundAuctionWins >= PointsForAchievement)
                achievementEvents.Add((player.Id, GameAchievement.Ombrel1));
            if (score == best && player.Stocked[StoneColor.Gold] >= GoldForAchievement)
                achievementEvents.Add((player.Id, GameAchievement.Ombrel2));
            if (player.RoundAuctionWins >= WinsForAchievement)
                achievementEvents.Add((player.Id, GameAchievement.Ombrel3));
        }
        Phase = players.Values.Any(player => player.Point >= PointsForGameEnd) ? Phase.GameResult : Phase.SetUpRound;
    }

    /// <summary>Equal players are placed as they sit, from the last winner on; nobody shares a place.</summary>
    public IReadOnlyList<(int Rank, Player Player)> GetRanking() =>
    [
        .. OrderFrom(LastWinnerIndex ?? CaretakerIndex).OrderByDescending(player => player.Point)
            .Select((player, place) => (place + 1, player)),
    ];

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId playerId) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((playerId, achievement)))];
}

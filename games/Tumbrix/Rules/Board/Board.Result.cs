using static GameScene.ForbiddenMoveException;

namespace Game.Tumbrix;

/// <content>Who has won, and what was achieved.</content>
public sealed partial class Board
{
    private readonly List<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];

    /// <summary>Counts what only the end can tell.</summary>
    public void GameResult()
    {
        Require(Phase == Phase.GameResult);
        foreach (var (_, player) in GetRanking().Where(place => place.Rank == 1 && !place.Player.HasAnyChests))
            Award(player, GameAchievement.Tumbrix1);
        foreach (var player in PlayerOrder.Where(player => player.LostChests >= Constant.ManyLost))
            Award(player, GameAchievement.Tumbrix2);
    }

    /// <summary>
    /// The best first; equals share a place, and the next one follows without a gap. Fewest penalties count first, then most chests lost to others,
    /// then fewest in hand. Whoever reached the limit is last.
    /// </summary>
    public IReadOnlyList<(int Rank, Player Player)> GetRanking()
    {
        var loser = PlayerOrder.FirstOrDefault(player => player.PenaltyChests.Count >= PenaltyChestLimit);
        var ranking = PlayerOrder.Where(player => player != loser)
            .GroupBy(player => (player.PenaltyChests.Count, -player.LostChests, player.UnplacedOwnedChests))
            .OrderBy(equals => equals.Key)
            .Select((equals, place) => equals.Select(player => (place + 1, player)).ToArray())
            .ToList();
        if (loser != null)
            ranking.Add([(ranking.Count + 1, loser)]);
        return [.. ranking.SelectMany(equals => equals)];
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId playerId) =>
        [.. achievementEvents.Where(earned => earned.Player == playerId).Select(earned => earned.Achievement)];

    private void ScoreSolo()
    {
        SoloPlayScore = PlacedChestsCount;
        if (SoloPlayScore >= Constant.GoodSoloScore)
            Award(TurnPlayer, GameAchievement.Tumbrix4);
        if (SoloPlayScore >= Constant.GreatSoloScore)
            Award(TurnPlayer, GameAchievement.Tumbrix5);
    }

    private void Award(Player player, GameAchievement achievement)
    {
        if (!achievementEvents.Contains((player.Id, achievement)))
            achievementEvents.Add((player.Id, achievement));
    }
}

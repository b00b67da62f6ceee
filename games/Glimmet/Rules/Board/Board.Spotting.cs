namespace Game.Glimmet;

/// <content>The search for one player's lines, and what is achieved in a game.</content>
public sealed partial class Board
{
    private const int FirstGlance = 3000;

    /// <summary>Until when somebody who was wrong can't answer, in milliseconds of the round; below zero where nothing was wrong.</summary>
    public long FrozenUntil(PlayerId playerId) =>
        players[playerId].LastWrongAnswered is var wrong and >= 0 ? wrong + WrongFreezeDuration * 1000L : -1;

    public bool CanAnswer(PlayerId playerId, long timestamp) =>
        players[playerId] != MainPlayer && timestamp >= FrozenUntil(playerId);

    /// <param name="answerPlayerId">Who points at a place.</param>
    /// <param name="timestamp">When this was claimed, in milliseconds of the round.</param>
    /// <param name="bonus">In the second half of the time.</param>
    /// <returns>Whether there is a line that nobody had found.</returns>
    public bool SpotDifferences(PlayerId answerPlayerId, long timestamp, Vector2 point, bool bonus)
    {
        Require(Phase == Phase.SpotDifferences);
        Require(players.TryGetValue(answerPlayerId, out var player));
        Require(player != MainPlayer);
        var nearest = MainPlayer!.Differences.Where(difference => difference.Status == FoundStatus.NotFound)
            .MinBy(difference => difference.Distance(point));
        if (nearest == null || nearest.Distance(point) >= distanceParameters.SpotDistance)
        {
            player.AnswerWrong(timestamp);
            return false;
        }
        player.AnswerCorrect();
        nearest.Status = bonus ? FoundStatus.FoundWithBonus : FoundStatus.Found;
        if (bonus)
            MainPlayer.AddMainPlayerBeFoundBonus();
        if (timestamp <= FirstGlance)
            achievements.Add((player.Id, GameAchievement.Glimmet5));
        if (MainPlayer.Differences.All(difference => difference.Status != FoundStatus.NotFound))
            Phase = Phase.RoundResult;
        return true;
    }

    /// <summary>What is left earns whoever hid it.</summary>
    public void TimeUp()
    {
        Require(Phase == Phase.SpotDifferences);
        MainPlayer!.AddMainPlayerNotBeFoundBonus();
        Phase = Phase.RoundResult;
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId playerId) =>
        [.. achievements.Where(won => won.Item1 == playerId).Select(won => won.Item2).Order()];

    private void RecordAchievements(Player player)
    {
        Record(player.Score >= 10, GameAchievement.Glimmet1);
        Record(player.NotFoundBonusScore >= 5, GameAchievement.Glimmet2);
        Record(player.SpotScore >= 5, GameAchievement.Glimmet3);
        Record(player.Differences.All(difference => difference.Status == FoundStatus.FoundWithBonus), GameAchievement.Glimmet4);

        void Record(bool isWon, GameAchievement achievement)
        {
            if (isWon)
                achievements.Add((player.Id, achievement));
        }
    }
}

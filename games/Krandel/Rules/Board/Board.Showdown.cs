namespace Game.Krandel;

/// <content>The cards are compared, the winner takes the bets, and at the end whoever has the most medals has won.</content>
public sealed partial class Board
{
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];

    /// <summary>Of the last round; none before there was one.</summary>
    public Player? RoundWinner { get; private set; }

    /// <summary>Who had the lowest card in the last round, and so the Krandel card as well.</summary>
    public Player? RoundKrandelFavoredPlayer { get; private set; }

    /// <summary>What the player's card counts in the showdown of the last round.</summary>
    public int BattleNumberOf(Player player) =>
        player.Hands[0].Value + (player == RoundKrandelFavoredPlayer ? krandel.Top.Value : 0);

    public void RoundResult()
    {
        Require(Phase == Phase.RoundResult);
        Player[] participants = [.. Participants];
        RoundKrandelFavoredPlayer = participants.MinBy(player => player.Hands[0].Value);

        // Of equals the one who acts first.
        var winner = RoundWinner = participants.MaxBy(BattleNumberOf)!;
        Player[] others = [.. playerOrder.Where(player => player != winner)];
        foreach (var player in others)
            player.LoseBet();
        winner.WinRound(CurrentRoundPrize + others.Sum(player => player.Bet));
        if (winner == RoundKrandelFavoredPlayer)
            Achieve(winner, GameAchievement.Krandel2);
        if (participants.Length == 1)
            Achieve(winner, GameAchievement.Krandel4);
        foreach (var supporter in Supporters.Where(supporter => supporter.BetOnPlayer != null))
            supporter.SettleSupport(winner);
        Phase = CurrentRound < GameEndRound ? Phase.SetUpRound : Phase.GameResult;
        if (Phase == Phase.GameResult)
            AchieveAtEnd();
    }

    /// <summary>The richest first. Equals share a place, and the next place follows.</summary>
    public IReadOnlyList<(int Rank, Player Player)> GetRanking() =>
    [
        .. players.Values.GroupBy(player => player.Medals).OrderByDescending(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player => (place + 1, player))),
    ];

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId player) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((player, achievement)))];

    private void AchieveAtEnd()
    {
        var most = players.Values.Max(player => player.Medals);
        foreach (var player in players.Values)
        {
            if (player.Medals >= Constant.Achievements.RichWinner)
                Achieve(player, GameAchievement.Krandel1);
            if (player.BetOnPlayerWinCount >= Constant.Achievements.RightSupport)
                Achieve(player, GameAchievement.Krandel5);
            if (player.Medals == most && players.Values.Any(
                other => other.Medals < most && MedalsBefore(other) - MedalsBefore(player) >= Constant.Achievements.Comeback))
                Achieve(player, GameAchievement.Krandel3);
        }

        static int MedalsBefore(Player player) => player.Medals - player.RoundGainMedals;
    }

    private void Achieve(Player player, GameAchievement achievement) => achievementEvents.Add((player.Id, achievement));
}

namespace Game.Zentro;

/// <summary>Who pays whom for a company.</summary>
/// <param name="Winner">Who alone has the most cards of it.</param>
/// <param name="Losers">All others with such cards: they pay a coin for each. Nobody pays without a winner.</param>
public sealed record TradeDetail(Company Company, PlayerId? Winner, IReadOnlyDictionary<PlayerId, int> Losers);

/// <summary>What puts the first of a game before the second; each decides between equals of the one before.</summary>
public enum GameLead
{
    Points,
    FirstPlaces,
    SecondPlaces,
    LastRound,
}

/// <content>The end of a round, and who is ahead.</content>
public sealed partial class Board
{
    private readonly HashSet<(PlayerId Player, GameAchievement Achievement)> achievementEvents = [];

    /// <summary>Those who haven't received a chip against monopolies in this round.</summary>
    private readonly HashSet<PlayerId> withoutChip = [];

    /// <summary>For each company of which somebody has a card in hand or on the table; the same before and after the scoring.</summary>
    public IReadOnlyDictionary<Company, TradeDetail> GetTradeDetail()
    {
        var owned = players.SelectMany(player => player.Established.Concat(player.Hands).Select(card => (player.Id, card.Company)));
        return owned.GroupBy(card => card.Company).ToDictionary(company => company.Key, company =>
        {
            var counts = company.CountBy(card => card.Id).ToDictionary();
            PlayerId[] most = [.. counts.Where(count => count.Value == counts.Values.Max()).Select(count => count.Key)];
            if (most is not [var winner])
                return new TradeDetail(company.Key, null, new Dictionary<PlayerId, int>());
            counts.Remove(winner);
            return new TradeDetail(company.Key, winner, counts);
        });
    }

    /// <summary>The best first. Of equals, who came later in the round is better.</summary>
    public IReadOnlyList<PlayerId> GetRoundRanking() =>
    [
        .. players.OrderByDescending(player => player.CalcScore()).ThenByDescending(player => player.FlippedCapitalChip)
            .ThenByDescending(player => (player.Id.Value - StartPlayer.Value + players.Length) % players.Length)
            .Select(player => player.Id),
    ];

    /// <summary>The first who got more points in the round than somebody with as many coins; none where the coins explain all points.</summary>
    /// <returns>Whether more coins of others decided, or only the later start.</returns>
    public (PlayerId Ahead, bool ByPayday)? GetTieBreak()
    {
        Player[] ranking = [.. GetRoundRanking().Select(PlayerOf)];
        foreach (var (ahead, behind) in ranking.Zip(ranking.Skip(1)))
        {
            if (ahead.CalcScore() == behind.CalcScore() && ahead.RoundPoint[^1] != behind.RoundPoint[^1])
                return (ahead.Id, ahead.FlippedCapitalChip > behind.FlippedCapitalChip);
        }
        return null;
    }

    /// <summary>Equal points are decided by more first places, then by more second places, then by the last round.</summary>
    public IReadOnlyList<PlayerId> GetGameRanking() =>
    [
        .. GetRoundRanking().Select(PlayerOf).OrderByDescending(player => player.RoundPoint.Sum())
            .ThenByDescending(player => player.RoundPoint.Count(points => points == 2))
            .ThenByDescending(player => player.RoundPoint.Count(points => points == 1))
            .Select(player => player.Id),
    ];

    public GameLead GetGameLead()
    {
        var (first, second) = (PlayerOf(GetGameRanking()[0]).RoundPoint, PlayerOf(GetGameRanking()[1]).RoundPoint);
        return first.Sum() > second.Sum() ? GameLead.Points
            : first.Count(points => points == 2) > second.Count(points => points == 2) ? GameLead.FirstPlaces
            : first.Count(points => points == 1) > second.Count(points => points == 1) ? GameLead.SecondPlaces
            : GameLead.LastRound;
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId player) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((player, achievement)))];

    /// <summary>Hands join what lies on the table, the majorities are paid, and the places give points.</summary>
    public void CalculatePoint()
    {
        Require(WaitPointCalculation ? null : PreconditionCheckErrors.NotExpectedPhase);
        foreach (var player in players)
            player.EstablishHands();
        foreach (var (_, winner, losers) in GetTradeDetail().Values)
        {
            foreach (var (loser, cards) in losers)
            {
                PlayerOf(loser).CapitalChip -= cards;
                PlayerOf(winner!.Value).FlippedCapitalChip += cards;
            }
        }
        var ranking = GetRoundRanking();
        foreach (var (place, player) in ranking.Index())
            PlayerOf(player).EndRound(place == 0 ? 2 : place == ranking.Count - 1 ? -1 : place == 1 ? 1 : 0);
        Achieve(PlayerOf(ranking[0]));
        FinishedRounds++;
    }

    private void Achieve(Player winner)
    {
        if (winner.CalcScore() >= Constant.Achievements.RichWinner)
            achievementEvents.Add((winner.Id, GameAchievement.Zentro1));
        if (Constant.Companies.All(company => winner.CountEstablished(company) > 0))
            achievementEvents.Add((winner.Id, GameAchievement.Zentro2));
        if (withoutChip.Contains(winner.Id))
            achievementEvents.Add((winner.Id, GameAchievement.Zentro3));
    }
}

using VelkCore.Random;

namespace Game.Halvex;

/// <content>How a round begins, and what it brings.</content>
public sealed partial class Board
{
    private const int MostDeals = 101;

    /// <summary>Dealt as it comes, however easy the hands are.</summary>
    private readonly int? fixedHands;

    private int HandSize => fixedHands ?? Constant.StartingHands(players.Length);

    /// <summary>Deals until nobody has it too easy.</summary>
    public void SetUpRound()
    {
        Require(Phase == Phase.SetUpRound, "Invalid phase.");
        for (var deals = 1; !Deal(); deals++)
        {
            if (deals == MostDeals)
                throw new TimeoutException("No fair deal was found.");
        }
        CurrentRound++;

        // The card 1-2 may have been left out.
        StartPlayerIndex = CurrentRound == 1
            ? Math.Max(0, Array.FindIndex(playerOrder, player => player.Hand.Any(card => card.Id.Value == 0)))
            : NextIndex(StartPlayerIndex);
        ActiveSetOwnerIndex = (StartPlayerIndex + players.Length - 1) % players.Length;
        activeSet.Clear();
        (TurnPlayerIndex, Turn, Phase) = (StartPlayerIndex, 0, Phase.ChangeCardsOrientation);
    }

    /// <summary>Counts the points of the round.</summary>
    public void RoundResult()
    {
        Require(Phase == Phase.RoundResult, "Invalid phase.");
        foreach (var player in playerOrder)
        {
            player.RoundGainsInternal.Add(player.RoundScore - PenaltyOf(player));
            if (player.LastRoundGainScore >= Constant.Achievements.RichRound)
                achievementEvents.Add((player.Id, GameAchievement.Halvex1));
        }
        Phase = CurrentRound == GameEndRound ? Phase.GameResult : Phase.SetUpRound;
    }

    /// <summary>Cards left in hand cost a point each, except for the owner of the set on the table.</summary>
    public int PenaltyOf(Player player) => player == ActiveSetOwner ? 0 : player.Hand.Count;

    /// <summary>The best first; equals share a rank, and the next follows without a gap.</summary>
    public IReadOnlyList<(int Rank, Player Player)> GetRanking() =>
        [.. playerOrder.Select(player => (RankOf(player, afterRound: CurrentRound), player)).OrderBy(place => place.Item1)];

    /// <summary>After so many rounds.</summary>
    public int RankOf(Player player, int afterRound)
    {
        return 1 + players.Select(Score).Distinct().Count(score => score > Score(player));

        int Score(Player of) => of.RoundGains.Take(afterRound).Sum();
    }

    public IReadOnlyList<GameAchievement> GetAchievements(PlayerId id) =>
        [.. Constant.Achievements.All.Where(achievement => achievementEvents.Contains((id, achievement)))];

    /// <returns>Whether all hands hold enough different sets, whichever way up they are held.</returns>
    private bool Deal()
    {
        var shuffled = AllCards.Shuffle(random);
        foreach (var card in shuffled)
            card.Orientation = (Orientation)random.NextRange(2);
        foreach (var (player, hand) in playerOrder.Zip(shuffled.Chunk(HandSize)))
            player.BeginRound(hand);
        return fixedHands != null || playerOrder.All(player =>
            IsFair(ValuesOf(player.Hand)) && IsFair([.. player.Hand.Select(card => card.ReversedValue)]));
    }

    private static bool IsFair(int[] values) => SegmentCollection.ExtractSegments(values).Count >= Constant.FewestSegments;
}

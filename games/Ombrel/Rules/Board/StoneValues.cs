namespace Game.Ombrel;

/// <summary>What stones are worth at the end of a round.</summary>
/// <param name="ColorRanking">All colours but gold, the commonest in all hands first.</param>
public sealed record StoneValues(IReadOnlyList<StoneColor> ColorRanking)
{
    /// <summary>Counts all hands; equals keep the order of the colours.</summary>
    public static StoneValues Of(IEnumerable<Player> players)
    {
        var counts = players.SelectMany(player => player.Stones).CountBy(stone => stone.Color).ToDictionary();
        return new([.. Constant.ColorsWithoutGold.OrderByDescending(color => counts.GetValueOrDefault(color))]);
    }

    /// <summary>What so many of a colour bring to one player; too many of a good one bring nothing.</summary>
    public (int Score, bool Overeager) CalculateScore(StoneColor color, int amount)
    {
        if (color == StoneColor.Gold)
            return (amount, false);
        var overeager = amount >= Constant.Overeager;
        var worth = color == ColorRanking[0] ? 3 : color == ColorRanking[1] ? 2 : -1;
        return (worth > 0 && overeager ? 0 : worth * amount, overeager);
    }

    public int ScoreOf(Player player) => Constant.Colors.Sum(color => CalculateScore(color, player.Stocked[color]).Score);
}

namespace GameScene.Ombrel;

/// <summary>
/// How a computer player bids: it tries every bid that its hand allows and that can pay off, and takes the one that leaves the best hand.
/// </summary>
public static class PlayOutNpc
{
    public static InputBid Think(PlayerId id, Board board)
    {
        var augur = new Augur(board, id);
        var limit = StoneVector.Of(color => augur.Prize[color] > 0 ? 0 : augur.MyBag[color]);
        var (best, bestScore) = (default(StoneVector), float.MinValue);
        var most = MostPointsOf(board);
        foreach (var bid in BidsWithin(limit).Where(bid => bid.Sum <= most))
        {
            augur.ResetDiff(bid.Sum > 0 ? augur.Prize : default, bid);
            var score = new EvalValue(augur).EvalBag(augur.MyBag);
            if (score > bestScore)
                (best, bestScore) = (bid, score);
        }
        var hand = board.Players[id].Stones;
        return new InputBid(id, [.. Constant.Colors.SelectMany(
            color => hand.Where(stone => stone.Color == color).Take((int)best[color]).Select(stone => stone.Id))]);
    }

    /// <summary>
    /// What the coin and the prize bring if its colours become the commonest. A stone of the hand is worth about a point: whoever pays more
    /// stones than that throws the round away.
    /// </summary>
    private static int MostPointsOf(Board board)
    {
        var prize = board.PrizeStones.CountBy(stone => stone.Color).ToDictionary();
        var values = new StoneValues([.. Constant.ColorsWithoutGold.OrderByDescending(color => prize.GetValueOrDefault(color))]);
        return board.PrizePoints + prize.Sum(color => values.CalculateScore(color.Key, color.Value).Score);
    }

    /// <summary>Gold changes last. The empty bid comes first, so that it wins against equals.</summary>
    private static IEnumerable<StoneVector> BidsWithin(StoneVector limit)
    {
        for (var gold = 0; gold <= limit.Gold; gold++)
        for (var red = 0; red <= limit.Red; red++)
        for (var orange = 0; orange <= limit.Orange; orange++)
        for (var yellow = 0; yellow <= limit.Yellow; yellow++)
        for (var green = 0; green <= limit.Green; green++)
        for (var blue = 0; blue <= limit.Blue; blue++)
            yield return new(gold, red, orange, yellow, green, blue);
    }
}

/*
 * Gives the board one number, higher being better, by which the explorer compares the actions it
 * tries. Judge adds up a value for each player, built from supplies carried, air against the turns
 * needed to get home, and the distance to the next goal.
 */
namespace GameScene.Tessaly;

/// <summary>How well things stand for all explorers together: supplies count, but only with enough air for the way home.</summary>
internal sealed class CrewOutlook(Board board)
{
    /// <summary>Of an average turn.</summary>
    private const float Points = 3.7f;

    /// <summary>Nobody knows what lies at a generator: storms come, too.</summary>
    private const float DrawsAtGenerator = 0.4f;

    /// <summary>
    /// Sums over all players, so giving a card away can pay off if it helps the other more.
    /// </summary>
    public float Judge()
    {
        var track = board.Track.ToArray();
        var isEnough = board.UndamagedSupplies >= board.MissionConditionUndamagedSupplies;
        var sum = 0f;
        foreach (var player in board.Players.Values)
            sum += Judge(player, track, isEnough);
        return sum;
    }

    private float Judge(Player player, Space[] track, bool isEnough)
    {
        var carried = player.SupplyChips.Count(chip => chip.Undamaged);
        var value = carried * 5.6f - (player.SupplyChips.Count - carried) * 1.5f;
        var share = (float)board.MissionConditionUndamagedSupplies / board.Players.Count;
        // For those at home, air no longer matters. With 6 supplies needed and 4 players the share
        // is 1.5, so 2 undamaged ones earn the bonus.
        if (player.IsReturned)
            return value + (isEnough || carried >= share ? 23.5f : -14);

        var place = Array.IndexOf(track, player.Position);
        // Spaces that can be skipped are free, but entering the base always costs a step.
        var way = 0;
        for (var space = 0; space < place; space++)
            way += space == 0 || !player.CanSkip(track[space]) ? 1 : 0;
        var turns = way / (player.IsRidingRover ? 2 * Points : Points);
        // Part of the rounding up is added: a way of 10 on foot is 2.70 turns and becomes 2.76.
        turns += (MathF.Ceiling(turns) - turns) * 0.2f;
        var air = player.OxygenCards.Count
            + (player.Position is OgsSpace { IsBroken: false } && player == board.TurnPlayer ? player.AvailableCapacity * DrawsAtGenerator : 0);
        var spare = air - turns;
        // Missing air weighs far more than spare air: for 2.76 turns, 2 cards give about -13.1, 4
        // cards about +0.56.
        value += spare < 0 ? spare * 14.6f - 2 : MathF.Min(spare, 1.9f) * 0.45f;
        if (player.OxygenCards.Count == 0 && air < 0.5f)
            value -= 25;
        // Time to go home: a shorter way is better. Otherwise the nearest supply draws the player
        // on.
        if (isEnough || player.AvailableCapacity == 0 && spare < 1)
            return value - way * 0.5f;
        return value - Nearest(track, place) * 0.16f;
    }

    /// <summary>To the next supply that is worth the way.</summary>
    private static int Nearest(Space[] track, int place)
    {
        // Starts at 1, so the player's own space doesn't count.
        for (var away = 1; away < track.Length; away++)
        {
            if (IsWorthIt(place + away) || IsWorthIt(place - away))
                return away;
        }
        return track.Length;

        bool IsWorthIt(int at) => at >= 0 && at < track.Length && track[at] is SupplySpace { Chip.Undamaged: true, Pieces.Count: 0 };
    }
}

/*
 * Boils a board down to ten pairs of label and value. The first seven are counts and sums over the
 * board and its players; the last three each name one player, found by Most from a measure and a
 * filter. Tell is an iterator, so the figures are read while the caller enumerates, not when it
 * calls.
 */
namespace GameScene.Tessaly;

/// <summary>What a game was like, in ten lines.</summary>
internal static class Story
{
    /// <summary>
    /// Stands in the value when the filter leaves no player, as when nobody was hit by a storm.
    /// </summary>
    private const string Nobody = "–";

    public static IEnumerable<(TessalyText Label, string Value)> Tell(Board board, Func<PlayerId, string> nameOf)
    {
        var people = board.Players.Values;
        var home = people.Where(player => player.IsReturned).SelectMany(player => player.SupplyChips).ToArray();
        yield return (TessalyText.ResultItemAllSupplies, $"{home.Length}");
        yield return (TessalyText.ResultItemUndamagedSupplies, $"{home.Count(chip => chip.Undamaged)}");
        yield return (TessalyText.ResultItemPlayTurn, $"{board.TurnCount}");
        yield return (TessalyText.ResultItemUseActionPoints, $"{people.Sum(player => player.Statistics.UseActionPoints)}");
        yield return (TessalyText.ResultItemActivateOgs, $"{people.Sum(player => player.Statistics.ActivateOgs)}");
        yield return (TessalyText.ResultItemDevelopRoute, $"{people.Sum(player => player.Statistics.DevelopRoute)}");
        yield return (TessalyText.ResultItemHitStorm, $"{people.Sum(player => player.Statistics.BeHitByStorm)}");
        yield return (TessalyText.ResultItemPlayerHitStorm, Most(player => player.Statistics.BeHitByStorm, player => player.Statistics.BeHitByStorm > 0));
        yield return (TessalyText.ResultItemPlayerDiceTop, Most(Luck, player => player.Statistics.ThrowDice > 0));
        // The sign is turned so that the greatest measure is the lowest average: of 3 and 5, -3
        // wins over -5.
        yield return (TessalyText.ResultItemPlayerDiceBottom, Most(player => -Luck(player), player => player.Statistics.ThrowDice > 0));

        // Both uses filter out players without a throw, which keeps the divisor above zero. The
        // cast keeps the fraction: 7 over 2 throws is 3.5.
        static float Luck(Player player) => (float)player.Statistics.DiceRolls / player.Statistics.ThrowDice;

        // Of equals the last.
        string Most(Func<Player, float> measure, Func<Player, bool> counts) =>
            people.Where(counts).Reverse().MaxBy(measure) is { } player ? nameOf(player.Id) : Nobody;
    }
}

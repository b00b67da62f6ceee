/*
 * Turns rolled faces into steps and draws new rolls. Board checks a roll with IsRoll before Value
 * adds it up, so null or a wrong number of dice is refused there.
 */
using VelkCore.Random;

namespace Game.Morvane;

/// <summary>The faces of the dice are numbered from 0 to 5; this is what they are worth.</summary>
internal static class Dice
{
    private static readonly int[] Normal = [2, 1, 2, 3, 1, 3];

    public static bool IsRoll(IReadOnlyList<int>? dice) => dice is { Count: 2 } && dice.All(face => face is >= 0 and <= 5);

    /// <param name="playersAhead">Counted by one face of the expansion die.</param>
    public static int Value(IReadOnlyList<int> dice, bool useExtensionDice, int playersAhead)
    {
        var sum = 0;
        for (var die = 0; die < dice.Count; die++)
        {
            var face = dice[die];
            Require(face is >= 0 and <= 5);
            // Only the second die can be the expansion die, and sum then holds just the first
            // die's worth. Faces 3 and 4 give 3 + 3 * 2 = 9.
            sum += die == 1 && useExtensionDice ? Extension(face, sum, playersAhead) : Normal[face];
        }
        return sum;
    }

    public static int[] Roll() => [LinqExtensions.DefaultRandom.NextRange(6), LinqExtensions.DefaultRandom.NextRange(6)];

    public static int[] RollForNpc(bool useExtensionDice)
    {
        var dice = Roll();
        var luck = LinqExtensions.DefaultRandom.Next();
        // Replaces one die with face 1, worth a single step on an ordinary die; on the expansion
        // die that face counts players instead.
        if (!useExtensionDice && luck < 0.3)
            dice[luck < 0.15 ? 0 : 1] = 1;
        return dice;
    }

    private static int Extension(int face, int first, int playersAhead) => face switch
    {
        1 => playersAhead,
        3 => 3,
        4 => first * 2,
        5 => 1,
        _ => 2,
    };
}

using Game.Ombrel;
using VelkCore.Random;

namespace Ludaro.Ombrel.Tests;

/// <summary>A board whose first round is dealt as the test says: a letter for each stone, G for gold and g for green.</summary>
internal sealed class StackedDeck : IRandom
{
    private const string Letters = "GROYgB";

    private readonly Queue<double> draws = [];

    /// <param name="hands">In the order in which they sit; the first has 11 stones, the others 10. What is missing is filled up.</param>
    /// <param name="trash">Three stones.</param>
    /// <param name="prizes">In the order in which they are drawn.</param>
    public StackedDeck(IReadOnlyList<string> hands, string trash, string prizes)
    {
        var left = Constant.StoneIds.ToList();
        int?[] deck = [.. hands.SelectMany((hand, i) => Take(hand, i == 0 ? 11 : 10)), .. Take(trash, 3)];
        var drawn = Take(prizes, prizes.Length);
        deck = [.. deck, .. new int?[80 - deck.Length - drawn.Length], .. drawn.Reverse()];
        for (var (place, rest) = (0, new Queue<StoneId>(left.OrderBy(id => id.Value * 37 % 80))); place < deck.Length; place++)
            deck[place] ??= rest.Dequeue().Value;

        // The players stay in their order; then each place gets its stone, from the last.
        for (var player = 1; player < hands.Count; player++)
            draws.Enqueue(0.999);
        var present = Enumerable.Range(0, 80).ToArray();
        for (var place = 79; place > 0; place--)
        {
            var from = Array.IndexOf(present, deck[place]!.Value);
            draws.Enqueue((from + 0.5) / (place + 1));
            (present[place], present[from]) = (present[from], present[place]);
        }

        int?[] Take(string letters, int count) => [.. letters.Select(letter =>
        {
            var id = left.First(id => Stone.GetColor(id) == (StoneColor)Letters.IndexOf(letter));
            left.Remove(id);
            return (int?)id.Value;
        }), .. new int?[count - letters.Length]];
    }

    public static Board Deal(IReadOnlyList<string> hands, string trash = "ROY", string prizes = "", int target = 30)
    {
        var board = new Board(hands.Count, new StackedDeck(hands, trash, prizes), target);
        board.SetUpRound();
        return board;
    }

    public double Next() => draws.TryDequeue(out var draw) ? draw : 0.999;
}

using VelkCore.Random;

namespace Game.Pindle;

/// <summary>
/// Draws the cards of a round. All members draw alike, so the order and the number of draws are part of the rules.
/// </summary>
internal static class CardDraw
{
    /// <param name="used">They were right in earlier rounds, and don't come again.</param>
    public static CardId DrawCorrect(IReadOnlyCollection<CardId> used, IRandom random) =>
        Constant.CardEmotions.Keys.Where(card => !used.Contains(card)).Sample(random);

    /// <summary>The right card, two that feel nearly the same, and three that feel quite different.</summary>
    public static CardId[] DrawOptions(CardId correct, IReadOnlyCollection<CardId> used, IRandom random)
    {
        const int Farthest = 4;
        var feeling = Constant.CardEmotions[correct];
        var byDistance = Constant.CardEmotions.Where(card => !used.Contains(card.Key))
            .ToLookup(card => card.Value.DistanceTo(feeling), card => card.Key);
        CardId[] options =
        [
            correct, .. Draw(2, atLeast: 4, Enumerable.Range(1, Farthest)), .. Draw(3, atLeast: 3, Enumerable.Range(1, Farthest).Reverse()),
        ];
        options.ShuffleInPlace(random);
        return options;

        IEnumerable<CardId> Draw(int count, int atLeast, IEnumerable<int> distances)
        {
            var pool = new List<CardId>();
            foreach (var distance in distances)
            {
                if (pool.Count >= atLeast)
                    break;
                pool.AddRange(byDistance[distance]);
            }
            return pool.ShuffleTake(count, random);
        }
    }
}

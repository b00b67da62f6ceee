using System.Collections;
using System.Numerics;

namespace GameScene.Krandel;

/// <summary>A set of card values, from the lowest up: those that a player can't see, or that somebody may hold.</summary>
/// <param name="Mask">A bit for each value.</param>
public readonly record struct UnrevealedCards(uint Mask) : IEnumerable<int>
{
    public int Count => BitOperations.PopCount(Mask);

    public static UnrevealedCards Of(IEnumerable<Card> cards) => cards.Aggregate(default(UnrevealedCards), (set, card) => set.With(card.Value));

    public bool Exists(int value) => value is > 0 and < 32 && (Mask & 1u << value) != 0;

    public UnrevealedCards With(int value) => new(Mask | 1u << value);

    /// <param name="value">Also one that no card has.</param>
    public UnrevealedCards Without(int value) => Exists(value) ? new(Mask & ~(1u << value)) : this;

    /// <summary>How many are not above this value.</summary>
    public int Sum(int value) => value <= 0 ? 0 : BitOperations.PopCount(value >= 31 ? Mask : Mask & (2u << value) - 1);

    /// <summary>The chance that a card beats another one of this set: as the lower one with the Krandel card, or as the higher one without.</summary>
    /// <param name="discard">Lies on the table then, so the other can't be it.</param>
    /// <param name="tieWinRate">What a tie is worth.</param>
    public double WinRate(int krandel, int hand, int discard, double tieWinRate)
    {
        var others = Without(krandel).Without(hand).Without(discard);
        double wins = others.Sum(krandel + hand - 1) - others.Sum(hand) + others.Sum(hand - krandel - 1);
        if (others.Exists(krandel + hand))
            wins += tieWinRate;
        if (others.Exists(hand - krandel))
            wins += tieWinRate;
        return wins / others.Count;
    }

    public Enumerator GetEnumerator() => new(Mask);

    IEnumerator<int> IEnumerable<int>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(uint mask) : IEnumerator<int>
    {
        private uint left = mask;

        public int Current { get; private set; }

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (left == 0)
                return false;
            Current = BitOperations.TrailingZeroCount(left);
            left &= left - 1;
            return true;
        }

        public readonly void Reset() => throw new NotSupportedException();

        public readonly void Dispose()
        {
        }
    }
}

using VelkCore.Random;

namespace GameScene.Krandel;

/// <content>What the others may hold, and how often that wins.</content>
internal sealed partial class L3Expert
{
    private const int Samples = 100;
    private const int SamplesInAFrame = 10;

    /// <summary>
    /// Goes back through all turns, from the last: a player may hold each card with which this player would have done the same. The others
    /// didn't know this player's card, but hold another one.
    /// </summary>
    internal async Task<Dictionary<PlayerId, UnrevealedCards>> CardPossibilities(CancellationToken cancellationToken)
    {
        var possibilities = new Dictionary<PlayerId, UnrevealedCards>();
        var (unseen, krandel) = (otherPlayersUnrevealedCards, 0);
        for (var index = board.PlayerOrder.Count - 1; index >= 0; index--)
        {
            var other = board.PlayerOrder[index];
            UnrevealedCards possible;
            if (other.DiscardPile.Count > 0)
            {
                unseen = unseen.With(other.DiscardPile.Top.Value);
                possible = FindKept(other.DiscardPile.Top.Value, board.Krandel[krandel].Value, unseen, index);
            }
            else
            {
                unseen = unseen.With(board.Krandel[krandel++].Value);
                possible = FindUnchanged(board.Krandel[krandel].Value, unseen, index);
            }
            if (other != player)
                possible = possible.Without(Hand);
            possibilities[other.Id] = possible.Count > 0 ? possible : MiddleThird();
            await Frame.Next(cancellationToken);
        }
        return possibilities;
    }

    /// <summary>With which cards a player would have taken another one, and then discarded exactly that which lies there.</summary>
    private UnrevealedCards FindKept(int discarded, int krandel, UnrevealedCards unseen, int index)
    {
        UnrevealedCards kept = default;
        foreach (var held in unseen)
        {
            var left = unseen.Without(held);
            if (DrawRate(krandel, held, left, index) < 0.5)
                continue;
            foreach (var drawn in held == discarded ? left : default(UnrevealedCards).With(discarded))
            {
                var discardsDrawn = DiscardRightRate(krandel, held, drawn, left.Without(drawn), index) >= 0.5;
                if ((discardsDrawn ? drawn : held) == discarded)
                    kept = kept.With(discardsDrawn ? held : drawn);
            }
        }
        return kept;
    }

    /// <summary>With which cards a player would have turned up a new Krandel card.</summary>
    private UnrevealedCards FindUnchanged(int krandel, UnrevealedCards unseen, int index)
    {
        UnrevealedCards possible = default;
        foreach (var held in unrevealedCards)
        {
            if (DrawRate(krandel, held, unseen.Without(held), index) < 0.5)
                possible = possible.With(held);
        }
        return possible;
    }

    /// <summary>What somebody may hold whose move nothing explains.</summary>
    private UnrevealedCards MiddleThird()
    {
        var third = unrevealedCards.Count / 3;
        return unrevealedCards.Skip(third).Take(third).Aggregate(default(UnrevealedCards), (set, card) => set.With(card));
    }

    /// <summary>Imagines showdowns, and counts for each card that somebody may hold how often it would have won there.</summary>
    private async Task<Dictionary<PlayerId, Dictionary<int, WinCount>>> CountWins(
        IReadOnlyDictionary<PlayerId, UnrevealedCards> possibilities, CancellationToken cancellationToken)
    {
        PlayerId[] participants = [.. board.Participants.Select(participant => participant.Id)];
        var counts = participants.ToDictionary(participant => participant, _ => new Dictionary<int, WinCount>());
        for (var sample = 0; sample < Samples; sample++)
        {
            if (sample % SamplesInAFrame == SamplesInAFrame - 1)
                await Frame.Next(cancellationToken);
            if (Deal(participants, possibilities) is not { } dealt)
                continue;
            var taken = dealt.Aggregate(default(UnrevealedCards), (set, card) => set.With(card));
            foreach (var (place, participant) in participants.Index())
            {
                var own = dealt[place];
                foreach (var card in possibilities[participant])
                    Count(card);
                if (participant == player.Id)
                    Count(Hand);
                dealt[place] = own;

                void Count(int card)
                {
                    if (card != own && taken.Exists(card))
                        return;
                    dealt[place] = card;
                    var count = counts[participant].GetValueOrDefault(card);
                    counts[participant][card] = FindWinner(dealt) == place
                        ? count with { Wins = count.Wins + 1 } : count with { Losses = count.Losses + 1 };
                }
            }
        }
        return counts;
    }

    /// <summary>None when there is no card left for somebody.</summary>
    private static int[]? Deal(PlayerId[] participants, IReadOnlyDictionary<PlayerId, UnrevealedCards> possibilities)
    {
        var (dealt, taken) = (new int[participants.Length], default(UnrevealedCards));
        foreach (var (place, participant) in participants.Index())
        {
            var free = new UnrevealedCards(possibilities[participant].Mask & ~taken.Mask);
            if (free.Count == 0)
                return null;
            dealt[place] = free.ElementAt(LinqExtensions.DefaultRandom.NextRange(free.Count));
            taken = taken.With(dealt[place]);
        }
        return dealt;
    }

    /// <summary>Of equals the one who acts first.</summary>
    private int FindWinner(int[] cards)
    {
        var (lowest, winner, most) = (cards.Min(), 0, 0);
        for (var place = 0; place < cards.Length; place++)
        {
            var total = cards[place] + (cards[place] == lowest ? Krandel : 0);
            if (total > most)
                (winner, most) = (place, total);
        }
        return winner;
    }

    private readonly record struct WinCount(int Wins, int Losses)
    {
        public double Rate => (double)Wins / Math.Max(Wins + Losses, 1);
    }
}
